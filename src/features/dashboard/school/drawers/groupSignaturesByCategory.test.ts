/*
 * Checks the order of groups and of signatures within them, including ties, a category at zero and
 * one that only a signature mentions.
 */
import { expect, it } from 'vitest';
import { CategoryUsageRecord, SignatureUsageRecord } from '~/state/school/summary/usageRecords';
import { groupSignaturesByCategory } from './groupSignaturesByCategory';

const category = (categoryName: string, usagePercentage: number) =>
  CategoryUsageRecord.create({ categoryName, usagePercentage });
const signature = (name: string, categoryName: string, usagePercentage: number) =>
  SignatureUsageRecord.create({ id: name, name, categoryName, usagePercentage });

// Art and Video tie at 20 and fall back to their names, as do Atlas and Wordhop at 10. Files has a
// share of 0 and still comes before Unheard of, which has none, although its signature Pingo has
// 5: a signature's share does not count towards its group.
it('puts the most used first, equal ones by name, and last what has no share', () => {
  const groups = groupSignaturesByCategory(
    [category('Video', 20), category('Art', 20), category('Education', 60), category('Files', 0)],
    [
      signature('Wordhop', 'Education', 10),
      signature('Numbers', 'Education', 40),
      signature('Atlas', 'Education', 10),
      signature('Pingo', 'Unheard of', 5),
    ],
  );
  expect(
    groups.map(({ name, signatures }) => [name, ...signatures.map((one) => one.name)]),
  ).toEqual([
    ['Education', 'Numbers', 'Atlas', 'Wordhop'],
    ['Art'],
    ['Video'],
    ['Files'],
    ['Unheard of', 'Pingo'],
  ]);
});
