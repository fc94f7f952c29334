export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** The service writes its times in UTC, without an offset. */
export function serviceTime(time: number): string {
  return new Date(time).toISOString().slice(0, 19);
}

export function birthDateOf(age: number, now: number): string {
  const date = new Date(now - 100 * DAY);
  return `${date.getUTCFullYear() - age}${date.toISOString().slice(4, 10)}`;
}
