/*
 * Lets the parent tick the apps that are exceptions in a routine, and saves them. The current
 * exceptions are worked out from the apps and the content filter and ticked in advance; on saving,
 * the ticked keys are turned back into a rule change.
 */
import { translate } from '~/config/translate';
import { useRoutineStep } from '~/features/routines/wizard/wizardContext';
import { getAppKey } from '~/state/rules/appRulesRecord';
import { getEffectiveAppExceptions, setEffectiveAppExceptions } from './appExceptions';
import { StepWithApps } from './StepWithApps';
import { TickAppsStep } from './TickAppsStep';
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
            // The step deals in app keys, while the saved value is computed from the apps and the
            // present filter too, so all three are needed. Only appsException is handed over for
            // saving.
            const appsException = setEffectiveAppExceptions(apps, contentFilter, appKeys);
            saveAppRules({ appsException });
          }}
          testId="routines-add-individual-app-exceptions-step"
        />
      )}
    </StepWithApps>
  );
}
