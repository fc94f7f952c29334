/*
 * Pins down how `editDuration` reads typed text, moves what is too much into the other field and
 * applies the maximum.
 */
import { expect, it } from 'vitest';
import { editDuration, type DurationPart } from './duration';

it.each<[duration: number, part: DurationPart, text: string, max: number | undefined, to: number]>([
  [90, 'minutes', '45', undefined, 105],
  [90, 'minutes', '75', undefined, 135],
  [30, 'minutes', '090', undefined, 90],
  [30, 'minutes', '４５', undefined, 45],
  [15, 'hours', '01,5', undefined, 90],
  [15, 'hours', '.25', undefined, 15],
  [15, 'hours', '1:45', undefined, 105],
  [15, 'minutes', '1:45', undefined, 105],
  [90, 'hours', '30', undefined, 1440],
  [90, 'hours', '', undefined, 30],
  [90, 'hours', '-5', undefined, 30],
  [90, 'hours', '2', 120, 120],
  [90, 'hours', '2', 0, 150],
  [60, 'hours', '100', 6000, 6000],
])(
  '%i minutes with "%s" set to "%s" and a maximum of %s is %i',
  (duration, part, text, max, to) => {
    // For example, 90 minutes with "30" hours is 30 * 60 + 30 = 1830, which the default day cuts
    // to 1440.
    expect(editDuration(duration, part, text, max)).toBe(to);
  },
);
