/*
 * Shows the web categories that are about to be blocked as tiles, to be removed here or added to
 * in a picker. The ids come from the shared hook as numbers and are matched with the list of all
 * categories for name and icon. Removals go back through the hook, and next saves the list to the
 * rules.
 */
import { translate } from '~/config/translate';
import { StepFrame, type StepProps } from '~/features/onboarding/wizard/StepFrame';
import { StepIntro } from '~/features/onboarding/wizard/StepIntro';
import { IconType } from '~/kit/icons/iconType';
import { RoutineIcon } from '~/shell/icons/RoutineIcon';
import { BlockedItemsPanel } from './BlockedItemsPanel';
import { BLOCKED_WEB_CATEGORIES, useBlockedItems } from './useBlockedItems';
import { listWebCategories } from './webCategoryList';

/** Proposes the harmful web categories. */
export function BlockedWebCategoriesStep({ drawerState: run, onDrawerOpen, ...frame }: StepProps) {
  // The picker drawer uses the same kind on the same run, so both work on one list.
  const { blockedIds, setBlockedIds, confirm } = useBlockedItems(run, BLOCKED_WEB_CATEGORIES);

  // Filtering the full list keeps the tiles sorted by name, whatever the order of the blocked ids.
  // Tiles need string ids while the rules hold numbers, so category 7 becomes "7" and a removal
  // compares String(7) with the ids it gets. Without the conversion nothing would match and no
  // tile could be removed.
  return (
    <StepFrame
      {...frame}
      step="BlockedWebCategories"
      title={translate('Block inappropriate content')}
      onNext={confirm}
    >
      <StepIntro
        picture={<RoutineIcon icon={IconType.shieldCheck} size="xlarge" color="secondary" />}
        title={translate('Blocked web categories')}
      >
        {translate("We'll block these categories. Remove any you want to allow.")}
      </StepIntro>
      <BlockedItemsPanel
        isBlockedWebCategoriesStep
        itemsToBlock={listWebCategories()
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
