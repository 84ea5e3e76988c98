import { type Decision, DecisionArea, IsOwnSeat, SeatRecordOf } from '../../betting/blackJackBets';
import { BetKind, SeatArea, seats } from '../../games/blackJack';
import type { GroupRecord } from '../../protocol/records';
import type { SeatPrompt } from '../../protocol/serverMessage';

export const plays = ['Stand', 'Hit', 'Double', 'Split'] as const;
/** These are taken or declined, and may be put to every seat at once. */
export const questions = ['Surrender', 'Insurance'] as const;

export type Play = (typeof plays)[number];
export type Question = (typeof questions)[number];
/** The decisions that are open at a seat, each with the server's own string for it. */
export type Offers = Partial<Record<Play | Question, string>>;

/** The bet by which an offer is taken. Standing and hitting need none. */
export function BetOf(word: Play | Question, action: string): Decision | undefined {
  if (word === 'Double') return action.endsWith('2') ? 'DoubleH2' : 'DoubleH1';
  return word === 'Stand' || word === 'Hit' ? undefined : word;
}

/** What a prompt lets the player decide, by seat. `StakeOn` gives the player's stake on an area. */
export function OffersOf(
  { actionArr = [], nowSeatID }: SeatPrompt,
  group: GroupRecord,
  StakeOn: (areaID: number) => number,
): Map<number, Offers> {
  const entry = actionArr.find(({ seatID = 0 }) => seatID === nowSeatID || seatID < 0);
  const { seatID = 0, checkArr = [] } = entry ?? {};
  const bySeat = new Map<number, Offers>();
  for (const seat of seats) {
    const record = SeatRecordOf(group, seat);
    const Has = (kind: number) => (record?.dtAreaBetMoney[SeatArea(seat, kind)] ?? 0) > 0;
    const bOwn = IsOwnSeat(group, seat);
    const bBehind = StakeOn(SeatArea(seat, BetKind.SideAnte)) > 0;
    if (!(seatID > 0 ? bOwn && seat === seatID : Has(BetKind.Ante) && (bOwn || bBehind))) continue;

    const bSideBet = Has(BetKind.Pair) || Has(BetKind._21Plus3);
    for (const action of checkArr.filter((each) => typeof each === 'string')) {
      const word = [...plays, ...(bSideBet ? [] : questions)].find((each) => action.includes(each));
      const bet = word && BetOf(word, action);
      // A prompt that is repeated, as after a join, still lists what the player has already taken.
      if (bet && StakeOn(DecisionArea(group, seat, bet)) > 0) continue;
      if (word) bySeat.set(seat, { ...bySeat.get(seat), [word]: action });
    }
  }
  return bySeat;
}

/** The decision that a seat's icon shows for a string. Declining and insuring show none. */
export function ShownDecision(action: string): Play | 'Surrender' | undefined {
  if (action.includes('Surrender')) return action.includes('NoSurrender') ? undefined : 'Surrender';
  if (action.includes('Insurance')) return undefined;
  return (['Split', 'Hit', 'Stand', 'Double'] as const).find((word) => action.includes(word));
}
