import { cbc } from '@noble/ciphers/aes.js';
import { hexToBytes } from '@noble/ciphers/utils.js';

interface PanicTokenKey {
  /** Both in hexadecimal digits. */
  readonly key: string;
  readonly initVector: string;
}

/** The part of a link that opens a panic alert on the web dashboard. */
export function encodePanicAlertToken(
  { key, initVector }: PanicTokenKey,
  profileId: number,
  deviceId: number,
  eventSeconds: number,
): string {
  const block = new DataView(new ArrayBuffer(16));
  [profileId, deviceId, eventSeconds].forEach((value, place) => {
    block.setInt32(place * 4, value, true);
  });
  const cipher = cbc(hexToBytes(key), hexToBytes(initVector), { disablePadding: true });

  const token = new DataView(new ArrayBuffer(20));
  token.setInt32(0, deviceId, true);
  const bytes = new Uint8Array(token.buffer);
  bytes.set(cipher.encrypt(new Uint8Array(block.buffer)), 4);
  return btoa(String.fromCharCode(...bytes))
    .replace(/\+/g, '-')
    .replace(/\//g, '_');
}
