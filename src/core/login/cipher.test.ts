/*
 * Checks the cipher against openssl both ways; Encrypt's random salt rules out a fixed expected
 * string, so openssl itself must read its output.
 */
import { spawnSync } from 'node:child_process';
import { expect, test } from 'vitest';
import { Decrypt, Encrypt } from './cipher';

// printf '密码 pass' | openssl enc -aes-256-cbc -md md5 -a -k phrase
const fromOpenssl = 'U2FsdGVkX194UwQN0gpsnYuBcelyMixNGBOnEQR6v2c=';

test('reads what openssl wrote', () => {
  expect(Decrypt(fromOpenssl, 'phrase')).toBe('密码 pass');
});

test.skipIf(spawnSync('openssl', ['version']).status !== 0)('writes what openssl reads', () => {
  const text = 'a password that is longer than two blocks, 密码';
  const flags = 'enc -d -aes-256-cbc -md md5 -a -A -k phrase'.split(' ');
  expect(spawnSync('openssl', flags, { input: Encrypt(text, 'phrase'), encoding: 'utf8' }).stdout).toBe(text);
});

test('anything else reads as empty', () => {
  expect(Decrypt(fromOpenssl, 'another phrase')).toBe('');
  // The 28 characters decode to 21 bytes: 8 of marker, 8 of salt and 5 of ciphertext, which is no
  // whole block.
  for (const cookie of ['', 'null', '%%%', fromOpenssl.slice(0, 28)]) expect(Decrypt(cookie, 'phrase')).toBe('');
});
