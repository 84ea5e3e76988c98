import type { RoomModule } from '../RoomModule';
import { ui_goodroad } from './goodroad/ui_goodroad';
import { roomChat } from './roomChat';
import { ui_changeTable } from './ui_changeTable';
import { ui_commonInfo } from './ui_commonInfo';
import { ui_flyTable } from './ui_flyTable';
import { ui_follow } from './ui_follow';
import { ui_limit } from './ui_limit';
import { ui_roomMemberList } from './ui_roomMemberList';
import { ui_signal } from './ui_signal';
import { ui_videoQuality } from './ui_videoQuality';

/** What every room offers beside its game, in the order in which they start and reset. */
export const sideTools: readonly RoomModule[] = [
  ui_roomMemberList,
  ui_changeTable,
  roomChat,
  ui_follow,
  ui_limit,
  ui_videoQuality,
  ui_signal,
  ui_goodroad,
  ui_flyTable,
  ui_commonInfo,
];
