// Parents' devices are often minutes off, and what a parent saves counts by the service's clock. So "now"
// is the service's wherever a family's time is meant; its answers tell it.

/** A header says whole seconds, and an answer takes its time: this close, the device's clock is as good. */
const TOLERANCE_MS = 5_000;

/** One machine of the service may be wrong: so many answers in a row make another time count than was thought. */
const ENOUGH_ANSWERS = 4;

/** The service's time when the page's own steady clock stood at 0. */
let serviceStart: number | undefined;
/** The device's time at that moment, as its clock had it at the last answer. */
let deviceStart = 0;
/** The same as `serviceStart` by the last answers, while they tell another time than was thought. */
let otherStarts: readonly number[] = [];
/** When an answer last told the time that was thought, by the steady clock. */
let agreedAt = 0;
/** A time that only one clock has told yet gives way to the next answer. */
let isConfirmed = false;

/**
 * Hears how far "now" has moved, and whether it stood on a single answer before. When an answer is in doubt
 * it has not moved, but whoever depends on it has to ask again.
 */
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

/** Whether the last answers told another time than was thought. */
export function isTimeDoubted(): boolean {
  return otherStarts.length > 0;
}

/** Whether to ask the service before a session ends by the time. */
export function isTimeUnsure(): boolean {
  return findClockJump() !== 0 || isTimeDoubted();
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
  const askedAt = performance.now();
  const askedWith = findDeviceStart();
  return (date) => {
    const time = Date.parse(date ?? '');
    // What was on its way while the device slept tells of the time before.
    if (Number.isNaN(time) || !isClose(askedWith, findDeviceStart())) return;
    const believed = serviceNow();
    const isFirst = !isConfirmed;
    const wasSure = otherStarts.length === 0;
    const answeredAt = performance.now();
    const toldStart = time - answeredAt;
    // The service wrote the date at some moment since it was asked.
    const isTold = (start: number) =>
      start > toldStart - TOLERANCE_MS && start < time - askedAt + TOLERANCE_MS;
    let start = [believed - answeredAt, serviceStart ?? NaN].find(isTold);
    if (start !== undefined) {
      isConfirmed = true;
      otherStarts = [];
      agreedAt = answeredAt;
    } else if (askedAt >= agreedAt) {
      otherStarts = [...otherStarts.filter(isTold), toldStart];
      if (isFirst || otherStarts.length >= ENOUGH_ANSWERS) {
        start = toldStart;
        isConfirmed = false;
      }
    }
    if (start !== undefined) {
      // An answer takes its time, so the latest start is the closest.
      serviceStart = Math.max(start, toldStart);
      deviceStart = askedWith;
    }
    const now = serviceNow();
    if ((wasSure && otherStarts.length > 0) || !isClose(now, believed))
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
  agreedAt = 0;
  otherStarts = [];
  isConfirmed = false;
}
