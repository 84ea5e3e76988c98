import { cbc } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';
import { concatBytes, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';

// The salted pass-phrase format of `openssl enc -aes-256-cbc -md md5 -a`, which cookies already out there are in.

const MARKER = 'Salted__';
const SALT_BYTES = 8;

function Cipher(passPhrase: string, salt: Uint8Array) {
  const secret = concatBytes(utf8ToBytes(passPhrase), salt);
  const first = md5(secret);
  const second = md5(concatBytes(first, secret));
  const iv = md5(concatBytes(second, secret));
  return cbc(concatBytes(first, second), iv);
}

export function Encrypt(text: string, passPhrase: string): string {
  const salt = randomBytes(SALT_BYTES);
  const bytes = concatBytes(utf8ToBytes(MARKER), salt, Cipher(passPhrase, salt).encrypt(utf8ToBytes(text)));
  return btoa(String.fromCharCode(...bytes));
}

/** Empty for anything that was not written under this pass phrase. */
export function Decrypt(base64: string, passPhrase: string): string {
  try {
    const binary = atob(base64);
    if (!binary.startsWith(MARKER)) return '';
    const bytes = Uint8Array.from(binary.slice(MARKER.length), (unit) => unit.charCodeAt(0));
    const plain = Cipher(passPhrase, bytes.slice(0, SALT_BYTES)).decrypt(bytes.slice(SALT_BYTES));
    return new TextDecoder('utf-8', { fatal: true }).decode(plain);
  } catch {
    return '';
  }
}
