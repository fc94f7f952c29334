import { CACHE_TTL_0, CACHE_TTL_10S } from '~/api/cache';
import { api } from '~/api/client';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { isRoutinesEnabledForAccount } from '~/state/account/accountSelectors';
import {
  deleteRoutineRecord,
  deleteRoutineScheduleRecord,
  resetRoutineRecords,
  resetRoutineScheduleRecords,
} from '~/state/core/recordStore';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { getDrawerHistory } from '~/state/navigation/drawerSlice';
import { RoutineRecord } from './routineRecord';
import { getRoutineSchedulesRecords, getRoutinesRecords } from './routinesSelectors';
import {
  claimRoutines,
  receiveRoutines,
  receiveRoutineSchedules,
  setRoutineSchedulesStatus,
  setRoutinesStatus,
} from './routinesSlice';
import { RoutineScheduleRecord } from './scheduleRecord';

interface RoutinesRequest {
  readonly profileUid: string;
  /** Asks the service anew, as after a change that the app did not make itself. */
  readonly purgeCache?: boolean;
}

/** These drawers work on the routines as they were when they opened. */
const WIZARD_DRAWERS: readonly string[] = ['SleepRoutineRulesWizard', 'StudyRoutineRulesWizard'];

function isWizardOpen(state: RootState): boolean {
  return getDrawerHistory(state).some(({ drawer }) => WIZARD_DRAWERS.includes(drawer));
}

/** Keeps the routines of one child out of the pages of another. */
export function claimRoutinesFor(profileUid: string): AppThunk {
  return (dispatch, getState) => {
    if (getState().routines.profileUid === profileUid) return;
    dispatch(claimRoutines({ profileUid }));
    dispatch(resetRoutineRecords());
    dispatch(resetRoutineScheduleRecords());
  };
}

function dropMissing(
  kept: ReadonlySet<string>,
  known: object,
  remove: typeof deleteRoutineRecord,
): AppThunk {
  return (dispatch) => {
    for (const uid of Object.keys(known)) if (!kept.has(uid)) dispatch(remove(uid));
  };
}

function fetchSchedules(
  { profileUid, purgeCache = false }: RoutinesRequest,
  routineUids: readonly string[],
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const isCurrent = (): boolean => getState().routines.profileUid === profileUid;
    try {
      const answers = await Promise.all(
        routineUids.map((routineUid) =>
          api.routinesSchedules
            .withCache(purgeCache ? CACHE_TTL_0 : CACHE_TTL_10S)
            .get({ profileUid, routineUid }),
        ),
      );
      if (!isCurrent()) return;
      const schedules = answers.flatMap(({ items_list }, index) =>
        items_list.map((schedule) =>
          RoutineScheduleRecord.fromPayload({ ...schedule, routine_uid: routineUids[index] }),
        ),
      );
      const byUid = Object.fromEntries(schedules.map((schedule) => [schedule.uid, schedule]));
      const known = getRoutineSchedulesRecords(getState());
      dispatch(receiveRoutineSchedules(byUid));
      dispatch(dropMissing(new Set(Object.keys(byUid)), known, deleteRoutineScheduleRecord));
      dispatch(setRoutineSchedulesStatus('read', 'success'));
    } catch (error) {
      if (isCurrent()) dispatch(setRoutineSchedulesStatus('read', 'error'));
      throw error;
    }
  };
}

/** Loads a child's routines and when the enabled ones run; rejects when either doesn't come. */
export function fetchRoutines(request: RoutinesRequest): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (!isRoutinesEnabledForAccount(getState())) return;
    const { profileUid, purgeCache = false } = request;
    const isCurrent = (): boolean => getState().routines.profileUid === profileUid;

    dispatch(claimRoutinesFor(profileUid));
    dispatch(setRoutinesStatus('read', 'loading'));
    dispatch(setRoutineSchedulesStatus('read', 'loading'));
    try {
      const query = {
        include_disabled: '1',
        ...(FEATURE_FLAG_REGISTRY.useBlockAppsByCategory.isEnabled() && {
          filter_app_rules: 'false',
        }),
      };
      const { items_list } = await api.routines
        .withCache(purgeCache ? CACHE_TTL_0 : CACHE_TTL_10S)
        .get({ profileUid }, query);
      if (!isCurrent()) return;
      const routines = items_list.map((routine) => RoutineRecord.fromPayload(routine));
      if (isWizardOpen(getState())) {
        dispatch(setRoutinesStatus('read', 'success'));
      } else {
        const byUid = Object.fromEntries(routines.map((routine) => [routine.uid, routine]));
        const known = getRoutinesRecords(getState());
        dispatch(receiveRoutines(byUid));
        dispatch(dropMissing(new Set(Object.keys(byUid)), known, deleteRoutineRecord));
      }
      const enabled = routines.flatMap(({ uid, enabled: isOn }) => (uid && isOn ? [uid] : []));
      await dispatch(fetchSchedules(request, enabled));
    } catch (error) {
      if (isCurrent() && getState().routines.routinesStatus.read === 'loading') {
        dispatch(setRoutinesStatus('read', 'error'));
        dispatch(setRoutineSchedulesStatus('read', 'error'));
      }
      throw error;
    }
  };
}
