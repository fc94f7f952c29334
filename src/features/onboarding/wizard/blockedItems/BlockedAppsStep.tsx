/*
 * Shows the apps that are about to be blocked as tiles, where the parent can remove some or go on
 * to a picker to add more. The hook supplies the ids, made of the proposal and the parent's
 * changes, and this step matches them with the apps of the profile to get names and icons.
 * Removing writes a shorter list back through the hook, and next saves the result to the rules.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { StepFrame, type StepProps } from '~/features/onboarding/wizard/StepFrame';
import { StepIntro } from '~/features/onboarding/wizard/StepIntro';
import { IconType } from '~/kit/icons/iconType';
import { AppIcon } from '~/shell/apps/AppIcon';
import { getAppLabel } from '~/shell/apps/appLabel';
import { RoutineIcon } from '~/shell/icons/RoutineIcon';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getBlockableApps } from '~/state/rules/apps/appRuleSelectors';
import { getAppKey } from '~/state/rules/apps/appRulesRecord';
import { changeRulesWizardRun } from '~/state/wizard/stepThunks';
import { BlockedItemsPanel } from './BlockedItemsPanel';
import { BLOCKED_APPS, useBlockedItems } from './useBlockedItems';

/** Proposes the apps that are made for older children. */
export function BlockedAppsStep({ drawerState: run, onDrawerOpen, ...frame }: StepProps) {
  const dispatch = useAppDispatch();
  const { blockedIds, setBlockedIds, confirm } = useBlockedItems(run, BLOCKED_APPS);
  const apps =
    useSelector((state: RootState) => getBlockableApps(state, run?.profileId ?? 0)) ?? [];
  // Indexes the apps by the same key that the blocked ids hold, so each id is found without
  // searching the whole list.
  const appsByKey = new Map(apps.map((app) => [getAppKey(app), app]));
  // An id without a matching app gets no tile, yet it stays in blockedIds. With the ids "a" and
  // "b" and only "a" among the apps, one tile is drawn while both ids remain in the list that is
  // saved. While the apps are not loaded, there are no tiles at all.
  const itemsToBlock = blockedIds.flatMap((id) => {
    const app = appsByKey.get(id);
    return app ? [{ id, name: getAppLabel(app, apps), picture: <AppIcon app={app} /> }] : [];
  });

  return (
    <StepFrame
      {...frame}
      step="BlockedApps"
      title={translate('Block inappropriate content')}
      onNext={confirm}
    >
      <StepIntro
        picture={<RoutineIcon icon={IconType.shieldCheck} size="xlarge" color="secondary" />}
        title={translate('Blocked apps')}
      >
        {itemsToBlock.length === 0
          ? translate('No apps are blocked yet. Add any you want to block.')
          : translate("We'll block these apps. Remove any you want to allow.")}
      </StepIntro>
      <BlockedItemsPanel
        itemsToBlock={itemsToBlock}
        onAddItems={() => {
          // Forgets the picker state that a visit to the insights may have left in the run. The
          // picker prefers that state to the blocked ids on its first render, so this has to
          // happen before the drawer opens, or apps removed here could appear ticked again.
          dispatch(changeRulesWizardRun({ appPicker: undefined }));
          onDrawerOpen({ drawer: 'AddAppsRulesWizard' });
        }}
        onRemoveItems={(ids) => setBlockedIds(blockedIds.filter((id) => !ids.includes(id)))}
      />
    </StepFrame>
  );
}
