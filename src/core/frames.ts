import { Envelope, PostEnvelope } from '../common/frames';
import type { FrameMessage, PostArguments, ToFrame } from '../protocol/frameMessages';
import { allGameIDs, Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';

const BACKLOG_LIMIT = 1000;

type Message = FrameMessage<ToFrame>;

const IsReply = (entry: Message, ...protocols: number[]) =>
  entry.message === 'SetDataFromServer' && protocols.includes(entry.content.protocol);
const IsJoin = (entry: Message) => IsReply(entry, Protocol.JoinTable);
/** A room finds the cards on the table, and their sounds would all play at once. */
const IsDeal = (entry: Message) => IsReply(entry, Protocol.DealCard, Protocol.CardPrompt);
/** A frame starts its work from these, so however slowly it loads, they wait. */
const IsStart = (entry: Message) => IsReply(entry, Protocol.LoginByAccount, Protocol.GetTableList);

const IsSameReply = (entry: Message, other: Message) =>
  other.message === 'SetDataFromServer' && IsReply(entry, other.content.protocol);

/** The table that a message tells news of. */
const TableOf = (entry: Message) =>
  entry.message === 'SetDataFromServer' && !IsStart(entry) && !IsJoin(entry) ? entry.content.data.groupID : undefined;

function StartsRound(entry: Message): boolean {
  if (entry.message !== 'SetDataFromServer' || entry.content.protocol !== Protocol.TableStage) return false;
  const { gameStage } = entry.content.data;
  return gameStage === Stage.Shuffling || gameStage === Stage.Betting;
}

/**
 * What waits besides a new server message. A table is drawn from its join on, and a round from its first stage: what was
 * said before is in the store.
 */
function WaitingBeside(added: Message, backlog: Message[]): Message[] {
  if (IsStart(added)) return backlog.filter((entry) => !IsSameReply(entry, added));
  if (IsJoin(added)) return backlog.filter((entry) => entry.message !== 'SetDataFromServer' || IsStart(entry));
  if (StartsRound(added)) {
    return backlog.filter((entry) => TableOf(entry) === undefined || TableOf(entry) !== TableOf(added));
  }
  if (backlog.length < BACKLOG_LIMIT) return backlog;
  const oldest = backlog.find((entry) => entry.message === 'SetDataFromServer' && !IsJoin(entry) && !IsStart(entry));
  return backlog.filter((entry) => entry !== oldest);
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

  /**
   * Posts to a frame now or when it has loaded. Of server messages the login reply, the table list and the latest
   * thousand since the join wait, but for the deal; of any other kind the latest.
   */
  PostOrKeep(gameID: number, ...message: PostArguments<ToFrame>): void {
    const envelope = Envelope<ToFrame>(...message);
    if (this.IsLoaded(gameID)) {
      this.Deliver(gameID, envelope);
      return;
    }
    const backlog = this.savePostMessage.get(gameID) ?? [];
    if (envelope.message !== 'SetDataFromServer') {
      const others = backlog.filter((entry) => entry.message !== envelope.message);
      this.savePostMessage.set(gameID, [...others, envelope]);
    } else if (IsStart(envelope) || IsJoin(envelope) || (backlog.some(IsJoin) && !IsDeal(envelope))) {
      // The snapshot that the frame gets first will hold what a waiting server message said.
      this.savePostMessage.set(gameID, [...WaitingBeside(envelope, backlog), { ...envelope, bMerged: true }]);
    }
  }

  FlushBacklog(gameID: number): void {
    const backlog = this.savePostMessage.get(gameID) ?? [];
    this.savePostMessage.delete(gameID);
    for (const envelope of backlog) this.Deliver(gameID, envelope);
  }

  private Deliver(gameID: number, envelope: Message): void {
    PostEnvelope<ToFrame>(this.iframe_games.get(gameID)?.contentWindow, envelope);
  }
}

export const frames = new FrameRegistry();
