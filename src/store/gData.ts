import { GetBrand } from '../common/brands';
import { session } from '../common/session';
import type { Relayed } from '../protocol/frameMessages';
import { dtGameID, LOBBY, Stage } from '../protocol/gameID';
import type { GameRecord, GroupRecord, MemberRecord } from '../protocol/records';
import type { BetLimitRecord, ServerMessage } from '../protocol/serverMessage';
import { SetAccount } from './account';
import { NewGame, NewMyData } from './defaults';
import { type GameAssign, SetGame } from './tables';

/** Marks a message that the client made up itself. */
const LOCAL_PROTOCOL = -1;

/** All that the client knows of the player and the tables. The top window's is the master; every frame keeps a copy. */
export class Store {
  readonly dtGameID = dtGameID;
  /** The frame's own game. */
  myGameID: number = LOBBY;
  initChipsSetting = '10,20,50,100,500,1000,5000,10000,20000,50000';
  myData = NewMyData();
  dtGame: Record<number, GameRecord> = {};
  dtGameAssign: GameAssign = {};
  /** Called after every merge: the frame's dispatcher. */
  messageEventFromServerFuncArray: ((message: ServerMessage, socketGameID: number) => void)[] = [];

  SetDataFromServer(message: ServerMessage, socketGameID: number): void {
    const { protocol, data } = message;
    SetAccount(this.myData, message, this.initChipsSetting);
    // A login names itself beside its tables. The frames that are only passed the tables must know it, too.
    const own = data.gameArr?.find(({ gameID }) => gameID === socketGameID);
    if (own && data.guid) own.guid = data.guid;
    for (const game of data.gameArr ?? [data]) SetGame(this, protocol, game);
    this.Dispatch(message, socketGameID);
  }

  /** Hands on a message whose data the store already holds. */
  Dispatch(message: ServerMessage, socketGameID: number): void {
    for (const handler of this.messageEventFromServerFuncArray) handler(message, socketGameID);
  }

  /** Applies the gateway's overrides as if the server had sent them. */
  UpdateDtGameAssign(): void {
    for (const [gameID, { dtGroup = {} }] of Object.entries(this.dtGameAssign)) {
      for (const [groupID, keys] of Object.entries(dtGroup)) {
        SetGame(this, LOCAL_PROTOCOL, { ...keys, gameID: Number(gameID), groupID: Number(groupID) });
      }
    }
  }

  /** Forgets the account and its view of the tables. What belongs to the page stays. */
  LogOut(): void {
    const { loginTime, fakeIP, soundBOpenBgm, soundBgmVolume, soundBOpenEffect, soundEffectVolume } = this.myData;
    const sounds = { soundBOpenBgm, soundBgmVolume, soundBOpenEffect, soundEffectVolume };
    this.myData = { ...NewMyData(), ...sounds, loginTime, fakeIP, chipsSetting: this.initChipsSetting };
    this.dtGame = {};
    this.UpdateDtGameAssign();
  }

  SetCommission({ gameID, groupID, commission }: Relayed['UpdateCommission']): void {
    const group = this.GetGroup(gameID, groupID);
    if (group) group.commission = commission;
  }

  SetSounds(sounds: Relayed['SyncSoundsData']): void {
    this.myData.soundBOpenBgm = sounds.bOpenBgm;
    this.myData.soundBgmVolume = sounds.bgmVolume;
    this.myData.soundBOpenEffect = sounds.bOpenEffect;
    this.myData.soundEffectVolume = sounds.effectVolume;
  }

  /** Notes the table that the player has asked to join. */
  SetGoingGroup(gameID: number, groupID: number): void {
    this.dtGame[gameID] ??= NewGame(gameID);
    this.dtGame[gameID].goingGroupID = groupID;
  }

  /** Forgets the joined table of a game. */
  LeaveTable(gameID: number): void {
    const game = this.dtGame[gameID];
    if (game) Object.assign(game, { groupID: -1, areaID: -1 });
  }

  GetGroup(gameID: number | undefined, groupID: number | undefined): GroupRecord | undefined {
    return this.dtGame[gameID ?? -1]?.dtGroup[groupID ?? -1];
  }

  /** The table that something was built for, unless it has left the store or become another type of table. */
  GetSameGroup(table: Pick<GroupRecord, 'gameID' | 'groupID' | 'groupType'>): GroupRecord | undefined {
    const group = this.GetGroup(table.gameID, table.groupID);
    return group?.groupType === table.groupType ? group : undefined;
  }

  /** The table that the player sits at in a game. */
  GetJoinedGroup(gameID = this.myGameID): GroupRecord | undefined {
    return this.GetGroup(gameID, this.dtGame[gameID]?.groupID);
  }

  /**
   * The player's own bets and winnings of this round at a table, joined or not. The server may file a quick bet under
   * another area than the joined one: `bQuick` looks there first, the others only when the joined one has no bet.
   */
  GetMyMember(group: GroupRecord | undefined, bQuick = false): MemberRecord | undefined {
    if (!group) return undefined;
    const game = this.dtGame[group.gameID];
    const In = (areaID: number) => group.dtArea[areaID]?.dtMember[this.myData.memberID];
    const latest = In(group.areaID);
    const joined = game?.groupID === group.groupID ? In(game.areaID) : undefined;
    return !bQuick && Object.keys(joined?.dtAreaBetMoney ?? {}).length > 0 ? joined : (latest ?? joined);
  }

  /** The tables of a game that may be listed, by table id. */
  GetVisibleGroups(gameID: number): GroupRecord[] {
    return Object.values(this.dtGame[gameID]?.dtGroup ?? {}).filter((group) => this.CheckGroupShouldVisible(group));
  }

  CheckGroupShouldVisible(group: GroupRecord | undefined): boolean {
    if (session.gs === 'local') return true;
    if (!group || group.gameStage === Stage.Closed || group.tableStatus !== 1 || group.keyStatus !== 1) return false;
    const { accountType } = this.myData;
    const { netType, phoneType } = group.tableDtExtend;
    return accountType < 2 ? netType !== 0 : accountType === 2 && phoneType !== 0;
  }

  /** A brand may open the multi-table page account by account, under the lobby's own game id. */
  IsMultiOffered(): boolean {
    return !GetBrand().bMultiByAccount || this.myData.liOpenGame.includes(LOBBY);
  }

  /** The table number to show and to sort by. */
  GetGroupTableSort(group: GroupRecord): number {
    return this.myData.identity === 0 ? group.tableSort2 : group.tableSort;
  }

  /** The limit set chosen for a game, or "0-0" when there is none. */
  GetBetLimit(gameID: number): BetLimitRecord & { gameID?: number } {
    const id = this.myData.dtBetLimitSelectID[gameID];
    const chosen = id ? this.myData.dtBetLimitInfoList[gameID]?.[id] : undefined;
    return chosen?.data ? chosen : { gameID, id: -1, data: '0-0', sort: 0 };
  }
}

export const gData = new Store();
