// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import type { FrameMessage, ToFrame } from '../protocol/frameMessages';
import { FrameRegistry } from './frames';

test('before a join only the login reply and the table list wait for a frame; a backlog that overflows drops what came since, and no other kind', () => {
  const frames = new FrameRegistry();
  const posted: FrameMessage<ToFrame>[] = [];
  const origins = new Set<string>();
  const postMessage = (message: FrameMessage<ToFrame>, origin: string) => posted.push(message) && origins.add(origin);
  frames.iframe_games.set(101, { contentWindow: { postMessage } } as unknown as HTMLIFrameElement);

  frames.PostOrKeep(101, 'SetApiUrl', { apiUrl: ['gateway'] });
  frames.PostOrKeep(101, 'UpdateChipsSetting', { chipsSetting: 'old' });
  frames.PostOrKeep(101, 'SetDataFromServer', { protocol: 0, data: { bOk: true } }, { gameID: 101 });
  frames.PostOrKeep(101, 'SetDataFromServer', { protocol: 35, data: {} }, { gameID: 101 });
  frames.PostOrKeep(101, 'SetDataFromServer', { protocol: 22, data: { bOk: true } }, { gameID: 101 });
  for (const groupID of [1, 2]) {
    frames.PostOrKeep(101, 'SetDataFromServer', { protocol: 10, data: { bOk: true, groupID } }, { gameID: 101 });
  }
  for (let round = 1; round <= 1500; round++) {
    frames.PostOrKeep(101, 'SetDataFromServer', { protocol: 20, data: { gameNoRound: round } }, { gameID: 101 });
  }
  frames.PostOrKeep(101, 'UpdateChipsSetting', { chipsSetting: 'new' });
  frames.Post(101, 'ShowNow');
  expect(posted).toEqual([]);

  frames.MarkLoaded(101);
  frames.FlushBacklog(101);
  expect(posted).toHaveLength(1000);
  expect(posted.slice(0, 4)).toMatchObject([
    { message: 'SetApiUrl' },
    { content: { protocol: 0 } },
    { content: { protocol: 35 } },
    { content: { protocol: 10, data: { groupID: 2 } } },
  ]);
  expect(posted.slice(-2)).toMatchObject([
    { content: { data: { gameNoRound: 1500 } }, bMerged: true },
    { content: { chipsSetting: 'new' } },
  ]);
  expect([...origins]).toEqual([location.origin]);
});
