/*
 * Lets the user tick apps as exceptions, in category groups or, while there is a search text, in
 * one flat list of matches. The ticks, the search text and the opened categories live in the
 * wizard's appPicker, and the handlers here change them through pick. Nothing is saved until the
 * footer button hands the whole selection to onSave.
 */
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { FILTER_APPS_ALL } from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { RoutineStepLayout } from '~/features/routines/steps/RoutineStepLayout';
import { useRoutineStep } from '~/features/routines/wizard/wizardContext';
import { AppRulesEmptyState } from '~/shell/apps/AppRulesEmptyState';
import { AppSearchStatus } from '~/shell/apps/AppSearchStatus';
import { GroupedAppsList } from '~/shell/apps/GroupedAppsList';
import { SelectableAppsList } from '~/shell/apps/SelectableAppsList';
import { getAppCategories } from '~/state/rules/appCategoriesSlice';
import { groupAppsByCategory } from '~/state/rules/appCategoryRules';
import type { AppRuleRecord } from '~/state/rules/appRulesRecord';
import { filterAppList } from '~/state/rules/filterApps';
import { ExceptionsDescription } from './ExceptionsDescription';
import { SearchApps } from './SearchApps';
import { toggle } from '~/config/lists/toggle';

interface TickAppsStepProps {
  readonly apps: readonly AppRuleRecord[];
  /** The keys of the apps that are exceptions now. */
  readonly exceptions: readonly string[];
  readonly footerText: string;
  /**
   * Gets the complete selection, not just what changed since the step opened.
   */
  readonly onSave: (appKeys: readonly string[]) => void;
  readonly testId: string;
}

/** All apps of the child, to tick those that are exceptions. */
export function TickAppsStep({ apps, exceptions, footerText, onSave, testId }: TickAppsStepProps) {
  const { data, appPicker } = useRoutineStep();
  // The defaults stand in only for undefined. Before the first tick the present exceptions show as
  // ticked, while a selection emptied to [] stays empty.
  const { selectedKeys = exceptions, search = '', pick, openInsight } = appPicker;
  const categories = useSelector(getAppCategories);
  // Until the user opens or closes a group, the first category is open. Without categories the
  // slice is empty, and so is this list.
  const openedCategories =
    appPicker.openedCategories ?? categories.slice(0, 1).map(({ categoryId }) => categoryId);

  const found = useMemo(
    () => filterAppList({ filter: FILTER_APPS_ALL, list: apps, search }),
    [apps, search],
  );
  // Grouped from all apps, not from the matches, because the groups are drawn only while there is
  // no search text.
  const groups = useMemo(() => groupAppsByCategory(apps), [apps]);
  // Turns { a: [x, y] } into { a: 2 }. A group without a member list keeps undefined as its total.
  const totals = useMemo(
    () => Object.fromEntries(Object.entries(groups).map(([id, members]) => [id, members?.length])),
    [groups],
  );

  // Both lists get the same props, so the ticks stay as they are when a search text swaps one list
  // for the other.
  const selection = {
    selectedAppKeysState: selectedKeys,
    // Starts from the whole selection and not from the rows in view, so ticks that a search hides
    // are kept.
    onItemClick: (appKey: string) => pick({ selectedKeys: toggle(selectedKeys, appKey) }),
    showAppInsight: openInsight !== undefined,
    onInfoActionClick: (app: Parameters<NonNullable<typeof openInsight>>[0]) => openInsight?.(app),
  };

  return (
    <RoutineStepLayout
      title={translate('Add app exceptions')}
      next={apps.length > 0 ? () => onSave(selectedKeys) : undefined}
      footerText={footerText}
      testId={testId}
    >
      <ExceptionsDescription ruleType={data.contentFilter.appRuleType} kind="selectApps" />
      {apps.length > 0 && (
        <SearchApps
          search={search}
          onSearch={(text) => pick({ search: text })}
          testId={`${testId}-filter`}
        />
      )}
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
    </RoutineStepLayout>
  );
}
