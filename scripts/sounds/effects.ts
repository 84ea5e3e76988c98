/*
 * Builds the interface sounds from arithmetic alone. Draw evaluates a function of time into
 * samples; Strike and Swish use it for struck tones and for noise, and the small voices after them
 * mix those into taps, chips and tunes. MakeEffect looks a name up, calls its recipe and scales
 * the result to the peak in the table, so levels inside a recipe count only relative to each
 * other. Nothing is random: a recipe gives the same samples each time.
 */
import { Mix, RATE, type Samples, WithPeak } from './audio';

const Draw = (seconds: number, Sample: (t: number) => number): Samples =>
  Float32Array.from({ length: Math.round(seconds * RATE) }, (_, i) => Sample(i / RATE));

/** A struck body: partials that die away, the higher ones sooner. */
const Strike = (hertz: number, decay: number, partials: number[], attack = 0.002): Samples =>
  Draw(decay * 7, (t) =>
    partials.reduce(
      (sum, ratio, n) =>
        sum +
        (Math.min(1, t / attack) * Math.sin(2 * Math.PI * hertz * ratio * t) * Math.exp((-t * (1 + n / 2)) / decay)) /
          (1 + n),
      0,
    ),
  );

/** Noise through a band that glides between two pitches and is loudest at `crest` (0 to 1) of its length. */
function Swish(seconds: number, from: number, to: number, crest: number): Samples {
  // The starting pitch seeds the noise, so it must be a whole number above 0: a seed of 0 would
  // stay 0. low and band carry the filter from one sample to the next, which relies on Draw taking
  // the samples in order.
  let [seed, low, band] = [from, 0, 0];
  const noise = Draw(seconds, (t) => {
    const along = t / seconds;
    // The pitch glides by equal ratios: halfway from 1800 to 4600 it is about 2880, not 3200.
    const step = 2 * Math.sin((Math.PI * from * (to / from) ** along) / RATE);
    // The product stays below 2 ** 53, so the remainder is exact.
    seed = (seed * 16_807) % 2_147_483_647;
    low += step * band;
    // The seed becomes noise from -1 to 1. This step uses the low just updated, and 0.9 * band
    // damps the ringing.
    band += step * (seed / 2 ** 30 - 1 - low - 0.9 * band);
    // With a crest of 0.6 the level is (0.3 / 0.6) ** 2 = 0.25 at 0.3, 1 at 0.6 and 0.25 again at
    // 0.8.
    return band * (along < crest ? along / crest : (1 - along) / (1 - crest)) ** 2;
  });
  return WithPeak(noise, 1);
}

/**
 * Note 69 is 440 Hz and 12 notes up doubles it, so 81 gives 880.
 */
const Hertz = (note: number) => 440 * 2 ** ((note - 69) / 12);
const Bell = (note: number, decay = 0.1) => Strike(Hertz(note), decay, [1, 2, 3.01]);
const Marimba = (note: number, decay = 0.05) => Strike(Hertz(note), decay, [1, 3.93]);
/**
 * Rises over 5 ms, holds until halfway, then falls evenly to 0, so that neither end clicks.
 */
const Beep = (note: number, seconds: number) =>
  Draw(seconds, (t) => Math.sin(2 * Math.PI * Hertz(note) * t) * Math.min(1, t / 0.005, (seconds - t) / (seconds / 2)));
const Tap = (hertz: number) =>
  Mix([0, Strike(hertz, 0.008, [1, 2.3], 0.0005)], [0, WithPeak(Swish(0.008, 3000, 2000, 0.1), 0.4)]);
const Thud = (level: number) => WithPeak(Strike(170, 0.014, [1, 1.7]), level);

/** Clay on clay: a hard, short ring over a burst of noise. */
const Clack = (hertz: number, level: number) =>
  WithPeak(Mix([0, Strike(hertz, 0.007, [1, 1.48, 2.21, 2.9], 0.0002)], [0, Swish(0.012, 5200, 3800, 0.05)]), level);

/** A run of chips, unevenly spaced and pitched. */
const Chips = (count: number, gap: number, Level: (along: number) => number) =>
  Mix(
    ...Array.from({ length: count }, (_, n) => {
      // Between -1 and 1, and 0 for the first chip, which therefore starts at 0. For n = 1 it is
      // about 0.41, so that chip comes 1.12 gaps in, at about 2885 Hz.
      const wobble = Math.sin(n * 12.9898);
      return [gap * (n + 0.3 * wobble), Clack(2700 + 450 * wobble, Level(n / count))] as const;
    }),
  );

