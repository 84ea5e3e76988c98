import type { Game } from '../../games/types';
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
}

/** The contents of a cell's card box. */
export interface Outcome {
  readonly element: HTMLElement;
  Draw(round: ShownRound): void;
}

/**
 * Which roads are wanted: those of a list cell (4, 7, 8, "classic"), the main road alone across a phone's cell
 * ("plain") or on a pick item ("pick"), or those of one of four or of eight slots.
 */
export type RoadView = 4 | 7 | 8 | 'classic' | 'plain' | 'pick' | 'four' | 'eight';

/** The road that a slot shows enlarged. */
export type RoadZoom = 'big' | 'derived';

export interface BoardOptions {
  zoom?: RoadZoom;
  /** Its marks must be able to blink and to show their points, which makes it dearer to draw. */
  bLively?: boolean;
}

export interface CellBoard extends Board {
  /** Previews a side's win until the next drawing. */
  Ask?(side: Side): void;
}

export interface CellRoadsDefinition {
  Board(view: RoadView, options?: BoardOptions): CellBoard;
  /** A slot offers the switches for bead points and for the two enlargements. */
  bSwitches?: boolean;
  /** The ask buttons: `name` ends a button's id. */
  asks?: { family: RoadFamily; buttons: readonly { name: string; side: Side; text: TextID; tone: Tone }[] };
}

/** All that makes one game's cell differ from another's. */
export interface CellDefinition {
  /** The games whose tables it draws. They share one count of bet requests. */
  games: readonly Game[];
  gameClass: string;
  /** Names a kind of table otherwise than after its game. */
  GetGameName?(groupType: number): TextID | undefined;
  /** Players in baht are not shown the special tables. */
  bBahtRule?: boolean;
  bCommission?: boolean;
  bGoodRoads?: boolean;
  /** Parts that its cell has beyond those of the form. */
  moreParts?: Partial<Record<Form, readonly CellPart[]>>;

  /** The bet zones of each form: rows of area names. */
  zones: Record<Form, readonly (readonly string[])[]>;
  /** The areas whose zones have a side's colour. */
  tones: Partial<Record<string, Tone>>;
  /** The zones that take less of a row than the others. */
  minorAreas?: readonly string[];

  roads: CellRoadsDefinition;
  /** The shoe's wins. A slot shows, beside one that names an area, what the table has staked there. */
  counters: readonly (Figure & { area?: string })[];
  /** The desktop list's statistics, after the count of rounds. */
  statistics: readonly Figure[];

  /** The elements' ids begin with `cellID`. */
  Outcome(cellID: string, options: { bBanner: boolean }): Outcome;
  /** The positions to show once the video has reached a card; that card alone unless given. */
  Reveal?(cardArea: number, group: GroupRecord): readonly number[];
  /** The card box opens with the first card, and not as soon as the dealing begins. */
  bOpensWithCard?: boolean;
  /** News of the table or its totals also brings the cards up to date. */
  bCardsWithInfo?: boolean;
}
