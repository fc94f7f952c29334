/*
 * Lets a parent choose whether the apps of all categories are allowed or blocked, and leads on to
 * the exceptions. Choosing a rule saves it at once, after a confirmation, and clears the
 * exceptions; the footer button saves the rules as they stand and goes on. A new routine has its
 * category exceptions on the same page, a saved one gets links to separate steps.
 */
import { useState } from 'react';
import { translate } from '~/config/translate';
import { EditRoutineNavigationOption } from '~/features/routines/steps/EditRoutineNavigationOption';
import { RoutineStepLayout } from '~/features/routines/steps/RoutineStepLayout';
import { ExceptionsDescription } from '~/features/routines/steps/rules/ExceptionsDescription';
import { StepWithApps } from '~/features/routines/steps/rules/StepWithApps';
import { useContentRules } from '~/features/routines/steps/rules/useContentRules';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { StepError } from '~/features/routines/steps/StepError';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import type { AppRuleRecord } from '~/state/rules/apps/appRulesRecord';
import type { PolicyAction } from '~/state/routines/routineRecord';
import { AppCategoryExceptions } from './AppCategoryExceptions';
import { setCategoryExceptions } from './appExceptions';
import { SelectableOptionRow } from './SelectableOptionRow';
import { useSaveAppRules } from './useSaveAppRules';
import './appCategorySteps.css';

const TEST_ID = 'routine-choose-app-category-rules-step';

/** The exceptions of a new routine, below its rule. */
function NewExceptions({ apps }: { readonly apps: readonly AppRuleRecord[] }) {
  // There is no local draft here: the exceptions are read from the wizard data, and each change
  // goes straight back through next.
  const { data, next } = useRoutineStep();
  const { appRuleType, appCategoryRuleList = [] } = data.contentFilter;
  return (
    <>
      <Text variant="body-2-semibold" color="neutral-500" renderAs="h2" marginBottom="4">
        {translate('Category exceptions')}
      </Text>
      <ExceptionsDescription ruleType={appRuleType} kind="appCategories" />
      <AppCategoryExceptions
        exceptions={appCategoryRuleList}
        onChange={(exceptions) => {
          // The whole result is passed on, not just the categories, because entries for single
          // apps of a changed category are dropped with it.
          const contentFilter = setCategoryExceptions(apps, data.contentFilter, exceptions);
          next({ contentFilter }, 'RESET_APP_EXCEPTIONS');
        }}
        onAdd={() => next({}, 'ADD_CATEGORY_EXCEPTION')}
        disabled={appRuleType === 'DEFAULT'}
        testId={`${TEST_ID}-exceptions`}
      />
    </>
  );
}

/** The exceptions of a saved routine have steps of their own. */
function WaysToExceptions() {
  const { next } = useRoutineStep();
  return (
    <div className="par-routine-app-categories__ways">
      <EditRoutineNavigationOption
        title={translate('Category exceptions')}
        onClick={() => next({}, 'EDIT_CATEGORY_EXCEPTIONS')}
        testId={`${TEST_ID}-category-exceptions`}
      />
      <EditRoutineNavigationOption
        title={translate('App exceptions')}
        onClick={() => next({}, 'EDIT_APP_EXCEPTIONS')}
        testId={`${TEST_ID}-app-exceptions`}
      />
    </div>
  );
}

function ChooseRules({ title, apps }: { title: string; apps: readonly AppRuleRecord[] }) {
  const { mode, data, isSaving } = useRoutineStep();
  const saveAppRules = useSaveAppRules();
  const { confirmRuleType } = useContentRules();
  const { appRuleType } = data.contentFilter;
  // What was last picked, which is not always what holds: it is shown while saving, and otherwise
  // the rule in the wizard data is.
  const [choice, setChoice] = useState(appRuleType);
  const [isRefused, setIsRefused] = useState(false);
  // What the service refuses is not what holds.
  const shown = isSaving ? choice : appRuleType;

  const choose = async (ruleType: PolicyAction) => {
    // A second click while saving is ignored, and so is one on the rule that holds already, which
    // would otherwise clear the exceptions for nothing.
    if (isSaving || ruleType === appRuleType) return;
    // Nothing below runs before this resolves; if it rejects, rule and exceptions stay as they
    // are.
    await confirmRuleType('APP', ruleType);
    // Set before saving starts, so that the new row is marked meanwhile. If the save fails and the
    // data keeps the old rule, the mark returns to that by itself.
    setChoice(ruleType);
    // The exceptions carry actions chosen against the old rule. Under the reverse rule an entry
    // that allows an app would be no exception any more, so both lists start empty.
    saveAppRules(
      { appRuleType: ruleType, appCategoryRuleList: [], appsException: [] },
      'RESET_APP_EXCEPTIONS',
    );
  };
  const goOn = () => {
    // A choice that was refused before may still be kept here. Without this step it would be
    // marked again while the footer button saves.
    setChoice(appRuleType);
    // DEFAULT means that neither row is chosen, so the step doesn't go on. The message also
    // depends on the rule still being DEFAULT and goes away once one is saved. Otherwise the empty
    // change saves the present rules.
    if (appRuleType === 'DEFAULT') setIsRefused(true);
    else saveAppRules({});
  };
  const toOption = (ruleType: PolicyAction, label: string, icon: IconType) => (
    <SelectableOptionRow
      title={label}
      iconElement={<Icon type={icon} family={IconFamily.solid} color={IconColor.secondary} />}
      selected={shown === ruleType}
      onClick={() => void choose(ruleType)}
      testId={`${TEST_ID}-${ruleType}`}
    />
  );

  return (
    <RoutineStepLayout
      title={title}
      next={goOn}
      footerText={mode === 'CREATE' ? translate('Continue') : translate('Done')}
      footerAlert={
        isRefused &&
        appRuleType === 'DEFAULT' && (
          <StepError text={translate('Please choose app categories rules')} />
        )
      }
      testId={TEST_ID}
    >
      <ul className="par-routine-app-categories__rules">
        {toOption('POLICY_ACTION_ALLOWED', translate('Allow all apps categories'), IconType.check)}
        {toOption('POLICY_ACTION_BLOCKED', translate('Block all apps categories'), IconType.ban)}
      </ul>
      {mode === 'CREATE' ? <NewExceptions apps={apps} /> : <WaysToExceptions />}
    </RoutineStepLayout>
  );
}

/** What holds for the apps of all categories. */
export function ChooseAppCategoryRulesStep() {
  const title = translate('Choose app categories rules');
  return (
    <StepWithApps title={title}>{(apps) => <ChooseRules title={title} apps={apps} />}</StepWithApps>
  );
}
