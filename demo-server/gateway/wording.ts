/*
 * Puts ledger entries into the words of a report: kinds of trade, names of tables and bet areas,
 * and round results. A Wording holds the catalogue of one language, and its methods look up their
 * texts there through Words, except Trade, which has its own table. A round's result is built from
 * its card areas, spelled out hand by hand, or passed on as the outcome has it, depending on the
 * game.
 */
import { Range } from '../../src/common/numbers';
import { andarBaharCardAreas } from '../../src/games/andarBahar';
import { SeatOf } from '../../src/games/blackJack';
import { DecodeCard } from '../../src/games/cards';
import { DecodeDuel } from '../../src/games/duel';
import { games } from '../../src/games/games';
import { goldenFlower } from '../../src/games/goldenFlower';
import { HandAt, ReadHandList } from '../../src/games/hands';
import { JudgePaiGow } from '../../src/games/paiGow';
import type { BetArea } from '../../src/games/types';
import { dtGameID } from '../../src/protocol/gameID';
import { catalogues } from '../../src/texts/catalogues';
import { IsLang, type TextID } from '../../src/texts/texts';
import type { SettledRound, TradeKind } from '../ledger';
import { HandList } from '../rules/dealing';

const tradeNames: Record<TradeKind, [en: string, cn: string]> = {
  deposit: ['Deposit', '存款'],
  bet: ['Bet', '下注'],
  payout: ['Payout', '派彩'],
  refund: ['Refund', '退款'],
  tip: ['Tip', '打赏'],
  redPacket: ['Red packet', '红包'],
  rakeback: ['Rakeback', '返水'],
};

const pokerHands = { b: 221, p: 25 } as const;
/** The games whose result the client shows as it is sent, with the names of their hands. */
const handsInWords: Partial<Record<number, Partial<Record<string, TextID>>>> = {
  [dtGameID.paiGowNet]: { b: 24 },
  [dtGameID.caribbeanPokerNet]: pokerHands,
  [dtGameID.tripleEdgePokerNet]: pokerHands,
  [dtGameID.redBlackNet]: { b: 117, r: 118 },
  [dtGameID.blackJack2Net]: { b: 221 },
};

/**
 * Indexed by rank less one, so rank 1 is the ace and rank 13 the king.
 */
const rankNames = ['A', ...Range(2, 10), 'J', 'Q', 'K'];

/**
 * A code that does not decode to a card gives empty text.
 */
function CardName(code: number): string {
  const card = DecodeCard(code);
  return card ? `${rankNames[card.rank - 1]}${'♣♦♥♠'[card.suit]}` : '';
}

/**
 * This game's result is rebuilt from the card areas of the round, not from the outcome. Each
 * side's cards lie in the 26 areas that follow its base number.
 */
function AndarBaharHands({ dtCard }: SettledRound): string {
  const { Joker, Andar, Bahar } = andarBaharCardAreas;
  // Areas that got no card are dropped, so a side lists just what was dealt.
  const Cards = (areas: number[]) => HandAt(dtCard, areas).filter((code) => code !== undefined);
  const Side = (base: number) => Cards(Range(base + 1, base + 26));
  return HandList({ g: Cards([Joker]), a: Side(Andar), b: Side(Bahar) });
}

/** The words of a report, in the language that it was asked in. */
export class Wording {
  private readonly catalogue: Record<string, string>;

  constructor(private readonly lang: string | null) {
    // An unknown or missing language falls back to English.
    this.catalogue = catalogues[IsLang(lang) ? lang : 'en'];
  }

  Trade(kind: TradeKind): string {
    // Only cn picks the second name; every other language gets the English one.
    return tradeNames[kind][this.lang === 'cn' ? 1 : 0];
  }

  Table({ gameID, groupID }: SettledRound): string {
    return `${this.Words(games.get(gameID)?.text)} ${groupID}`;
  }

  /** An area's name. One that every hand or seat has begins with the hand's or the seat's number, as in "P2". */
  Area(gameID: number, { id, name, lead, text, detail }: BetArea): string {
    // The number comes from the seat in blackjack and from the area's name elsewhere, so a name
    // that starts with Player2 gives P2. Areas without a number skip this part, and the filter
    // below drops whatever else is empty.
    const hand = gameID === dtGameID.blackJack2Net ? SeatOf(id) : /^Player(\d)/.exec(name)?.[1];
    return [hand && `P${hand}`, lead, this.Words(text), detail].filter(Boolean).join(' ');
  }

  Result(round: SettledRound): { gameResult: string; resultAnalysis: string } {
    return { gameResult: this.GameResult(round), resultAnalysis: this.Analysis(round) };
  }

  private GameResult(round: SettledRound): string {
    const { gameID, outcome } = round;
    if (gameID === dtGameID.andarBaharNet) return AndarBaharHands(round);
    const titles = handsInWords[gameID];
    // Games outside the table pass on the outcome's content, or its plain result when there is no
    // content.
    if (!titles) return outcome.resultContent ?? String(outcome.result);
    // White space starts a new line, so there is none within a hand.
    const lines = ReadHandList(outcome.resultContent).map(([key, codes]) => {
      // A pai gow hand is shown by the name it is judged to have. Without such a label, as in the
      // other games, the cards themselves are listed with commas.
      const label = gameID === dtGameID.paiGowNet ? JudgePaiGow(codes)?.label : undefined;
      const hand = label
        ? this.Words(label.text) + (label.detail ?? '') + this.Words(label.unit)
        : codes.map(CardName).join();
      // A hand without a title shows its key in capitals, so p2 becomes P2. The replacement covers
      // title and hand together, since a space in either would break the line.
      return `${this.Words(titles[key]) || key.toUpperCase()}:${hand}`.replace(/\s/g, '-');
    });
    return lines.join(' ');
  }

  /** Golden flower's two hand names, the dragon's first. */
  private Analysis({ gameID, outcome }: SettledRound): string {
    const duel = gameID === goldenFlower.id ? DecodeDuel(outcome.result) : undefined;
    // For other games the list stays empty, and the analysis is then an empty string.
    const labels = duel ? [duel.blue, duel.red].map(goldenFlower.Label) : [];
    // Trimming removes the space left by an absent detail. The comma from join is what separates
    // the two names.
    return labels.map(({ text, detail = '' }) => `${this.Words(text)} ${detail}`.trim()).join();
  }

  /**
   * Empty text stands for a missing id and for a missing entry alike. GameResult and Area rely on
   * that to fall back to the key or to leave the part out.
   */
  private Words(id: TextID | undefined): string {
    return (id === undefined ? undefined : this.catalogue[id]) ?? '';
  }
}
