import { CACHE_TTL_0, CACHE_TTL_10S } from '~/api/cache';
import { api } from '~/api/client';
import { isRoutinesEnabledForAccount } from '~/state/account/accountSelectors';
import { readEntries, readSubject } from '~/state/activity/readEntries';
import {
  deleteRoutineRecord,
  deleteRoutineScheduleRecord,
  resetRoutineRecords,
  resetRoutineScheduleRecords,
} from '~/state/core/records/recordStore';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { startReading } from '~/state/core/saving/readingThunks';
import { getDrawerHistory } from '~/state/navigation/drawerSlice';
import { getProfileByUid } from '~/state/profiles/profileSelectors';
import { RoutineRecord } from './routineRecord';
import { getRoutinesQueryParams } from './routinesQuery';
import {
  getRoutineSchedulesRecords,
  getRoutinesLoadStatus,
  getRoutinesRecords,
} from './routinesSelectors';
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
  /** Leaves on screen what is known, until the answer takes its place. */
  readonly isQuiet?: boolean;
  readonly isWizardRequest?: boolean;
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

type SchedulesByUid = Readonly<Record<string, RoutineScheduleRecord>>;

/** When one routine runs. What was deleted since is left out. */
export function readSchedules(
  { profileUid, purgeCache = false }: RoutinesRequest,
  routineUid: string,
): AppThunk<Promise<SchedulesByUid>> {
  return async (_dispatch, getState) => {
    const { items_list } = await api.routinesSchedules
      .withCache(purgeCache ? CACHE_TTL_0 : CACHE_TTL_10S)
      .get({ profileUid, routineUid });
    const { deleted } = getState().routines;
    const current = items_list.filter(({ uid }) => !deleted.includes(uid));
    return Object.fromEntries(
      readEntries('schedule', current, (schedule) => [
        readSubject(schedule.uid),
        RoutineScheduleRecord.fromPayload({ ...schedule, routine_uid: routineUid }),
      ]),
    );
  };
}

function fetchSchedules(
  request: RoutinesRequest,
  routineUids: readonly string[],
  known: object,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const isCurrent = (): boolean => getState().routines.profileUid === request.profileUid;
    const keepChanges = startReading('routines');
    try {
      const answers = await Promise.all(
        routineUids.map((routineUid) => dispatch(readSchedules(request, routineUid))),
      );
      if (!isCurrent()) return;
      const byUid: SchedulesByUid = Object.assign({}, ...answers);
      dispatch(keepChanges(receiveRoutineSchedules(byUid)));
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
    const { profileUid, purgeCache = false, isQuiet = false, isWizardRequest = false } = request;
    const isCurrent = (): boolean => getState().routines.profileUid === profileUid;

    dispatch(claimRoutinesFor(profileUid));
    if (!isQuiet || getRoutinesLoadStatus(getState(), profileUid) !== 'success') {
      dispatch(setRoutinesStatus('read', 'loading'));
      dispatch(setRoutineSchedulesStatus('read', 'loading'));
    }
    const keepChanges = startReading('routines');
    // What is created from here on may be missing in the answer.
    const known = getRoutinesRecords(getState());
    const knownSchedules = getRoutineSchedulesRecords(getState());
    try {
      const { items_list } = await api.routines
        .withCache(purgeCache ? CACHE_TTL_0 : CACHE_TTL_10S)
        .get({ profileUid }, getRoutinesQueryParams({ includeDisabled: true, isWizardRequest }));
      if (!isCurrent()) return;
      const { deleted } = getState().routines;
      const current = items_list.filter(({ uid }) => !deleted.includes(uid));
      const routines = readEntries('routine', current, (routine) => {
        readSubject(routine.uid);
        return RoutineRecord.fromPayload(routine);
      });
      const byUid = Object.fromEntries(routines.map((routine) => [routine.uid, routine]));
      dispatch(keepChanges(receiveRoutines(byUid)));
      dispatch(dropMissing(new Set(Object.keys(byUid)), known, deleteRoutineRecord));
      const enabled = routines.flatMap(({ uid, enabled: isOn }) => (uid && isOn ? [uid] : []));
      await dispatch(fetchSchedules(request, enabled, knownSchedules));
    } catch (error) {
      if (isCurrent() && getState().routines.routinesStatus.read === 'loading') {
        dispatch(setRoutinesStatus('read', 'error'));
        dispatch(setRoutineSchedulesStatus('read', 'error'));
      }
      throw error;
    }
  };
}

const ROUTINE_DRAWERS: readonly string[] = ['ProfileRoutinesSchedule', 'ProfileRoutineEdit'];

/** A page that refreshes itself must not take the routines away from a drawer of another child. */
export function isTakenByDrawer(state: RootState, profileUid: string): boolean {
  const shownUid = state.routines.profileUid;
  if (!shownUid || shownUid === profileUid) return false;
  const shownId = String(getProfileByUid(state, shownUid)?.id);
  return getDrawerHistory(state).some(
    ({ drawer, params }) => ROUTINE_DRAWERS.includes(drawer) && params['profileId'] === shownId,
  );
}

/** The same, unless the child's routines are there already. */
export function fetchRoutinesOnce(profileUid: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (isTakenByDrawer(getState(), profileUid)) return;
    const isThere = getRoutinesLoadStatus(getState(), profileUid) === 'success';
    if (!isThere) await dispatch(fetchRoutines({ profileUid }));
  };
}

/** After a change that failed: when only its answer was lost, it has arrived all the same. */
export function readRoutinesAgain(profileUid: string): AppThunk {
  return (dispatch, getState) => {
    if (getState().routines.profileUid !== profileUid) return;
    const request = { profileUid, purgeCache: true, isQuiet: true };
    dispatch(fetchRoutines(request)).catch(() => undefined);
  };
}
