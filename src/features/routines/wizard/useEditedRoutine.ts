import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '~/state/core/rootState';
import { getBlockableApps } from '~/state/rules/appRuleSelectors';
import type { RoutineEditorData } from '~/state/routines/editorData';
import { routineToEditorData } from '~/state/routines/editorMapping';
import { getRoutineSchedules } from '~/state/routines/editorSelectors';
import { getRoutineByUid, getRoutinesProfileUid } from '~/state/routines/routinesSelectors';
import type { RoutineStep } from './wizardContext';

/** A saved routine for the editor. None while another child's routines are in the store. */
export function useEditedRoutine(
  profile: RoutineStep['profile'],
  routineUid: string,
): RoutineEditorData | undefined {
  const isOfChild = useSelector((state: RootState) => getRoutinesProfileUid(state) === profile.uid);
  const routine = useSelector((state: RootState) => getRoutineByUid(state, routineUid));
  const schedules = useSelector((state: RootState) => getRoutineSchedules(state, routineUid));
  const apps = useSelector((state: RootState) => getBlockableApps(state, profile.id));
  return useMemo(
    () => (isOfChild && routine ? routineToEditorData(routine, schedules, apps ?? []) : undefined),
    [isOfChild, routine, schedules, apps],
  );
}
