/*
 * Shows the web categories that the wizard proposes to block and writes them into the profile's
 * rules when the parents go on. The hook supplies the categories and the blocked ids, and the
 * shared panel draws them and reports removals. Until the step is confirmed, a removal changes
 * only the blocked ids.
 */
import { translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { RoutineIcon } from '~/shell/widgets/RoutineIcon';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { changeCurrentRules } from '~/state/wizard/currentRulesThunks';
import type { RulesWizardRun } from '~/state/wizard/run';
import { confirmRulesWizardStep } from '~/state/wizard/stepThunks';
import { applyWebCategoriesToBlock } from '~/state/wizard/webCategoriesToBlock';
import { BlockedItemsPanel } from './BlockedItemsPanel';
import { StepFrame } from './StepFrame';
import { StepIntro } from './StepIntro';
import { useBlockedWebCategories } from './useBlockedWebCategories';

/** Proposes the harmful web categories. */
export function BlockedWebCategoriesStep({
  drawerState: run,
  onDrawerOpen,
  ...frame
}: DrawerProps<object, RulesWizardRun>) {
  const dispatch = useAppDispatch();
  const { categories, blockedIds, listBlocked, setBlockedIds } = useBlockedWebCategories(run);

  // As listBlocked runs on the rules handed to the callback, the saved list fits the rules as they
  // are at that moment, even if they have changed since this render.
  const save = () =>
    void dispatch(
      confirmRulesWizardStep('BlockedWebCategories', (profileId) =>
        changeCurrentRules(profileId, (rules) =>
          applyWebCategoriesToBlock(rules, listBlocked(rules)),
        ),
      ),
    );

  // The panel works with string ids, so category ids are turned into strings on the way in and
  // compared as strings on the way back: removing "12" drops the blocked id 12. The tiles follow
  // the order of the categories and not the order in which ids were blocked, and a blocked id
  // without a category gets no tile.
  return (
    <StepFrame
      {...frame}
      step="BlockedWebCategories"
      title={translate('Block inappropriate content')}
      onNext={save}
    >
      <StepIntro
        picture={<RoutineIcon icon={IconType.shieldCheck} size="xlarge" color="secondary" />}
        title={translate('Blocked web categories')}
      >
        {translate("We'll block these categories. Remove any you want to allow.")}
      </StepIntro>
      <BlockedItemsPanel
        isBlockedWebCategoriesStep
        itemsToBlock={categories
          .filter(({ id }) => blockedIds.includes(id))
          .map(({ id, name, icon }) => ({
            id: String(id),
            name,
            picture: <RoutineIcon icon={icon} size="xlarge" color="error" />,
          }))}
        onAddItems={() => onDrawerOpen({ drawer: 'AddWebCategoriesRulesWizard' })}
        onRemoveItems={(ids) => setBlockedIds(blockedIds.filter((id) => !ids.includes(String(id))))}
      />
    </StepFrame>
  );
}
