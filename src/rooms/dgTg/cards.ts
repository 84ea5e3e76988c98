/*
 * Tells the shared card table how a dragon tiger round is read and spoken. The lead comes from
 * comparing the ranks of the two cards, while the outcome is decoded from the group's `result`
 * alone. The winner found there picks an entry of `outcomes`, which gives both the winning hands
 * and the clip of the announcement.
 */
import { SpeechID } from '../../common/sounds';
import { type CardCode, DecodeCard } from '../../games/cards';
import { dragonTigerCardAreas } from '../../games/dragonTiger';
import { DecodeResultBits } from '../../games/resultBits';
import type { GroupRecord } from '../../protocol/records';
import type { Hand } from '../../room/cardTable/Hands';
import type { CardRules } from '../../room/cardTable/OpenCard';

const dragon: Hand = { name: 'dragon', text: 31, tone: 'red', cardAreas: [dragonTigerCardAreas.dragon] };
const tiger: Hand = { name: 'tiger', text: 32, tone: 'blue', cardAreas: [dragonTigerCardAreas.tiger] };
const outcomes = {
  SideA: { winners: [dragon], words: 790, clip: 29 },
  SideB: { winners: [tiger], words: 791, clip: 15 },
  Tie: { winners: [], words: 26, clip: 1 },
} as const;

const Speech = (clip: number | undefined) => (clip === undefined ? undefined : SpeechID('dgTg', clip));
/** A side's thirteen clips run from its ace up. */
const RankSpeech = (rank: number, aceClip: number) => Speech(rank > 0 ? aceClip + rank - 1 : undefined);

/** 0 without a card. */
const Rank = ([card]: (CardCode | undefined)[]) => DecodeCard(card)?.rank ?? 0;

function Outcome({ result }: GroupRecord) {
  const winner = DecodeResultBits(result)?.winner;
  return winner && outcomes[winner];
}

export const cardRules: CardRules = {
  hands: [dragon, tiger],
  // `||` turns the 0 of a missing card into undefined, so an empty hand has no total instead of a
  // total of 0.
  Total: (cards) => Rank(cards) || undefined,
  Leaders(CardsOf) {
    // A missing card counts as 0, so a lone card leads whatever its rank. Equal ranks, or two
    // empty hands, give no leader.
    const lead = Rank(CardsOf(dragon)) - Rank(CardsOf(tiger));
    return lead === 0 ? [] : [lead > 0 ? dragon : tiger];
  },
  Outcome,
  // A banker score of 13 gives clip 16 + 13 - 1 = 28, and a player score of 13 gives 2 + 13 - 1 =
  // 14. A score of 0 is left unspoken.
  ScoreSpeech: ({ bankerScore, playerScore }) => [RankSpeech(bankerScore, 16), RankSpeech(playerScore, 2)],
  ResultSpeech: (group) => Speech(Outcome(group)?.clip),
};
