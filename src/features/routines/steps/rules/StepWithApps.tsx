/*
 * Loads what a step about apps needs and shows placeholder rows in the layout of the step until it
 * is there. The child's id from `useRoutineStep` leads to both the rules and the apps; when both
 * are present, `children` draws the whole step, its layout included.
 */
import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { RoutineStepLayout } from '~/features/routines/steps/RoutineStepLayout';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { useDrawerRules } from '~/shell/hosts/useDrawerRules';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { RulesFrame } from '~/shell/widgets/loading/RulesFrame';
import type { RootState } from '~/state/core/rootState';
import type { AppRuleRecord } from '~/state/rules/apps/appRulesRecord';
import { getBlockableApps } from '~/state/rules/apps/appRuleSelectors';

interface StepWithAppsProps {
  readonly title: string;
  readonly children: (apps: readonly AppRuleRecord[]) => ReactNode;
}

/** Draws a step once the apps of the child are there. Until then there is nothing to save. */
export function StepWithApps({ title, children }: StepWithAppsProps) {
  const { profile } = useRoutineStep();
  const { rules, frame } = useDrawerRules(profile.id, { needsAppRules: true });
  const apps = useSelector((state: RootState) => getBlockableApps(state, profile.id));

  // An empty list counts as present, so `children` must cope with a child without apps.
  if (rules && apps) return children(apps);
  return (
    <RoutineStepLayout title={title}>
      <RulesFrame {...frame} placeholder={<PlaceholderRows count={6} discSize={40} />} />
    </RoutineStepLayout>
  );
}
