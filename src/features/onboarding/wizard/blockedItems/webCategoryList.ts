/*
 * Joins the ids, labels and icons of the web categories into one list sorted by label.
 */
import type { IconType } from '~/kit/icons/iconType';
import {
  getWebCategoryIcons,
  getWebCategoryIds,
  getWebCategoryLabelByKey,
  type WebCategoryKey,
} from '~/state/rules/web/webCategories';

interface ListedWebCategory {
  readonly id: number;
  readonly name: string;
  readonly icon: IconType;
}

/** All, by name. */
export function listWebCategories(): readonly ListedWebCategory[] {
  // Object.entries types its keys as plain strings, so the cast restores the key type that the
  // label and icon lookups need.
  const ids = Object.entries(getWebCategoryIds()) as [WebCategoryKey, number][];
  // Sorting happens in place, but on the new array from map, so no shared data is reordered.
  return ids
    .map(([key, id]) => ({
      id,
      name: getWebCategoryLabelByKey(key),
      icon: getWebCategoryIcons()[key],
    }))
    .sort((a, b) => a.name.localeCompare(b.name));
}
