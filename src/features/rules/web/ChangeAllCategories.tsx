/*
 * Opens a sheet in which one action is chosen for the whole list of categories. The sheet isn't
 * controlled from here: it hands `open` to the `trigger` function, which puts it on the button.
 * The choice starts at allow whatever the present rules are, as the categories can differ and have
 * no single value to show. Saving dispatches `changeAllWebCategories`, while the extra row leaves
 * the choice aside and dispatches `restoreDefaultWebCategories`.
 */
import { useSelector } from 'react-redux';
import { WEBFILTER_ALLOW } from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { ChoiceSheet } from '~/shell/widgets/choiceSheet/ChoiceSheet';
import { ChoiceSheetAction } from '~/shell/widgets/choiceSheet/ChoiceSheetAction';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { isWebCategoryList } from '~/state/rules/web/webRuleSelectors';
import { CATEGORY_ACTIONS, getWebChoices } from './webActions';
import { changeAllWebCategories, restoreDefaultWebCategories } from './webFilterThunks';

/** Sets one rule for all categories, or brings back those that are recommended. */
export function ChangeAllCategories({ profileId }: { readonly profileId: string }) {
  const dispatch = useAppDispatch();
  // Read from the store by profile, not taken as a prop, because the page puts this button in its
  // footer, outside the function that receives the rules. While it is false the button is
  // disabled.
  const isFiltering = useSelector((state: RootState) => isWebCategoryList(state, profileId));
  // Names both the button and the sheet, so the two keep the same wording.
  const title = translate('Change all');
  return (
    <ChoiceSheet
      trigger={(open) => (
        <Button
          size={ButtonSize.medium}
          buttonType={ButtonType.secondary}
          disabled={!isFiltering}
          onClick={open}
          testId="categories-switch-change-all"
        >
          {title}
        </Button>
      )}
      title={title}
      choices={getWebChoices(CATEGORY_ACTIONS, 'web-filter-bulk-action-option')}
      value={WEBFILTER_ALLOW}
      onSave={(action) => void dispatch(changeAllWebCategories(profileId, action))}
      renderMore={() => (
        <ChoiceSheetAction
          icon={<Icon square type={IconType.syncAlt} color={IconColor.secondary} />}
          label={translate('Restore default values')}
          onClick={() => void dispatch(restoreDefaultWebCategories(profileId))}
          testId="web-filter-bulk-action-restore-defaults"
        />
      )}
      testId="web-filter-bulk-category-action-sheet"
      titleTestId="web-filter-bulk-category-action-sheet-title"
      bodyTestId="web-filter-bulk-category-action-sheet-options"
      saveTestId="save-web-filter-bulk-category-rule"
      cancelTestId="cancel-web-filter-bulk-category-rule"
    />
  );
}
