import { SendToGame } from '../../../common/frames';
import { ShowMessage } from '../../../common/messages';
import { Protocol } from '../../../protocol/protocol';
import type { ServerData } from '../../../protocol/serverMessage';
import { gData } from '../../../store/gData';

/** A choice that has had no answer for so long counts as refused, though a late answer is still told. */
const PATIENCE_MS = 10_000;

interface Wish {
  limitID: number;
  /** Runs until the player has been told how it went. */
  timer?: number;
}

/** By game, the limit set that the player has asked for last and the server has not confirmed. */
const wishes = new Map<number, Wish>();

const OpenWishes = () => [...wishes].filter(([, wish]) => wish.timer !== undefined);

/** The request names the sets of all games, so it repeats what the other games' servers have yet to answer. */
function Send(gameID: number): void {
  const open = Object.fromEntries(OpenWishes().map(([id, { limitID }]) => [id, limitID]));
  const dtBetLimitSelectID = { ...gData.myData.dtBetLimitSelectID, ...open };
  SendToGame(gameID, Protocol.SelectBetLimit, { dtBetLimitSelectID });
}

function StopWaiting(wish: Wish | undefined): void {
  clearTimeout(wish?.timer);
  if (wish) wish.timer = undefined;
}

function Refuse(wish: Wish): void {
  StopWaiting(wish);
  // By now the player looks elsewhere.
  ShowMessage('text_limit_failed', 3000);
}

/** Asks for a limit set. The store takes it from the server's answer. */
export function ChooseLimit(gameID: number, limitID: number): void {
  // An earlier wish may have been granted without a word, so the set that seems to hold is asked for too.
  if (!wishes.has(gameID) && gData.myData.dtBetLimitSelectID[gameID] === limitID) {
    ShowMessage('text_6412');
    return;
  }
  StopWaiting(wishes.get(gameID));
  const wish: Wish = { limitID };
  wish.timer = window.setTimeout(() => Refuse(wish), PATIENCE_MS);
  wishes.set(gameID, wish);
  Send(gameID);
}

/** An answer that names another set is an earlier wish's, and the latest one's is still to come. */
export function OnLimitAnswer({ bOk, dtBetLimitSelectID }: ServerData, gameID: number): void {
  const wish = wishes.get(gameID);
  if (!wish) return;
  if (bOk === false) {
    if (wish.timer !== undefined) Refuse(wish);
  } else if (dtBetLimitSelectID?.[gameID] === wish.limitID) {
    StopWaiting(wish);
    wishes.delete(gameID);
    ShowMessage('text_6412');
  }
}

/** A join takes the choice along as its window knew it, and would undo what is being asked. */
export function OnJoinSent(): void {
  for (const [gameID] of OpenWishes()) Send(gameID);
}

export function ForgetWishes(): void {
  for (const wish of wishes.values()) StopWaiting(wish);
  wishes.clear();
}
