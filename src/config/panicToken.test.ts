/*
 * Takes a token apart with Node's own crypto, so that the byte layout is checked independently of
 * the library that wrote it.
 */
import { createDecipheriv } from 'node:crypto';
import { expect, it } from 'vitest';
import { encodePanicAlertToken } from './panicToken';

const KEY = { key: '000102030405060708090a0b0c0d0e0f', initVector: 'f0'.repeat(16) };

it('holds the device in clear, and child, device and time encrypted', () => {
  const token = encodePanicAlertToken(KEY, 12, -7, 1_700_000_000.9);
  // Twenty bytes become 27 characters and one "=", as the last two bytes fill only three
  // characters.
  expect(token).toMatch(/^[\w-]{27}=$/);

  const bytes = Buffer.from(token, 'base64url');
  expect(bytes.readInt32LE(0)).toBe(-7);
  const decipher = createDecipheriv(
    'aes-128-cbc',
    Buffer.from(KEY.key, 'hex'),
    Buffer.from(KEY.initVector, 'hex'),
  ).setAutoPadding(false);
  const block = Buffer.concat([decipher.update(bytes.subarray(4)), decipher.final()]);
  // The fraction of the seconds is cut off by the 32-bit write, and the fourth number stays zero.
  expect([0, 4, 8, 12].map((place) => block.readInt32LE(place))).toEqual([
    12, -7, 1_700_000_000, 0,
  ]);
});

it('refuses a key of the wrong length', () => {
  expect(() => encodePanicAlertToken({ ...KEY, key: '00' }, 1, 2, 3)).toThrow();
});
