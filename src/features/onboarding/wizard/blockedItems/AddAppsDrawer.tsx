/*
 * Lets the parent pick apps to block, starting from those that are blocked so far. The choice
 * lives in local state and reaches the run of the wizard only on save, through the same hook that
 * the blocked apps step uses. A detour to an app's insights replaces this drawer, so the state of
 * the picker is stored in the run first and read back when the drawer is opened again.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { AppPicker } from '~/shell/apps/AppPicker';
import type { AppReference } from '~/shell/apps/listedApp';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { renderStrong } from '~/shell/widgets/renderStrong';
import { canShowAppInsights } from '~/state/account/features/featuresSelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getPlatformCode } from '~/state/devices/platforms';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getBlockableApps } from '~/state/rules/apps/appRuleSelectors';
import type { PickedApps } from '~/state/rules/apps/pickedApps';
import type { RulesWizardRun } from '~/state/wizard/run';
import { changeRulesWizardRun } from '~/state/wizard/stepThunks';
import { BlockedItemsPicker } from './BlockedItemsPicker';
import { BLOCKED_APPS, useBlockedItems } from './useBlockedItems';

export function AddAppsDrawer({
  drawerState: run,
  onDrawerOpen,
  onDrawerGoBack,
}: DrawerProps<object, RulesWizardRun>) {
  const dispatch = useAppDispatch();
  // Uses the same kind as BlockedAppsStep, so what is saved here shows up as tiles there.
  const { blockedIds, setBlockedIds } = useBlockedItems(run, BLOCKED_APPS);
  // Read on the first render only. A stored picker state wins, so search text, opened categories
  // and unsaved ticks survive a visit to the insights; otherwise the selection starts from the
  // blocked ids.
  const [picked, setPicked] = useState<PickedApps>(
    run?.appPicker ?? { selectedKeys: blockedIds, search: '', openedCategories: [] },
  );
  const apps = useSelector((state: RootState) => getBlockableApps(state, run?.profileId ?? 0));
  const showAppInsight = useSelector(canShowAppInsights);
  const { uid: profileUid } = useSelector((state: RootState) =>
    getProfileOrEmpty(state, run?.profileId),
  );

  // The order counts: the picker state has to be in the run before the other drawer opens, or the
  // unsaved ticks would be lost together with the local state.
  const openInsight = ({ packageName, platform }: AppReference) => {
    dispatch(changeRulesWizardRun({ appPicker: picked }));
    onDrawerOpen({
      drawer: 'AppInsightsRulesWizard',
      params: { profileUid, packageName, platform: getPlatformCode(platform) },
    });
  };

  // Saving hands over the selected keys alone; search text and opened categories stay behind. Each
  // change from the picker covers just some of the fields and is merged into the latest state, so
  // the others keep their values.
  return (
    <BlockedItemsPicker
      title={translate('Add blocked apps')}
      description={translate('Select the apps you want to {1}block{/1}.', { 1: renderStrong })}
      onGoBack={onDrawerGoBack}
      onSave={() => setBlockedIds(picked.selectedKeys)}
      saveTestId="rules-wizard-footer-block-apps"
    >
      <AppPicker
        apps={apps ?? []}
        picked={picked}
        pick={(change) => setPicked((known) => ({ ...known, ...change }))}
        openInsight={showAppInsight ? openInsight : undefined}
        searchTestId="block-apps-search"
      />
    </BlockedItemsPicker>
  );
}
