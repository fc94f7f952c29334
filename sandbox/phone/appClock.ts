import { createMovedDate } from '../createMovedDate';
import { steerService } from './steerService';

/** Gives the app's page a clock that can be moved on without waiting. */
export function installAppClock(target: Window, getOffset: () => number): void {
  const { Date } = target as Window & typeof globalThis;
  Object.assign(target, { Date: createMovedDate(Date, getOffset) });
}

/** The service keeps the same time, so that tokens expire and children come home. */
export async function setServiceClock(offsetMs: number): Promise<void> {
  const now = offsetMs === 0 ? null : Date.now() + offsetMs;
  await steerService('clock', { now });
}
