/*
 * Starts and ends a pause for the whole family, child by child, and tells the parent how it went.
 * Each child's change runs beside the others, and a rejection marks that child as failed without
 * stopping the rest. The number of failures picks the message: a toast when none or all failed, a
 * dialog with names when some did. What must reflect the time before the change, such as the
 * account and unknown pauses, is read before the first await.
 */
import { api } from '~/api/client';
import { formatLocalTime, formatUntil } from '~/config/dates/dateTexts';
import { isNextDay } from '~/config/dates/days';
import { type DateValue, nowInTimezone } from '~/config/dates/zones';
import { translate } from '~/config/translate';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick } from '~/observers/track';
import { showAlertDialog } from '~/platform/dialogs';
import { reportError } from '~/platform/report';
import {
  getAccountLocale,
  getAccountTimezone,
  getAccountUid,
} from '~/state/account/accountSelectors';
import type { AppThunk, RootState } from '~/state/core/rootState';
import {
  findRestrictionChange,
  isLockedByRestrictedTime,
} from '~/state/devices/timeRulesNowSelectors';
import {
  showToast,
  TOAST_ICON_TICK,
  TOAST_ICON_WARNING,
} from '~/state/navigation/toasts/toastSlice';
import {
  canResumeSchoolDevices,
  changePause,
  createPause,
  deleteFamilyPause,
} from '~/state/now/pause/changePauseThunks';
import {
  getCalendarRestrictionPause,
  getPausePeriod,
  type PausePeriod,
} from '~/state/now/pause/pauseSelectors';
import { fetchCalendarRestrictionPause } from '~/state/now/pause/pauseThunks';
import { unpauseProfile } from '~/state/now/pause/unpauseThunks';
import { getProfileIds, getProfileOrEmpty, getProfiles } from '~/state/profiles/profileSelectors';
import type { ProfileStatusRecord } from '~/state/profiles/profileStatusRecord';
import { getProfileStatusRecord } from '~/state/profiles/profileStatusSelectors';
import { refreshProfileStatuses } from '~/state/profiles/profileStatusSlice';
import { fetchProfileStatuses } from '~/state/profiles/profileStatusThunks';
import { fetchProfileRules } from '~/state/rules/loadRulesThunks';
import {
  fetchStudentPolicies,
  isFeatureDisabledError,
} from '~/state/school/policies/policiesThunks';
import { getFamilyPauseStatus } from './familyPauseSelectors';
import { isSchoolSidePausable } from './familyPauseStatus';
import { describeWhoIsPaused } from './whoIsPausedSelectors';

/**
 * Loads all that tells what a pause of the family would do. What fails keeps what is known. Gives
 * whether the pauses of all children came.
 */
export function loadFamilyPause(): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    // Goes before the loads, so that they don't get an answer from before this call.
    api.calendarRestrictions.removeCache();
    // A child without a linked school adds false to the list, which allSettled takes as fulfilled.
    const loads = getProfiles(getState()).flatMap(({ id, uid, isCorvadelstudentLinked }) => [
      dispatch(fetchCalendarRestrictionPause(uid, id)),
      isCorvadelstudentLinked &&
        dispatch(fetchStudentPolicies(id, true)).catch((error: unknown) => {
          // A school that has switched the feature off has answered: it holds no pause.
          if (!isFeatureDisabledError(error)) throw error;
        }),
    ]);
    // Waits for every load even when one fails, so the result is given once nothing is pending.
    const outcomes = await Promise.allSettled([dispatch(fetchProfileStatuses()), ...loads]);
    return outcomes.every(({ status }) => status === 'fulfilled');
  };
}

/** Whether the service says that the family paused a child, but not with which pause. */
function isFamilyPauseUnknown(state: RootState, profileId: number): boolean {
  // A child without a status counts as not paused.
  const isPaused = getProfileStatusRecord(state, profileId)?.isFamilyPaused ?? false;
  return isPaused && !getCalendarRestrictionPause(state, profileId)?.uid;
}

