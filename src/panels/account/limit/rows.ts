/*
 * Holds, for each game, the bets that the limit panel lists, in the order in which they are shown.
 * LimitRows joins a game's basic rows with either the side bets of the card form or a row that
 * depends on the brand. The rows carry no limits themselves: they name an area, and the reader of
 * a row looks up that area's limits and, unless the row prints its own odds, its odds.
 */
import { GetBrand } from '../../../common/brands';
import type { TextID } from '../../../texts/texts';
import type { Form } from '../forms';

/** One kind of bet. Its limits are those of the named area, so they are the ones that the table enforces. */
export interface LimitRow {
  /**
   * The name of the bet as the player reads it; several rows may share it when their notes differ.
   */
  text: TextID;
  /**
   * Has to equal the name of an area in the game's definition, letter for letter, capitals
   * included: 112 has 'Player1win' but 113 has 'Player1Win'. A row whose area is not found is not
   * shown.
   */
  area: string;
  /** Tells apart the rows of one area. */
  note?: TextID;
  /** In place of the area's own key in `dtOdds`. */
  oddsKey?: string;
  /** Odds that are printed, not read from the server. Niu niu has two: for a win and for a loss. */
  odds?: readonly string[];
}

/**
 * Leaves odds out altogether when none are given. An empty array would count as printed odds and
 * leave the line without a multiple, where a missing one falls back to the server's.
 */
const Row = (text: TextID, area: string, ...odds: string[]): LimitRow => ({
  text,
  area,
  ...(odds.length > 0 && { odds }),
});

const baccarat = [Row(24, 'Banker'), Row(25, 'Player'), Row(26, 'Tie'), Row(268, 'BPair'), Row(269, 'PPair')];
/**
 * None of these prints odds, so all of them depend on the server's record.
 */
const baccaratSides = [
  Row(270, 'Big'),
  Row(271, 'Small'),
  Row(6313, 'BankerNatural'),
  Row(6314, 'PlayerNatural'),
  Row(6315, 'Super6'),
  Row(6316, 'AnyPair'),
  Row(6317, 'PerfectPair'),
  Row(6318, 'BankerDragonBonus'),
  Row(6319, 'PlayerDragonBonus'),
];
const dragonTiger = [Row(31, 'Dragon'), Row(32, 'Tiger'), Row(26, 'Tie')];
const dragonTigerSides = [
  Row(6331, 'DragonOdd'),
  Row(6332, 'DragonEven'),
  Row(6335, 'TigerOdd'),
  Row(6336, 'TigerEven'),
  Row(6334, 'DragonRed'),
  Row(6333, 'DragonBlack'),
  Row(6338, 'TigerRed'),
  Row(6337, 'TigerBlack'),
];
/**
 * Shared by 103 and 129, so a change here shows in both games.
 */
const evenMoney = [Row(253, 'Odd', '1'), Row(6471, 'Red', '1'), Row(6472, 'Big', '1')];

/**
 * The four doubled bets name one area and therefore show the same limits, while their odds differ:
 * the row with '1.90' and '2' reads 1:1.90 for a win and 1:2 for a loss. The literal 114 needs its
 * const, as the inferred return type would otherwise widen it to number.
 */
const NiuDouble = (text: TextID, win: string, lose: string) => ({
  ...Row(text, 'Player1double', win, lose),
  note: 114 as const,
});
/**
 * The five rows built with this share an area and its limits; oddsKey gives each its own odds.
 */
const SamGongPair = (text: TextID, oddsKey: string): LimitRow => ({ text, area: 'Player1pair', oddsKey });
/**
 * Here even the text is the same for all rows, so the note alone tells the player which hand is
 * meant.
 */
const Luck = (note: TextID, oddsKey: string): LimitRow => ({ text: 6227, area: 'Luck', note, oddsKey });

/**
 * Keyed by game ID; a game without an entry gets no rows. Odds are strings because they are
 * printed as written: '1~3' is a range, and '1.90' would lose its last zero as a number.
 */
