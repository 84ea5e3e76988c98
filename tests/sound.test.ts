/*
 * Checks the sounds in a real browser, first as files and then as playback. The first test decodes
 * recordings inside the page and looks at their samples. The others replace start and stop on the
 * page's audio sources through Listen, then poll the lengths of the clips in play, since length
 * alone tells music from speech here. Listen has to come before the page is opened, because its
 * script takes effect at the next navigation.
 */
import type { Page } from '@playwright/test';
import { audioBgmDataObj, audioEffectDataObj, audioSpeechDataObj, InSpeechFolder } from '../src/panels/sound/catalogue';
import { CHAT } from '../src/protocol/gameID';
import { languages } from '../src/texts/texts';
import { expect, screens, test } from './support/fixtures';

/**
 * Sounds may share a recording, so each path is kept once.
 */
const Paths = (table: Record<string, { src: readonly string[] }>) =>
  [...new Set(Object.values(table).flatMap(({ src }) => src))].filter(Boolean);

test('every sound with a path decodes to something audible, and every language has its speech', async ({
  client,
  page,
}) => {
  test.slow();
  const [plain, speech] = [Paths({ ...audioBgmDataObj, ...audioEffectDataObj }), Paths(audioSpeechDataObj)];
  // Paths count once within each group, and speech before it is spread over the languages, so a
  // path added to or lost from the catalogue changes this number.
  expect(plain.length + speech.length).toBe(341);
  const Speech = (lang: string) => speech.map((path) => InSpeechFolder(path, lang));
  await client.Open();

  // The other languages' folders hold these same recordings, so one of each is enough.
  const paths = [...plain, ...Speech('en'), ...Speech('cn'), ...languages.flatMap((lang) => Speech(lang).slice(-1))];
  const silent = await page.evaluate(async (addresses) => {
    // This context only decodes and never renders. Decoding resamples to its rate, and a low one
    // leaves fewer samples to search.
    const context = new OfflineAudioContext(1, 1, 22_050);
    const failed: string[] = [];
    for (const address of addresses) {
      const bytes = await (await fetch(address)).arrayBuffer();
      const clip = await context.decodeAudioData(bytes).catch(() => undefined);
      // A file that fails to decode leaves clip undefined, and the negation reports it just like
      // one whose first channel stays within 0.05 of zero.
      if (!clip?.getChannelData(0).some((sample) => Math.abs(sample) > 0.05)) failed.push(address);
    }
    return failed;
  }, paths);
  expect(silent).toEqual([]);
});

/** Gives the length in seconds of every clip that is playing on a running output. */
async function Listen(page: Page): Promise<() => Promise<number[]>> {
  await page.addInitScript(() => {
    const playing = new Set<AudioBufferSourceNode>();
    const { start, stop } = AudioBufferSourceNode.prototype;
    AudioBufferSourceNode.prototype.start = function (...values) {
      playing.add(this);
      start.apply(this, values);
    };
    AudioBufferSourceNode.prototype.stop = function (...values) {
      playing.delete(this);
      stop.apply(this, values);
    };
    // A clip started on a suspended context counts only once that context runs.
    const Heard = () =>
      [...playing].filter(({ context }) => context.state === 'running').map(({ buffer }) => buffer?.duration);
    // To the client, a clip that somebody else stops has played to its end.
    const RunOut = () => {
      // This is the replaced stop, so each clip leaves the set while the loop walks it, which a
      // Set allows.
      for (const source of playing) source.stop();
    };
    Object.assign(window, { Heard, RunOut });
  });
  return () => page.evaluate<number[]>('Heard()');
}

test('frame messages play speech and steer the music', async ({ client, page }) => {
  const Heard = await Listen(page);
  const Kinds = async () => (await Heard()).map((seconds) => (seconds > 30 ? 'music' : 'speech'));
  const requested: string[] = [];
  page.on(
    'request',
    (request) =>
      request.url().includes('/speech/') && requested.push(decodeURI(request.url().split('/sounds/')[1] ?? '')),
  );
  // This brand's pictures are the operator's to supply.
  await page.route('**/vendor_logo_bg/**', (route) => route.fulfill());
  await client.Enter({ ui: 6, lang: 'th', co: 'lp_orba' });
  // Browsers may hold audio back until the user acts, and this key press is such an act.
  await page.keyboard.press('a');
  await client.Post('PauseBGM');

  await client.Post('SoundPlayEffect', { soundID: 's_speech_common0001' });
  await client.Post('SoundPlayEffect', { soundID: 's_speech_common0002' });
  await expect.poll(Kinds).toContain('speech');
  expect(await Kinds()).not.toContain('music');
  // Two speeches were posted, yet exactly one file may have been requested, from the folder of the
  // page's language.
  expect(requested).toEqual(['speech/th/common/已開局 請下注.mp3']);

  await client.Post('SetUI', { ui: 8, bReload: false });
  await expect.poll(Kinds).toContain('music');
  await client.Post('WindowHidden');
  await expect.poll(Kinds).not.toContain('music');
  await client.Post('WindowResume');
  await expect.poll(Kinds).toContain('music');
  await client.Post('PauseBGM');
  await expect.poll(Kinds).not.toContain('music');
});

for (const [userAgent, control] of [
  ['Mozilla/5.0 (iPhone)', '#acctInputBox input'],
  ['Mozilla/5.0 (Linux; Android)', '#ui_switch_btn'],
] as const) {
  test.describe(userAgent, () => {
    test.use({ ...screens.upright, userAgent });

    test(`the login page has music after a tap on ${control}`, async ({ client, page }) => {
      const Heard = await Listen(page);
      await client.Open({ ui: 4, switch: 1 });
      // The chat's connection opens once every part of the page is in.
      await expect.poll(() => client.server.Sockets(CHAT)).toHaveLength(1);
      await page.locator(control).tap();
      await expect.poll(async () => (await Heard()).filter((seconds) => seconds > 30)).toHaveLength(1);
    });
  });
}

// Layout 6 goes through four tracks and wraps to the first; in layout 3 the first follows itself.
for (const [ui, tracks] of [
  [6, [0, 1, 2, 3, 0]],
  [3, [0, 0]],
] as const) {
  test(`in layout ${ui} a track that ends is followed by the next of its list`, async ({ client, page }) => {
    const Heard = await Listen(page);
    await client.Enter({ ui });
    await page.locator('#set_btn').click();
    await client.Post('SoundsAction', { action: 'ShowMusicBox' });
    for (const track of tracks) {
      await expect(page.locator('.music_list').nth(track)).toHaveAttribute('aria-pressed', 'true');
      // RunOut before the clip starts would stop nothing, and the next track would not come.
      await expect.poll(async () => (await Heard()).filter((seconds) => seconds > 30)).toHaveLength(1);
      await page.evaluate('RunOut()');
    }
  });
}