/** Locked devices need none, but for one that goes on after the lock, or in place of an earlier one. */
function needsFamilyPause(
  profileId: number,
  { isFamilyBlocked, isFamilyPausable, isFamilyPaused }: ProfileStatusRecord,
  end: DateValue,
): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    if (!isFamilyPausable) return false;
    // Without a lock a pause is needed, and an earlier pause has to be replaced whatever the lock
    // does.
    if (!isFamilyBlocked || isFamilyPaused) return true;
    const { deviceIds } = getProfileOrEmpty(getState(), profileId);
    // A failure is reported and the check goes on with the rules that the store has.
    await dispatch(fetchProfileRules(profileId, deviceIds)).catch(reportError);
    if (!isLockedByRestrictedTime(getState(), profileId)) return true;
    const freeAt = findRestrictionChange(getState(), profileId);
    // With a lock that ends at 20:00, a pause until 21:00 is needed and one until 19:00 or 20:00
    // is not. If no change is found, the lock is taken to outlast the pause.
    return freeAt !== undefined && freeAt < end;
  };
}

/** Pauses the sides of a child that can be paused now, or none of them. */
function pauseProfileForFamily(profileId: number, period: PausePeriod): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const status = getProfileStatusRecord(getState(), profileId);
    if (!status || status.type === 'none') {
      throw new Error(`cannot pause profile ${profileId}: nothing is known of its devices`);
    }
    const family =
      status.type !== 'school' && (await dispatch(needsFamilyPause(profileId, status, period.end)));
    const school = status.type !== 'family' && isSchoolSidePausable(status);
    // Checked before anything is changed, so the error leaves both sides of the child as they
    // were. An earlier pause can't be replaced while its uid is missing.
    if (family && isFamilyPauseUnknown(getState(), profileId)) {
      throw new Error(`cannot pause profile ${profileId}: its earlier pause is unknown`);
    }
    // Awaited before createPause: if this rejects, no new pause is made.
    if (family) await dispatch(deleteFamilyPause(profileId, { isReplaced: true }));
    await dispatch(createPause(profileId, { family, school }, period));
  };
}

/** Does something for every child, whatever becomes of the others. Gives those that it failed for. */
async function forEachChild(
  profileIds: readonly number[],
  change: (profileId: number) => Promise<unknown>,
): Promise<readonly number[]> {
  const changes = await Promise.allSettled(profileIds.map(change));
  return profileIds.filter((_id, index) => {
    // allSettled keeps the order of its input, so the index leads from an outcome back to its
    // child.
    const outcome = changes[index];
    if (outcome?.status === 'rejected') reportError(outcome.reason);
    return outcome?.status === 'rejected';
  });
}

/** Gives the ids of the children who could not be paused. */
export function pauseAllProfiles(period: PausePeriod): AppThunk<Promise<readonly number[]>> {
  return (dispatch, getState) =>
    forEachChild(getProfileIds(getState()), (profileId) => {
      // The period is shared, so the children end together however long each change takes.
      const change = pauseProfileForFamily(profileId, period);
      // rethrows matters to forEachChild, which sees a failure just as a rejected promise.
      return dispatch(changePause(profileId, change, { showsPause: true, rethrows: true }));
    });
}

/** Stays until the parent has read it. Nobody else is told who signs in meanwhile. */
function tellWhoIsPaused(
  accountUid: string | null,
  title: string,
  knownAsPaused: readonly number[],
): AppThunk<Promise<void>> {
  return async (_dispatch, getState) => {
    // The names come from the current store, so after a change of account they would belong to
    // another family.
    if (getAccountUid(getState()) !== accountUid) return;
    const { paused, others } = describeWhoIsPaused(getState(), knownAsPaused);
    // A text that would name nobody is false and drops out, which leaves no empty line.
    const text = [paused, others].filter(Boolean).join('\n');
    await showAlertDialog(title, text, translate('OK'));
  };
}