const rows: Partial<Record<number, LimitRow[]>> = {
  101: baccarat,
  102: dragonTiger,
  126: dragonTiger,
  103: [
    ...evenMoney,
    Row(310, 'Column1', '2'),
    Row(311, 'Num1_2_3_4_5_6', '5'),
    Row(312, 'Num1_2_4_5', '8'),
    Row(313, 'Num1_2_3', '11'),
    Row(314, 'Num1_2', '17'),
    Row(315, 'Num1', '35'),
  ],
  129: [...evenMoney, Row(310, 'Column1', '0.5'), Row(315, 'Num1', '0.02')],
  104: [
    Row(253, 'Odd', '1'),
    Row(6472, 'Big', '1'),
    Row(501, 'OneDice1', '1~3'),
    Row(502, 'TwoDice12', '5'),
    Row(503, 'Sum9', '6'),
    Row(198, 'DoubleDice1', '8'),
    Row(504, 'Sum8', '8'),
    Row(505, 'Sum7', '12'),
    Row(506, 'Sum6', '14'),
    Row(507, 'Sum5', '18'),
    Row(597, 'AllLeopard', '24'),
    Row(509, 'Dice123', '30'),
    Row(510, 'Sum4', '50'),
    Row(511, 'Dice112', '60'),
    Row(512, 'Leopard1', '150'),
  ],
  125: [
    Row(253, 'Odd', '0.95'),
    Row(6472, 'Big', '0.95'),
    Row(6508, 'Sum3', '0.004'),
    Row(510, 'Sum4', '0.013'),
    Row(507, 'Sum5', '0.026'),
    Row(506, 'Sum6', '0.043'),
    Row(505, 'Sum7', '0.066'),
    Row(6505, 'Sum8', '0.092'),
    Row(6506, 'Sum9', '0.109'),
    Row(6507, 'Sum10', '0.118'),
  ],
  105: [
    Row(113, 'Player1equal', '0.95', '1'),
    NiuDouble(648, '0.95', '1'),
    NiuDouble(649, '1.90', '2'),
    NiuDouble(650, '2.85', '3'),
    NiuDouble(651, '4.75', '5'),
  ],
  106: [
    Row(684, 'Player1win'),
    Row(685, 'Player1lose'),
    Row(686, 'Player1tie'),
    Row(687, 'Player1samgong'),
    SamGongPair(688, 'Pair'),
    SamGongPair(689, 'Flush'),
    SamGongPair(690, 'Straight'),
    SamGongPair(691, 'ThreeOfAKind'),
    SamGongPair(692, 'StraightFlush'),
  ],
  107: [
    Row(17, 'Odd'),
    Row(18, 'Even'),
    Row(68, 'Fan1'),
    Row(69, 'Nim12'),
    Row(70, 'Kwok12'),
    Row(71, 'Nga123'),
    Row(72, 'Ssh123'),
  ],
  108: [Row(253, 'Odd'), Row(6472, 'Big'), Row(254, 'R4'), Row(255, 'R3W1')],
  110: [
    Row(597, 'Anytriples', '24'),
    Row(512, 'Triples1', '150'),
    Row(253, 'Odd', '1'),
    Row(6472, 'Big', '1'),
    Row(800, 'Dice1', '1~3'),
    Row(805, 'Sum9', '6'),
    Row(806, 'Sum8', '8'),
    Row(807, 'Sum7', '12'),
    Row(808, 'Sum6', '14'),
    Row(809, 'Sum5', '18'),
    Row(810, 'Sum4', '50'),
  ],
  111: [
    Row(31, 'Dragon'),
    Row(6163, 'Phoenix'),
    Row(6164, 'Pair9Plus'),
    Row(6165, 'Straight'),
    Row(6166, 'Flush'),
    Row(6167, 'StraightFlush'),
    Row(6168, 'AnyTriple'),
  ],
  112: [Row(29, 'Player1win'), Row(30, 'Player1lose')],
  113: [Row(29, 'Player1Win'), Row(30, 'Player1Lose'), Row(26, 'Player1Tie'), Row(198, 'Player1Pair')],
  117: [Row(6219, 'Stage_1')],
  121: [Row(6219, 'Stage_1'), Row(6223, 'Stage_3')],
  122: [
    Row(118, 'Red'),
    Row(117, 'Black'),
    Luck(6164, 'Pair9Plus'),
    Luck(6165, 'Straight'),
    Luck(6166, 'Flush'),
    Luck(6167, 'StraightFlush'),
    Luck(6168, 'AnyTriple'),
  ],
  127: [Row(6219, 'AnteP1'), Row(6623, 'SideAnteP1'), Row(6624, '_21Plus3P1'), Row(6317, 'PairP1')],
  128: [Row(6494, 'Andar'), Row(6495, 'Bahar')],
};

/** Only the card layouts offer these bets. */
const sideRows: Partial<Record<number, LimitRow[]>> = {
  101: baccaratSides,
  102: dragonTigerSides,
  126: dragonTigerSides,
};

/**
 * Builds a new array on each call, but the row objects in it are the shared ones above and must
 * not be changed. For 101 the classic form gives 5 rows and the card form 5 + 9 = 14.
 */
export function LimitRows(gameID: number, form: Form, brand: string): LimitRow[] {
  // Counts only outside the card form, which takes the side bets instead, whatever the brand.
  const brandRows = gameID === 126 && GetBrand(brand).bPairLimit ? [Row(198, 'Pair')] : [];
  return [...(rows[gameID] ?? []), ...(form === 'card' ? (sideRows[gameID] ?? []) : brandRows)];
}
