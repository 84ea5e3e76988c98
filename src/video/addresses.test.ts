// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { session } from '../common/session';
import { BuildLines } from '../core/videoLines';
import { VideoStatus } from '../protocol/videoStatus';
import { main_ui_video as video } from './main_ui_video';
import type { EngineEvents } from './player/engines/Engine';
import { kinds } from './player/kinds';
import { NamedPlayer } from './player/NamedPlayer';
import { Player } from './player/Player';
import { GetVideoViewUrlContent } from './previewAddresses';

// Vitest hoists these mocks above the imports, so the video modules already get them while they
// load.
vi.mock('../core/containers', () => ({}));
vi.mock('../core/urlController', () => ({}));
// Only "qe" has a preview host of its own, which lets the last test tell that host from the
// default one.
vi.mock('../common/settings', () => ({
  GetSettings: () => ({
    signedHostMarker: '',
    previewStreamHosts: { default: { flv: 'https://all.test', hls: '' }, qe: { flv: 'https://qe.test', hls: '' } },
  }),
}));

// `video` is one object shared by all the tests, and they change its lines, quality and playing
// game, so each starts again from the first line, quality 0 and table 3 of game 101.
beforeEach(() => {
  // The second FLV line does not carry dragon tiger.
  const videoUrlDataArr = [
    BuildLines('flv', "https://a;https://b,,,102:'';https://c"),
    BuildLines('hls', 'https://h'),
    [],
  ];
  Object.assign(video, {
    videoUrlDataArr,
    videoIndexArr: [0, 0, 0],
    videoQuality: 0,
    playingGameID: 101,
    playingGroupID: 3,
  });
});

test.each([
  [{}, 'https://a/live3/480p.flv', 'https://h/live3/480p.m3u8'],
  [{ index: 2, videoQuality: 1, channel: 1 }, 'https://c/live3f/720p.flv', 'https://h/live3f/720p.m3u8'],
  [{ index: 1, gameID: 102 }, 'https://c/dt3/480p.flv', 'https://h/dt3/480p.m3u8'],
  [{ gameID: 109 }, '', ''],
  [{ groupID: 0 }, '', ''],
])('the streams of %j', (choice, flvUrl, hlsUrl) => {
  expect(video.GetVideoUrlContent(choice)).toEqual({ flvUrl, hlsUrl, wsUrl: '' });
});

test('a failover reaches every other line and never stays', () => {
  const moves = new Set<string>();
  // Three lines allow six moves, written as from and to. Many rounds let each of them turn up, and
  // a failover that stayed would add "00", "11" or "22".
  for (let round = 0; round < 300; round++) {
    const before = video.lineIndex;
    video.FailOver();
    moves.add(`${before}${video.lineIndex}`);
  }
  expect([...moves].sort()).toEqual(['01', '02', '10', '12', '20', '21']);
});

test('a failover takes the whole address of the next line, also when another quality was marked meanwhile', async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const urls: string[] = [];
  // An engine that fails at once: it notes its address, marks another quality as a player might,
  // then reports the error and fails over within the same call.
  const Start = (url: string, { OnError }: EngineEvents) => {
    urls.push(url);
    video.videoQuality = 2;
    OnError('dead');
    video.FailOver();
  };
  vi.spyOn(kinds.HttpFlv, 'Load').mockResolvedValue(() => ({ bSupported: true, progress: 0, Start, SetVolume() {} }));
  const player = new NamedPlayer('main', (kind) => new Player(kind, { name: 'main', parent: document.body }));
  const lines = BuildLines('flv', "https://a;https://b,,,101:'own'+groupID");
  Object.assign(video, { player, videoUrlDataArr: [lines] });
  video.PlayVideo();
  await vi.advanceTimersByTimeAsync(2000);
  // The second line has its own address form, which for table 3 gives "own3" and no quality. The
  // new quality, 360p, appears only when the first line comes round again, and no address mixes
  // two lines.
  expect(urls).toEqual(['https://a/live3/480p.flv', 'https://b/own3', 'https://a/live3/360p.flv']);
  video.StopVideo();
  vi.useRealTimers();
});

test.each([
  [VideoStatus.Zoomed, VideoStatus.Normal],
  [VideoStatus.Floating, VideoStatus.Floating],
])('a change of line turns view %i into view %i', (before, after) => {
  // Statuses are kept by game, and 101 is the game being played, which GetStatus reads when given
  // no argument.
  video.statusObj[101] = before;
  video.ChooseLine(1);
  expect(video.GetStatus()).toBe(after);
});

// The preview number need not appear in the path: channel 5 of "pmr" is pmr1, and channel 2 of
// "qe" is qe03.
test.each([
  ['zq', 1, 'https://all.test/view360/stream1.flv'],
  ['zq', 4, 'https://all.test/fullview04/stream1.flv'],
  ['pmr', 5, 'https://all.test/pmr1/720p.flv'],
  ['pf', 2, 'https://all.test/uo02/720p.flv'],
  ['qe', 2, 'https://qe.test/qe03/720p.flv'],
])('brand %s has preview %i at %s', (co, index, flvUrl) => {
  // The brand has to be set first, since the address is worked out from it during the call.
  session.co = co;
  expect(GetVideoViewUrlContent(index).flvUrl).toBe(flvUrl);
});
