/*
 * Declares, game by game, which betting zones a card offers and in how many columns they lie. The
 * small helpers build the zones and rows, and `quickBetsByGame` ties the results to game ids.
 * QuickPanel hands the zones to its board and writes the titles and column count into the page.
 */
import { Text } from '../../common/Text';
import { dtGameID } from '../../protocol/gameID';
import type { Tone } from '../../roads/marks';
import type { TextID } from '../../texts/texts';
import { DiscsLabel } from '../../ui/DiscsLabel';
import type { QuickZone } from '../../ui/QuickBoard';

/** The areas that a card offers, row by row. */
export interface QuickBets {
  /**
   * The order counts: zones are listed along a row first, then row by row.
   */
  zones: readonly QuickZone[];
  columns: number;
  /** What stands over each column. */
  titles?: readonly TextID[];
  /** The compact cards have them too. */
  bInCompact?: boolean;
}

const Zone = (name: string, tone?: Tone, Label?: () => Node): QuickZone => ({ name, tone, Label });

/**
 * One name serves both as the zone's name and as the pattern of discs on its label.
 */
const DiscZone = (name: string) => Zone(name, undefined, () => <DiscsLabel name={name} />);

const Row = (...zones: QuickZone[]): QuickBets => ({ zones, columns: zones.length });

/**
 * Goes through all three players for one kind before the next. Kinds `double` and `equal` give
 * Player1double, Player2double, Player3double, then Player1equal and so on: six zones, two rows of
 * three, each player under one title.
 */
const PerPlayer = (...kinds: [kind: string, tone: Tone][]): QuickBets => ({
  zones: kinds.flatMap(([kind, tone]) => [1, 2, 3].map((player) => Zone(`Player${player}${kind}`, tone))),
  columns: 3,
  titles: [281, 287, 290],
});

const dragonTiger = Row(Zone('Dragon', 'red'), Zone('Tie', 'green'), Zone('Tiger', 'blue'));
const roulette = Row(
  Zone('Red', 'red'),
  Zone('Num0', 'green', () => <Text id={119} />),
  Zone('Black'),
);
/**
 * One object shared by three games below, so a change here reaches them all.
 */
const dice = Row(Zone('Big', 'red'), Zone('Small', 'blue'), Zone('Odd', 'blue'), Zone('Even', 'red'));

/**
 * A game without an entry yields undefined. Entries that need `bInCompact` spread a row into a new
 * object, which leaves the helpers free of that flag.
 */
export const quickBetsByGame: Partial<Record<number, QuickBets>> = {
  [dtGameID.bacNet]: Row(Zone('Player', 'blue'), Zone('Tie', 'green'), Zone('Banker', 'red')),
  [dtGameID.dgTgNet]: dragonTiger,
  [dtGameID.dgTg2Net]: dragonTiger,
  [dtGameID.rouNet]: roulette,
  [dtGameID.rouReverseScoringNet]: roulette,
  [dtGameID.sicBoNet]: dice,
  [dtGameID.sicBoReverseScoringNet]: dice,
  [dtGameID.fishShrimpCrabNet]: dice,
  [dtGameID.niuNiuNet]: PerPlayer(['double', 'gold'], ['equal', 'blue']),
  [dtGameID.samGongNet]: { ...PerPlayer(['win', 'blue'], ['lose', 'red']), bInCompact: true },
  [dtGameID.fanTanNet]: {
    zones: [Zone('Odd', 'red'), Zone('Even', 'blue'), ...[1, 2, 3, 4].map((result) => Zone(`Fan${result}`, 'gold'))],
    columns: 4,
  },
  [dtGameID.seDieNet]: {
    zones: [
      ...[DiscZone('W4'), Zone('Even', 'red'), Zone('Odd', 'blue'), DiscZone('R4')],
      ...[DiscZone('W3R1'), Zone('Small', 'blue'), Zone('Big', 'red'), DiscZone('R3W1')],
    ],
    columns: 4,
  },
  [dtGameID.goldenFlowerNet]: { ...Row(Zone('Dragon', 'blue'), Zone('Phoenix', 'red')), bInCompact: true },
  [dtGameID.andarBaharNet]: Row(Zone('Andar', 'blue'), Zone('Bahar', 'red')),
};
