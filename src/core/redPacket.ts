/*
 * Once `DataReady` comes and the player's flag is set, asks the gateway at once and then every
 * three minutes, and passes the answer to the lobby until the login page is reached.
 */
import { CallGateway, NO_ANSWER } from '../common/http';
import { LOBBY, LOGIN_PAGE } from '../protocol/gameID';
import { anything } from '../protocol/shape';
import { gData } from '../store/gData';
import type { Feature } from './features';
import { frames } from './frames';
import { urlController } from './urlController';

const CHECK_MS = 180_000;

let redPacketTimeoutID = 0;

async function CheckRedPacket(): Promise<void> {
  const reply = await CallGateway(urlController.apiUrl, { cmd: 'CheckRedPacket', sid: gData.myData.sid }, anything);
  // Silence says nothing about a packet, so the last answer stands.
  if (!reply.bOk && reply.errorCode === NO_ANSWER) return;
  gData.myData.bCheckRedPacket = reply.bOk;
  frames.Post(LOBBY, 'CheckRedPacket', { bRedPacket: reply.bOk });
}

/** Keeps the lobby told whether a red packet is waiting for the player. */
export const redPacketFeature: Feature = {
  PlaceChanged: (gameID) => gameID === LOGIN_PAGE && clearInterval(redPacketTimeoutID),
  frameMessages: {
    DataReady() {
      if (!gData.myData.bCheckRedPacket) return;
      // A second `DataReady` would otherwise leave the first interval running, out of reach.
      clearInterval(redPacketTimeoutID);
      redPacketTimeoutID = window.setInterval(CheckRedPacket, CHECK_MS);
      void CheckRedPacket();
    },
  },
};
