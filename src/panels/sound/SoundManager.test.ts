// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { SoundManager } from './SoundManager';

/**
 * Plays the part of an audio source node. Its buffer is a string because the fake decoder hands
 * back the address, and a defined offset means that it is playing.
 */
class FakeSource {
  buffer = '';
  onended: (() => void) | null = null;
  /** The second it was started from; absent once it has stopped. */
  offset?: number;
  output?: { gain: { value: number } };
  /**
   * Returns its argument as the real node does, since the manager chains a second connect onto the
   * first.
   */
  connect(output: FakeSource['output']) {
    this.output = output;
    return output;
  }
  start(_when: number, offset: number) {
    this.offset = offset;
  }
  /**
   * Fires onended at once. The manager's own Stop clears that handler first, so a test that calls
   * stop directly imitates a track reaching its end.
   */
  stop() {
    this.offset = undefined;
    this.onended?.();
  }
}

/** A manager whose decoded clips are their own addresses, and whose downloads wait for `Arrive`. */
function SetUp(chosen: { ui?: number; lang?: string; voice?: string } = {}, device = { bIOS: false, bMobile: false }) {
  const sources: FakeSource[] = [];
  // A running state makes Unlock succeed at once, and the clock stands still until a test moves
  // it.
  const context = {
    state: 'running',
    currentTime: 0,
    resume: vi.fn(async () => {}),
    decodeAudioData: async (address: string) => address,
    createGain: () => ({ gain: { value: 1 }, connect() {} }),
    // push returns the new length, so one less is the index of the source just added: the first
    // push gives 1 and index 0.
    createBufferSource: () => sources[sources.push(new FakeSource()) - 1],
  };
  // The proxy can be called with new and hands out this one context, which lets a test change the
  // clock or state the manager sees.
  vi.stubGlobal('AudioContext', new Proxy(Object, { construct: () => context }));
  const fetched: string[] = [];
  const waiting: ((bOk: boolean) => void)[] = [];
  // The address is recorded when asked for, but the answer waits. The address also serves as the
  // file's bytes, so it ends up as the buffer.
  vi.stubGlobal('fetch', (address: string) => {
    fetched.push(address);
    return new Promise((resolve) => waiting.push((ok) => resolve({ ok, arrayBuffer: async () => address })));
  });
  async function Arrive(bOk = true) {
    // Emptying the list first leaves requests made later for the next Arrive.
    for (const Answer of waiting.splice(0)) Answer(bOk);
    // A timer runs after the pending promise steps, so fetching, decoding and playing are done
    // before the test looks.
    await new Promise((resolve) => setTimeout(resolve));
  }
  // The manager keeps these same objects and reads them at each use, so a test switches language,
  // layout or sound by changing them in place.
  const settings = { ui: 0, lang: 'en', ...chosen };
  const switches = { soundBOpenBgm: true, soundBOpenEffect: true };
  const video = { SetVolume: vi.fn() };
  const sound = new SoundManager({ settings, device, Switches: () => switches, VideoPlayer: () => video });
  sound.Init();
  const Playing = () => sources.filter(({ offset }) => offset !== undefined);
  const Heard = () => Playing().map(({ buffer }) => buffer);
  return { sound, video, settings, switches, context, fetched, Arrive, Playing, Heard };
}

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

