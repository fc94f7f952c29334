/*
 * Lets the parents pick the apps to block, in a drawer of the rules wizard. The selection, the
 * search text and the opened categories sit together in one local picker state, and the selection
 * reaches the blocked keys of the run only on save. Before the insights drawer opens, the whole
 * picker is stored in the run, so that a later mount can take up where this one stopped. While
 * there is search text, the matching apps show as one flat list; without it, the apps show grouped
 * by category.
 */
import { useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { FILTER_APPS_ALL } from '~/config/codes/rules';
import { toggle } from '~/config/lists/toggle';
import { translate } from '~/config/translate';
import { AppRulesEmptyState } from '~/shell/apps/AppRulesEmptyState';
import { AppSearchField } from '~/shell/apps/AppSearchField';
import { AppSearchStatus } from '~/shell/apps/AppSearchStatus';
import { GroupedAppsList } from '~/shell/apps/GroupedAppsList';
import type { AppReference, AppSelectionProps } from '~/shell/apps/listedApp';
import { SelectableAppsList } from '~/shell/apps/SelectableAppsList';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { renderStrong } from '~/shell/widgets/renderStrong';
import { canShowAppInsights } from '~/state/account/featuresSelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getPlatformCode } from '~/state/devices/platforms';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getAppCategories } from '~/state/rules/appCategoriesSlice';
import { groupAppsByCategory } from '~/state/rules/appCategoryRules';
import { filterAppList } from '~/state/rules/filterApps';
import type { AppPickerState, RulesWizardRun } from '~/state/wizard/run';
import { changeRulesWizardRun } from '~/state/wizard/stepThunks';
import { BlockedItemsPicker } from './BlockedItemsPicker';
import { useBlockedApps } from './useBlockedApps';

export function AddAppsDrawer({
  drawerState: run,
  onDrawerOpen,
  onDrawerGoBack,
}: DrawerProps<object, RulesWizardRun>) {
  const dispatch = useAppDispatch();
  const { apps, blockedKeys, setBlockedKeys } = useBlockedApps(run);
  // Read at mount only: a stored picker wins, and without one the selection starts as a copy of
  // what is blocked now. Later changes to the run or to blockedKeys don't reset what the parents
  // have ticked here.
  const [picker, setPicker] = useState<AppPickerState>(
    run?.appPicker ?? { selectedKeys: blockedKeys, search: '', openedCategories: [] },
  );
  const { selectedKeys, search, openedCategories } = picker;
  const categories = useSelector(getAppCategories);
  const showAppInsight = useSelector(canShowAppInsights);
  const { uid: profileUid } = useSelector((state: RootState) =>
    getProfileOrEmpty(state, run?.profileId),
  );

  // Depends on the apps and the search text but not on the selection, so ticking an app doesn't
  // filter the list again as long as the hook returns the same array.
  const found = useMemo(
    () => filterAppList({ filter: FILTER_APPS_ALL, list: apps, search }),
    [apps, search],
  );
  // Built from all apps and not from the found ones, which fits because the groups show only while
  // the search is empty.
  const groups = useMemo(() => groupAppsByCategory(apps), [apps]);
  // Turns each group into its size under the same category id: { 5: [a, b], 7: [c] } becomes { 5:
  // 2, 7: 1 }.
  const totals = useMemo(
    () => Object.fromEntries(Object.entries(groups).map(([id, members]) => [id, members?.length])),
    [groups],
  );

  // The picker goes into the run before the other drawer opens. Without this, unsaved ticks, the
  // search text and the opened categories would be gone if this drawer is mounted anew afterwards.
  const showInsights = ({ packageName, platform }: AppReference) => {
    dispatch(changeRulesWizardRun({ appPicker: picker }));
    onDrawerOpen({
      drawer: 'AppInsightsRulesWizard',
      params: { profileUid, packageName, platform: getPlatformCode(platform) },
    });
  };
  const selection: AppSelectionProps = {
    selectedAppKeysState: selectedKeys,
    // Spreads the picker first, so that a tick changes the selection and leaves the search text
    // and the opened categories as they are.
    onItemClick: (key) => setPicker({ ...picker, selectedKeys: toggle(selectedKeys, key) }),
    showAppInsight,
    onInfoActionClick: showInsights,
  };

  return (
    <BlockedItemsPicker
      title={translate('Add blocked apps')}
      description={translate('Select the apps you want to {1}block{/1}.', { 1: renderStrong })}
      onGoBack={onDrawerGoBack}
      onSave={() => setBlockedKeys(selectedKeys)}
      saveTestId="rules-wizard-footer-block-apps"
    >
      {apps.length > 0 && (
        <AppSearchField
          searchQuery={search}
          onChangeSearch={(_event, text) => setPicker({ ...picker, search: text })}
          testId="block-apps-search"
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
          setOpenedCategories={(update) =>
            setPicker({ ...picker, openedCategories: update(openedCategories) })
          }
        />
      )}
    </BlockedItemsPicker>
  );
}
