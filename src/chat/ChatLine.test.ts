// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { session } from '../common/session';
import { ChatLine } from './ChatLine';

const said = { sender: 'Player', senderName: 'Margaretha', messageType: 'TextMessage', contents: 'hi' };
/**
 * The line uses the second field as the name and the fifth as the amount.
 */
const tip = { sender: 'GameServer', messageType: 'Tip', arguments: '5,Li,1,Mira,50' };
const win = { sender: 'GameServer', messageType: 'WinMoney', arguments: 'Anna,1950.5,USD' };

// Text is empty in these tests, hence the two spaces before "50$". Number 243 has no phrase, which
// leaves only the name. Where a brand hides names, even "Anonymous" becomes asterisks.
test.each([
  ['zq', said, 'Margaret... : hi'],
  ['zq', tip, 'Li :  50$'],
  ['zq', win, 'Anna + 1,950.50 USD'],
  ['zq', { ...said, messageType: 'Example', arguments: '243' }, 'Margaret... : '],
  ['zq', { ...tip, messageType: 'Other' }, undefined],
  ['qe', { ...said, senderName: 'Anonymous' }, '****** : hi'],
  ['pf', tip, '****** :  50$'],
  ['pf', win, '****** + 1,950.50 USD'],
])('brand %s shows %o as "%s"', (co, record, line) => {
  session.co = co;
  expect(ChatLine(record, 1)?.textContent).toBe(line);
});
