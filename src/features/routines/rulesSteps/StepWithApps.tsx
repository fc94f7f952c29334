/*
 * Holds a step back behind a loading frame until both the rules and the child's blockable apps are
 * there, then hands the apps to a render function. The profile comes from the wizard's context,
 * and useDrawerRules supplies the rules with the status and retry that the frame shows meanwhile.
 */
import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { RoutineStepLayout } from '~/features/routines/steps/RoutineStepLayout';
import { useRoutineStep } from '~/features/routines/wizard/wizardContext';
import { useDrawerRules } from '~/shell/hosts/useDrawerRules';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import type { RootState } from '~/state/core/rootState';
import type { AppRuleRecord } from '~/state/rules/appRulesRecord';
import { getBlockableApps } from '~/state/rules/appRuleSelectors';

interface StepWithAppsProps {
  readonly title: string;
  readonly children: (apps: readonly AppRuleRecord[]) => ReactNode;
}

/** Draws a step once the apps of the child are there. Until then there is nothing to save. */
export function StepWithApps({ title, children }: StepWithAppsProps) {
  const { profile } = useRoutineStep();
  const { rules, status, retry } = useDrawerRules(profile.id, { needsAppRules: true });
  const apps = useSelector((state: RootState) => getBlockableApps(state, profile.id));

  // The status is not asked here, so a later reload or error leaves the step in place while both
  // values exist. An empty list is truthy: a child without apps gets the step too.
  if (rules && apps) return children(apps);
  return (
    <RoutineStepLayout title={title}>
      <LoadFrame
        status={status}
        placeholder={<PlaceholderRows count={6} discSize={40} />}
        errorText={translate('The rules could not be loaded. They keep running.')}
        onRetry={retry}
      />
    </RoutineStepLayout>
  );
}
