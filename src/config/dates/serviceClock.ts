// Parents' devices are often minutes off, and what a parent saves counts by the service's clock. So "now"
// is the service's wherever a family's time is meant; its answers tell it.

/** A header says whole seconds, and an answer takes its time: this close, the device's clock is as good. */
const TOLERANCE_MS = 5_000;

/** The service's time when the page's own steady clock stood at 0. */
let serviceStart: number | undefined;
/** The device's time at that moment, as its clock had it at the last answer. */
let deviceStart = 0;

/** Hears how far "now" has moved, and whether the service has told the time for the first time. */
type CorrectionListener = (byMs: number, isFirst: boolean) => void;
const listeners = new Set<CorrectionListener>();

const findDeviceStart = () => Date.now() - performance.now();
const isClose = (a: number, b: number) => Math.abs(a - b) < TOLERANCE_MS;

/**
 * How far the device's clock has left the steady one since the last answer: it was set, or the device
 * slept. Only the service's next answer tells which of the two.
 */
export function findClockJump(): number {
  const start = findDeviceStart();
  return serviceStart === undefined || isClose(start, deviceStart) ? 0 : start - deviceStart;
}

/** Milliseconds since 1970 by the service's clock, and by the device's until the service has answered. */
export function serviceNow(): number {
  const deviceNow = Date.now();
  if (serviceStart === undefined) return deviceNow;
  // Some steady clocks stand still while the device sleeps, so a jump forward counts as a sleep.
  const now = Math.round(performance.now() + serviceStart + Math.max(0, findClockJump()));
  return isClose(now, deviceNow) ? deviceNow : now;
}

/** For a request that goes out now: gives what takes the `Date` of its answer. */
export function expectServiceTime(): (date: string | null) => void {
  const askedWith = findDeviceStart();
  return (date) => {
    const time = Date.parse(date ?? '');
    // What was on its way while the device slept tells of the time before.
    if (Number.isNaN(time) || !isClose(askedWith, findDeviceStart())) return;
    const believed = serviceNow();
    const isFirst = serviceStart === undefined;
    // An answer that was kept somewhere on the way is old: the latest counts.
    serviceStart = Math.max(serviceStart ?? -Infinity, time - performance.now());
    deviceStart = askedWith;
    const now = serviceNow();
    if (!isClose(now, believed))
      for (const listener of listeners) listener(now - believed, isFirst);
  };
}

/** Tells when an answer shows that it is another time than was thought. Gives what ends that. */
export function onTimeCorrected(listener: CorrectionListener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** For tests, in which time also goes back. */
export function forgetServiceTime(): void {
  serviceStart = undefined;
}
