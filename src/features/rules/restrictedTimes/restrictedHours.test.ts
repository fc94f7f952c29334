/*
 * Checks which day an hour in a column belongs to, and that restricting hours and freeing them
 * leaves other hours alone.
 */
import { expect, it } from 'vitest';
import { WEEKDAY } from '~/config/dates/weekTime';
import { getHourOfColumn, isRestricted, setRestricted } from './restrictedHours';

const { Monday, Tuesday, Sunday } = WEEKDAY;

// Hour 5 is the first that stays with its column's day; Sunday's early hours wrap round to Monday.
it.each([
  [Monday, 23, Monday],
  [Monday, 1, Tuesday],
  [Monday, 5, Monday],
  [Sunday, 4, Monday],
])('in the column of day %i, hour %i belongs to day %i', (column, hour, weekday) => {
  expect(getHourOfColumn(column, hour)).toEqual({ weekday, hour });
});

it('changes only the hours that are meant, and gives them back', () => {
  // A day is a bit mask: here only hour 7 is restricted.
  const before = { [Monday]: 1 << 7 };
  const evening = [20, 21, 23].map((hour) => getHourOfColumn(Monday, hour));
  const night = getHourOfColumn(Monday, 0);
  const after = setRestricted(before, [...evening, night], true);
  expect(after).toEqual({ [Monday]: (1 << 7) | (1 << 20) | (1 << 21) | (1 << 23), [Tuesday]: 1 });
  expect(isRestricted(after, night)).toBe(true);
  // A day whose hours are all freed keeps its key, with the mask 0.
  expect(setRestricted(after, [...evening, night], false)).toEqual({ ...before, [Tuesday]: 0 });
});
