import { useRoutineStep } from '~/features/routines/steps/stepContext';
import type { WizardTransition } from '~/features/routines/wizard/wizardMoves';
import type { AppRules } from './appExceptions';

/**
 * Saves the rules for apps and goes on. They only have a meaning together, so they are also saved
 * together: what a parent has changed on the way to this step is then part of it.
 */
export function useSaveAppRules() {
  const { data, save } = useRoutineStep();
  const { appRuleType, appCategoryRuleList = [], appsException } = data.contentFilter;
  return (changes: Partial<AppRules>, transition?: WizardTransition) =>
    save(
      { contentFilter: { appRuleType, appCategoryRuleList, appsException, ...changes } },
      transition,
    );
}
