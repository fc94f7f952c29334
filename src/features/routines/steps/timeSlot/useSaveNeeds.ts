import { useSelector } from 'react-redux';
import { makeNameUnique } from '~/features/routines/steps/name/makeNameUnique';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { useRoutinesLoad } from '~/features/routines/steps/useRoutinesLoad';
import { useDrawerRules } from '~/shell/hosts/useDrawerRules';
import type { RootState } from '~/state/core/rootState';
import type { RoutineEditorChanges, RoutineEditorData } from '~/state/routines/editor/editorData';
import { allowBrowsers, needsBrowsers } from '~/state/routines/editor/presets';
import { getEnabledRoutinesList } from '~/state/routines/routinesSelectors';
import { getBlockableApps } from '~/state/rules/apps/appRuleSelectors';

/** The apps of the child, for a preset that allows some of them. */
function usePresetApps({ mode, preset }: RoutineEditorData, profileId: string) {
  const isNeeded = mode === 'CREATE' && needsBrowsers(preset);
  const { rules, frame } = useDrawerRules(isNeeded ? profileId : undefined, {
    needsAppRules: true,
  });
  const apps = useSelector((state: RootState) => getBlockableApps(state, profileId));
  if (!isNeeded) return { status: 'success', apps: undefined } as const;
  return rules && apps
    ? ({ status: 'success', apps } as const)
    : { status: frame.status, retry: frame.onRetry };
}

/**
 * A parent may begin a routine before the child's other routines and apps are there, but saves it
 * only with them: it must not run at the time of another one, nor block what it is to allow.
 */
export function useSaveNeeds() {
  const { data, profile } = useRoutineStep();
  const needs = [useRoutinesLoad(profile.uid), usePresetApps(data, profile.id)] as const;
  const routines = useSelector(getEnabledRoutinesList);

  const failed = needs.filter(({ status }) => status === 'error');
  const isReady = needs.every(({ status }) => status === 'success');
  const [, { apps }] = needs;

  /** What a new routine takes from them. */
  const getChanges = (): RoutineEditorChanges => ({
    style: {
      name: makeNameUnique(
        data.style.name ?? '',
        routines.map(({ name }) => name),
      ),
    },
    contentFilter: apps && allowBrowsers(apps),
  });
  return {
    isReady,
    hasFailed: failed.length > 0,
    retry: () => failed.forEach(({ retry }) => retry?.()),
    getChanges,
  };
}
