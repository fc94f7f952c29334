/*
 * Shows the apps that are exceptions in effect, whether through an entry of their own or through
 * their category, and lets a parent remove them. Removals change a local draft of appsException,
 * from which the tiles are worked out anew at each render. The footer button saves the draft,
 * while adding apps takes it along to the next step.
 */
import { useState } from 'react';
import { resolveS3Url } from '~/config/values';
import { translate } from '~/config/translate';
import { RoutineStepLayout } from '~/features/routines/steps/RoutineStepLayout';
import { ExceptionsDescription } from '~/features/routines/steps/rules/ExceptionsDescription';
import { ExceptionsPanel } from '~/features/routines/steps/rules/ExceptionsPanel';
import { StepWithApps } from '~/features/routines/steps/rules/StepWithApps';
import { toAppTiles } from '~/features/routines/steps/rules/toAppTiles';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { type AppRuleRecord, getAppKey } from '~/state/rules/apps/appRulesRecord';
import {
  getEffectiveAppExceptions,
  removeAllAppExceptions,
  setEffectiveAppExceptions,
} from './appExceptions';
import { useSaveAppRules } from './useSaveAppRules';

const TEST_ID = 'routine-app-exceptions-step';

function EditExceptions({ title, apps }: { title: string; apps: readonly AppRuleRecord[] }) {
  const { mode, data, next } = useRoutineStep();
  const saveAppRules = useSaveAppRules();
  const { contentFilter } = data;
  const [appsException, setAppsException] = useState(contentFilter.appsException);
  // The draft replaces the saved app entries, but the rule and the categories stay those of the
  // wizard.
  const rules = { ...contentFilter, appsException };
  const shown = getEffectiveAppExceptions(apps, rules);

  const remove = (id: string) => {
    // Removing is expressed as the apps that should remain. For an app with an entry of its own
    // that entry goes; for one that is an exception through its category, an entry is added that
    // puts it back under the rule for all.
    const others = shown.map(getAppKey).filter((key) => key !== id);
    setAppsException(setEffectiveAppExceptions(apps, rules, others));
  };

  // What was removed here but not yet saved would be lost on the way to adding apps, so onAdd
  // passes the draft to next.
  return (
    <RoutineStepLayout
      title={title}
      next={() => saveAppRules({ appsException })}
      footerText={mode === 'CREATE' ? translate('Continue') : translate('Done')}
      testId={TEST_ID}
    >
      <ExceptionsDescription ruleType={contentFilter.appRuleType} kind="effectiveApps" />
      <ExceptionsPanel
        tiles={toAppTiles(shown.map((app) => ({ ...app, src: resolveS3Url(app.thumbnail) })))}
        onAdd={() => next({ contentFilter: { appsException } }, 'ADD_INDIVIDUAL_APP_EXCEPTIONS')}
        onRemove={remove}
        onRemoveAll={() => setAppsException(removeAllAppExceptions(apps, rules))}
        testId={`${TEST_ID}-exceptions`}
      />
    </RoutineStepLayout>
  );
}

/** The single apps that end up treated against the rule for all. */
export function AppExceptionsStep() {
  const title = translate('App exceptions');
  return (
    <StepWithApps title={title}>
      {(apps) => <EditExceptions title={title} apps={apps} />}
    </StepWithApps>
  );
}
