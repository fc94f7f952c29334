/*
 * Encrypts and decrypts text with AES-256-CBC, using a key made from a passphrase and a salt.
 * encryptText stores its random salt in front of the ciphertext, and decryptText reads it there to
 * derive the same key again.
 */
import { cbc } from '@noble/ciphers/aes.js';
import { bytesToUtf8, concatBytes, randomBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { md5 } from '@noble/hashes/legacy.js';

// The format of `openssl enc -aes-256-cbc -md md5 -a`: "Salted__", eight bytes of salt, the text.
const MARK = utf8ToBytes('Salted__');
const SALT_END = MARK.length + 8;
const KEY_LENGTH = 32;

function createCipher(passphrase: string, salt: Uint8Array) {
  const secret = concatBytes(utf8ToBytes(passphrase), salt);
  // Each MD5 round gives 16 bytes and feeds the next. Three make 48: 32 for the key and 16 for the
  // initialization vector.
  const first = md5(secret);
  const second = md5(concatBytes(first, secret));
  const third = md5(concatBytes(second, secret));
  const derived = concatBytes(first, second, third);
  return cbc(derived.subarray(0, KEY_LENGTH), derived.subarray(KEY_LENGTH));
}

export function encryptText(text: string, passphrase: string): string {
  const salt = randomBytes(8);
  const encrypted = createCipher(passphrase, salt).encrypt(utf8ToBytes(text));
  return btoa(String.fromCharCode(...MARK, ...salt, ...encrypted));
}

export function decryptText(encrypted: string, passphrase: string): string {
  const bytes = Uint8Array.from(atob(encrypted), (character) => character.charCodeAt(0));
  const cipher = createCipher(passphrase, bytes.subarray(MARK.length, SALT_END));
  return bytesToUtf8(cipher.decrypt(bytes.subarray(SALT_END)));
}
