import { translate } from '~/config/translate';
import type { AppCategoryRecord } from '~/state/rules/apps/appCategoriesSlice';

export type AppsByCategory<App> = Readonly<Partial<Record<string, readonly App[]>>>;

export interface AppGroup<App> extends AppCategoryRecord {
  readonly apps: readonly App[];
  readonly total: number;
}

const OTHER_ID = 'Other';

/**
 * The apps under their categories. Those of a category that the service doesn't tell about stand
 * among the others, so that none is out of reach.
 */
export function listAppGroups<App>(
  categories: readonly AppCategoryRecord[],
  groupedApps: AppsByCategory<App>,
  totalAppsByCategory: Readonly<Partial<Record<string, number>>>,
): readonly AppGroup<App>[] {
  const known = new Set(categories.map(({ categoryId }) => categoryId));
  const unknown = Object.keys(groupedApps).filter((categoryId) => !known.has(categoryId));
  const others = { categoryId: OTHER_ID, name: translate('Other'), icon: '' };
  const isComplete = unknown.length === 0 || known.has(OTHER_ID);

  return [...categories, ...(isComplete ? [] : [others])].map((category) => {
    const { categoryId } = category;
    const ids = categoryId === OTHER_ID ? [...new Set([OTHER_ID, ...unknown])] : [categoryId];
    return {
      ...category,
      apps: ids.flatMap((id) => groupedApps[id] ?? []),
      total: ids.reduce((sum, id) => sum + (totalAppsByCategory[id] ?? 0), 0),
    };
  });
}
