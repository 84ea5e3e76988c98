/*
 * Turns a variant of the four-hand games into the rules by which the card table labels, marks and
 * speaks its hands. The variant gives the faces, labels, result decoding and clips, and the
 * returned functions work on the cards or group passed to them. `Outcomes` is the common step
 * behind the marks, while the spoken result goes by the winning areas alone. Hands are found by
 * their place in `shown`, so callers must pass back the very objects given out as `hands`.
 */
import { SpeechID } from '../../common/sounds';
import { BankerWon, hands, type Outcome, players, WinningPlayers } from '../../games/fourHands';
import { disableOpenCardArr } from '../../games/tableTypes';
import type { GroupRecord } from '../../protocol/records';
import { HandWords } from '../../roads/HandTable';
import type { Hand } from '../../room/cardTable/Hands';
import type { CardRules } from '../../room/cardTable/OpenCard';
import { AreasOf, type FourHandVariant, SeatsOf } from './variant';

const BANKER = 33;

/** The sets of winning players, in the order of their clips. */
const winnerSets = ['1', '2', '3', '12', '13', '23', '123'];

/** The four hands over the video: each one's label as it is completed, and how it fared against the banker. */
export function FourHandCards(variant: FourHandVariant): CardRules {
  const { prefix, game } = variant;
  const { Face, leastCards, Label = game.Label, DecodeResult, speech } = variant.hands;
  const seats = SeatsOf(variant);
  // Tested against undefined, so a clip numbered 0 would still be spoken.
  const Speech = (clip: number | undefined) => (clip === undefined ? undefined : SpeechID(prefix, clip));
  const shown = hands.map((hand): Hand => {
    const name = hand === 0 ? 'zhuang' : `xian${hand}`;
    const look = hand === 0 ? ({ text: BANKER, tone: 'red' } as const) : { text: game.handTexts[hand], tone: 'blue' };
    return { ...look, name, labelID: `${name}-total`, cardAreas: game.handAreas[hand] };
  });

  /** By the winning areas. Where none of them tells, as of a niu niu hand that lost, by the result. */
  function Outcomes({ scoredAreas, result }: GroupRecord): (Outcome | undefined)[] {
    return players.map((player) => {
      const areas = seats.filter(({ hand }) => hand === player).flatMap(AreasOf);
      // An area's `outcome` may be missing, in which case `flatMap` drops it, so `told` holds only
      // what the winning areas say about this player.
      const told = areas.filter(({ id }) => scoredAreas.includes(id)).flatMap(({ outcome }) => outcome ?? []);
      // A tie outranks whatever else the areas tell, wherever it stands among them. The decoded
      // result is asked only when `told` is empty, and its outcomes start at player 1, hence the
      // `- 1`.
      return told.includes('tie') ? 'tie' : (told[0] ?? DecodeResult?.(result)?.outcomes[player - 1]);
    });
  }

  return {
    hands: shown,
    arrangement: 'spread',
    Face,
    PlaceID: (cardArea) => `CardContainer${cardArea}`,
    bWinMarks: true,
    leastCards,
    bAlwaysDisabled: true,

    Total(cards, { hand, group, bScored }) {
      const label = Label(cards);
      // The server's label is used only once the round is scored. Even then it needs a label from
      // the cards themselves, so a hand that has none yet is not given one early.
      const served = bScored ? DecodeResult?.(group.result)?.labels[shown.indexOf(hand)] : undefined;
      return HandWords(label && (served ?? label));
    },

    Outcome(group) {
      const outcomes = Outcomes(group);
      // `outcomes[0]` belongs to player 1. For the banker the index is -1, which gives undefined,
      // so hand 0 is never among the wins or ties found here.
      const Fared = (outcome: Outcome) => shown.filter((_, hand) => outcomes[hand - 1] === outcome);
      // When the banker won, the banker's hand is the only winner. Ties are listed apart from the
      // winners.
      return { winners: BankerWon({ outcomes, labels: [] }) ? shown.slice(0, 1) : Fared('win'), ties: Fared('tie') };
    },

    CardSpeech(cards, index, { hand, group }) {
      if (!speech) return undefined;
      const bShown = !disableOpenCardArr.includes(group.groupType);
      // The first card announces whose hand it is. At a table whose type is in
      // `disableOpenCardArr` this is skipped.
      if (index === 0 && bShown) return Speech(speech.banker + shown.indexOf(hand));
      // Only the last card speaks the hand's value. With five cards that is index 4, and the cards
      // between are silent. At the tables in `disableOpenCardArr` it needs `bAtEveryTable`.
      return index === cards.length - 1 && (bShown || speech.bAtEveryTable) ? Speech(speech.Clip(cards)) : undefined;
    },

    ResultSpeech({ scoredAreas }) {
      // The players must come in ascending order to match. Players 2 and 3 join to "23", index 5;
      // no winning player joins to an empty text, which is not in the list and gives -1.
      const set = winnerSets.indexOf(WinningPlayers(game, scoredAreas).join(''));
      return speech && set >= 0 ? Speech(speech.winners + set) : undefined;
    },
  };
}
