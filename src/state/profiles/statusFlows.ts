import type { UnknownAction } from '@reduxjs/toolkit';
import { filter, map, merge, switchMap, takeUntil, timer } from 'rxjs';
import { APP_RATE_RULE_TYPE, getLastRuleTypeModified } from '~/state/account/appRatingSlice';
import type { Flow } from '~/state/core/flow';
import { clearState } from '~/state/core/rootReducer';
import type { RootState } from '~/state/core/rootState';
import { receiveStudentPolicies } from '~/state/school/policiesSlice';
import { setOpenedFromBackground } from '~/state/session/appSlice';
import { fetchProfilesStatuses } from './profileStatusSlice';
import { fetchProfileStatuses } from './profileStatusThunks';
import { receiveProfiles } from './profilesSlice';

/** Changes come in bursts, which one load answers. */
const QUIET_MS = 1000;

const profileStatusesEpic: Flow = (action$) => {
  const requests = action$.pipe(filter(fetchProfilesStatuses.match));
  const signOuts = action$.pipe(filter(clearState.match));
  return merge(
    requests.pipe(filter(({ payload }) => !payload.dedupe)),
    requests.pipe(
      filter(({ payload }) => payload.dedupe),
      switchMap(() => timer(QUIET_MS).pipe(takeUntil(signOuts))),
    ),
  ).pipe(map(() => fetchProfileStatuses()));
};

const PAUSE_CHANGES: readonly string[] = [
  'CREATE_REQUEST_CALENDAR_RESTRICTION_PAUSE_SUCCESS',
  'DELETE_REQUEST_CALENDAR_RESTRICTION_PAUSE_SUCCESS',
];
const ROUTINE_STATUSES: readonly string[] = [
  'ROUTINES_STATUS',
  'ROUTINE_DETAILS_STATUS',
  'ROUTINE_SCHEDULES_STATUS',
  'ROUTINE_SCHEDULE_DETAILS_STATUS',
];

function isRoutineChange({ type, payload }: UnknownAction): boolean {
  if (!ROUTINE_STATUSES.includes(type)) return false;
  const { status, type: operation } = payload as { status: string; type: string };
  return status === 'success' && operation !== 'read';
}

function isTimeLimitChange({ type, payload }: UnknownAction, state: RootState): boolean {
  if (type !== 'RECEIVE_MODIFIED_PROFILE_RULES') return false;
  const rule = (payload as { modifiedRule?: string } | undefined)?.modifiedRule;
  return rule
    ? rule === 'time_limits'
    : getLastRuleTypeModified(state) === APP_RATE_RULE_TYPE.DailyTimeLimits;
}

/** Whether a child may now be paused, blocked or protected otherwise than before. */
function changesStatuses(action: UnknownAction, state: RootState): boolean {
  return (
    receiveProfiles.match(action) ||
    PAUSE_CHANGES.includes(action.type) ||
    (receiveStudentPolicies.match(action) && action.payload.invokedBy !== 'fetch_pause') ||
    isRoutineChange(action) ||
    isTimeLimitChange(action, state) ||
    (setOpenedFromBackground.match(action) && action.payload)
  );
}

const profileStatusesTriggerEpic: Flow = (action$, state$) =>
  action$.pipe(
    filter((action) => changesStatuses(action, state$.value)),
    map(() => fetchProfilesStatuses()),
  );

export const statusFlows: readonly Flow[] = [profileStatusesEpic, profileStatusesTriggerEpic];
