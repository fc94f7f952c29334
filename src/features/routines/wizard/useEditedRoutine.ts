/*
 * Builds the editor's data for one saved routine out of the routine, its schedules and the child's
 * blockable apps, all read from the store. It gives undefined when the store holds another
 * profile's routines or doesn't know the uid.
 */
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import type { RoutineStep } from '~/features/routines/steps/stepContext';
import type { RootState } from '~/state/core/rootState';
import { getBlockableApps } from '~/state/rules/apps/appRuleSelectors';
import type { RoutineEditorData } from '~/state/routines/editor/editorData';
import { routineToEditorData } from '~/state/routines/editor/editorMapping';
import { getRoutineSchedules } from '~/state/routines/editor/editorSelectors';
import { getRoutineByUid, getRoutinesProfileUid } from '~/state/routines/routinesSelectors';

/** A saved routine for the editor. None while another child's routines are in the store. */
export function useEditedRoutine(
  profile: RoutineStep['profile'],
  routineUid: string,
): RoutineEditorData | undefined {
  const isOfChild = useSelector((state: RootState) => getRoutinesProfileUid(state) === profile.uid);
  const routine = useSelector((state: RootState) => getRoutineByUid(state, routineUid));
  const schedules = useSelector((state: RootState) => getRoutineSchedules(state, routineUid));
  const apps = useSelector((state: RootState) => getBlockableApps(state, profile.id));
  // Keeps the same object until an input changes. followRoutine compares routines by reference, so
  // a fresh object on each render would look like a changed routine.
  return useMemo(
    () => (isOfChild && routine ? routineToEditorData(routine, schedules, apps ?? []) : undefined),
    [isOfChild, routine, schedules, apps],
  );
}
