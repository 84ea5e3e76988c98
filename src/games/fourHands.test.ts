/*
 * Checks the four games in which three player hands meet a banker's. The first tests run shared
 * rules over the game objects: short hands, rounds without result, area ids and card places. The
 * later groups feed each game literal hands and packed round codes, and compare the labels,
 * outcomes and odds keys that come back.
 */
import { describe, expect, test } from 'vitest';
import { BankerWon, WinningPlayers } from './fourHands';
import { HandAt, ReadHandList } from './hands';
import { DecodeNiuRound, NiuClassOf, NiuLabel, NiuOdds, niuNiu } from './niuNiu';
import { OddsOf } from './odds';
import { DecodePaiGowRound, LastTwoRounds, paiGow } from './paiGow';
import { DecodeSamGongRound, SamGongOddsKey, SamGongPointsOf, samGong } from './samGong';
import { DecodeThisBarRound, JudgeThisBar, OpenedTiles, ThisBarLabel, thisBar } from './thisBar';

const [J, Q, K] = [11, 12, 13];

test.each([niuNiu, samGong, paiGow, thisBar])(
  'game $id gives no value to a short hand or a round without result',
  (game) => {
    // Leaving out the first card area makes `HandAt` return a hand of full length with an empty
    // first place, as while dealing is under way.
    const [, ...dealt] = game.handAreas[1];
    expect(game.Label(HandAt(Object.fromEntries(dealt.map((area) => [area, 5])), game.handAreas[1]))).toBeUndefined();
    // Here the length is right but -1 is no card, so a label must depend on decoded cards and not
    // on the number of places.
    expect(game.Label(game.handAreas[1].map(() => -1))).toBeUndefined();
    expect(game.Rounds({ dataArr1: [-1] })).toEqual([]);
    expect(game.Rounds(undefined)).toEqual([]);
  },
);

test.each([
  [niuNiu, { 1: 'Player1equal 02', 4: 'Player2double 03', 5: 'Player3equal 02' }, [31, 32, 33, 34, 35]],
  [samGong, { 1: 'Zhuangpair 05', 4: 'Player1tie 03', 10: 'Player2samgong 04', 16: 'Player3pair 05' }, [31, 32, 33]],
  [paiGow, { 3: 'Player2win 01', 6: 'Player3lose 02' }, [9, 10]],
  [thisBar, { 1: 'Player1Win 02', 7: 'Player2Tie 04', 12: 'Player3Pair 03' }, [10, 11]],
])('areas and card places %#', (game, areas, lastHand) => {
  // `toMatchObject` compares just the listed ids, so each row is a sample of the table. The last
  // column is the hand of player 3, which shows a wrong step between hands: niu niu has 10 * 3 + 1
  // = 31 as its first place.
  expect(Object.fromEntries(game.areas.map((area) => [area.id, `${area.name} ${area.limit}`]))).toMatchObject(areas);
  expect(game.handAreas[3]).toEqual(lastHand);
});

test('a hand list drops codes that name nothing', () => {
  // The 0 and the `x`, which turns into NaN, are both falsy and fall out, while the order of the
  // hands stays.
  expect(ReadHandList('p:1,13,0;b:22,x,30')).toEqual([
    ['p', [1, 13]],
    ['b', [22, 30]],
  ]);
});

describe('niu niu', () => {
  test.each([
    [[10, J, Q, K, K], 11],
    [[J, Q, K, K, Q], 12],
    [[3, 7, 10, 5, 4], 10],
    [[1, 2, 3, 4, 5], 6],
    [[1, 1, 2, 2, 9], 1],
    [[10, 10, 10, 4, 9], 4],
    [[26, 44, 70, 10, 65], 6],
    [[1, 2, 3, 4, 6], 7],
    [[1, 1, 1, 1, 2], 1],
  ])('%j is of class %i', (hand, handClass) => expect(NiuClassOf(hand)).toBe(handClass));

  test('a round code gives classes, winners and the odds of each bet', () => {
    // Read in pairs from the right, 22310305 is 05, 03, 31, 22. Taking 20 off the winners leaves
    // classes 5, 3, 11 and 2, and players 2 and 3 have won.
    expect(DecodeNiuRound(22310305)).toMatchObject({
      classes: [5, 3, 11, 2],
      outcomes: ['lose', 'win', 'win'],
      labels: [{ text: 38, detail: '4' }, { text: 38, detail: '2' }, { text: 6385 }, { text: 38, detail: '1' }],
    });
    // Area 2 is player 1's double bet. That hand lost, so the key follows the banker's class 5,
    // Niu4, at index 0; area 4 won and follows its own class 11, NiuNiu, at index 1.
    const odds = niuNiu.areas.map(({ id }) => Object.values(NiuOdds(id, 22310305) ?? {}).join());
    expect(odds).toEqual(['Equal,0', 'Niu4,0', 'Equal,1', 'NiuNiu,1', 'Equal,1', 'Niu1,1']);
    // The first code holds 31 for player 2, a win. The second has no pair above 20, so the banker
    // takes the round.
    expect(niuNiu.Rounds({ dataArr1: [2310305, 5030211] }).map(BankerWon)).toEqual([false, true]);
    expect([1, 5, 11].map((handClass) => NiuLabel(handClass, 'short'))).toEqual([
      { text: 37 },
      { detail: '4' },
      { text: 38 },
    ]);
  });
});

