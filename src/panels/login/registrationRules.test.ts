/*
 * Starts from a form that passes and overrides some fields in each row to see which message id
 * comes back, trying the username's limit at 17 and 18 characters.
 */
import { expect, test } from 'vitest';
import { CheckRegistration } from './registrationRules';

const good = { promotecode: '', currency: 'USD', username: "a.b/c 'd", password: 'secret', name: '王', phone: '-1234' };

test.each([
  [{}, undefined],
  [{ username: 'x'.repeat(17) }, undefined],
  [{ username: 'x'.repeat(18) }, 10030],
  [{ promotecode: 'a_b', phone: '' }, 10028],
  [{ password: 'se=cret' }, 10031],
  [{ name: '' }, 10032],
  [{ phone: '+' }, 10036],
])('%o gives message %s', (change, msgID) => {
  expect(CheckRegistration({ ...good, ...change })).toBe(msgID);
});
