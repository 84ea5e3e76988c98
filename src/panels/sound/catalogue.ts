// Every sound by id. A sound has one file per column, and each layout listens to one column.

import { Range } from '../../common/numbers';
import { SpeechID } from '../../common/sounds';
import { Ui } from '../../protocol/layouts';

export type Column = 0 | 1 | 2 | 3 | 4;

interface ClipEntry {
  /** The file of each column; empty where the column is silent. */
  src: readonly string[];
}

interface MusicEntry extends ClipEntry {
  /** The track's title in each column. */
  name: readonly string[];
}

const dtColumn: Record<number, Column> = {
  [Ui.CompactAbove]: 1,
  [Ui.CompactBehind]: 1,
  [Ui.FullVideoPhone]: 2,
  [Ui.BaccaratNickname]: 3,
  [Ui.CardsDesktop]: 4,
  [Ui.FullVideoDesktop]: 4,
};
export const GetColumn = (ui: number): Column => dtColumn[ui] ?? 0;

type Track = readonly [prefix: string, title: string];

function Music(tracks: Partial<Record<Column, Track>>): MusicEntry {
  const columns = ([0, 1, 2, 3, 4] as const).map((column) => tracks[column]);
  return {
    src: columns.map((track) => (track ? `sounds/bgm/${track.join('').replaceAll(' ', '_')}.mp3` : '')),
    name: columns.map((track) => track?.[1] ?? ''),
  };
}

/** In the order of the music box's list. */
export const audioBgmDataObj: Record<string, MusicEntry> = {
  s_bgm_0001: Music({
    0: ['', 'Velvet Hour'],
    1: ['ui1_', 'Lantern Garden'],
    2: ['ui99/', 'backgroundMusic'],
    3: ['ui99/', 'backgroundMusic'],
    4: ['ui6_8/', 'Velvet Hour'],
  }),
  s_bgm_0003: Music({ 4: ['ui6_8/', 'Harbour Lights'] }),
  s_bgm_0004: Music({ 4: ['ui6_8/', 'After Midnight'] }),
  s_bgm_0005: Music({ 4: ['ui6_8/', 'Lantern Garden'] }),
  s_bgm_0008: Music({}),
  s_bgm_0009: Music({}),
  s_bgm_0010: Music({}),
};

/** Only column 1 ever has effects and speech of its own. */
function Clip(folder: string, file: string, columnOneFile: string): ClipEntry {
  return { src: [file, columnOneFile, file, file, file].map((name) => name && `sounds/${folder}/${name}.mp3`) };
}

const Effect = (file: string, ownFile?: string) => Clip('effect', file, ownFile ? `ui1_${ownFile}` : file);

export const audioEffectDataObj: Record<string, ClipEntry> = {
  s_effect0001: Effect('下注桌上籌碼聲'), // a chip is placed or chosen
  s_effect0002: Effect('打賞_送出'), // a tip is sent
  s_effect0003: Effect('按鈕_下注動作', '下注＆取消'), // confirm, cancel, repeat
  s_effect0004: Effect('按鈕_左右ui', '功能按下'), // any other button
  s_effect0005: Effect('按鈕_打賞'), // the tip button
  s_effect0006: Effect('派彩動畫出現', '派彩動畫出現'), // a result or settlement
  s_effect0007: Effect('倒數', '倒數'), // a countdown tick
  s_effect0008: Effect('倒數_時間到', '倒數_時間到'), // time is up
  s_effect0009: Effect('莊閒問路'), // ask road
  s_effect0010: Effect('撲克_發牌_規則頁滑動'), // a card is dealt
  s_effect0011: Effect('撲克_翻面'), // a card turns over
  s_effect0012: Effect('籌碼輸移動_彈窗關閉'), // lost chips leave
  s_effect0013: Effect('籌碼贏移動'), // won chips arrive
  s_effect0014: Effect('get2'),
  s_effect0015: Effect('click'),
  s_effect0016: Effect('按鈕_左右ui', '功能收起'), // a list folds away
  s_effect0017: Effect('', '旗開得勝'), // the lobby's greeting
  s_effect0018: Effect('視窗開啟', '功能按下'), // a dialog opens
  s_effect0019: Effect('視窗關閉', '功能收起'), // a dialog closes
  s_effect0020: Effect('視窗確認', '功能按下'), // a dialog is confirmed
};

/** 0 to 99 in Chinese numerals. */
export function Numeral(n: number): string {
  const Digit = (digit: number) => '零一二三四五六七八九'.charAt(digit);
  if (n < 10) return Digit(n);
  return `${n < 20 ? '' : Digit(Math.floor(n / 10))}十${n % 10 ? Digit(n % 10) : ''}`;
}

const seats = ['banker', 'player1', 'player2', 'player3'];
const winners = ['p1w', 'p2w', 'p3w', 'p1wp2w', 'p1wp3w', 'p2wp3w', 'p1wp2wp3w'];
const Welcome = (game: string) => `歡迎光臨${game}遊戲`;

