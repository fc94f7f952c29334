/*
 * Edits the category exceptions of a routine as a draft. The list starts from the content filter
 * and changes locally; the resulting rules are derived from that draft and either saved with the
 * footer button or carried along to the step that adds more.
 */
import { useState } from 'react';
import { translate } from '~/config/translate';
import { RoutineStepLayout } from '~/features/routines/steps/RoutineStepLayout';
import { useRoutineStep } from '~/features/routines/wizard/wizardContext';
import type { AppRuleRecord } from '~/state/rules/appRulesRecord';
import { AppCategoryExceptions } from './AppCategoryExceptions';
import { setCategoryExceptions } from './appExceptions';
import { ExceptionsDescription } from './ExceptionsDescription';
import { StepWithApps } from './StepWithApps';
import { useSaveAppRules } from './useSaveAppRules';

const TEST_ID = 'routine-edit-app-category-rules-step';

function EditExceptions({ title, apps }: { title: string; apps: readonly AppRuleRecord[] }) {
  const { data, next } = useRoutineStep();
  const saveAppRules = useSaveAppRules();
  const { appRuleType, appCategoryRuleList = [] } = data.contentFilter;
  // Read from the filter on the first render only. Later changes to the filter do not replace the
  // draft while this stays mounted.
  const [exceptions, setExceptions] = useState(appCategoryRuleList);
  // Derived on each render instead of being stored, so saving and adding both use the latest
  // draft. If the parent removes a category and then goes on to add one, the removal travels along
  // in contentFilter.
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
  // Used twice: by the frame that provides the apps and by the step itself once they are there.
  const title = translate('Category exceptions');
  return (
    <StepWithApps title={title}>
      {(apps) => <EditExceptions title={title} apps={apps} />}
    </StepWithApps>
  );
}
