/*
 * Turns the fixed notices into dated bulletins, one for each language of a notice, so three
 * notices in two languages give six.
 */
import type { Bulletin } from '../src/protocol/serverMessage';

const notices = [
  {
    en: 'Welcome! This is a demo: every table deals for play money only.',
    cn: '欢迎光临！本站为演示环境，所有牌桌均使用游戏币。',
  },
  {
    en: 'Squeeze the cards yourself at baccarat table 3, or try the speed tables 5 and 8.',
    cn: '百家乐 3 号桌可亲手咪牌，5 号和 8 号为极速桌。',
  },
  {
    en: 'Follow a dealer to find their table with one tap.',
    cn: '关注荷官，即可一键前往其所在牌桌。',
  },
];

const DAY = 86_400_000;

/** One notice a day, the newest first. */
export function Bulletins(now: number): Bulletin[] {
  return notices.flatMap((notice, age) => {
    // The day is taken in UTC: on 10 March the notice with age 2 is dated 8 March.
    const dateTime = `${new Date(now - age * DAY).toISOString().slice(0, 10)} 00:00:00`;
    return Object.entries(notice).map(([language, contents]) => ({ language, dateTime, contents }));
  });
}
