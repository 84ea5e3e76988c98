import { CallGateway } from '../common/http';
import { LOBBY } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import { FullShape, number } from '../protocol/shape';
import { gData } from '../store/gData';
import type { Feature } from './features';
import { frames } from './frames';
import { urlController } from './urlController';

/** The player's rank of the day; 0 while it is not known. */
export const personalRank = { myRank: 0 };
let bAsked = false;

async function GetPersonalRank(sid: string): Promise<void> {
  bAsked = true;
  const reply = await CallGateway(urlController.apiUrl, { cmd: 'GetTodayBet', sid }, FullShape({ rank: number }));
  if (!reply.bOk) return;
  personalRank.myRank = reply.result.rank;
  // The answer often comes before the lobby has loaded.
  frames.PostOrKeep(LOBBY, 'GetPersonalRank', { ...personalRank });
}

export const personalRankFeature: Feature = {
  NewSession() {
    personalRank.myRank = 0;
    bAsked = false;
  },
  serverMessages: {
    // A visit that brings its session id along never has a new session, so the login itself asks.
    [Protocol.LoginByAccount]({ bOk }) {
      const { sid, memberID } = gData.myData;
      if (bOk && !bAsked && memberID > 0) void GetPersonalRank(sid);
    },
  },
};
