// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import type { GroupRecord } from '../../protocol/records';
import { NewGroup } from '../../store/defaults';
import { niuNiuVariant } from '../niuNiu/room';
import { paiGowVariant } from '../paiGow/room';
import { samGongVariant } from '../samGong/room';
import { thisBarVariant } from '../thisBar/room';
import { FourHandCards } from './cards';

/**
 * Made from the rooms' real variants, so the rows below check their clip numbers and area ids
 * together with the shared rules.
 */
const rules = {
  niuNiu: FourHandCards(niuNiuVariant),
  samGong: FourHandCards(samGongVariant),
  paiGow: FourHandCards(paiGowVariant),
  thisBar: FourHandCards(thisBarVariant),
};
type Name = keyof typeof rules;

/**
 * A fresh group with only the fields a case is about. What a row does not name keeps its default.
 */
const Group = (fields: Partial<GroupRecord>): GroupRecord => ({ ...NewGroup(0, 1), ...fields });
/**
 * The last four characters as a number, so that an ending of 0013 reads as 13. Undefined passes
 * through and stands for silence.
 */
const Clip = (soundID: string | undefined) => soundID && Number(soundID.slice(-4));
/**
 * Keeps the rows narrow. Among cards it is one not dealt yet, among clips one that is not spoken.
 */
const _ = undefined;

// biome-ignore format: a row a case
test.each<[game: Name, hand: number, cards: (number | undefined)[], groupType: number, clips: (number | undefined)[]]>([
  ['niuNiu', 0, [1, 21, 2, 22, 9], 0, [13, _, _, _, 2]],
  ['niuNiu', 3, [3, 7, 10, 5, 4], 0, [16, _, _, _, 11]],
  ['niuNiu', 1, [11, 12, 13, 33, 32], 0, [14, _, _, _, _]],
  ['niuNiu', 1, [10, _, 12, 13, 33], 0, [14, _, _, _, _]],
  ['niuNiu', 1, [10, 11, 12, 13, 33], 30, [_, _, _, _, _]],
  ['samGong', 2, [12, 3, 4], 0, [15, _, 9]],
  ['samGong', 0, [10, 30, 50], 0, [13, _, 2]],
  ['samGong', 0, [11, 12, 13], 0, [13, _, 12]],
  ['paiGow', 0, [22, 42], 0, [_, _]],
  ['thisBar', 0, [8, 2], 0, [2, 25]],
  ['thisBar', 1, [17, 4], 0, [3, 13]],
  ['thisBar', 2, [6, 4], 0, [4, 24]],
  ['thisBar', 3, [17, 37], 0, [5, 35]],
  ['thisBar', 3, [9, 29], 30, [_, 34]],
])('%s speaks hand %i of %j, at a table of type %i, card by card', (game, place, cards, groupType, clips) => {
  const { hands, CardSpeech } = rules[game];
  const hand = hands[place];
  const group = Group({ groupType });
  // `CardSpeech` gets the same row of cards each time and only the index moves on. The first clip
  // is the banker's plus the hand: niu niu starts at 13, so hand 3 expects 16. At type 30 the
  // hand's name drops out, yet this bar still speaks its last card.
  const spoken = hand?.cardAreas.map((_, index) => CardSpeech?.(cards, index, { hand, group, bScored: false }));
  // Were the hand missing, `spoken` would be undefined and the case would fail, not pass
  // unnoticed.
  expect(spoken?.map(Clip)).toEqual(clips);
});

// biome-ignore format: a row a case
test.each<[game: Name, scoredAreas: number[], result: number, winners: string[], clip: number | undefined]>([
  ['niuNiu', [1, 2, 5, 6], 22_03_31_05, ['xian1', 'xian3'], 21],
  ['niuNiu', [], 3_05_02_06, ['zhuang'], _],
  ['niuNiu', [], -1, [], _],
  ['samGong', [2, 7, 13], -1, ['xian1', 'xian2'], 20],
  ['paiGow', [2, 3, 6], 0, ['xian2'], _],
  ['thisBar', [1, 6, 8, 9], 1_10_01, ['xian1', 'xian3'], 40],
  ['thisBar', [3, 7, 11], 4_04_04, ['zhuang'], _],
])('%s with the areas %j and the result %i marks and names its winners', (game, scoredAreas, result, winners, clip) => {
  const group = Group({ scoredAreas, result });
  // Two niu niu rows have no winning areas and differ only in the result: one decodes to a win of
  // the banker, while -1 must mark nobody.
  expect(rules[game].Outcome(group)?.winners.map(({ name }) => name)).toEqual(winners);
  // The clip depends on the set of winners. Players 1 and 3 are the fifth set, index 4, so niu
  // niu's 21 means that its sets start at 17. A win of the banker is silent here.
  expect(Clip(rules[game].ResultSpeech?.(group))).toBe(clip);
});
