// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { remembered } from './remembered';

test("a changed password is remembered, however the player writes the account's name", () => {
  Object.assign(globalThis, { settings: {} });
  // The tick makes Store write the cookies; without it or a pattern, SetPassword would remove them
  // and both fields would read empty.
  remembered.SetLogin({ account: 'Demo1', password: 'old' }, true);
  remembered.SetPassword('demo1', 'new');
  expect(remembered.GetCredentials()).toEqual({ account: 'demo1', password: 'new' });
});