// An undefined address means that nothing may be heard. The two rows for s_speech_dgTg0005 differ
// only in language: "cn" stays in column 1, which has no file for it, while "en" falls back to
// column 0. A given voice wins over the language, and its slashes and question mark are encoded,
// so it stays a single folder name.
test.each([
  [{ ui: 7 }, 's_effect0003', 'sounds/effect/按鈕_下注動作.mp3'],
  [{ ui: 2 }, 's_effect0003', 'sounds/effect/ui1_下注＆取消.mp3'],
  [{ ui: 0 }, 's_effect0017', undefined],
  [{ ui: 1, lang: 'cn' }, 's_speech_dgTg0015', 'sounds/speech/cn/dgTg/ui1_虎贏.mp3'],
  [{ ui: 1, lang: 'cn' }, 's_speech_dgTg0005', undefined],
  [{ ui: 1, lang: 'en' }, 's_speech_dgTg0005', 'sounds/speech/en/dgTg/d_tiger4.mp3'],
  [{ lang: 'th', voice: 'cn' }, 's_speech_bac0034', 'sounds/speech/cn/bac/b_pwin_bpair_ppair.mp3'],
  [{ voice: '../../x?' }, 's_speech_bac0027', 'sounds/speech/..%2F..%2Fx%3F/bac/閒贏.mp3'],
  [{}, 's_speech_thisBar0035', 'sounds/speech/en/thisBar/白皮對.mp3'],
  [{}, 's_speech_bac0013', undefined],
  [{}, 'constructor', undefined],
])('with %o, %s plays %s', async (settings, soundID, address) => {
  const { sound, Arrive, Heard } = SetUp(settings);
  sound.PlayEffect(soundID);
  await Arrive();
  expect(Heard()).toEqual(address ? [address] : []);
});

test('an effect is downloaded once, never stacks, and obeys its switch and level', async () => {
  const { sound, switches, fetched, Arrive, Playing } = SetUp();
  sound.PlayEffect('s_effect0001');
  // The clip is known but has no buffer yet, so this call does nothing; the first one plays it on
  // arrival.
  sound.PlayEffect('s_effect0001');
  await Arrive();
  sound.PlayEffect('s_effect0001');
  expect(Playing()).toHaveLength(1);

  // Ending the clip frees it to play again, so the silence that follows can come only from the
  // switch.
  Playing()[0]?.stop();
  switches.soundBOpenEffect = false;
  sound.PlayEffect('s_effect0001');
  expect(Playing()).toEqual([]);

  switches.soundBOpenEffect = true;
  // 1 + -50 / 100 gives a gain of 0.5. It is set before playing because a running effect keeps its
  // level.
  sound.SetEffectVolume(-50);
  sound.PlayEffect('s_effect0001');
  expect(Playing()[0]?.output?.gain.value).toBe(0.5);
  expect(fetched).toHaveLength(1);
});

test('after a switch of language the old one is not heard again', async () => {
  const { sound, settings, Arrive, Heard } = SetUp();
  sound.PlayEffect('s_speech_bac0001');
  await Arrive();
  sound.PlayEffect('s_speech_bac0014');
  // The next call finds a clip with another address, stops it and downloads the new one. The clip
  // still on its way no longer matches its address when it arrives, so it is dropped.
  settings.lang = 'cn';
  sound.PlayEffect('s_speech_bac0001');
  sound.PlayEffect('s_speech_bac0001');
  expect(Heard()).toEqual([]);
  await Arrive();
  expect(Heard()).toEqual(['sounds/speech/cn/bac/和局.mp3']);
});

test('a clip that fails to load stays silent and is not asked for again', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const { sound, fetched, Arrive, Heard } = SetUp();
  sound.PlayEffect('s_effect0004');
  await Arrive(false);
  // The failed clip stays in the map without a buffer, which is what prevents a second request.
  sound.PlayEffect('s_effect0004');
  expect([Heard(), fetched.length]).toEqual([[], 1]);
});

