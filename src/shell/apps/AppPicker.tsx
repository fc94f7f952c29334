/*
 * Lets a parent pick apps from a child's list through a search field, a spoken search status and
 * one of two lists. The selection, the search text and the opened categories belong to the caller
 * and come in as one object; every change goes back through a single callback. Only the text being
 * typed is held here, so that the field stays quick while the list catches up.
 */
import { startTransition, useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { FILTER_APPS_ALL } from '~/config/codes/rules';
import { toggle } from '~/config/lists/toggle';
import { getAppCategories } from '~/state/rules/apps/appCategoriesSlice';
import { groupAppsByCategory } from '~/state/rules/apps/appCategoryRules';
import type { AppRuleRecord } from '~/state/rules/apps/appRulesRecord';
import { filterAppList } from '~/state/rules/apps/filterApps';
import type { PickedApps } from '~/state/rules/apps/pickedApps';
import { AppRulesEmptyState } from './AppRulesEmptyState';
import { AppSearchField } from './AppSearchField';
import { AppSearchStatus } from './AppSearchStatus';
import { GroupedAppsList } from './GroupedAppsList';
import type { AppReference, AppSelectionProps } from './listedApp';
import { SelectableAppsList } from './SelectableAppsList';

interface AppPickerProps {
  readonly apps: readonly AppRuleRecord[];
  readonly picked: PickedApps;
  /**
   * Receives just the fields that change, so the caller has to merge them into the rest.
   */
  readonly pick: (change: Partial<PickedApps>) => void;
  /** Offers to tell more about each app. */
  readonly openInsight: ((app: AppReference) => void) | undefined;
  readonly searchTestId: string;
}

/** The field follows each key at once, the list behind it as fast as it can. */
function SearchApps({ picked, pick, searchTestId }: Omit<AppPickerProps, 'apps' | 'openInsight'>) {
  // Starts from the caller's search, so a text kept from before is there again. Later changes from
  // outside don't reach the field.
  const [typed, setTyped] = useState(picked.search);
  return (
    <AppSearchField
      searchQuery={typed}
      onChangeSearch={(_event, search) => {
        // The field is updated outside the transition, because an input whose value lagged behind
        // would feel stuck.
        setTyped(search);
        startTransition(() => pick({ search }));
      }}
      testId={searchTestId}
    />
  );
}

/** All apps of a child to tick some of them: under their categories, or those that a search finds. */
export function AppPicker({ apps, openInsight, ...picking }: AppPickerProps) {
  const { picked, pick } = picking;
  const { selectedKeys, search, openedCategories } = picked;
  const categories = useSelector(getAppCategories);
  // Filtering can be costly with many apps, so it runs again only for another list or search text.
  const found = useMemo(
    () => filterAppList({ filter: FILTER_APPS_ALL, list: apps, search }),
    [apps, search],
  );
  const groups = useMemo(() => groupAppsByCategory(apps), [apps]);
  // Counts the members of each category: a group of three apps under one id gives that id the
  // total 3. They come from the unfiltered list.
  const totals = useMemo(
    () => Object.fromEntries(Object.entries(groups).map(([id, members]) => [id, members?.length])),
    [groups],
  );
  const selection: AppSelectionProps = {
    selectedAppKeysState: selectedKeys,
    // Toggling hands over the new selection as a whole: a key that is in it is taken out, any
    // other is added.
    onItemClick: (appKey) => pick({ selectedKeys: toggle(selectedKeys, appKey) }),
    showAppInsight: openInsight !== undefined,
    // Without openInsight this does nothing, and showAppInsight is false then as well.
    onInfoActionClick: (app) => openInsight?.(app),
  };

  // One of three things follows the field: the empty state when nothing is found, a flat list
  // during a search, or the grouped list without one. With no apps at all the search field is left
  // out too, and the empty state says that none were detected.
  return (
    <>
      {apps.length > 0 && <SearchApps {...picking} />}
      <AppSearchStatus search={search} count={found.length} />
      {found.length === 0 && (
        <AppRulesEmptyState noAppsDetected={apps.length === 0} activeFilter={FILTER_APPS_ALL} />
      )}
      {found.length > 0 && search && <SelectableAppsList {...selection} appsListState={found} />}
      {found.length > 0 && !search && (
        <GroupedAppsList
          {...selection}
          categories={categories}
          groupedApps={groups}
          totalAppsByCategory={totals}
          openedCategories={openedCategories}
          setOpenedCategories={(update) => pick({ openedCategories: update(openedCategories) })}
        />
      )}
    </>
  );
}
