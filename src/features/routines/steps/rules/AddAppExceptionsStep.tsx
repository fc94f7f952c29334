/*
 * Lets the parent tick apps that are to be treated the opposite way from the rule for all apps.
 * StepWithApps provides the apps, TickAppsStep returns the ticked keys, and these are turned back
 * into exceptions for save.
 */
import { translate } from '~/config/translate';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { getAppKey } from '~/state/rules/apps/appRulesRecord';
import { getExceptionKey } from '~/state/routines/editor/editorMapping';
import { StepWithApps } from './StepWithApps';
import { TickAppsStep } from './TickAppsStep';
import { getOppositePolicyAction, toAppException } from './contentRules';

/** The exceptions of the rule for all apps, where categories have no rules. */
export function AddAppExceptionsStep() {
  const { mode, data, save } = useRoutineStep();
  const { appRuleType, appsException } = data.contentFilter;
  const action = getOppositePolicyAction(appRuleType);

  return (
    <StepWithApps title={translate('Add app exceptions')}>
      {(apps) => (
        <TickAppsStep
          apps={apps}
          exceptions={appsException.map(getExceptionKey)}
          footerText={mode === 'EDIT' ? translate('Save and go back') : translate('Save')}
          onSave={(appKeys) => {
            // A set keeps each lookup cheap while the whole app list is filtered.
            const ticked = new Set(appKeys);
            // Starts from the apps, not from the keys, since toAppException needs the app itself.
            // The exceptions thus follow the order of the app list, and each gets the action
            // opposite to the current rule, including those that were ticked before.
            const exceptions = apps
              .filter((app) => ticked.has(getAppKey(app)))
              .map((app) => toAppException(app, action));
            save({ contentFilter: { appsException: exceptions } });
          }}
          testId="routines-select-app-exceptions-step"
        />
      )}
    </StepWithApps>
  );
}
