/*
 * Pins down how ratings are summed up, sorted, cut and put into words. The cases use small
 * hand-made alerts, and the Bullying category with severity 3 is the gravest in each case that has
 * it.
 */
import { expect, it } from 'vitest';
import { AlertCategoryRecord } from './messageAlertRecord';
import {
  getAlertCategorySummary,
  getSeverityLevel,
  sortCategoriesBySeverity,
  takeTopCategories,
} from './severity';

const category = (prettyName: string, severity: number) =>
  AlertCategoryRecord.create({ prettyName, severity });
const bullying = category('Bullying', 3);

it.each([
  [
    'by its categories',
    { severity: 1, categories: ['x'], categoriesData: [bullying] },
    3,
    'Bullying',
  ],
  ['by itself', { severity: 1, categories: ['x'], categoriesData: [] }, 1, 'x'],
  ['not at all', { severity: null, categories: [], categoriesData: [] }, undefined, undefined],
  ['without an alert', null, undefined, undefined],
])('sums up an alert that is rated %s', (_name, alert, severity, name) => {
  // An alert without names gives undefined rather than an empty list, hence the optional access.
  const { names, highest } = getAlertCategorySummary(alert);
  expect([highest.severity, names?.[0]]).toEqual([severity, name]);
});

it('shows the gravest categories, and equal ones in the order that they came in', () => {
  // Sorting gives Bullying 3, b 2, c 2, a 1, and the cut after three drops a.
  const categories = [category('a', 1), category('b', 2), bullying, category('c', 2)];
  const top = takeTopCategories(sortCategoriesBySeverity(categories));
  expect(top.map(({ prettyName }) => prettyName)).toEqual(['Bullying', 'b', 'c']);
});

it('has no word for what is not rated', () => {
  // Null and undefined are looked up as 0, and neither 0 nor 4 has a level.
  expect([0, null, undefined, 4].map(getSeverityLevel)).toEqual(Array(4).fill(undefined));
});
