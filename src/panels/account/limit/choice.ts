import { SendToGame } from '../../../common/frames';
import { ShowMessage } from '../../../common/messages';
import { Protocol } from '../../../protocol/protocol';
import type { ServerData } from '../../../protocol/serverMessage';
import { gData } from '../../../store/gData';

interface Wish {
  limitID: number;
  /** The refusal may have been meant for an earlier wish, so a yes still counts. */
  bRefused?: boolean;
}

/** By game, the limit set that the player has asked for last and the server has not confirmed. */
const wishes = new Map<number, Wish>();

const OpenWishes = () => [...wishes].filter(([, wish]) => !wish.bRefused);

/** The request names the sets of all games, so it repeats what the other games' servers have yet to answer. */
function Send(gameID: number): void {
  const open = Object.fromEntries(OpenWishes().map(([id, { limitID }]) => [id, limitID]));
  const dtBetLimitSelectID = { ...gData.myData.dtBetLimitSelectID, ...open };
  SendToGame(gameID, Protocol.SelectBetLimit, { dtBetLimitSelectID });
}

/** Asks for a limit set. The store takes it from the server's answer. */
export function ChooseLimit(gameID: number, limitID: number): void {
  // An earlier wish may have been granted without a word, so the set that seems to hold is asked for too.
  if (!wishes.has(gameID) && gData.myData.dtBetLimitSelectID[gameID] === limitID) {
    ShowMessage('text_6412');
    return;
  }
  wishes.set(gameID, { limitID });
  Send(gameID);
}

/** An answer that names another set is an earlier wish's, and the latest one's is still to come. */
export function OnLimitAnswer({ bOk, dtBetLimitSelectID }: ServerData, gameID: number): void {
  const wish = wishes.get(gameID);
  if (!wish) return;
  if (bOk === false) {
    wish.bRefused = true;
    // By now the player looks elsewhere.
    ShowMessage('text_limit_failed', 3000);
  } else if (dtBetLimitSelectID?.[gameID] === wish.limitID) {
    wishes.delete(gameID);
    ShowMessage('text_6412');
  }
}

/** A join takes the choice along as its window knew it, and would undo what is being asked. */
export function OnJoinSent(): void {
  for (const [gameID] of OpenWishes()) Send(gameID);
}

export const ForgetWishes = (): void => wishes.clear();
