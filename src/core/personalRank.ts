import { CallGateway } from '../common/http';
import { session } from '../common/session';
import { LOBBY } from '../protocol/gameID';
import { modernLayouts } from '../protocol/layouts';
import { Protocol } from '../protocol/protocol';
import { FullShape, number } from '../protocol/shape';
import { gData } from '../store/gData';
import type { Feature } from './features';
import { frames } from './frames';
import { urlController } from './urlController';

/** The player's rank of the day: 0 for none, undefined while it is not known. */
export const personalRank: { myRank?: number } = {};
let bAsked = false;

/** A guest has no rank. */
export async function GetPersonalRank(): Promise<void> {
  const { sid, memberID } = gData.myData;
  if (!sid || memberID <= 0) return;
  bAsked = true;
  const reply = await CallGateway(urlController.apiUrl, { cmd: 'GetTodayBet', sid }, FullShape({ rank: number }));
  if (!reply.bOk || memberID !== gData.myData.memberID) return;
  personalRank.myRank = reply.result.rank;
  // The answer often comes before the lobby has loaded.
  frames.PostOrKeep(LOBBY, 'GetPersonalRank', { myRank: reply.result.rank });
}

export const personalRankFeature: Feature = {
  NewSession() {
    personalRank.myRank = undefined;
    bAsked = false;
  },
  serverMessages: {
    // A visit that brings its session id along never has a new session, so the login itself asks.
    [Protocol.LoginByAccount]({ bOk }) {
      if (bOk && !bAsked && modernLayouts.includes(session.ui)) void GetPersonalRank();
    },
  },
};
