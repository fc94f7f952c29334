/*
 * Sends a signed map address to the test service, which must answer 200 as it stands and 403 once
 * the position is changed while the signature stays the same.
 */
import { expect, it } from 'vitest';
import { createTestClient } from '~sandbox/service/testClient';
import { buildStaticMapUrl } from './staticMapUrl';

it('the maps service takes the signature of a position, and of no other', async () => {
  const client = await createTestClient('2026-05-04T10:00:00Z');
  const url = buildStaticMapUrl(52.5326, -13.4133) ?? '';
  expect(url).toContain('&markers=%7C52.5326,-13.4133&');
  const ask = async (address: string) =>
    (await client.send('GET', address.slice(new URL(address).origin.length + 1))).status;
  expect(await ask(url)).toBe(200);
  expect(await ask(url.replaceAll('52.5', '52.6'))).toBe(403);
});
