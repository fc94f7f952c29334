/*
 * Shows apps to tick as one collapsible section per category, or as a single flat list when there
 * are no categories. `listAppGroups` joins the categories, the apps and the totals into groups,
 * and each group becomes a section whose rows are rendered only while its id is in
 * `openedCategories`. Neither the ticks nor the opened ids are kept here: clicks go to the caller
 * through `onItemClick` and `setOpenedCategories`, and the result comes back as props.
 */
import { toggle } from '~/config/lists/toggle';
import { useMemo } from 'react';
import { ExpandCollapse } from '~/kit/expand/ExpandCollapse';
import { IconType } from '~/kit/icons/iconType';
import { RowsInSight } from '~/shell/scroll/rows/RowsInSight';
import type { AppCategoryRecord } from '~/state/rules/apps/appCategoriesSlice';
import { getAppKey } from '~/state/rules/apps/appRulesRecord';
import { AppCheckbox } from './AppCheckbox';
import { listAppGroups, type AppGroup, type AppsByCategory } from './appGroups';
import { getAppLabel } from './appLabel';
import { AppRow } from './AppRow';
import { CategoryAppsCount } from './CategoryAppsCount';
import type { AppSelectionProps, ListedApp } from './listedApp';
import { SelectableAppsList } from './SelectableAppsList';

interface GroupedAppsListProps extends AppSelectionProps {
  /** In the order in which they show. Without any, the apps stand in one list. */
  readonly categories: readonly AppCategoryRecord[];
  /**
   * Keyed by category id. Ids that `categories` lacks are gathered in the group of the others.
   */
  readonly groupedApps: AppsByCategory<ListedApp>;
  /**
   * A category without an entry counts as 0.
   */
  readonly totalAppsByCategory: Readonly<Partial<Record<string, number>>>;
  readonly openedCategories: readonly string[];
  /**
   * Takes a function from the old ids to the new ones, so that a toggle starts from the ids it is
   * given and not from those of an earlier render.
   */
  readonly setOpenedCategories: (
    update: (categoryIds: readonly string[]) => readonly string[],
  ) => void;
}

const ROW_HEIGHT = 64;

function GroupedApps({
  apps,
  selectedAppKeysState,
  onItemClick,
  showAppInsight,
  onInfoActionClick,
}: AppSelectionProps & Pick<AppGroup<ListedApp>, 'apps'>) {
  return (
    <RowsInSight rows={apps} rowHeight={ROW_HEIGHT}>
      {(rows) =>
        rows.map((app) => {
          // One key serves React, the lookup among the ticked apps and the click, so all three
          // have to come from `getAppKey`.
          const key = getAppKey(app);
          const { exe: packageName, platform } = app;
          // The label is worked out against `apps`, the whole category, not against `rows`. With
          // Spotify for Android in `rows` and Spotify for iOS elsewhere in the category, the box
          // is still named "Spotify, Android". Namesakes in another category don't count.
          return (
            <AppRow
              key={key}
              app={app}
              rightElement={
                <AppCheckbox
                  name={getAppLabel(app, apps)}
                  isChecked={selectedAppKeysState.includes(key)}
                  onClick={() => onItemClick(key)}
                />
              }
              onInfoActionClick={
                showAppInsight ? () => onInfoActionClick({ packageName, platform }) : undefined
              }
            />
          );
        })
      }
    </RowsInSight>
  );
}

/** Apps to tick, under their categories. */
export function GroupedAppsList({
  categories,
  groupedApps,
  totalAppsByCategory,
  openedCategories,
  setOpenedCategories,
  ...selection
}: GroupedAppsListProps) {
  // Besides sparing work, the memo keeps each group's `apps` the same array between renders, and
  // `getAppLabel` caches the shared names by that array.
  const groups = useMemo(
    () => listAppGroups(categories, groupedApps, totalAppsByCategory),
    [categories, groupedApps, totalAppsByCategory],
  );

  // Without categories every id in `groupedApps` is unknown, so `listAppGroups` puts all apps in
  // one group: two ids with 3 and 2 apps give `groups[0]` with 5. With no apps either there is no
  // group at all, hence the empty fallback.
  if (categories.length === 0) {
    return <SelectableAppsList {...selection} appsListState={groups[0]?.apps ?? []} />;
  }
  // A section without apps stays visible but disabled, with its count beside it. The opened ids
  // decide both the initial state of the section and whether its rows exist, so the toggle on
  // click has to use the same `categoryId`.
  return groups.map(({ categoryId, name, icon, apps, total }) => (
    <ExpandCollapse
      key={categoryId}
      title={name}
      {...(icon ? { leftImgSrc: icon } : { leftIcon: IconType.grid2 })}
      rightElement={<CategoryAppsCount filteredAppsTotal={apps.length} categoryAppsTotal={total} />}
      isDisabled={apps.length === 0}
      initialOpenState={openedCategories.includes(categoryId)}
      onClick={() => setOpenedCategories((opened) => toggle(opened, categoryId))}
      testId={categoryId}
    >
      {openedCategories.includes(categoryId) && <GroupedApps {...selection} apps={apps} />}
    </ExpandCollapse>
  ));
}