describe('sam gong', () => {
  test.each([
    [[Q, 3, 4], 23, { text: 6261, detail: '7' }],
    [[10, 30, 50], 1, { detail: '0', unit: 6263 }],
    [[J, Q, K], 31, { text: 27 }],
    [[K, K, 9], 30, { text: 6262, detail: '9' }],
  ])('%j has code %i', (hand, code, label) => {
    expect(SamGongPointsOf(hand)).toBe(code);
    expect(samGong.Label(hand)).toEqual(label);
  });

  test('a hand type pays the pair bet and does not change who wins', () => {
    // Four digits in base 200, banker first: 20, 159, 52 and 4. The expected points 20, 31, 20 and
    // 4 show that 159 and 52 carry 128 and 32 on top, which must not reach the comparison with the
    // banker.
    const code = 20 + 159 * 200 + 52 * 200 ** 2 + 4 * 200 ** 3;
    expect(DecodeSamGongRound(code)).toMatchObject({ points: [20, 31, 20, 4], outcomes: ['win', 'tie', 'lose'] });
    expect([6, 11, 16, 5].map((id) => SamGongOddsKey(id, code))).toEqual(['ThreeOfAKind', 'Pair', 'Pair', 'ThreeFace']);
    // Area 5 has the same key whatever the round, while area 6 needs a round with a result.
    expect([6, 5].map((id) => SamGongOddsKey(id, -1))).toEqual([undefined, 'ThreeFace']);
  });
});

describe('pai gow', () => {
  test.each([
    [[22, 42], { text: 6186 }],
    [[2, 22], { detail: '4' }],
    [[61, 63], { text: 6187 }],
    [[53, 71], { text: 6187 }],
    [[52, 72], { detail: '4' }],
    [[61, 29], { detail: '5' }],
    [[12, 48], { text: 6202 }],
    [[49, 12], { text: 6201 }],
    [[31, 51], { text: 6193 }],
    [[70, 10], { text: 6190 }],
    [[33, 44], { detail: '7' }],
  ])('names %j', (hand, label) => expect(paiGow.Label(hand)).toEqual(label));

  test('the road reads player 1 from the last digit', () => {
    // In 110 the last digit is 0, so player 1 loses and players 2 and 3 win. Code 0 is a real
    // result in which the three players lose.
    const winners = [101, 110, 0, 1].map((code) => DecodePaiGowRound(code)?.outcomes.join());
    expect(winners).toEqual(['win,lose,win', 'lose,win,win', 'lose,lose,lose', 'win,lose,lose']);
    // The `null` round is dropped, the banker moves to the front, and hands absent from the record
    // become empty lists.
    expect(LastTwoRounds({ lastTwoRoundArr: [{ p1: [4, 6], b: [22, 42] }, null] })).toEqual([
      [[22, 42], [4, 6], [], []],
    ]);
  });

  test('odds are read under either spelling', () => {
    // The exact key is missing in both cases, so the lookup that ignores case must find the entry;
    // 0.99 is its winning multiple at index 1.
    expect(OddsOf({ Player1Win: [1, 0.99] }, 'Player1win')).toBe(0.99);
    expect(OddsOf({ Player1win: [1, 0.99] }, 'Player1Win')).toBe(0.99);
  });
});

describe('this bar', () => {
  test.each([
    [[2, 28], 6173, 6391],
    [[17, 4], 6280, 6280],
    [[6, 4], 6276, 6276],
    [[4, 3], 6273, 6273],
    [[9, 49], 6207, 6461],
    [[17, 37], 6206, 6470],
  ])('names %j', (hand, text, roadText) => {
    expect(thisBar.Label(hand)).toEqual({ text });
    expect(ThisBarLabel(JudgeThisBar(hand), 'road')).toEqual({ text: roadText });
  });

  test('a round gives outcomes and hands', () => {
    expect(DecodeThisBarRound(90401, 'd:3,4;b:1,2;p1:17,3;p2:4,9;p3:6,6')).toMatchObject({
      outcomes: ['win', 'tie', 'win'],
      labels: [{ text: 6269 }, { text: 6279 }, { text: 6269 }, { text: 6464 }],
    });
    // Code 0 still yields a round, unlike -1, but it does not count as the banker's.
    expect(thisBar.Rounds({ dataArr1: [0, 20202] }).map(BankerWon)).toEqual([false, true]);
    expect(WinningPlayers(thisBar, [1, 8, 9])).toEqual([1, 3]);
  });

  test('the opened tiles are forgotten when the set is used up', () => {
    const round = { b: [1, 37], p1: [22, 9] };
    // A round may be keyed by hand or be a plain list of hands. Tiles are reduced to their
    // remainder by 20, so 37 becomes 17 and 22 becomes 2.
    expect(OpenedTiles({ lastFiveRoundArr: [round, [[5, 5]]] })).toEqual([1, 17, 2, 9, 5, 5]);
    // Five rounds on record give an empty list, however many tiles they hold.
    expect(OpenedTiles({ lastFiveRoundArr: Array(5).fill(round) })).toEqual([]);
  });
});
