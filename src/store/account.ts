/*
 * Merges server messages into the player's record, changing it in place. SetAccount first acts on
 * the protocol: a login fills the record, a refused one resets it, and others replace follow lists
 * or single keys. Only then does it compare member ids and copy what the message says of this
 * player, so the id must already be the new one. Keys that a message lacks mostly keep their old
 * value.
 */
import { IsPrivateHost } from '../common/addresses';
import { GetBrand } from '../common/brands';
import { session } from '../common/session';
import { GetSettings } from '../common/settings';
import { allGameIDs, providerGameIDs } from '../protocol/gameID';
import { baccaratLayouts } from '../protocol/layouts';
import { Protocol } from '../protocol/protocol';
import type { MyData } from '../protocol/records';
import type { ServerData, ServerMessage } from '../protocol/serverMessage';
import { Copy, type SharedKey } from './copy';

/**
 * The balance is not listed here: a login that names its member id gets it from ownKeys, once this
 * copy has set memberID.
 */
const loginKeys: SharedKey<MyData>[] = [
  'memberID',
  'accountType',
  'mode',
  'account',
  'identity',
  'contractType',
  'userName',
  'sid',
  'orgLv',
  'orgLv1ID',
  'orgLv2ID',
  'orgLv3ID',
  'orgLv4ID',
  'orgParentID',
  'bCanTip',
  'bCheckRedPacket',
  'bShowValid',
  'bValidPassword',
  'dtBetLimitInfoList',
  'dtBetLimitSelectID',
];

/** Taken from any message that is about the player. */
const ownKeys: SharedKey<MyData>[] = [
  'userName',
  'dtBetLimitSelectID',
  'status',
  'statusContent',
  'currencyCode',
  'currencyName',
  'currencyRate',
  'balance',
  'lockChips',
  'chips',
  'bValidPassword',
];

/** Guests see every game; on the maker's hosts a brand may show them other providers' games too. */
function GuestGames(): number[] {
  const host = globalThis.location?.hostname ?? '';
  // All three conditions must hold, so a baccarat layout hides the providers' games even on a
  // private host.
  const bShowcase =
    GetBrand().bGuestsSeeProviders &&
    !baccaratLayouts.includes(session.ui) &&
    (IsPrivateHost(host) || GetSettings().makerDomains.some((domain) => host.includes(domain)));
  return [...allGameIDs, ...(bShowcase ? providerGameIDs : [])];
}

function FollowEntries(list: string): [id: number, picture: string, name: string][] {
  return list.split(';').flatMap((entry) => {
    const [id = '', picture = '', name] = entry.split(',');
    // Fewer than three fields means a broken entry, or the empty piece after the last semicolon.
    // Fields after the third are ignored.
    return name === undefined ? [] : [[Number.parseInt(id, 10), picture, name]];
  });
}

function Follow1Func(me: MyData, { follow1 }: ServerData): void {
  // A missing list changes nothing, while an empty one clears the list.
  if (follow1 === undefined) return;
  me.follow1 = follow1;
  me.follow1InfoArr = FollowEntries(follow1)
    .map(([memberID, head, userName]) => ({ memberID, headID: Number.parseInt(head, 10), userName }))
    .sort((a, b) => a.memberID - b.memberID);
  // The entries are the same objects as in the array. Of two with one id, the later wins.
  me.dtFollow1Info = Object.fromEntries(me.follow1InfoArr.map((info) => [info.memberID, info]));
}

function Follow2Func(me: MyData, { follow2 }: ServerData): void {
  if (follow2 === undefined) return;
  me.follow2 = follow2;
  // Unlike the followed members, the dealers stay in the order sent, and their picture stays text.
  me.follow2InfoArr = FollowEntries(follow2).map(([dealerID, dealerImage, dealerName]) => ({
    dealerID,
    dealerImage,
    dealerName,
  }));
  me.dtFollow2Info = Object.fromEntries(me.follow2InfoArr.map((info) => [info.dealerID, info]));
}

function LogIn(me: MyData, data: ServerData, initChipsSetting: string): void {
  // Only the first login sets the time; a later one keeps it.
  me.loginTime ||= Date.now();
  // This must come before bMember, which reads the accountType copied here.
  Copy(me, data, loginKeys);
  const bMember = me.accountType !== 0;
  me.liOpenGame = bMember ? (data.liOpenGame ?? me.liOpenGame) : GuestGames();
  // A null or empty setting falls through to the one already held, then to the default. A guest's
  // message is not asked.
  me.chipsSetting = (bMember && data.chipsSetting) || me.chipsSetting || initChipsSetting;
  if (bMember) {
    Follow1Func(me, data);
    Follow2Func(me, data);
  }
}

function LogOut(me: MyData, chipsSetting: string): void {
  Object.assign(me, {
    memberID: -1,
    userName: '',
    sid: '',
    balance: 0,
    headID: 0,
    chipsSetting,
    follow1: '',
    follow2: '',
  });
}

/** Merges what a message says about the player. */
export function SetAccount(me: MyData, { protocol, data }: ServerMessage, initChipsSetting: string): void {
  const bLogin = protocol === Protocol.LoginByAccount && data.bOk;
  if (bLogin) LogIn(me, data, initChipsSetting);
  else if (protocol === Protocol.LoginByAccount) LogOut(me, initChipsSetting);
  else if (protocol === Protocol.SetFollowMembers) Follow1Func(me, data);
  else if (protocol === Protocol.SetFollowDealers) Follow2Func(me, data);
  else if (protocol === Protocol.BulletinList) Copy(me, data, ['bulletinArr']);
  else if (protocol === Protocol.LockBet) Copy(me, data, ['bLockBet']);
  else if (protocol === Protocol.FollowMemberStatus) me.followMemberArr = data.followMemberArr ?? [];
  else if (protocol === Protocol.FollowDealerStatus) me.followDealerArr = data.followDealerArr ?? [];

  const bOwn = data.memberID === me.memberID;
  if (bOwn) Copy(me, data, ownKeys);
  // Runs after the copy, so accountType is current. Guests get head 1 whatever was sent; a
  // member's 0 is raised to 1.
  if ((bOwn || bLogin) && data.headID !== undefined) me.headID = me.accountType === 0 ? 1 : Math.max(data.headID, 1);
}
