// The top window's side of the bet desk: what it learns first, it tells the frames' desks.

import { betDesk } from '../betting/betDesk';
import type { PostArguments, ToFrame } from '../protocol/frameMessages';
import type { SentBet } from '../protocol/records';
import { gData } from '../store/gData';
import { frames } from './frames';

/** A frame that loads later gets the desk with the store. */
function TellFrames(...message: PostArguments<ToFrame>): void {
  for (const gameID of frames.LoadedIDs()) frames.Post(gameID, ...message);
}

export function NoteBet(bet: SentBet): void {
  betDesk.Enter(bet);
  TellFrames('BetSent', bet);
}

export function NoteJoin(gameID: number, groupID: number): void {
  gData.SetGoingGroup(gameID, groupID);
  betDesk.JoinSent({ gameID, groupID });
  frames.Post(gameID, 'JoinSent', { gameID, groupID });
}

export function NoteLogin(gameID: number, openedAt: number): void {
  betDesk.AnswersLost(gameID, openedAt);
  TellFrames('AnswersLost', { gameID, openedAt });
}
