import type { RootState } from '~/state/core/rootState';
import type { DrawerName } from '~/state/navigation/drawerNames';
import { getCurrentDrawer, getDrawerSharedState } from '~/state/navigation/drawerSlice';
import type { PickedApps } from '~/state/rules/apps/pickedApps';
import type { ListChanges } from '~/state/wizard/proposals/listChanges';
import type { RulesWizardStep } from './steps';

/** One way through the rules wizard, which its drawers share. */
export interface RulesWizardRun {
  readonly profileId: number;
  /** What this run goes through. "WizardCompleted" is the last. */
  readonly steps: readonly RulesWizardStep[];
  /** The parent has to wait for what was confirmed; until it is saved, nothing can be pressed. */
  readonly isActionOngoing: boolean;
  /** Steps that the parent has gone past are not saved yet. */
  readonly isSavingBehind?: boolean;
  /** One of them has failed, and the parent is asked about it. */
  readonly isAsking?: boolean;
  /** The child whom the parent can go on with, once that is known; null when there is none. */
  readonly nextProfileId?: number | null;
  /** By keys of apps, and by ids of web categories. */
  readonly appsToBlock?: ListChanges<string> | undefined;
  readonly webCategoriesToBlock?: ListChanges<number> | undefined;
  /** What is ticked and open in the list of apps, while the parent reads about one of them. */
  readonly appPicker?: PickedApps | undefined;
}

/** Null for a drawer of the wizard that a link opened by itself. */
export function getRulesWizardRun(state: RootState): RulesWizardRun | null {
  const run = getDrawerSharedState(state) as Partial<RulesWizardRun> | null;
  return run?.profileId !== undefined && Array.isArray(run.steps) ? (run as RulesWizardRun) : null;
}

export function toRulesWizardDrawer(step: Exclude<RulesWizardStep, 'Welcome'>): DrawerName {
  return `${step}RulesWizard`;
}

export function getNextRulesWizardStep(
  steps: readonly RulesWizardStep[],
  step: RulesWizardStep,
): Exclude<RulesWizardStep, 'Welcome'> {
  const next = steps[steps.indexOf(step) + 1] ?? 'WizardCompleted';
  return next === 'Welcome' ? 'WizardCompleted' : next;
}

/** Tells later whether the parent is still where something began. */
export function rememberDrawer(state: RootState): (later: RootState) => boolean {
  const drawer = getCurrentDrawer(state);
  return (later) => drawer !== undefined && getCurrentDrawer(later) === drawer;
}
