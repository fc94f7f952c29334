/*
 * Edits the category exceptions of a routine in a local draft. At each render
 * setCategoryExceptions combines the draft with the wizard's rules, and that one result is used
 * both for saving and for going on to add a category.
 */
import { useState } from 'react';
import { translate } from '~/config/translate';
import { RoutineStepLayout } from '~/features/routines/steps/RoutineStepLayout';
import { ExceptionsDescription } from '~/features/routines/steps/rules/ExceptionsDescription';
import { StepWithApps } from '~/features/routines/steps/rules/StepWithApps';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import type { AppRuleRecord } from '~/state/rules/apps/appRulesRecord';
import { AppCategoryExceptions } from './AppCategoryExceptions';
import { setCategoryExceptions } from './appExceptions';
import { useSaveAppRules } from './useSaveAppRules';

const TEST_ID = 'routine-edit-app-category-rules-step';

function EditExceptions({ title, apps }: { title: string; apps: readonly AppRuleRecord[] }) {
  const { data, next } = useRoutineStep();
  const saveAppRules = useSaveAppRules();
  const { appRuleType, appCategoryRuleList = [] } = data.contentFilter;
  // Holds just the categories; which entries of single apps go with them is derived below.
  const [exceptions, setExceptions] = useState(appCategoryRuleList);
  // Compared with the wizard's list each time, not with the last draft, so removals add up: with
  // Games and Social both removed, the entries for apps of both are dropped, and those of other
  // categories stay.
  const rules = setCategoryExceptions(apps, data.contentFilter, exceptions);

  return (
    <RoutineStepLayout
      title={title}
      next={() => saveAppRules(rules)}
      footerText={translate('Done')}
      testId={TEST_ID}
    >
      <ExceptionsDescription ruleType={appRuleType} kind="appCategories" />
      <AppCategoryExceptions
        exceptions={exceptions}
        onChange={setExceptions}
        onAdd={() => next({ contentFilter: rules }, 'ADD_CATEGORY_EXCEPTION')}
        disabled={appRuleType === 'DEFAULT'}
        testId={`${TEST_ID}-exceptions`}
      />
    </RoutineStepLayout>
  );
}

/** The category exceptions of a saved routine. */
export function EditAppCategoryRulesStep() {
  const title = translate('Category exceptions');
  return (
    <StepWithApps title={title}>
      {(apps) => <EditExceptions title={title} apps={apps} />}
    </StepWithApps>
  );
}
