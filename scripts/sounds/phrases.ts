/*
 * Holds the words of the speech clips in English and Chinese. Small builders make phrases out of
 * others in both languages at once, a table lists them by family in the order of the file numbers,
 * and dtPhrase turns family and place into a sound id. An entry put in or left out shifts those
 * after it; undefined holds a number without words. ListRecordings stores equal words once, so
 * "Dragon wins" serves two games. A new Chinese character also needs a reading in speech.ts, which
 * throws without one.
 */
import { Range } from '../../src/common/numbers';
import { SpeechID } from '../../src/common/sounds';
import { AtNumbers, Numeral, type SpeechFamily } from '../../src/panels/sound/catalogue';

interface Phrase {
  en: string;
  /** A blank is a short pause. */
  cn: string;
}

const Say = (en: string, cn: string): Phrase => ({ en, cn });
/**
 * Wins(player) and Pair(player) join to "Player wins, Player pair" and "闲赢 闲对"; the blank adds
 * 0.12 seconds in speech.ts.
 */
const Join = (...parts: Phrase[]) => Say(parts.map(({ en }) => en).join(', '), parts.map(({ cn }) => cn).join(' '));
const Welcome = (en: string, cn: string) => Say(`Welcome to ${en}`, `欢迎光临 ${cn}`);
const Count = (n: number) => Say(`${n}`, Numeral(n));
const Points = (n: number) => Say(`${n} ${n === 1 ? 'point' : 'points'}`, `${Numeral(n)}点`);

/**
 * The short forms, for building on: Wins makes 庄赢. The seats below use the longer 庄家.
 */
const banker = Say('Banker', '庄');
const player = Say('Player', '闲');
const dragon = Say('Dragon', '龙');
const tiger = Say('Tiger', '虎');
const tie = Say('Tie', '和局');
const Wins = (side: Phrase) => Say(`${side.en} wins`, `${side.cn}赢`);
const Draws = (side: Phrase) => Say(`${side.en} draws`, `${side.cn}补牌`);
const Pair = (side: Phrase) => Say(`${side.en} pair`, `${side.cn}对`);
/**
 * Ten phrases, 0 to 9. In bac they follow the tie, so Banker 0 is number 2 and Banker 9 is 11;
 * Draws, a gap and Wins take 12 to 14, and Player 0 is 15.
 */
const Scores = (side: Phrase) => Range(0, 9).map((n) => Say(`${side.en} ${n}`, `${side.cn}${Numeral(n)}点`));

/**
 * Ranks missing here are read as numbers. In Chinese these four are numbers too, so a king is
 * spoken as 13 points.
 */
const dtRankName: Record<number, string> = { 1: 'ace', 11: 'jack', 12: 'queen', 13: 'king' };
const Ranks = (side: Phrase) =>
  Range(1, 13).map((n) => Say(`${side.en} ${dtRankName[n] ?? n}`, `${side.cn}${Numeral(n)}点`));

/** No colour: the reverse-scoring game shares these clips, and calls a red number black. */
const Pocket = (n: number) => Say(`${n}`, `${Numeral(n)}号`);

/** Every throw but the triples, in rising order: 112, 113 ... 566. */
const throws = Range(1, 6)
  .flatMap((a) => Range(a, 6).flatMap((b) => Range(b, 6).map((c) => ({ dice: [a, b, c], total: a + b + c }))))
  .filter(({ dice }) => dice[0] !== dice[2]);
/**
 * The test against 11 binds first, and its result is compared with bBig. Each half holds 25 of the
 * 50 throws, so in sicBo the big ones are 2 to 26, from 1, 4, 6 on, and the small ones 27 to 51.
 */
const Throws = (bBig: boolean) =>
  throws
    .filter(({ total }) => total >= 11 === bBig)
    .map(({ dice, total }) => Join(...dice.map(Count), Points(total), bBig ? Say('big', '大') : Say('small', '小')));

/**
 * The banker has to stay first, since winners drops that entry to get the three players.
 */
const seats = [Say('Banker', '庄家'), ...Range(1, 3).map((n) => Say(`Player ${n}`, `闲${Numeral(n)}`))];
/**
 * Seven entries in a fixed order, shared by three families. In niuNiu they start at 17, so
 * "Players 1 and 3 win" is 21.
 */
