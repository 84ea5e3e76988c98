import { PingHttp } from '../../common/http';
import { CoreWebSocket } from '../../lib/websocket/CoreWebSocket';

/** Whether a stream answers; nothing when the test cannot tell. */
export type LineTest = (address: string) => Promise<boolean | undefined>;

export const TestSocket: LineTest = (address) =>
  new Promise((resolve) => {
    const ws = CoreWebSocket.CreateNew();
    const Finish = (bOk: boolean) => {
      ws.connectedEventFuncArray = [];
      ws.disconnectedEventFuncArray = [];
      ws.Stop();
      resolve(bOk);
    };
    ws.Init('temp_ws', 'string');
    ws.connectedEventFuncArray.push(() => Finish(true));
    ws.disconnectedEventFuncArray.push(() => Finish(false));
    ws.Reset(address);
  });

export const TestStream: LineTest = (address) => (address.startsWith('ws') ? TestSocket(address) : PingHttp(address));

export const TestPlaylist: LineTest = (address) =>
  fetch(address)
    .then(async (response) => (await response.text()).startsWith('#'))
    .catch(() => undefined);

export interface LineResult {
  message: string;
  delayTime: number;
}

/** Runs a test and words its result as the owners expect it. */
export async function TimeLine(Test: LineTest, address: string): Promise<LineResult | undefined> {
  const start = Date.now();
  // An empty address would be taken for the page's own, which always answers.
  const bOk = address !== '' && (await Test(address));
  if (bOk === undefined) return undefined;
  return { message: `${address},${bOk ? 'Success' : 'Failed'}`, delayTime: bOk ? Date.now() - start : -1 };
}
