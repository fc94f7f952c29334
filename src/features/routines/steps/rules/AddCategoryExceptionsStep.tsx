/*
 * Lets the parent choose website categories that are to be treated the opposite way from the rule
 * for all websites. Ticks are collected in local state and reach the routine when the footer
 * button saves them, so leaving earlier changes nothing there.
 */
import { useState } from 'react';
import { translate } from '~/config/translate';
import { RoutineStepLayout } from '~/features/routines/steps/RoutineStepLayout';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, type IconType } from '~/kit/icons/iconType';
import { SelectableListItem } from '~/kit/lists/items/SelectableListItem';
import { List } from '~/kit/lists/List';
import {
  getWebCategoryIcons,
  getWebCategoryLabelByKey,
  type WebCategoryKey,
} from '~/state/rules/web/webCategories';
import { toggle } from '~/config/lists/toggle';
import { ExceptionsDescription } from './ExceptionsDescription';
import { getOppositePolicyAction } from './contentRules';

const TEST_ID = 'routines-select-web-category';

/** The exceptions of the rule for all websites: whole categories. */
export function AddCategoryExceptionsStep() {
  const { mode, data, save } = useRoutineStep();
  const { webRuleType, websException } = data.contentFilter;
  // The initialiser runs on the first render alone, so later changes to websException do not
  // overwrite ticks already made. An exception may have a null category; it matches no row below
  // but stays in the selection and is saved again.
  const [selected, setSelected] = useState<readonly (WebCategoryKey | null)[]>(() =>
    websException.map(({ category }) => category),
  );
  const action = getOppositePolicyAction(webRuleType);
  // Object.entries types its keys as plain strings; the cast restores the category type for the
  // label and the selection.
  const categories = Object.entries(getWebCategoryIcons()) as [WebCategoryKey, IconType][];

  // Saving rebuilds the list from the selection, giving each category the action opposite to the
  // current rule. With nothing ticked it saves an empty list.
  return (
    <RoutineStepLayout
      title={translate('Add category exceptions')}
      next={() =>
        save({
          contentFilter: { websException: selected.map((category) => ({ category, action })) },
        })
      }
      footerText={mode === 'EDIT' ? translate('Save and go back') : translate('Save')}
      testId={TEST_ID}
    >
      <ExceptionsDescription ruleType={webRuleType} kind="selectWebCategories" />
      <List listItemMarginBottom="16" showSeparator={false}>
        {categories.map(([category, icon]) => (
          <SelectableListItem
            key={category}
            id={category}
            title={getWebCategoryLabelByKey(category)}
            icon={<Icon type={icon} color={IconColor.secondary} />}
            selected={selected.includes(category)}
            onClick={() => setSelected(toggle(selected, category))}
            testId={`${TEST_ID}-${category}`}
          />
        ))}
      </List>
    </RoutineStepLayout>
  );
}
