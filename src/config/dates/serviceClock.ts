// Parents' devices are often minutes off, and what a parent saves counts by the service's clock. So "now"
// is the service's wherever a family's time is meant; its answers tell it.

/** A header says whole seconds, and an answer takes its time: this close, the device's clock is as good. */
const TOLERANCE_MS = 5_000;

/** The service's time when the page's own steady clock stood at 0. */
let serviceStart: number | undefined;
/** The same of the device's clock, as it was at the last answer. */
let deviceStart = 0;

const findDeviceStart = () => Date.now() - performance.now();

/** How far the device's clock has left the steady one since the last answer. */
function findJump(): number {
  const jump = findDeviceStart() - deviceStart;
  return serviceStart === undefined || Math.abs(jump) < TOLERANCE_MS ? 0 : jump;
}

/**
 * Whether the device's clock was corrected, or the device slept, since the service last answered. Only
 * its next answer tells which of the two.
 */
export function hasClockJumped(): boolean {
  return findJump() !== 0;
}

/** Takes the `Date` of an answer. One that was kept somewhere on the way is old: the latest counts. */
export function noteServiceTime(date: string | null): void {
  const time = Date.parse(date ?? '');
  if (Number.isNaN(time)) return;
  serviceStart = Math.max(serviceStart ?? -Infinity, time - performance.now());
  deviceStart = findDeviceStart();
}

/** Milliseconds since 1970 by the service's clock, and by the device's until the service has answered. */
export function serviceNow(): number {
  const deviceNow = Date.now();
  if (serviceStart === undefined) return deviceNow;
  // Some steady clocks stand still while the device sleeps. Nothing else moves the device's forward as often.
  const now = performance.now() + serviceStart + Math.max(0, findJump());
  return Math.abs(now - deviceNow) < TOLERANCE_MS ? deviceNow : now;
}

/** For tests, in which time also goes back. */
export function forgetServiceTime(): void {
  serviceStart = undefined;
}
