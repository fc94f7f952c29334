/*
 * Shows the apps that the wizard proposes to block and writes them into the profile's rules when
 * the parents go on. The blocked keys come from a hook shared with the drawer that adds apps, so
 * both work on the same run. Removing a tile changes only those keys; the rules change when the
 * step is confirmed.
 */
import { translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';
import { AppIcon } from '~/shell/apps/AppIcon';
import { getAppLabel } from '~/shell/apps/appLabel';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { RoutineIcon } from '~/shell/widgets/RoutineIcon';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getAppKey } from '~/state/rules/appRulesRecord';
import { applyAppsToBlock } from '~/state/wizard/appsToBlock';
import { changeCurrentRules } from '~/state/wizard/currentRulesThunks';
import type { RulesWizardRun } from '~/state/wizard/run';
import { changeRulesWizardRun, confirmRulesWizardStep } from '~/state/wizard/stepThunks';
import { BlockedItemsPanel } from './BlockedItemsPanel';
import { StepFrame } from './StepFrame';
import { StepIntro } from './StepIntro';
import { useBlockedApps } from './useBlockedApps';

/** Proposes the apps that are made for older children. */
export function BlockedAppsStep({
  drawerState: run,
  onDrawerOpen,
  ...frame
}: DrawerProps<object, RulesWizardRun>) {
  const dispatch = useAppDispatch();
  // The hook gives two views of the choice: blockedKeys for drawing this render, and listBlocked
  // for working out the list against whichever rules it is handed.
  const { apps, blockedKeys, listBlocked, setBlockedKeys } = useBlockedApps(run);
  // Lets each blocked key find its app with one lookup instead of a search through the whole list.
  const appsByKey = new Map(apps.map((app) => [getAppKey(app), app]));

  // The list is worked out inside the callback, from the rules that changeCurrentRules passes in
  // and not from those of the last render. Both arguments of applyAppsToBlock thus rest on the
  // same rules.
  const save = () =>
    void dispatch(
      confirmRulesWizardStep('BlockedApps', (profileId) =>
        changeCurrentRules(profileId, (rules) => applyAppsToBlock(rules, listBlocked(rules))),
      ),
    );

  return (
    <StepFrame
      {...frame}
      step="BlockedApps"
      title={translate('Block inappropriate content')}
      onNext={save}
    >
      <StepIntro
        picture={<RoutineIcon icon={IconType.shieldCheck} size="xlarge" color="secondary" />}
        title={translate('Blocked apps')}
      >
        {translate("We'll block these apps. Remove any you want to allow.")}
      </StepIntro>
      <BlockedItemsPanel
        itemsToBlock={blockedKeys.flatMap((id) => {
          // A blocked key may have no app in the list. It then gives an empty array, which flatMap
          // drops: two keys with one known app make one tile.
          const app = appsByKey.get(id);
          return app ? [{ id, name: getAppLabel(app, apps), picture: <AppIcon app={app} /> }] : [];
        })}
        onAddItems={() => {
          // Forgets a picker stored on an earlier visit, so that the drawer starts from the
          // current blocked keys. Otherwise apps removed here since then could come back ticked.
          dispatch(changeRulesWizardRun({ appPicker: undefined }));
          onDrawerOpen({ drawer: 'AddAppsRulesWizard' });
        }}
        onRemoveItems={(ids) => setBlockedKeys(blockedKeys.filter((key) => !ids.includes(key)))}
      />
    </StepFrame>
  );
}