function trackChoice(button: ButtonNames, duration?: number): AppThunk {
  return (_dispatch, getState) => {
    // Read at the moment of dispatch, so callers track before they change anything; afterwards the
    // status would be that of the new pause.
    const status = getFamilyPauseStatus(getState());
    const options = { status, ...(duration === undefined ? {} : { duration }) };
    trackButtonClick(GenericPageNames.MyFamily, button, format({ options }));
  };
}

/** Pauses the family for so many minutes from now, and tells for whom that failed. */
export function startFamilyPause(minutes: number): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Kept from before the first await, for tellWhoIsPaused to compare with the account at the
    // end.
    const accountUid = getAccountUid(getState());
    dispatch(trackChoice(ButtonNames.FamilyPauseSetPause, minutes));
    const timezone = getAccountTimezone(getState());
    const period = getPausePeriod(getState(), minutes);
    // Collected before the change. These children are paused according to the service while the
    // store lacks the pause, so the dialog has to be told of them.
    const unknown = getProfileIds(getState()).filter((id) => isFamilyPauseUnknown(getState(), id));
    const failed = await dispatch(pauseAllProfiles(period));
    // Not awaited, so the message doesn't wait for the new statuses.
    dispatch(refreshProfileStatuses());

    // Comes before the comparison with the number of children: for an empty family both are 0, and
    // this branch is taken.
    if (failed.length === 0) {
      const time = formatLocalTime(period.end, timezone, getAccountLocale(getState()));
      const title = translate('Family pause active');
      const { others } = describeWhoIsPaused(getState());
      // The day is compared in the account's timezone, as a pause begun late in the evening may
      // end after midnight.
      const until = formatUntil(time, isNextDay(period.end, nowInTimezone(timezone)));
      const texts = [until, ...(others ? [others] : [])];
      dispatch(showToast(texts, TOAST_ICON_TICK, title));
    } else if (failed.length === getProfileIds(getState()).length) {
      const text = translate('Something went wrong. Devices could not be paused.');
      dispatch(showToast(text, TOAST_ICON_WARNING));
    } else {
      const title = translate('Something went wrong. Some devices could not be paused.');
      await dispatch(tellWhoIsPaused(accountUid, title, unknown));
    }
  };
}

/** Gives the whole family the internet back, and tells for whom that failed. */
export function finishFamilyPause(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const accountUid = getAccountUid(getState());
    dispatch(trackChoice(ButtonNames.FamilyPauseFinishPause));
    const failed = await forEachChild(getProfileIds(getState()), async (profileId) => {
      // One snapshot from before unpauseProfile serves both checks, since afterwards the store may
      // no longer show the pause that they ask about.
      const state = getState();
      const isSchoolPaused = getProfileStatusRecord(state, profileId)?.isCorvadelPaused;
      const isOutOfReach = isSchoolPaused && !canResumeSchoolDevices(state, profileId);
      // Runs even for a child with a pause out of reach, so whatever can be ended does end.
      await dispatch(unpauseProfile(profileId));
      if (isOutOfReach || isFamilyPauseUnknown(state, profileId)) {
        // Makes forEachChild count the child as failed although the call above went through.
        throw new Error(`cannot unpause profile ${profileId}: a pause of it is out of reach`);
      }
    });
    dispatch(refreshProfileStatuses());

    if (failed.length === 0) {
      const text = translate('Internet resumed on all devices');
      dispatch(showToast(text, TOAST_ICON_TICK, translate('Family pause ended')));
    } else if (failed.length === getProfileIds(getState()).length) {
      const texts = [translate('Something went wrong.'), translate('Please try again.')];
      dispatch(showToast(texts, TOAST_ICON_WARNING));
    } else {
      const title = translate('Something went wrong. Please try again.');
      // Children it failed for are named as paused even if the store doesn't show their pause.
      await dispatch(tellWhoIsPaused(accountUid, title, failed));
    }
  };
}
