export type DurationPart = 'hours' | 'minutes';

const MINUTES_PER_DAY = 1440;

export function splitDuration(duration: number): Record<DurationPart, number> {
  return { hours: Math.floor(duration / 60), minutes: Math.floor(duration % 60) };
}

/** 0 sets no limit of its own. */
export function longestDuration(maxMinutes?: number): number {
  return maxMinutes || MINUTES_PER_DAY;
}

/** The duration after one of its fields was given the text. */
export function editDuration(
  duration: number,
  part: DurationPart,
  text: string,
  maxMinutes?: number,
): number {
  const typed = Math.max(Number.parseInt(text, 10) || 0, 0);
  const { hours, minutes } = splitDuration(duration);
  const edited = part === 'hours' ? 60 * typed + minutes : 60 * hours + Math.min(typed, 59);
  return Math.min(edited, longestDuration(maxMinutes));
}
