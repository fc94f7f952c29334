import { MINUTES_PER_DAY } from '~/config/dates/units';

const HALF_DAY = MINUTES_PER_DAY / 2;

interface Place {
  readonly clientX: number;
  readonly clientY: number;
}

/** The minute of the day at which a pointer stands on a dial that begins and ends at its top. */
export function getMinuteAt({ clientX, clientY }: Place, dial: DOMRect): number {
  const right = clientX - (dial.left + dial.width / 2);
  const up = dial.top + dial.height / 2 - clientY;
  const turn = Math.atan2(right, up) / (2 * Math.PI);
  return (turn < 0 ? turn + 1 : turn) * MINUTES_PER_DAY;
}

/**
 * Where the handle goes when the pointer moves. At the top it stops: from there, one step further
 * would turn a day without limit into a blocked one.
 */
export function followPointer(from: number, to: number): number {
  const target = ((to % MINUTES_PER_DAY) + MINUTES_PER_DAY) % MINUTES_PER_DAY;
  if (Math.abs(target - from) <= HALF_DAY) return target;
  return from > HALF_DAY ? MINUTES_PER_DAY : 0;
}

export function roundToStep(minutes: number, step: number): number {
  return Math.min(Math.round(minutes / step) * step, MINUTES_PER_DAY);
}
