/*
 * Runs getLoadPhase over a table of status, data flag and expected phase: case is ignored, null
 * waits, and data outweighs an error.
 */
import { expect, it } from 'vitest';
import { getLoadPhase, type LoadPhase, type LoadStatus } from './loadStatus';

it.each<[LoadStatus, boolean, LoadPhase]>([
  [null, false, 'waiting'],
  ['IDLE', false, 'waiting'],
  ['loading', false, 'waiting'],
  ['loading', true, 'loaded'],
  ['LOADED', false, 'loaded'],
  ['settled', false, 'loaded'],
  ['ERROR', false, 'failed'],
  ['error', true, 'loaded'],
])('takes %s, with data: %s, as %s', (status, hasData, phase) => {
  expect(getLoadPhase(status, hasData)).toBe(phase);
});