/**
 * Notes ring on under the next ones: a Bell lasts 7 * 0.1 = 0.7 seconds by default, far longer
 * than the gaps used here.
 */
const Melody = (Voice: (note: number) => Samples, gap: number, notes: number[]) =>
  Mix(...notes.map((note, n) => [n * gap, Voice(note)] as const));

/** By file name: the peak level, and the sound. Ticks end well within their second, or the next would be dropped. */
const dtEffect: Record<string, [peak: number, Make: () => Samples]> = {
  下注桌上籌碼聲: [
    0.55,
    () => Mix([0, Thud(0.35)], [0, Clack(2600, 1)], [0.045, Clack(3050, 0.6)], [0.072, Clack(2850, 0.25)]),
  ],
  打賞_送出: [0.35, () => Mix([0, Chips(3, 0.04, () => 0.8)], [0.1, Melody(Bell, 0.07, [84, 88, 91])])],
  按鈕_下注動作: [0.35, () => Mix([0, Tap(900)], [0.01, Marimba(76, 0.025)])],
  按鈕_左右ui: [0.25, () => Tap(1250)],
  按鈕_打賞: [0.25, () => Mix([0, Tap(1250)], [0.02, Bell(88, 0.05)])],
  派彩動畫出現: [0.35, () => Melody((note) => Bell(note, 0.16), 0.08, [72, 76, 79, 84])],
  倒數: [0.22, () => Beep(81, 0.1)],
  倒數_時間到: [0.26, () => Mix([0, Beep(86, 0.12)], [0.14, Beep(86, 0.42)])],
  莊閒問路: [0.25, () => Melody((note) => Marimba(note, 0.03), 0.08, [79, 84])],
  撲克_發牌_規則頁滑動: [0.35, () => Mix([0, Swish(0.17, 1800, 4600, 0.6)], [0.14, Thud(0.45)])],
  撲克_翻面: [
    0.4,
    () =>
      Mix([0, WithPeak(Swish(0.07, 2400, 5000, 0.8), 0.5)], [0.08, Swish(0.03, 3200, 1500, 0.05)], [0.08, Thud(0.5)]),
  ],
  籌碼輸移動_彈窗關閉: [
    0.4,
    () => Mix([0, WithPeak(Swish(0.4, 1500, 700, 0.3), 0.3)], [0.02, Chips(7, 0.05, (along) => 1 - along)]),
  ],
  籌碼贏移動: [0.5, () => Chips(13, 0.042, (along) => 0.4 + 0.6 * along)],
  get2: [0.28, () => Melody(Bell, 0.07, [83, 88])],
  click: [0.25, () => Tap(1900)],
  視窗開啟: [
    0.22,
    () =>
      Mix([0, WithPeak(Swish(0.14, 700, 2200, 0.6), 0.4)], [0.02, Melody((note) => Bell(note, 0.035), 0.06, [72, 79])]),
  ],
  視窗關閉: [
    0.2,
    () =>
      Mix([0, WithPeak(Swish(0.14, 2200, 700, 0.3), 0.4)], [0.02, Melody((note) => Bell(note, 0.035), 0.06, [76, 69])]),
  ],
  視窗確認: [0.28, () => Melody((note) => Bell(note, 0.06), 0.08, [79, 84])],
  'ui1_下注＆取消': [0.35, () => Melody((note) => Marimba(note, 0.025), 0.05, [69, 74])],
  ui1_功能按下: [0.3, () => Marimba(79, 0.025)],
  ui1_功能收起: [0.28, () => Melody((note) => Marimba(note, 0.025), 0.05, [79, 72])],
  ui1_派彩動畫出現: [0.38, () => Melody((note) => Marimba(note, 0.09), 0.065, [72, 74, 76, 79, 81, 84])],
  ui1_倒數: [0.3, () => Marimba(84, 0.03)],
  ui1_倒數_時間到: [0.35, () => Melody((note) => Marimba(note, 0.07), 0.11, [84, 84, 77])],
  ui1_旗開得勝: [
    0.4,
    () =>
      Mix(
        [0, Strike(147, 0.3, [1, 1.52, 2.4, 3.1], 0.01)],
        [0.1, Melody((note) => Bell(note, 0.2), 0.13, [74, 76, 78, 81, 86])],
      ),
  ],
};

export function MakeEffect(name: string): Samples {
  const effect = dtEffect[name];
  if (!effect) throw new Error(`No effect is named ${name}`);
  const [peak, Make] = effect;
  return WithPeak(Make(), peak);
}