test('music keeps a level set before its first play and its place over a pause, and reports only a real end', async () => {
  const { sound, context, Arrive, Playing } = SetUp();
  const Ended = vi.fn();
  sound.bgmEndedEventFuncArray.push(Ended);
  // No gain node exists yet, so the level 1 + 50 / 100 = 1.5 is kept for the start; the later -100
  // reaches the live node directly.
  sound.SetBgmVolume(50);
  sound.StartBGM();
  await Arrive();
  expect(Playing()[0]?.output?.gain.value).toBe(1.5);
  sound.SetBgmVolume(-100);
  expect(Playing()[0]?.output?.gain.value).toBe(0);

  context.currentTime = 12;
  sound.Pause();
  context.currentTime = 20;
  // The track already stopped at second 12, so this second pause must not move the position to 20.
  // StartBGM then only marks the music as wanted, for the page is still paused.
  sound.PauseBGM();
  sound.StartBGM();
  sound.PlayEffect('s_effect0001');
  await Arrive();
  expect(Playing()).toEqual([]);
  sound.Resume();
  expect(Playing()).toMatchObject([{ offset: 12 }]);
  // Pausing stops the source with its handler removed, so it does not count as an end.
  expect(Ended).not.toHaveBeenCalled();
  Playing()[0]?.stop();
  expect(Ended).toHaveBeenCalledOnce();
});

test('of tracks still loading only the last chosen plays, and none after a pause', async () => {
  const { sound, Arrive, Heard } = SetUp({ ui: 6 });
  sound.StartBGM('s_bgm_0004');
  sound.StartBGM('s_bgm_0003');
  // Both files arrive, but Play compares each with the current bgmID, and only the last chosen one
  // matches.
  await Arrive();
  expect(Heard()).toEqual(['sounds/bgm/ui6_8/Harbour_Lights.mp3']);
  sound.StartBGM('s_bgm_0005');
  // Withdraws the wish for music, so the arriving file is kept but not started.
  sound.PauseBGM();
  await Arrive();
  expect(Heard()).toEqual([]);
});

test('a new layout plays its own music from the beginning', async () => {
  const { sound, settings, context, Arrive, Playing } = SetUp({ ui: 6 });
  sound.StartBGM('s_bgm_0003');
  await Arrive();
  // Thirty seconds in, a position carried over would show as 30; the expected 0 proves that it was
  // reset.
  context.currentTime = 30;
  settings.ui = 7;
  sound.StartBGM();
  await Arrive();
  expect(Playing()).toMatchObject([{ buffer: 'sounds/bgm/ui99/backgroundMusic.mp3', offset: 0 }]);
});

test('effects from before the first gesture are dropped, and the gesture unlocks the output', async () => {
  const { sound, context, Arrive, Heard } = SetUp();
  const userActivation = { hasBeenActive: false };
  vi.stubGlobal('navigator', { userActivation });
  context.state = 'suspended';
  sound.PlayEffect('s_effect0007');
  sound.StartBGM();
  await Arrive();
  // Music may start on a locked output, whereas the effect is skipped because Unlock returned
  // false.
  expect(Heard()).toEqual(['sounds/bgm/Velvet_Hour.mp3']);
  expect(context.resume).not.toHaveBeenCalled();
  userActivation.hasBeenActive = true;
  // Init listens for clicks on the window, and with the activation now true Unlock goes on to
  // resume the context.
  window.dispatchEvent(new Event('click'));
  expect(context.resume).toHaveBeenCalled();
});

// Without iOS, Load returns before fetching. Without a game it takes effects and music, with one
// only the speech of that game's family; sounds that have no address in this layout add nothing to
// the count.
test.each([
  [false, undefined, 0],
  [true, undefined, 20],
  [true, 126, 30],
  [true, 128, 3],
  [true, 125, 0],
])('on iOS: %s, Load(%s) fetches %i files', (bIOS, gameID, count) => {
  const { sound, fetched } = SetUp({}, { bIOS, bMobile: true });
  sound.Load(gameID);
  expect(fetched).toHaveLength(count);
});

test("a slider's range becomes the video's 0 to 1", () => {
  const { sound, video } = SetUp();
  // Level gives 0, 1 and 2 for -100, 0 and 100, and half of that fits the video. NaN is dropped,
  // hence three calls for four values.
  for (const volume of [-100, 0, Number.NaN, 100]) sound.SetVideoVolume(volume);
  expect(video.SetVolume.mock.calls).toEqual([[0], [0.5], [1]]);
});
