import { useMemo, useState } from 'react';
import { listAppGroups } from '~/shell/apps/appGroups';
import { CategoryAppsCount } from '~/shell/apps/CategoryAppsCount';
import { ExpandCollapse } from '~/kit/expand/ExpandCollapse';
import { IconType } from '~/kit/icons/iconType';
import type { AppCategoryRecord } from '~/state/rules/apps/appCategoriesSlice';
import { groupAppsByCategory } from '~/state/rules/apps/appCategoryRules';
import type { AppRuleRecord } from '~/state/rules/apps/appRulesRecord';
import { AppRulesFlatList } from './AppRulesFlatList';

interface AppRulesByCategoryListProps {
  readonly profileId: string;
  readonly categories: readonly AppCategoryRecord[];
  readonly apps: readonly AppRuleRecord[];
  /** Those that a filter leaves out count too. */
  readonly allApps: readonly AppRuleRecord[];
}

function countByCategory(apps: readonly AppRuleRecord[]): Readonly<Record<string, number>> {
  const counts: Record<string, number> = {};
  for (const { categoryId } of apps) counts[categoryId] = (counts[categoryId] ?? 0) + 1;
  return counts;
}

/** Apps under their categories. Only the rows of open ones are there. */
export function AppRulesByCategoryList({
  profileId,
  categories,
  apps,
  allApps,
}: AppRulesByCategoryListProps) {
  const groups = useMemo(
    () => listAppGroups(categories, groupAppsByCategory(apps), countByCategory(allApps)),
    [categories, apps, allApps],
  );
  const [opened, setOpened] = useState<ReadonlySet<string>>(
    () => new Set(groups.slice(0, 1).map(({ categoryId }) => categoryId)),
  );
  const toggle = (categoryId: string) => {
    const next = new Set(opened);
    if (!next.delete(categoryId)) next.add(categoryId);
    setOpened(next);
  };

  return groups.map(({ categoryId, name, icon, apps: members, total }) => (
    <ExpandCollapse
      key={categoryId}
      className="par-app-group"
      title={name}
      {...(icon ? { leftImgSrc: icon } : { leftIcon: IconType.grid2 })}
      rightElement={
        <CategoryAppsCount filteredAppsTotal={members.length} categoryAppsTotal={total} />
      }
      isDisabled={members.length === 0}
      initialOpenState={opened.has(categoryId)}
      onClick={() => toggle(categoryId)}
      testId={categoryId}
    >
      {opened.has(categoryId) && <AppRulesFlatList profileId={profileId} apps={members} />}
    </ExpandCollapse>
  ));
}
