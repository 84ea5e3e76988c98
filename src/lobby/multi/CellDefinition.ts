import type { HallPlace } from '../../common/brands';
import type { BetArea, Game } from '../../games/types';
import type { GroupRecord } from '../../protocol/records';
import type { Board } from '../../roads/Board';
import type { Figure } from '../../roads/Figures';
import type { RoadFamily, Side } from '../../roads/families';
import type { Tone } from '../../roads/marks';
import type { TextID } from '../../texts/texts';
import type { CellPart, Form } from './forms';

/** A round as far as the video has shown it. A change makes a new record. */
export interface ShownRound {
  /** Position to card, die, number or tile. */
  readonly cards: Readonly<Record<string, number>>;
  readonly score?: Pick<GroupRecord, 'result' | 'playerScore' | 'bankerScore' | 'winBetAreaArr'>;
  /** What the player won or lost. */
  readonly moneyWin?: number;
}

/** The contents of a cell's card box. */
export interface Outcome {
  readonly element: HTMLElement;
  Draw(round: ShownRound): void;
  /** `Draw` has left some of the round for its next call, because all of it is too much for one frame. */
  readonly bBehind?: boolean;
}

/**
 * Which roads are wanted: those of a cell in the page's form of that name, the main road alone across a phone's cell
 * ("plain") or on a pick item ("pick"), or those of one of four or of eight slots.
 */
export type RoadView = 'phone' | 'list' | 'classic' | 'plain' | 'pick' | 'four' | 'eight';

/** The road that a slot shows enlarged. */
export type RoadZoom = 'big' | 'derived';

export interface BoardOptions {
  zoom?: RoadZoom;
  /** A video beside it has taken about half its width. */
  bNarrow?: boolean;
  /** Its marks must be able to blink and to show their points, which makes it dearer to draw. */
  bLively?: boolean;
}

export interface CellBoard extends Board {
  /** Previews a side's win until the next drawing. */
  Ask?(side: Side): void;
}

export interface CellRoadsDefinition {
  Board(view: RoadView, options?: BoardOptions): CellBoard;
  /** The switches that a slot offers: for bead points, and for the enlargements. */
  switches?: readonly ('points' | RoadZoom)[];
  /** Or its buttons for views that take turns: `name` ends a button's id, and the view without `zoom` comes first. */
  tabs?: readonly { name: string; text: TextID; zoom?: RoadZoom }[];
  /** They hold words and figures, and so need more height than marks do. */
  bTall?: boolean;
  /** The ask buttons: `name` ends a button's id. */
  asks?: { family: RoadFamily; buttons: readonly { name: string; side: Side; text: TextID; tone: Tone }[] };
}

/** A count of wins with, under the name `area`, what the table has staked on that area or on all of `areas`. */
export interface SideFigure extends Figure {
  area?: string;
  areas?: readonly string[];
}

/** All that makes one game's cell differ from another's. */
export interface CellDefinition {
  /** The games whose tables it draws. They share one count of bet requests. */
  games: readonly Game[];
  gameClass: string;
  /** Names a kind of table otherwise than after its game. */
  GetGameName?(groupType: number): TextID | undefined;
  /** Which of the brand's `halls` it heeds, where that is not "buttons". */
  hallPlace?: HallPlace;
  bCommission?: boolean;
  bGoodRoads?: boolean;
  /** The forms in which its cell has only the classic form's parts. */
  classicIn?: readonly Form[];
  /** Parts that its cell has beyond those of the form, and parts that it lacks. */
  moreParts?: Partial<Record<Form, readonly CellPart[]>>;
  lessParts?: Partial<Record<Form, readonly CellPart[]>>;
  /** In the desktop list the seconds wait for the round's first countdown. */
  bWaitsForCountdown?: boolean;
  /** Shows what the player won or lost. */
  bPayout?: boolean;

  /** The bet zones of each form: rows of area names. In a form without any its tables are not listed. */
  zones: Partial<Record<Form, readonly (readonly string[])[]>>;
  /** None of its rows holds side bets. */
  bLevelRows?: boolean;
  /** The areas whose zones have a side's colour. */
  tones: Partial<Record<string, Tone>>;
  /** The zones that take less of a row than the others. */
  minorAreas?: readonly string[];
  /** What stands on a zone, where that is not the area's own label. */
  ZoneLabel?(area: BetArea): Node | undefined;
  /** What the bet list calls an area, by its name, where that is not its own label. */
  listTexts?: Partial<Record<string, TextID>>;

  roads: CellRoadsDefinition;
  /** The shoe's wins, on a phone's cell. The next three lists are the same, unless given. */
  counters: readonly SideFigure[];
  classicCounters?: readonly Figure[];
  /** A slot's statistics. */
  sideTotals?: readonly SideFigure[];
  /** The desktop list's statistics, after the count of rounds. */
  statistics?: readonly Figure[];
  /** A pick item has none unless given. */
  pickCounters?: readonly Figure[];
  /** For a game whose road record does not count its rounds. */
  CountRounds?(group: GroupRecord): number;

  /** The elements' ids begin with `cellID`. */
  Outcome(cellID: string, options: { bBanner: boolean }): Outcome;
  /** The positions to show once the video has reached a card; that card alone unless given. */
  Reveal?(cardArea: number, group: GroupRecord): readonly number[];
  /** When the card box is open. Unless given, from the first card or as soon as the dealing begins. */
  Opens?(round: ShownRound): boolean;
  /** News of the table or its totals also brings the cards up to date. */
  bCardsWithInfo?: boolean;
  /** A card dealt during the betting stays for the deal. */
  bKeepsEarlyCards?: boolean;
}

export const HasCards = ({ cards }: ShownRound): boolean => Object.keys(cards).length > 0;
