/*
 * Pays members back a share of their valid bets, once for each round. Both commands go through
 * Due, so the quoted sum and the paid one are worked out alike.
 */
import { Amount, Times } from '../cents';
import { Valid } from '../ledger';
import { type Call, Caller, type Commands, ErrorCode, Refusal } from './command';

/** The share of the valid bets that comes back. */
const RATE = 0.005;

function Due(call: Call) {
  const member = Caller(call);
  if (member.kind !== 'member') throw new Refusal(ErrorCode.NoSession, 'for members only');
  const rounds = member.ledger.rounds.filter((round) => !round.bRakebackPaid);
  const valid = Valid(rounds.flatMap(({ bets }) => bets));
  // Valid is in currency units, so it becomes whole cents first: 250.00 gives 25000 cents, and the
  // rate makes that 125.
  return { member, rounds, valid, cents: Times(Math.round(valid * 100), RATE) };
}

export const rakebackCommands: Commands = {
  GetValid(call) {
    const { valid, cents } = Due(call);
    return { valid: valid.toFixed(2), validCost: Amount(cents).toFixed(2) };
  },

  SettlementValid(call) {
    const { member, rounds, cents } = Due(call);
    // Refused before any round is marked, so rounds whose share comes to zero cents still count
    // next time.
    if (cents === 0) throw new Refusal(ErrorCode.NotFound, 'nothing is due');
    for (const round of rounds) round.bRakebackPaid = true;
    member.Move('rakeback', cents);
    call.casino.hub.SendBalance(member);
  },
};
