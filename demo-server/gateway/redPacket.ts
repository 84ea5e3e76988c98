/*
 * Lets a member open a waiting red packet, with bRedPacket as the one sign that there is one.
 */
import { Amount } from '../cents';
import type { Member } from '../member';
import { type Call, Caller, type Commands, ErrorCode, Refusal } from './command';

/**
 * In cents, so 8_88 is 8.88.
 */
const prizes = [8_88, 18_88, 66_00, 88_00, 168_00];

function OwnerOfPacket(call: Call): Member {
  const member = Caller(call);
  if (!member.bRedPacket) throw new Refusal(ErrorCode.NotFound, 'no red packet');
  return member;
}

export const redPacketCommands: Commands = {
  CheckRedPacket(call) {
    OwnerOfPacket(call);
  },

  GetRed(call) {
    const member = OwnerOfPacket(call);
    const prize = call.casino.random.Pick(prizes);
    // Cleared as part of paying out, so a repeated request stops in OwnerOfPacket instead of
    // drawing a second prize.
    member.bRedPacket = false;
    member.Move('redPacket', prize);
    call.casino.hub.SendBalance(member);
    return { money: Amount(prize) };
  },
};
