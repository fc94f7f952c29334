/*
 * Pins down how addresses become endpoint labels, including missing ones, stray slashes and
 * queries; 'deadbeef' stays, as eight hex digits are too few for an id.
 */
import { expect, it } from 'vitest';
import { getTelemetryEndpointLabel } from './telemetry';

it.each([
  ['', '/unknown'],
  [undefined, '/unknown'],
  ['///', '/'],
  ['profiles', '/profiles'],
  ['v2/accounts/123/profiles/?x=1#y', '/v2/accounts/:id/profiles'],
  ['https://a.example/x/0F8FAD5B-d9cb-469f-a165-70867728950e', '/x/:id'],
  ['x/0123456789abcdef/deadbeef', '/x/:id/deadbeef'],
])('labels the endpoint %s as %s', (address, label) => {
  expect(getTelemetryEndpointLabel(address)).toBe(label);
});
