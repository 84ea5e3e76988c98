import { Envelope, PostEnvelope } from '../common/frames';
import type { FrameMessage, PostArguments, ToFrame } from '../protocol/frameMessages';
import { allGameIDs } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';

const BACKLOG_LIMIT = 1000;

type Message = FrameMessage<ToFrame>;

const IsReply = (entry: Message, protocol: number) =>
  entry.message === 'SetDataFromServer' && entry.content.protocol === protocol;

/** A frame starts its work from these and the latest join reply, so however slowly it loads, they wait. */
const keptReplies = [Protocol.LoginByAccount, Protocol.GetTableList];

function DropOldest(backlog: Message[], kind: Message['message']): void {
  const join = backlog.findLast((entry) => IsReply(entry, Protocol.JoinTable));
  const oldest = backlog.findIndex(
    (entry) => entry.message === kind && entry !== join && !keptReplies.some((kept) => IsReply(entry, kept)),
  );
  if (oldest >= 0) backlog.splice(oldest, 1);
}

/** The lobby's and the rooms' frames, and the messages that wait for those that have not loaded yet. */
export class FrameRegistry {
  /** Every frame from its creation on, by game id. */
  readonly iframe_games = new Map<number, HTMLIFrameElement>();
  /** Other frames of ours whose messages the hub takes: the preview players. */
  readonly players = new Set<HTMLIFrameElement>();
  private readonly loaded = new Set<number>();
  private readonly savePostMessage = new Map<number, Message[]>();

  IsLoaded(gameID: number): boolean {
    return this.loaded.has(gameID);
  }

  LoadedIDs(): number[] {
    return allGameIDs.filter((gameID) => this.loaded.has(gameID));
  }

  Owns(source: Window): boolean {
    return [...this.iframe_games.values(), ...this.players].some((frame) => frame.contentWindow === source);
  }

  MarkLoaded(gameID: number): void {
    this.loaded.add(gameID);
  }

  Remove(gameID: number): void {
    this.iframe_games.get(gameID)?.remove();
    this.iframe_games.delete(gameID);
    this.loaded.delete(gameID);
  }

  /** Drops every frame, and all that waits for one. */
  Clear(): void {
    for (const gameID of this.iframe_games.keys()) this.Remove(gameID);
    this.savePostMessage.clear();
  }

  /** Posts to a loaded frame; one that has not loaded misses the message. */
  Post(gameID: number, ...message: PostArguments<ToFrame>): void {
    if (this.IsLoaded(gameID)) this.Deliver(gameID, Envelope<ToFrame>(...message));
  }

  /** Posts to a frame now or when it has loaded. Of server messages the latest thousand wait, of any other kind the latest. */
  PostOrKeep(gameID: number, ...message: PostArguments<ToFrame>): void {
    const envelope = Envelope<ToFrame>(...message);
    if (this.IsLoaded(gameID)) {
      this.Deliver(gameID, envelope);
      return;
    }
    const backlog = this.savePostMessage.get(gameID) ?? [];
    this.savePostMessage.set(gameID, backlog);
    const bFromServer = envelope.message === 'SetDataFromServer';
    if (!bFromServer || backlog.length >= BACKLOG_LIMIT) DropOldest(backlog, envelope.message);
    // The snapshot that the frame gets first will hold what a waiting server message said.
    backlog.push(bFromServer ? { ...envelope, bMerged: true } : envelope);
  }

  FlushBacklog(gameID: number): void {
    for (const envelope of this.savePostMessage.get(gameID)?.splice(0) ?? []) this.Deliver(gameID, envelope);
  }

  private Deliver(gameID: number, envelope: Message): void {
    PostEnvelope<ToFrame>(this.iframe_games.get(gameID)?.contentWindow, envelope);
  }
}

export const frames = new FrameRegistry();