/** A list numbered from 1 that has only these entries. */
export const AtNumbers = <Entry>(entries: Record<number, Entry>): (Entry | undefined)[] =>
  Range(1, Math.max(...Object.keys(entries).map(Number))).map((n) => entries[n]);

/** The files of each family, numbered from 1. A number without a name does not exist. */
const dtSpeechFiles = {
  common: ['下注成功', '已開局 請下注', '停止下注'],
  bac: [
    '和局',
    ...Range(0, 9).map((n) => `莊${n}點`),
    ...['b_banker_drawcard', '', '莊贏'],
    ...Range(0, 9).map((n) => `閒${n}點`),
    ...['b_player_drawcard', '', '閒贏', Welcome('百家樂')],
    ...['bwin', 'pwin', 'tie'].flatMap((win) => ['bpair', 'ppair', 'bpair_ppair'].map((pair) => `b_${win}_${pair}`)),
  ],
  dgTg: [
    '和局',
    ...Range(1, 13).map((n) => `d_tiger${n}`),
    '虎贏',
    ...Range(1, 13).map((n) => `d_dragon${n}`),
    '龍贏',
    Welcome('龍虎'),
  ],
  rou: [Welcome('輪盤'), ...Range(0, 36).map((n) => `r_${n}win`)],
  sicBo: [
    Welcome('骰寶'),
    ...['big', 'small'].flatMap((size) => Range(1, 25).map((n) => `s_${size}_${n}`)),
    ...Range(1, 6).map((n) => `s_triple${n}`),
  ],
  niuNiu: [Welcome('牛牛'), 'noniu', ...Range(1, 9).map((n) => `niu${n}`), 'niuniu', ...seats, ...winners],
  samGong: [Welcome('三公'), ...Range(0, 9).map((n) => `${n}point`), 'samgong', ...seats, ...winners],
  fanTan: [Welcome('番攤'), ...Range(1, 4).map(Numeral)],
  seDie: [Welcome('色碟'), '四白', '一紅三白', '二紅二白', '三紅一白', '四紅'],
  fishShrimpCrab: [Welcome('魚蝦蟹'), ...Range(4, 17).map((n) => `${Numeral(n)}點`)],
  goldenFlower: [Welcome('炸金花'), '鳳贏', '龍贏'],
  paiGow: [Welcome('牌九')],
  thisBar: [
    Welcome('二八槓'),
    ...seats,
    ...Range(1, 9).flatMap((n) => [`${Numeral(n)}點`, `${Numeral(n)}點半`]),
    ...['鱉十', '二八槓', ...Range(1, 9).map((n) => `${Numeral(n)}筒對子`), '白皮對'],
    ...winners,
  ],
  caribbeanPoker: [Welcome('加勒比撲克')],
  texasHoldem: [Welcome('德州撲克')],
  wheelOfFortune: [Welcome('幸運輪')],
  tripleEdgePoker: [Welcome('三張撲克')],
  redBlack: [Welcome('紅黑大戰')],
  // Numbered like baccarat, whose points, third cards, pairs and ties it lacks.
  andarBahar: AtNumbers({ 14: '安達贏', 27: '巴哈贏', 28: Welcome('安達巴哈') }),
};

export type SpeechFamily = keyof typeof dtSpeechFiles;

/** The numbers that column 1 has files for. It is silent for the rest. */
const dtColumnOneSpeech: Record<string, number[]> = {
  common: [1],
  bac: [1, 14, 27, 28],
  dgTg: [1, 15, 29, 30],
  rou: [1],
  sicBo: [1],
  niuNiu: [1],
  samGong: [1],
  fanTan: [1],
  seDie: [1],
  fishShrimpCrab: [1],
  goldenFlower: [1],
  andarBahar: [14, 27, 28],
};

export const audioSpeechDataObj: Record<string, ClipEntry> = Object.fromEntries(
  Object.entries(dtSpeechFiles).flatMap(([family, files]) =>
    files.flatMap((file, index) => {
      const ownFile = dtColumnOneSpeech[family]?.includes(index + 1) ? `ui1_${file}` : '';
      return file ? [[SpeechID(family, index + 1), Clip(`speech/${family}`, file, ownFile)]] : [];
    }),
  ),
);

/** Speech is served once per language or voice, each set in a folder of its own. */
export const InSpeechFolder = (path: string, folder: string): string =>
  path.replace('speech', () => `speech/${encodeURIComponent(folder)}`);

/** The speech that is preloaded for a game. */
export const dtSpeechFamily: Record<number, SpeechFamily> = {
  101: 'bac',
  102: 'dgTg',
  103: 'rou',
  104: 'sicBo',
  105: 'niuNiu',
  106: 'samGong',
  107: 'fanTan',
  108: 'seDie',
  110: 'fishShrimpCrab',
  111: 'goldenFlower',
  112: 'paiGow',
  113: 'thisBar',
  117: 'caribbeanPoker',
  119: 'texasHoldem',
  120: 'wheelOfFortune',
  121: 'tripleEdgePoker',
  122: 'redBlack',
  126: 'dgTg',
  128: 'andarBahar',
};
