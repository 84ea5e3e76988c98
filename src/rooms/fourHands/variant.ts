import type { Child } from '../../common/jsx';
import type { CardCode } from '../../games/cards';
import type { FourHandGame, FourHandRound, Outcome, PerHand } from '../../games/fourHands';
import type { DealtHand, HandLabel } from '../../games/hands';
import type { BetArea } from '../../games/types';
import type { GroupRecord } from '../../protocol/records';
import type { Board } from '../../roads/Board';
import type { BetPanel } from '../../room/bet/BetPanel';
import type { LayoutDifferences } from '../../room/layouts';
import type { RoomOptions } from '../../room/RoomDefinition';
import type { RoomModule } from '../../room/RoomModule';
import type { RoadSize } from '../../room/roads/RoadPanel';
import type { View } from '../../room/roads/TabbedViews';
import type { TextID } from '../../texts/texts';

/** A bet that each player hand takes. */
export interface BetKind {
  /** What its areas' names end in. */
  name: string;
  /** Of a "hue-" class. */
  tone: string;
  /** What the table prints: false for nothing, and the served odds unless given. */
  odds?: number | false;
  /** How a hand fared when this area of it wins. */
  outcome?: Outcome;
}

/** What the banker or a player hand offers: its main bets, and the side bets that the attach panel repeats. */
export interface Seat {
  hand: number;
  title: TextID;
  main: readonly SeatArea[];
  side: readonly SeatArea[];
}

export type SeatArea = BetArea & Omit<BetKind, 'name'>;

export interface HandsVariant {
  /** A playing card unless given. */
  Face?(props: { code: CardCode }): HTMLElement;
  /** The hands show once the table has this many cards, the opening ones included. */
  leastCards: number;
  /** Hands that are out of sight stay so while the settlement shows. */
  bYields?: boolean;
  /** In place of the game's own label. */
  Label?(cards: DealtHand): HandLabel | undefined;
  /** The server's word on the hands, which replaces what their cards say once the round is scored. */
  DecodeResult?(result: number): FourHandRound | undefined;
  speech?: {
    /** The clip that names the banker. The players' follow it. */
    banker: number;
    /** The first of the seven clips that name the winners. */
    winners: number;
    /** The clip of a whole hand. */
    Clip(cards: DealtHand): number | undefined;
    /** Hands are spoken even at the tables that do not show them. */
    bAtEveryTable?: boolean;
  };
}

export interface RoadsVariant {
  Strip(size: RoadSize): Board | readonly View[];
  Views?(size: RoadSize): readonly View[];
  /** Each hand's share of the wins is written beside its count. */
  bPercent?: boolean;
}

/** What tells one four-hand room from the others. */
export interface FourHandVariant {
  /** Names the room's speech, and in lower case its class and its only-mode. */
  prefix: string;
  game: FourHandGame;
  /** The hands' names in full. */
  titles: PerHand<TextID>;
  main: readonly BetKind[];
  side?: readonly BetKind[];
  /** The banker's hand takes this one too. */
  bankerBet?: BetKind;
  /** The areas show what everybody has bet on them. */
  bTotals: boolean;
  hands: HandsVariant;
  roads: RoadsVariant;
  settlement?: {
    /** Where in `dtOdds` a row's odds stand, if the round decides that. Nothing leaves them blank. */
    OddsPlace?(areaID: number, group: GroupRecord): Pick<BetArea, 'oddsKey' | 'oddsIndex'> | undefined;
    bNeedsResult?: boolean;
    bWholeRowsOnly?: boolean;
  };
  /** Over those that all four rooms have. */
  differences?: LayoutDifferences;
  /** What else the room says of itself. */
  options?: Partial<RoomOptions>;
  /** The entry key `tip` can take the tip button away. */
  bHeedsTipSetting?: boolean;
  /** A join leaves the video zoomed. */
  bKeepsZoom?: boolean;
  bVerify?: boolean;
  /** More on the board, before the seats. */
  BoardHead?(): Child;
  Modules?(bet: BetPanel): RoomModule[];
}

export const Win = (name: string, odds: number): BetKind => ({ name, odds, tone: 'blue', outcome: 'win' });
export const Lose = (name: string, odds: number): BetKind => ({ name, odds, tone: 'red', outcome: 'lose' });
export const Tie = (name: string, odds: number): BetKind => ({ name, odds, tone: 'green', outcome: 'tie' });

/** Banker first. A banker that takes no bet has no seat. */
export function SeatsOf({ game, titles, main, side = [], bankerBet }: FourHandVariant): Seat[] {
  const Areas = (owner: string, kinds: readonly BetKind[]) =>
    kinds.flatMap((kind) =>
      game.areas.flatMap((area) => (area.name === owner + kind.name ? { ...kind, ...area } : [])),
    );
  return titles.flatMap((title, hand) => {
    if (hand > 0) return { hand, title, main: Areas(`Player${hand}`, main), side: Areas(`Player${hand}`, side) };
    return bankerBet ? { hand, title, main: [], side: Areas('Zhuang', [bankerBet]) } : [];
  });
}

export const AreasOf = ({ main, side }: Seat): SeatArea[] => [...main, ...side];
