import { Range } from '../../common/numbers';
import { SpeechID } from '../../common/sounds';
import { Text } from '../../common/Text';
import { AndarBaharCardPlace, AndarBaharWinner } from '../../games/andarBahar';
import { DecodeCard } from '../../games/cards';
import { squeezeGroupTypes } from '../../games/tableTypes';
import type { GroupRecord } from '../../protocol/records';
import type { Hand } from '../../room/cardTable/Hands';
import { type CardRules, OpenCard } from '../../room/cardTable/OpenCard';
import { PointsSpeech } from '../../room/cardTable/pointsSpeech';

const CARDS_SHOWN = 9;
const LAST_CARD_AREA = 299;

const AreasOf = (box: string) => Range(1, LAST_CARD_AREA).filter((area) => AndarBaharCardPlace(area).box === box);

const joker: Hand = { name: 'joker', text: 680, tone: 'plain', cardAreas: AreasOf('Joker') };
const sides = {
  Andar: { name: 'andar', text: 6494, tone: 'blue', cardAreas: AreasOf('Andar'), newest: CARDS_SHOWN },
  Bahar: { name: 'bahar', text: 6495, tone: 'red', cardAreas: AreasOf('Bahar'), newest: CARDS_SHOWN },
} as const;

const winClips = { Andar: 14, Bahar: 27 };

const rules: CardRules = {
  hands: [joker, sides.Andar, sides.Bahar],
  arrangement: 'rows',
  // A row shows only its newest cards, so it says how many there have been.
  Total: (cards, { hand }) => (hand !== joker && cards.filter((code) => code !== undefined).length) || undefined,
  Outcome({ result }) {
    const winner = AndarBaharWinner(result);
    return winner && { winners: [sides[winner]], words: sides[winner].text };
  },
  ...PointsSpeech('andarBahar'),
  // The winner is the result's first digit, which its low bits may contradict.
  ResultSpeech({ result }) {
    const winner = AndarBaharWinner(result);
    return winner && SpeechID('andarBahar', winClips[winner]);
  },
  promptedTypes: squeezeGroupTypes,
  duringBetting: 'heard',
  bAlwaysDisabled: true,
  bDevice: true,
};

/** The joker, alone until the deal begins, and then each side's newest cards beside it. */
export class AndarBaharCards extends OpenCard {
  constructor() {
    super(rules);
    this.hands.element.append(<Text id={6528} class="joker-hint" />);
  }

  protected override Draw(group: GroupRecord, cardAreas: readonly number[]): void {
    // A code that names no card takes no place in a row.
    const cards = Object.entries(group.dtCard).filter(([, code]) => DecodeCard(code));
    super.Draw({ ...group, dtCard: Object.fromEntries(cards) }, cardAreas);
    const bDealt = Object.values(sides).some((side) => this.hands.CardsOf(side).some((code) => code !== undefined));
    this.hands.element.classList.toggle('open', bDealt);
  }

  protected override Close(): void {
    super.Close();
    this.hands.element.classList.remove('open');
  }
}
