export type DurationPart = 'hours' | 'minutes';

const MINUTES_PER_DAY = 1440;

export function splitDuration(duration: number): Record<DurationPart, number> {
  return { hours: Math.floor(duration / 60), minutes: Math.floor(duration % 60) };
}

/** 0 sets no limit of its own. */
export function longestDuration(maxMinutes?: number): number {
  return maxMinutes || MINUTES_PER_DAY;
}

/** "1", "1,5" or "1.5", and "1:30" as on a clock. */
const TYPED_NUMBER = /^(\d*)(?:([.,:])(\d*))?/;

function readTyped(text: string) {
  const [, whole = '', mark, rest = ''] = TYPED_NUMBER.exec(text.normalize('NFKC').trim()) ?? [];
  const fraction = mark === ':' ? Number(rest) / 60 : Number(`0.${rest}`);
  return { amount: Number(whole) + fraction, mark };
}

/** Whether the text says more than its own field can show, as "1,5" hours or "90" minutes do. */
export function spillsOver(part: DurationPart, text: string): boolean {
  const { amount, mark } = readTyped(text);
  return mark !== undefined || (part === 'minutes' && amount >= 60);
}

/** The duration after one of its fields was given the text. What is too much for it goes to the other. */
export function editDuration(
  duration: number,
  part: DurationPart,
  text: string,
  maxMinutes?: number,
): number {
  const { amount, mark } = readTyped(text);
  const { hours, minutes } = splitDuration(duration);
  // A part of an hour says the minutes too.
  const keptMinutes = mark ? 0 : minutes;
  const isHours = part === 'hours' || mark === ':';
  const edited = isHours ? 60 * amount + keptMinutes : 60 * hours + amount;
  return Math.min(Math.round(edited), longestDuration(maxMinutes));
}
