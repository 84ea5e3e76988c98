/*
 * Answers both kinds of login. Each handler looks for a member and passes the result, or
 * undefined, to `LogIn`, which binds it to the connection and replies. A refusal is answered and
 * then kicked; a success is answered with the account, the limits and whatever the connection's
 * game calls for.
 */
import { CHAT, LOBBY } from '../../src/protocol/gameID';
import { Protocol } from '../../src/protocol/protocol';
import { Bulletins } from '../bulletins';
import { GameData } from '../engine/limits';
import { GUEST_ACCOUNT, type Member } from '../member';
import { MessageID } from '../messageID';
import { providerCodes } from '../providers';
import { allRules } from '../rules/allRules';
import type { Handlers, Request } from './handler';
import { ChooseLimits, dtBetLimitInfoList, LimitChoiceOf } from './limitChoice';
import { Snapshot } from './snapshot';
import { LeaveTable } from './tables';

const SLOWEST_VIDEO = 8000;
const DEFAULT_CHIPS = '10,20,50,100,500,1000,5000,10000,20000,50000';
const liOpenGame = [LOBBY, ...allRules.map((rules) => rules.game.id), ...providerCodes];

function AccountData(member: Member) {
  return {
    sid: member.sid,
    account: member.account,
    accountType: member.kind === 'guest' ? 0 : 1,
    // With 1, the client would not offer a change of password.
    identity: 0,
    orgParentID: 1,
    ...member.Profile(),
    liOpenGame,
    chipsSetting: member.chipsSetting || DEFAULT_CHIPS,
    follow1: member.follow1,
    follow2: member.follow2,
    dtBetLimitInfoList,
    dtBetLimitSelectID: LimitChoiceOf(member),
    bCanTip: true,
    bCheckRedPacket: member.bRedPacket,
    bShowValid: member.kind === 'member',
    bValidPassword: member.bValidPassword,
  };
}

function LogIn({ casino, connection, data }: Request, member: Member | undefined): void {
  const { gameID } = connection;
  // This has to come before the new member is set, because `LeaveTable` tells the table who goes
  // by reading `connection.member`. The same member logging in again keeps the place.
  if (connection.member !== member) LeaveTable(casino, connection);
  connection.member = member;
  if (!member) {
    connection.Send(Protocol.LoginByAccount, { bOk: 0, gameID });
    connection.Kick(MessageID.InvalidLogin);
    return;
  }

  // A delay of 12000 is stored as 8000. Anything but a number leaves the earlier delay.
  if (typeof data.videoDelay === 'number') member.videoDelay = Math.min(data.videoDelay, SLOWEST_VIDEO);
  // Taken before the reply is built, since `AccountData` reports the choices back.
  ChooseLimits(member, data.dtBetLimitSelectID);
  // Undefined in the lobby and in chat, which have no rules. Their reply carries the head count of
  // the casino in place of the limits, and no `gameArr`.
  const rules = allRules.find(({ game }) => game.id === gameID);
  connection.Send(Protocol.LoginByAccount, {
    bOk: 1,
    gameID,
    ...AccountData(member),
    ...(rules ? GameData(rules, member) : { onlinePeople: casino.OnlinePeople() }),
    gameArr: rules && data.bGroupList ? Snapshot(casino, member, [rules]) : undefined,
  });
  // A client that asks a game for its tables may have no lobby connection.
  if (gameID === LOBBY || (gameID !== CHAT && data.bGroupList)) {
    connection.Send(Protocol.BulletinList, { bulletinArr: Bulletins(casino.clock.Now()) });
  }
}

export const loginHandlers: Handlers<Request> = {
  [Protocol.LoginByAccount](request) {
    const { members } = request.casino;
    const { account, password } = request.data;
    // Anybody may be a guest, whichever guest password the client has been set up with.
    if (account === GUEST_ACCOUNT) return LogIn(request, members.AddGuest());
    const member = typeof account === 'string' ? members.ByAccount(account) : undefined;
    // An unknown account and a wrong password both end as undefined, so the reply does not tell
    // them apart.
    LogIn(request, typeof password === 'string' && member?.HasPassword(password) ? member : undefined);
  },

  [Protocol.LoginBySid](request) {
    const { sid } = request.data;
    LogIn(request, typeof sid === 'string' ? request.casino.members.BySid(sid) : undefined);
  },
};
