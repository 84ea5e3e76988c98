/*
 * Guards the link between the catalogue, the spoken words and the files on disk. One test compares
 * the MP3 files found with the stored paths that ListRecordings works out; the other takes sample
 * ids and checks file and English words side by side.
 */
import { readdirSync } from 'node:fs';
import { expect, test } from 'vitest';
import { audioSpeechDataObj } from '../../src/panels/sound/catalogue';
import { ListRecordings } from './files';
import { dtPhrase } from './phrases';

test('assets/ holds each recording once, and nothing else', () => {
  // The path is relative, so the tests have to run from the project root.
  const files = readdirSync('assets/sounds', { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.mp3'))
    .map((name) => `sounds/${name.replaceAll('\\', '/')}`);
  // Sorted lists, not sets, so a path stored twice fails.
  expect(files.sort()).toEqual(
    ListRecordings()
      .map(({ stored }) => stored)
      .sort(),
  );
});

// Files and words are two lists, and one slipping by a place would call a wrong result.
test.each([
  ['bac0011', '莊9點', 'Banker 9'],
  ['bac0015', '閒0點', 'Player 0'],
  ['bac0033', 'b_pwin_ppair', 'Player wins, Player pair'],
  ['dgTg0015', '虎贏', 'Tiger wins'],
  ['dgTg0028', 'd_dragon13', 'Dragon king'],
  ['rou0038', 'r_36win', '36'],
  ['sicBo0002', 's_big_1', '1, 4, 6, 11 points, big'],
  ['sicBo0051', 's_small_25', '3, 3, 4, 10 points, small'],
  ['sicBo0054', 's_triple3', 'Triple 3, 9 points'],
  ['niuNiu0021', 'p1wp3w', 'Players 1 and 3 win'],
  ['samGong0011', '9point', '9 points'],
  ['seDie0003', '一紅三白', '1 red, 3 white'],
  ['fishShrimpCrab0015', '十七點', '17 points'],
  ['goldenFlower0002', '鳳贏', 'Phoenix wins'],
  ['thisBar0013', '四點半', '4 and a half'],
  ['thisBar0034', '九筒對子', 'Pair of 9 dots'],
  ['andarBahar0014', '安達贏', 'Un dar wins'],
  ['andarBahar0027', '巴哈贏', 'Bahar wins'],
])('%s is the file %s and says "%s"', (id, file, words) => {
  // The slash and the ending pin the whole file name: 19point would not pass for 9point.
  expect(audioSpeechDataObj[`s_speech_${id}`]?.src[0]).toContain(`/${file}.mp3`);
  expect(dtPhrase[`s_speech_${id}`]?.en).toBe(words);
});
