import { Sum } from '../../src/common/money';
import type { Member } from '../member';
import { Caller, type Commands } from './command';

const DAY = 86_400_000;

function StakedSince(member: Member, time: number): number {
  const rounds = member.ledger.rounds.filter((round) => round.settleTime >= time);
  return Sum(rounds.flatMap((round) => round.bets.map((bet) => bet.stake)));
}

export const leaderboardCommands: Commands = {
  /** The caller's place by the stakes of the last day; 0 for none. */
  GetTodayBet(call) {
    const since = call.casino.clock.Now() - DAY;
    const own = StakedSince(Caller(call), since);
    const ahead = call.casino.members.all.filter((member) => StakedSince(member, since) > own);
    return { rank: own > 0 ? ahead.length + 1 : 0 };
  },
};
