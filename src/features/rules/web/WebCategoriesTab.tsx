/*
 * Shows the switch for category filtering and a row for each known category, with one sheet shared
 * by the rows. The actions are read from `web` on each render, and nothing is copied into local
 * state but which row's sheet is open. A click on a row gives its id to the sheet, and saving
 * there dispatches `changeWebCategories` for that one category. A locked row leads to an
 * explanation instead.
 */
import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { WEBFILTER_ALLOW } from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { RuleSwitch } from '~/features/rules/page/RuleSwitch';
import { kitClassNames } from '~/kit/base/classNames';
import { IconType } from '~/kit/icons/iconType';
import { ChoiceSheet } from '~/shell/widgets/choiceSheet/ChoiceSheet';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openWebCategoryBlockedBySchool } from '~/state/navigation/openers/rules';
import { isProfileLinkedToSchool } from '~/state/profiles/profileSelectors';
import {
  getWebCategoryIcons,
  getWebCategoryKey,
  getWebCategoryLabel,
  getWebCategoryList,
} from '~/state/rules/web/webCategories';
import { isLockedBySchoolPolicy } from '~/state/rules/web/webRuleChanges';
import type { WebRulesRecord } from '~/state/rules/web/webRulesRecord';
import { useRuleSheet } from './useRuleSheet';
import { CATEGORY_ACTIONS, getWebChoices } from './webActions';
import { changeWebCategories, toggleWebCategoryFiltering } from './webFilterThunks';
import { WebRuleRow } from './WebRuleRow';
import { WebRulesInstruction } from './WebRulesInstruction';

interface WebCategoriesTabProps {
  readonly profileId: string;
  readonly web: WebRulesRecord;
}

/**
 * A category for which no key is found gets the globe, the icon that single websites have as well.
 */
function getCategoryIcon(category: number): IconType {
  const key = getWebCategoryKey(category);
  return key ? getWebCategoryIcons()[key] : IconType.globe;
}

export function WebCategoriesTab({ profileId, web }: WebCategoriesTabProps) {
  const dispatch = useAppDispatch();
  const isSchoolProfile = useSelector((state: RootState) =>
    isProfileLinkedToSchool(state, profileId),
  );
  // Row ids are strings, so a category goes in as text and comes back through `Number`. Category 7
  // is opened as "7", and title, value and save all use 7 again.
  const sheet = useRuleSheet();
  // Rows are memoised, so the handler has to stay the same between renders, as `sheet.open` does.
  // A new function each time would make every locked row render again.
  const explainLock = useCallback(
    (id: string) => dispatch(openWebCategoryBlockedBySchool(id)),
    [dispatch],
  );
  // A category without a rule is allowed.
  const getAction = (id: number) =>
    web.categories.find(({ category }) => category === id)?.action ?? WEBFILTER_ALLOW;

  // Switching the filters off disables the rows and dims the list but keeps both in place, so each
  // row still shows the action stored for it.
  return (
    <>
      <RuleSwitch
        id="categories-switch-global"
        testId="categories-switch-global"
        label={translate('Web category filters')}
        isOn={web.isCategoryList}
        onChange={(isOn) => void dispatch(toggleWebCategoryFiltering(profileId, isOn))}
      />
      <WebRulesInstruction
        text={translate('Click on a web category below to set filtering rules.')}
      />
      <ul
        className={kitClassNames(
          'par-web-rules par-web-rules--columns',
          !web.isCategoryList && 'par-web-rules--off',
        )}
      >
        {getWebCategoryList().map(({ category, label }) => {
          const action = getAction(category);
          // The present action is part of the question, along with the category and the link to a
          // school, so the lock is worked out anew when the rule changes.
          const isLocked = isLockedBySchoolPolicy({
            isSchoolProfile,
            categoryId: category,
            action,
          });
          // The lock shows in three ways that belong together: the note, the `isLocked` mark and
          // the other `onOpen`. If the last were left out, a click would open the sheet for a rule
          // the school manages.
          return (
            <WebRuleRow
              key={category}
              id={String(category)}
              icon={getCategoryIcon(category)}
              label={label}
              note={isLocked ? translate('Managed by the school') : undefined}
              action={action}
              isLocked={isLocked}
              disabled={!web.isCategoryList}
              onOpen={isLocked ? explainLock : sheet.open}
              testIdPrefix="trigger-web-filter-category"
            />
          );
        })}
      </ul>
      <ChoiceSheet
        isOpen={sheet.isOpen}
        onOpenChange={sheet.onOpenChange}
        title={getWebCategoryLabel(Number(sheet.openId))}
        choices={getWebChoices(CATEGORY_ACTIONS, 'web-filter-category-action-sheet-option')}
        value={getAction(Number(sheet.openId))}
        onSave={(action) =>
          void dispatch(changeWebCategories(profileId, [Number(sheet.openId)], action))
        }
        testId="web-filter-category-action-sheet"
        titleTestId="web-filter-category-action-sheet-title"
        saveTestId="save-web-filter-category-rule"
        cancelTestId="cancel-web-filter-category-rule"
      />
    </>
  );
}
