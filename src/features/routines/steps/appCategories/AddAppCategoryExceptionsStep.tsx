/*
 * Lets a parent tick the app categories that are exceptions to the rule for all apps. StepWithApps
 * hands over the apps, the categories come from the store, and the ticks stay in local state until
 * the footer button is pressed. Then setCategoryExceptions works the ticks into the rules, which
 * also drops entries of single apps whose category has changed, and useSaveAppRules saves the
 * result.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { RoutineStepLayout } from '~/features/routines/steps/RoutineStepLayout';
import { ExceptionsDescription } from '~/features/routines/steps/rules/ExceptionsDescription';
import { StepWithApps } from '~/features/routines/steps/rules/StepWithApps';
import { getOppositePolicyAction } from '~/features/routines/steps/rules/contentRules';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { toLoadStatus } from '~/shell/widgets/loading/loadStatus';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getAppCategories, getAppCategoriesStatus } from '~/state/rules/apps/appCategoriesSlice';
import { fetchAppCategories } from '~/state/rules/apps/appCategoriesThunks';
import type { AppRuleRecord } from '~/state/rules/apps/appRulesRecord';
import { setCategoryExceptions } from './appExceptions';
import { SelectableOptionRow } from './SelectableOptionRow';
import { useSaveAppRules } from './useSaveAppRules';
import './appCategorySteps.css';

const TEST_ID = 'routine-add-app-category-exceptions-step';

/**
 * A component of its own because it uses hooks, which can't be called in the function that
 * StepWithApps gets as its child.
 */
function TickCategories({ title, apps }: { title: string; apps: readonly AppRuleRecord[] }) {
  const { data } = useRoutineStep();
  const saveAppRules = useSaveAppRules();
  const dispatch = useAppDispatch();
  const categories = useSelector(getAppCategories);
  // Any status but LOADING counts as an error for the frame below, which is told separately
  // whether there are categories to show.
  const isFetching = useSelector(getAppCategoriesStatus) === 'LOADING';
  const { appRuleType, appCategoryRuleList = [] } = data.contentFilter;
  // The list of the wizard is just the starting value. Going back without saving therefore leaves
  // the wizard's list as it was.
  const [ticked, setTicked] = useState(appCategoryRuleList);
  const isTicked = (id: string) => ticked.some(({ categoryId }) => categoryId === id);

  // Unticking removes each entry with this id; ticking adds one at the end, with the action
  // opposite to the rule for all. With all apps blocked, a ticked category gets the action that
  // allows it. Entries that were there before keep their own action.
  const toggle = (id: string) =>
    setTicked(
      isTicked(id)
        ? ticked.filter(({ categoryId }) => categoryId !== id)
        : [...ticked, { categoryId: id, action: getOppositePolicyAction(appRuleType) }],
    );

  // Without categories next is undefined, so there is nothing to save from an empty list; the
  // exceptions that the routine has stay untouched.
  return (
    <RoutineStepLayout
      title={title}
      next={
        categories.length > 0
          ? () => saveAppRules(setCategoryExceptions(apps, data.contentFilter, ticked))
          : undefined
      }
      footerText={translate('Save')}
      testId={TEST_ID}
    >
      <ExceptionsDescription ruleType={appRuleType} kind="selectAppCategories" />
      <LoadFrame
        status={toLoadStatus({ isFetching, hasError: !isFetching })}
        hasData={categories.length > 0}
        placeholder={<PlaceholderRows count={6} discSize={24} lines={1} />}
        errorText={translate('The app categories could not be loaded. The rules keep running.')}
        onRetry={() => void dispatch(fetchAppCategories())}
      >
        <ul className="par-routine-app-categories__list">
          {categories.map(({ categoryId, name, icon }) => (
            <SelectableOptionRow
              key={categoryId}
              title={name}
              iconElement={
                <img className="par-routine-app-categories__picture" src={icon} alt="" />
              }
              selected={isTicked(categoryId)}
              onClick={() => toggle(categoryId)}
              testId={`${TEST_ID}-${categoryId}`}
            />
          ))}
        </ul>
      </LoadFrame>
    </RoutineStepLayout>
  );
}

/** The categories whose apps are treated against the rule for all. */
export function AddAppCategoryExceptionsStep() {
  const title = translate('Add app category exceptions');
  return (
    <StepWithApps title={title}>
      {(apps) => <TickCategories title={title} apps={apps} />}
    </StepWithApps>
  );
}
