/*
 * Deals a round of baccarat by the drawing rules and settles its bets. The script hands over both
 * hands, their scores and a result packed into bits; payouts and roads work from that record alone
 * and never look at the table again. Payouts are multiples that include the stake, so 0 is a loss
 * and 1 gives the stake back, whereas the odds tables hold the gain only.
 */
import {
  BaccaratCardPoints,
  BaccaratPoints,
  baccarat,
  baccaratPhone,
  EncodeBaccaratBead,
  IsBaccaratAreaClosed,
  superTieAreas,
} from '../../src/games/baccarat';
import { DecodeCard } from '../../src/games/cards';
import { ResultBits, WinnerBit } from '../../src/games/resultBits';
import { TableTypeOf } from '../../src/games/tableTypes';
import { BigRoad, CountBit, GoodRoadOf, TwoSidedRoads } from '../engine/roads';
import type { Round, Script } from '../engine/round';
import { type Outcome, PlainOdds, type Rules, WinsAt } from '../engine/rules';
import { Decks } from '../engine/shoe';

interface Coup extends Outcome {
  player: number[];
  banker: number[];
  playerScore: number;
  bankerScore: number;
}

const superTieOdds = [150, 215, 225, 200, 120, 110, 40, 40, 80, 80];

const wins: Readonly<Record<string, number>> = {
  Banker: 0.95,
  Player: 1,
  Tie: 8,
  BPair: 11,
  PPair: 11,
  Big: 0.5,
  Small: 1.5,
  BankerNatural: 4,
  PlayerNatural: 4,
  Super6: 12,
  AnyPair: 5,
  PerfectPair: 25,
  BankerDragonBonus: 1,
  PlayerDragonBonus: 1,
  ...Object.fromEntries(superTieOdds.map((odds, points) => [`SuperTie${points}`, odds])),
};

/** The odds of a dragon bonus won without a natural, by the margin. */
const bonusOdds: Partial<Record<number, number>> = { 4: 1, 5: 2, 6: 4, 7: 6, 8: 10, 9: 30 };

/** With 3 to 6 points the banker draws against these third cards of the player. */
const bankerDrawsAgainst: Partial<Record<number, number[]>> = {
  3: [0, 1, 2, 3, 4, 5, 6, 7, 9],
  4: [2, 3, 4, 5, 6, 7],
  5: [4, 5, 6, 7],
  6: [6, 7],
};

/**
 * Looks at the first two cards only, because a hand that reaches 8 or 9 with a third card is no
 * natural.
 */
const IsNatural = (hand: number[]) => BaccaratPoints(hand.slice(0, 2)) >= 8;
const IsPair = (hand: number[]) => DecodeCard(hand[0])?.rank === DecodeCard(hand[1])?.rank;
/**
 * Five or six cards in all are big; four, when neither side draws, are small.
 */
const IsBig = ({ player, banker }: Coup) => player.length + banker.length > 4;
const IsBankerSix = (coup: Coup) => coup.bankerScore === 6 && coup.playerScore < 6;

function BankerDraws(points: number, playerThird: number | undefined): boolean {
  // When the player stands, the banker follows the player's own rule and draws up to 5.
  if (playerThird === undefined) return points <= 5;
  // The banker draws on 0 to 2 whatever the third card. On 6 it draws against a 6 or 7 only, and 7
  // has no entry in the table, so it stands.
  return points <= 2 || (bankerDrawsAgainst[points]?.includes(BaccaratCardPoints(playerThird)) ?? false);
}

function* Play(round: Round): Script<Coup> {
  const { bSqueezes } = TableTypeOf(round.groupType);
  function* Third(cardArea: number): Script<number> {
    yield* round.Prompt(cardArea);
    const card = yield* round.Deal(cardArea);
    if (bSqueezes) yield* round.Squeeze([cardArea], 8000);
    return card;
  }

  yield* round.Betting();
  // Cards fall to player and banker in turn, so the player's hand comes from areas 1, 3 and 5 and
  // the banker's from 2, 4 and 6.
  const player = [yield* round.Deal(1)];
  const banker = [yield* round.Deal(2)];
  player.push(yield* round.Deal(3));
  banker.push(yield* round.Deal(4));
  if (bSqueezes) yield* round.Squeeze([1, 2, 3, 4], 14_000);
  // A natural on either side ends the dealing for both.
  if (!IsNatural(player) && !IsNatural(banker)) {
    // The player must be finished first, as the banker's decision depends on the player's third
    // card, which is undefined if the player stood.
    if (BaccaratPoints(player) <= 5) player.push(yield* Third(5));
    if (BankerDraws(BaccaratPoints(banker), player[2])) banker.push(yield* Third(6));
  }

  const playerScore = BaccaratPoints(player);
  const bankerScore = BaccaratPoints(banker);
  const pairs = (IsPair(banker) ? ResultBits.PairA : 0) | (IsPair(player) ? ResultBits.PairB : 0);
  // The winner takes the low bits and the pairs are added on top: a banker win, coded 1, with both
  // pairs makes 25.
  const result = WinnerBit(bankerScore, playerScore) | pairs;
  return { result, player, banker, playerScore, bankerScore, resultContent: `b:${banker};p:${player}` };
}

