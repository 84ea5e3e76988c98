import { PostToTop, SendToGame } from '../common/frames';
import { Guard } from '../common/guard';
import { PlaySound } from '../common/sounds';
import { AfterVideo, CancelDelayedDisplays } from '../frame/delays';
import { main } from '../frame/main';
import { CHAT, LOBBY } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { GroupRecord } from '../protocol/records';
import type { ServerData, ServerMessage } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import type { RoomModule } from './RoomModule';
import { sidePanels } from './sidePanels';
import { IsRoomAlone } from './thisRoom';

export const IsJoinedTable = ({ gameID, groupID }: ServerData): boolean =>
  gameID === gData.myGameID && groupID !== undefined && groupID === gData.GetJoinedGroup()?.groupID;

/**
 * Shows something of a round once the video has caught up. It joins the tick's queue, so that it cannot
 * overtake the stage that came before it, and is dropped if its table or round is no longer the one on show.
 */
export function ShowAfterVideo({ gameID, groupID, roundSerial }: GroupRecord, step: () => void, extraMs = 0): void {
  const IsOnShow = () => IsJoinedTable({ gameID, groupID }) && gData.GetJoinedGroup()?.roundSerial === roundSerial;
  AfterVideo(() => main.tick.funArr.push(() => IsOnShow() && step()), extraMs);
}

/** A card of this `inputType` was keyed in by hand, and so reaches us this much late. */
const keyedIn = { inputType: 3, lateness: 3000 };

export const IsKeyedIn = ({ inputType }: ServerData): boolean => inputType === keyedIn.inputType;

export const CardLateness = (data: ServerData): number => (IsKeyedIn(data) ? keyedIn.lateness : 0);

const JoinChatRoom = (groupID: number) =>
  SendToGame(CHAT, Protocol.JoinChatRoom, { gameID: gData.myGameID, groupID, areaID: -1 });

/** Turns each server message into work for the room's modules. */
export class Dispatcher {
  constructor(
    private readonly modules: readonly RoomModule[],
    private readonly welcome?: string,
  ) {}

  Init(): void {
    gData.messageEventFromServerFuncArray = [(message, socketGameID) => this.SetDataFromServer(message, socketGameID)];
  }

  SetDataFromServer(message: ServerMessage, socketGameID: number): void {
    const { protocol, data } = message;
    // A hidden room only keeps its store; the next join draws everything from there.
    if (!main.showNow && protocol > Protocol.JoinTable) return;
    const bOwnGame = (data.gameID ?? socketGameID) === gData.myGameID;
    if (protocol === Protocol.LoginByAccount && bOwnGame && data.bOk) main.tick.Reset();
    if (protocol === Protocol.LeaveTable && bOwnGame) CancelDelayedDisplays();
    if (protocol === Protocol.JoinTable && bOwnGame) {
      if (data.bOk) this.Join(data);
      else if (main.showNow) this.JoinRefused();
    }

    const group = IsJoinedTable(data) ? gData.GetJoinedGroup() : undefined;
    for (const module of this.modules) {
      Guard(() => module.SetDataFromServer?.(message, socketGameID));
      const any = module.serverMessages?.[protocol];
      if (any) main.tick.funArr.push(() => any(data, socketGameID));
      if (!group) continue;
      const now = module.tableMessages?.[protocol];
      if (now) main.tick.funArr.push(() => IsJoinedTable(data) && now(data, socketGameID));
      const later = module.delayedMessages?.[protocol];
      if (later) ShowAfterVideo(group, () => later(data, socketGameID));
    }
  }

  private Join({ groupID = -1 }: ServerData): void {
    const gameID = gData.myGameID;
    CancelDelayedDisplays();
    main.tick.funArr.push(
      () => sidePanels.Reset(),
      ...this.modules.map((module) => () => module.Reset?.()),
      () => {
        PostToTop('DataReady', { gameID });
        if (IsRoomAlone()) PostToTop('ChangeIFrame', { gameID });
        JoinChatRoom(groupID);
        PostToTop('GetVideoUrl');
        if (this.welcome && main.showNow) PlaySound(this.welcome);
        PostToTop('LoadingHide', { gameID });
      },
    );
  }

  private JoinRefused(): void {
    PostToTop('ChangeIFrame', { gameID: LOBBY });
    JoinChatRoom(-1);
  }
}
