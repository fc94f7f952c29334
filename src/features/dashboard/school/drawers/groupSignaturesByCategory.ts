/*
 * Joins category records with signature records by category name and sorts both levels by the same
 * rule. Categories that appear only on signatures get a group of their own, so no signature is
 * dropped.
 */
import type {
  CategoryUsageRecord,
  SignatureUsageRecord,
} from '~/state/school/summary/usageRecords';

export interface CategoryGroup {
  readonly name: string;
  /** None for a category that only its apps and websites tell of. */
  readonly usagePercentage: number | undefined;
  readonly iconUrl: string;
  readonly signatures: readonly SignatureUsageRecord[];
}

interface Used {
  readonly name: string;
  readonly usagePercentage: number | undefined;
}

/** The most used first, then by name. */
function compareUsage(one: Used, other: Used): number {
  // A missing share counts as -1, which puts it after a real 0: comparing 0 with undefined gives
  // -1 - 0 = -1, so the 0 goes first. Equal shares give 0, which is falsy, and the names decide.
  return (
    (other.usagePercentage ?? -1) - (one.usagePercentage ?? -1) ||
    one.name.localeCompare(other.name)
  );
}

export function groupSignaturesByCategory(
  categories: readonly CategoryUsageRecord[],
  signatures: readonly SignatureUsageRecord[],
): readonly CategoryGroup[] {
  const known = categories.map(({ categoryName, usagePercentage, parentCategoryIcon }) => ({
    name: categoryName,
    usagePercentage,
    iconUrl: parentCategoryIcon,
  }));
  // The set holds each name once however many signatures carry it. What remains after removing the
  // known names are categories without a record.
  const names = new Set(signatures.map(({ categoryName }) => categoryName));
  for (const { name } of known) names.delete(name);
  const others = [...names].map((name) => ({ name, usagePercentage: undefined, iconUrl: '' }));

  // Sorting works in place, but filter and the spread have made new arrays by then, so the arrays
  // passed in stay as they were.
  return [...known, ...others]
    .map((category) => ({
      ...category,
      signatures: signatures
        .filter(({ categoryName }) => categoryName === category.name)
        .sort(compareUsage),
    }))
    .sort(compareUsage);
}