/**
 * A natural returns 2 when it wins and 1 when naturals tie. Any other hand needs a margin of at
 * least 4: 6 against 1 is a margin of 5 and returns 3, while 6 against 3 returns nothing.
 */
function DragonBonus(hand: number[], other: number[]): number {
  const margin = BaccaratPoints(hand) - BaccaratPoints(other);
  if (IsNatural(hand)) return margin === 0 ? 1 : WinsAt(1, margin > 0);
  const odds = bonusOdds[margin];
  return odds === undefined ? 0 : 1 + odds;
}

/** When each of the bets that are simply won or lost is won. */
const conditions: Partial<Record<string, (coup: Coup) => boolean>> = {
  Banker: (coup) => coup.bankerScore > coup.playerScore,
  Player: (coup) => coup.playerScore > coup.bankerScore,
  Tie: (coup) => coup.playerScore === coup.bankerScore,
  BPair: (coup) => IsPair(coup.banker),
  PPair: (coup) => IsPair(coup.player),
  Big: IsBig,
  Small: (coup) => !IsBig(coup),
  BankerNatural: (coup) => IsNatural(coup.banker),
  PlayerNatural: (coup) => IsNatural(coup.player),
  Super6: IsBankerSix,
  AnyPair: (coup) => IsPair(coup.banker) || IsPair(coup.player),
  // Compares whole card codes, so suit and rank must both match, which only a shoe of several
  // decks allows.
  PerfectPair: ({ banker, player }) => banker[0] === banker[1] || player[0] === player[1],
  ...Object.fromEntries(
    superTieAreas.map(({ name }, points) => [
      name,
      (coup: Coup) => coup.playerScore === points && coup.bankerScore === points,
    ]),
  ),
};

export const baccaratRules: Rules<Coup> = {
  game: baccarat,
  odds: PlainOdds(wins),
  tables: [
    { groupID: 1 },
    { groupID: 2 },
    { groupID: 3, groupType: 8 },
    { groupID: 4, groupType: 32 },
    { groupID: 5, groupType: 5, betMillisecond: 12_000 },
    { groupID: 6 },
    { groupID: 7, betMillisecond: 30_000 },
    { groupID: 8, groupType: 5, betMillisecond: 12_000 },
    { groupID: 9 },
    { groupID: 10, betMillisecond: 25_000 },
    { groupID: 11, reservedTable: 1 },
    { groupID: 12, reservedTable: 2 },
  ],
  deck: Decks(8),
  crowdAreas: [1, 1, 1, 1, 1, 1, 2, 2, 2, 2, 2, 2, 3, 3, 4, 5, 6, 7, 10, 11, 13, 14, 21],
  Play,
  Admits: (area, round) => !IsBaccaratAreaClosed(area.id, round.gameNoRound),

  Pays({ name }, coup, wager) {
    if (name === 'BankerDragonBonus') return DragonBonus(coup.banker, coup.player);
    if (name === 'PlayerDragonBonus') return DragonBonus(coup.player, coup.banker);
    // A tie gives back bets on either side, and must be caught before the conditions, which would
    // count it as a loss.
    if ((name === 'Banker' || name === 'Player') && coup.result & ResultBits.Tie) return 1;
    const bWon = conditions[name]?.(coup) ?? false;
    // Without commission the banker pays even money, and half of that when it wins with a six.
    if (name === 'Banker' && wager.commission === 1) return WinsAt(IsBankerSix(coup) ? 0.5 : 1, bWon);
    // A name without a condition counts as lost.
    return WinsAt(wins[name] ?? 0, bWon);
  },

  Roads(coups) {
    const results = coups.map((coup) => coup.result);
    const bigCount = coups.filter(IsBig).length;
    return {
      ...TwoSidedRoads(results, 'banker', 'player'),
      dataArr6: coups.map((coup) => EncodeBaccaratBead(coup.result, coup.playerScore, coup.bankerScore)),
      historyStatus: GoodRoadOf(BigRoad(results)),
      bankerPairCount: CountBit(results, ResultBits.PairA),
      playerPairCount: CountBit(results, ResultBits.PairB),
      bigCount,
      smallCount: coups.length - bigCount,
    };
  },
};

/**
 * Shares dealing, odds and settlement with the main game, so a change to those rules reaches both;
 * only the game and its single table differ.
 */
export const baccaratPhoneRules: Rules<Coup> = { ...baccaratRules, game: baccaratPhone, tables: [{ groupID: 1 }] };
