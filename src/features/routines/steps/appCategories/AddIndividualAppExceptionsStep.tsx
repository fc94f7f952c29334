/*
 * Lets a parent tick single apps that are treated against the rule for all. The ticks show the
 * effective state, worked out from the app entries and the categories together, and on saving they
 * are turned back into entries.
 */
import { translate } from '~/config/translate';
import { StepWithApps } from '~/features/routines/steps/rules/StepWithApps';
import { TickAppsStep } from '~/features/routines/steps/rules/TickAppsStep';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { getAppKey } from '~/state/rules/apps/appRulesRecord';
import { getEffectiveAppExceptions, setEffectiveAppExceptions } from './appExceptions';
import { useSaveAppRules } from './useSaveAppRules';

/** The apps that are treated against the rules for all apps and for their category. */
export function AddIndividualAppExceptionsStep() {
  const { contentFilter } = useRoutineStep().data;
  const saveAppRules = useSaveAppRules();

  return (
    <StepWithApps title={translate('Add app exceptions')}>
      {(apps) => (
        <TickAppsStep
          apps={apps}
          exceptions={getEffectiveAppExceptions(apps, contentFilter).map(getAppKey)}
          footerText={translate('Save')}
          onSave={(appKeys) => {
            // The keys are all the ticked apps, not the entries to store. If a category is an
            // exception, unticking one of its apps adds an entry for that app.
            const appsException = setEffectiveAppExceptions(apps, contentFilter, appKeys);
            saveAppRules({ appsException });
          }}
          testId="routines-add-individual-app-exceptions-step"
        />
      )}
    </StepWithApps>
  );
}
