import { Exact } from '../common/money';
import { BetKind, blackJack, chipKinds, KindOf, SeatArea, SeatOf } from '../games/blackJack';
import type { GroupRecord } from '../protocol/records';
import { gData } from '../store/gData';
import type { BetBook, GameRules } from './BetBook';
import { type Gate, WhenLate } from './gates';
import type { Refusal } from './refusal';

export const SeatRecordOf = (group: GroupRecord | undefined, seat: number) =>
  group?.dtArea[group.startAreaID]?.dtSeat[seat];

export const IsOwnSeat = (group: GroupRecord | undefined, seat: number): boolean =>
  SeatRecordOf(group, seat)?.memberID === gData.myData.memberID;

/** A table may take bets before any countdown has begun. */
const AfterCountdown: Gate = (group) => (group.betTimeCount > 0 ? WhenLate('dealing')(group) : undefined);

/** The ante goes on the player's own seat and a bet behind on another's; all but the ante need the seat's ante recorded. */
export const blackJackRules: GameRules = {
  bSummed: true,
  TapGate: AfterCountdown,
  RepeatGate: AfterCountdown,
  bDealsEarly: true,
  Repeats: (areaID) => chipKinds.includes(KindOf(areaID)),
  // The side bets open only once the ante is recorded, so one press cannot lay them all.
  bRepeatsMissing: true,
  Refuse(areaID, group) {
    const [seat, kind] = [SeatOf(areaID), KindOf(areaID)];
    const record = SeatRecordOf(group, seat);
    if (!record || !chipKinds.includes(kind)) return 'closed';
    const bOwn = IsOwnSeat(group, seat);
    const bAnte = (record.dtAreaBetMoney[SeatArea(seat, BetKind.Ante)] ?? 0) > 0;
    const bOpen = kind === BetKind.Ante ? bOwn : bAnte && !(bOwn && kind === BetKind.SideAnte);
    return bOpen ? undefined : 'closed';
  },
};

export type Decision = 'Split' | 'DoubleH1' | 'DoubleH2' | 'Surrender' | 'Insurance';

/** Where the player stakes a decision at a seat, as its holder or from behind it. */
export const DecisionArea = (group: GroupRecord | undefined, seat: number, decision: Decision): number =>
  SeatArea(seat, BetKind[IsOwnSeat(group, seat) ? decision : (`Side${decision}` as const)]);

/** Sends the bet that a decision at a seat is. The seat is its prompt. Behind a seat one can only insure or surrender. */
export function Decide(book: BetBook, seat: number, decision: Decision): Refusal | undefined {
  const record = SeatRecordOf(book.group, seat);
  const bOwn = IsOwnSeat(book.group, seat);
  const bNamed = decision === 'Insurance' || decision === 'Surrender';
  if (!record || (!bOwn && !bNamed)) return 'closed';
  const betArea = DecisionArea(book.group, seat, decision);
  const stakeArea = SeatArea(seat, bOwn ? BetKind.Ante : BetKind.SideAnte);
  const stake = book.Recorded(stakeArea) || (bOwn ? (record.dtAreaBetMoney[stakeArea] ?? 0) : 0);
  return book.Answer({
    betArea,
    addBetMoney: decision === 'Insurance' ? Exact(stake / 2) : stake,
    prompt: seat,
    ...(bNamed && { action: bOwn ? null : blackJack.betAreaIntToStr[betArea] }),
    bUnlimited: true,
  });
}