const winners = [
  ...seats.slice(1).map(Wins),
  Say('Players 1 and 2 win', '闲一 闲二赢'),
  Say('Players 1 and 3 win', '闲一 闲三赢'),
  Say('Players 2 and 3 win', '闲二 闲三赢'),
  Say('All players win', '闲家全赢'),
];

/** What each family says, numbered from 1 like its files. */
const dtFamilyPhrases: Record<SpeechFamily, (Phrase | undefined)[]> = {
  common: [
    Say('Bet accepted', '下注成功'),
    Say('Place your bets, please', '已开局 请下注'),
    Say('No more bets', '停止下注'),
  ],
  bac: [
    tie,
    ...[banker, player].flatMap((side) => [...Scores(side), Draws(side), undefined, Wins(side)]),
    Welcome('baccarat', '百家乐'),
    ...[Wins(banker), Wins(player), tie].flatMap((result) =>
      [[banker], [player], [banker, player]].map((sides) => Join(result, ...sides.map(Pair))),
    ),
  ],
  dgTg: [tie, ...[tiger, dragon].flatMap((side) => [...Ranks(side), Wins(side)]), Welcome('dragon tiger', '龙虎')],
  rou: [Welcome('roulette', '轮盘'), ...Range(0, 36).map(Pocket)],
  sicBo: [
    Welcome('sick bow', '骰宝'),
    ...Throws(true),
    ...Throws(false),
    ...Range(1, 6).map((n) => Join(Say(`Triple ${n}`, `围骰${Numeral(n)}`), Points(3 * n))),
  ],
  niuNiu: [
    Welcome('new new', '牛牛'),
    Say('No bull', '无牛'),
    ...Range(1, 9).map((n) => Say(`Bull ${n}`, `牛${Numeral(n)}`)),
    Say('Bull bull', '牛牛'),
    ...seats,
    ...winners,
  ],
  samGong: [Welcome('sam gong', '三公'), ...Range(0, 9).map(Points), Say('Sam gong', '三公'), ...seats, ...winners],
  fanTan: [Welcome('fan tan', '番摊'), ...Range(1, 4).map(Count)],
  seDie: [
    Welcome('say dee', '色碟'),
    Say('4 white', '四白'),
    ...Range(1, 3).map((n) => Join(Say(`${n} red`, `${Numeral(n)}红`), Say(`${4 - n} white`, `${Numeral(4 - n)}白`))),
    Say('4 red', '四红'),
  ],
  fishShrimpCrab: [Welcome('fish shrimp crab', '鱼虾蟹'), ...Range(4, 17).map(Points)],
  goldenFlower: [Welcome('golden flower', '炸金花'), Wins(Say('Phoenix', '凤')), Wins(dragon)],
  paiGow: [Welcome('pie gow', '牌九')],
  thisBar: [
    Welcome('two eight bar', '二八杠'),
    ...seats,
    ...Range(1, 9).flatMap((n) => [Points(n), Say(`${n} and a half`, `${Numeral(n)}点半`)]),
    Say('0 points', '鳖十'),
    Say('Two eight bar', '二八杠'),
    ...Range(1, 9).map((n) => Say(`Pair of ${n} dots`, `${Numeral(n)}筒对`)),
    Say('Pair of whites', '白皮对'),
    ...winners,
  ],
  caribbeanPoker: [Welcome('Caribbean poker', '加勒比扑克')],
  texasHoldem: [Welcome('Texas hold em', '德州扑克')],
  wheelOfFortune: [Welcome('the wheel of fortune', '财富轮盘')],
  tripleEdgePoker: [Welcome('triple edge poker', '三张扑克')],
  redBlack: [Welcome('red black', '红黑大战')],
  andarBahar: AtNumbers({
    14: Wins(Say('Un dar', '安达')),
    27: Wins(Say('Bahar', '巴哈')),
    28: Welcome('un dar bahar', '安达巴哈'),
  }),
};

/** Sound id to words. Game names are spelt the way the English voice has to read them. */
export const dtPhrase: Record<string, Phrase | undefined> = Object.fromEntries(
  Object.entries(dtFamilyPhrases).flatMap(([family, phrases]) =>
    phrases.map((phrase, index) => [SpeechID(family, index + 1), phrase]),
  ),
);
