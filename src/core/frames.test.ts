// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import type { FrameMessage, ToFrame } from '../protocol/frameMessages';
import type { ServerData } from '../protocol/serverMessage';
import { FrameRegistry } from './frames';

/** A room's frame that has not loaded. */
function NewFrame() {
  const frames = new FrameRegistry();
  const posted: FrameMessage<ToFrame>[] = [];
  const origins = new Set<string>();
  // `push` returns the new length, which is never 0 here, so the origin is noted as well.
  const postMessage = (message: FrameMessage<ToFrame>, origin: string) => posted.push(message) && origins.add(origin);
  frames.iframe_games.set(101, { contentWindow: { postMessage } } as unknown as HTMLIFrameElement);
  return {
    frames,
    posted,
    origins,
    Hear: (protocol: number, data: ServerData = {}) =>
      frames.PostOrKeep(101, 'SetDataFromServer', { protocol, data }, { gameID: 101 }),
    Load() {
      frames.MarkLoaded(101);
      frames.FlushBacklog(101);
    },
  };
}

test('a room hears of no bet before its join, of no round but the present one, and of no card that it finds dealt', () => {
  const { posted, Hear, Load } = NewFrame();
  Hear(0, { bOk: true });
  Hear(35);
  Hear(22, { bOk: true });
  for (const groupID of [1, 2]) Hear(10, { bOk: true, groupID });
  // The stage of group 2 that follows makes that group's entry stale, while the one for group 1
  // stays in the backlog.
  for (const groupID of [1, 2]) Hear(25, { groupID });
  Hear(20, { groupID: 2, gameStage: 1 });
  // Dropped although it follows the stage, since the room loads only afterwards; the 23 behind it
  // is kept.
  Hear(24, { groupID: 2 });
  Hear(23, { groupID: 2 });
  Load();
  // `toMatchObject` also compares the length of arrays, so this proves that the bet, the first
  // join, group 2's 25 and the card are gone.
  expect(posted).toMatchObject([
    { content: { protocol: 0 } },
    { content: { protocol: 35 } },
    { content: { protocol: 10, data: { groupID: 2 } } },
    { content: { protocol: 25, data: { groupID: 1 } } },
    { content: { protocol: 20 } },
    { content: { protocol: 23 } },
  ]);
});

test('a backlog that overflows keeps the login reply, the table list, the latest join reply and the latest of every other kind', () => {
  const { frames, posted, origins, Hear, Load } = NewFrame();
  frames.PostOrKeep(101, 'SetApiUrl', { apiUrl: ['gateway'] });
  frames.PostOrKeep(101, 'UpdateChipsSetting', { chipsSetting: 'old' });
  for (const protocol of [0, 35, 10]) Hear(protocol, { bOk: true });
  // 1500 stages overflow the backlog: of the 1000 messages posted in the end, at least five are of
  // other kinds, which leaves at most 995 for stages.
  for (let round = 1; round <= 1500; round++) Hear(20, { gameNoRound: round });
  frames.PostOrKeep(101, 'UpdateChipsSetting', { chipsSetting: 'new' });
  // `Post` keeps nothing for later: the last message after the load is the new chips setting, not
  // this one.
  frames.Post(101, 'ShowNow');
  expect(posted).toEqual([]);

  Load();
  expect(posted).toHaveLength(1000);
  expect(posted.slice(0, 4)).toMatchObject([
    { message: 'SetApiUrl' },
    { content: { protocol: 0 } },
    { content: { protocol: 35 } },
    { content: { protocol: 10 } },
  ]);
  expect(posted.slice(-2)).toMatchObject([
    { content: { data: { gameNoRound: 1500 } }, bMerged: true },
    { content: { chipsSetting: 'new' } },
  ]);
  // A set with this one entry proves that every message was addressed to the page's own origin.
  expect([...origins]).toEqual([location.origin]);
});
