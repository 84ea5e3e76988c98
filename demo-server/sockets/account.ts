/*
 * Handles what members change about their own account: portrait, chips setting, password and
 * nickname. Each of these handlers works on the Member object and then replies from it, so after a
 * refusal the client is told the value that still stands. The password handler also sends a
 * message saying which check failed.
 */
import { LOBBY } from '../../src/protocol/gameID';
import { Protocol } from '../../src/protocol/protocol';
import { number, text } from '../../src/protocol/shape';
import type { Member } from '../member';
import { MessageID } from '../messageID';
import type { Handlers } from './handler';

const MAX_NAME_LENGTH = 30;

/**
 * Returns the message for the member; only PasswordChanged means that the password was set. The
 * first failed check decides, so a wrong old password is reported before any fault in the new one.
 * "abc1" fits the pattern, while "abc-1" and a new empty password do not.
 */
function ChangePassword(member: Member, oldPassword: string, newPassword: string): number {
  if (member.kind === 'guest') return MessageID.NotForGuests;
  if (!member.HasPassword(oldPassword)) return MessageID.WrongPassword;
  if (newPassword === oldPassword) return MessageID.SamePassword;
  if (!/^[a-z\d]+$/i.test(newPassword)) return MessageID.OnlyAlphanumeric;
  member.SetPassword(newPassword);
  member.bValidPassword = true;
  return MessageID.PasswordChanged;
}

export const accountHandlers: Handlers = {
  [Protocol.SetHeadPortrait]({ connection, member, data }) {
    // Fractions are cut off and the lowest portrait is 1: 3.7 becomes 3, and 0 or -2 becomes 1.
    member.headID = Math.max(1, Math.trunc(number(data.headID)));
    connection.Send(Protocol.SetHeadPortrait, { bOk: 1, memberID: member.memberID, headID: member.headID });
  },

  [Protocol.SaveChipsSetting]({ connection, member, data }) {
    member.chipsSetting = text(data.chipsSetting);
    connection.Send(Protocol.SaveChipsSetting, { bOk: 1, chipsSetting: member.chipsSetting });
  },

  [Protocol.ChangePassword]({ connection, member, data }) {
    // The client passes the reply on to the games' sockets, which here share the lobby's accounts.
    if (connection.gameID !== LOBBY) return;
    const msgID = ChangePassword(member, text(data.oldPassword), text(data.newPassword));
    const bOk = msgID === MessageID.PasswordChanged ? 1 : 0;
    // Read only after ChangePassword has run, because a success sets the flag that the reply
    // carries.
    const { memberID, bValidPassword } = member;
    connection.Send(Protocol.ChangePassword, { bOk, gameID: LOBBY, memberID, bValidPassword });
    connection.Tell(msgID);
  },

  [Protocol.ChangeNickname]({ connection, member, data }) {
    // Trimmed before the checks, so a name of spaces counts as empty and outer spaces do not count
    // towards the 30 characters.
    const name = text(data.newUserName).trim();
    // Follow lists join names with commas and semicolons.
    const bValid = name.length > 0 && name.length <= MAX_NAME_LENGTH && !/[,;]/.test(name);
    if (bValid) member.userName = name;
    const { memberID, userName } = member;
    connection.Send(Protocol.ChangeNickname, { bOk: bValid ? 1 : 0, memberID, userName });
  },

  [Protocol.SubmitVerifyCode]: ({ connection }) => connection.Send(Protocol.SubmitVerifyCode, { bOk: 1 }),
  [Protocol.ServerPing]: ({ connection }) => connection.Send(Protocol.ServerPing),
};
