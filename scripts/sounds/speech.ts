import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { Mix, RATE, Read, Run, type Samples, WithPeak } from './audio';

const trimSilence = 'silence 1 0.005 -46d reverse silence 1 0.005 -46d reverse';

export function SpeakEnglish(words: string, scratch: string): Samples {
  const file = join(scratch, 'speech.wav');
  Run('text2wave', ['-eval', '(voice_cmu_us_slt_arctic_hts)', '-o', file], `${words}.`);
  return WithPeak(Read(file, `norm -3 highpass 90 ${trimSilence} pad 0.02 0.05`), 0.6);
}

/** Each character in zhuyin, followed by its tone unless that is the first. */
const readings = `
  零ㄌㄧㄥ2 一ㄧ 二ㄦ4 三ㄙㄢ 四ㄙ4 五ㄨ3 六ㄌㄧㄡ4 七ㄑㄧ 八ㄅㄚ 九ㄐㄧㄡ3 十ㄕ2 百ㄅㄞ3 半ㄅㄢ4 点ㄉㄧㄢ3 号ㄏㄠ4
  庄ㄓㄨㄤ 闲ㄒㄧㄢ2 家ㄐㄧㄚ 和ㄏㄜ2 局ㄐㄩ2 赢ㄧㄥ2 全ㄑㄩㄢ2 补ㄅㄨ3 牌ㄆㄞ2 对ㄉㄨㄟ4 龙ㄌㄨㄥ2 虎ㄏㄨ3 凤ㄈㄥ4
  下ㄒㄧㄚ4 注ㄓㄨ4 成ㄔㄥ2 功ㄍㄨㄥ 已ㄧ3 开ㄎㄞ 请ㄑㄧㄥ3 停ㄊㄧㄥ2 止ㄓ3 欢ㄏㄨㄢ 迎ㄧㄥ2 光ㄍㄨㄤ 临ㄌㄧㄣ2
  红ㄏㄨㄥ2 黑ㄏㄟ 白ㄅㄞ2 大ㄉㄚ4 小ㄒㄧㄠ3 围ㄨㄟ2 骰ㄊㄡ2 宝ㄅㄠ3 乐ㄌㄜ4 轮ㄌㄨㄣ2 盘ㄆㄢ2 牛ㄋㄧㄡ2 无ㄨ2
  公ㄍㄨㄥ 番ㄈㄢ 摊ㄊㄢ 色ㄙㄜ4 碟ㄉㄧㄝ2 鱼ㄩ2 虾ㄒㄧㄚ 蟹ㄒㄧㄝ4 炸ㄓㄚ2 金ㄐㄧㄣ 花ㄏㄨㄚ 杠ㄍㄤ4 鳖ㄅㄧㄝ
  筒ㄊㄨㄥ3 皮ㄆㄧ2 加ㄐㄧㄚ 勒ㄌㄜ4 比ㄅㄧ3 扑ㄆㄨ 克ㄎㄜ4 德ㄉㄜ2 州ㄓㄡ 财ㄘㄞ2 富ㄈㄨ4 张ㄓㄤ 战ㄓㄢ4
  安ㄢ 达ㄉㄚ2 巴ㄅㄚ 哈ㄏㄚ`;
const dtReading = new Map(readings.split(/\s+/).map((entry) => [entry.charAt(0), entry.slice(1)]));

const RecordingOf = (reading: string) => `/usr/share/gcin-voice/ogg/${reading}/5.ogg`;

function Syllable(character: string, next: string): Samples {
  let reading = dtReading.get(character);
  if (!reading) throw new Error(`No reading for ${character}`);
  // A third tone rises when another one follows. Not every syllable was recorded that way.
  const rising = reading.replace('3', '2');
  if (dtReading.get(next)?.endsWith('3') && existsSync(RecordingOf(rising))) reading = rising;
  // The recordings are high and quick; a little slower they sound like a calm announcer.
  const effects = `norm -3 highpass 90 ${trimSilence} speed 0.9 fade 0.004 reverse fade 0.03 reverse`;
  return WithPeak(Read(RecordingOf(reading), effects), 0.5);
}

/** Joins recorded syllables, whose tones are clearer than those of any synthetic voice at hand. */
export function SpeakMandarin(words: string): Samples {
  const parts: [number, Samples][] = [];
  let at = 0.02;
  for (const [index, character] of [...words].entries()) {
    if (character === ' ') {
      at += 0.12;
      continue;
    }
    const syllable = Syllable(character, words[index + 1] ?? ' ');
    parts.push([at, syllable]);
    at += syllable.length / RATE - 0.025;
  }
  return Mix(...parts);
}
