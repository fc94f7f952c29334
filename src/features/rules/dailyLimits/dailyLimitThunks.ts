import type { Weekday } from '~/config/dates/weekTime';
import { isNewVisit } from '~/features/rules/isNewVisit';
import { getShownTimeLimits } from '~/features/rules/shownTimeLimits';
import { trackTimeRuleSetupDebounced } from '~/observers/helpers/ruleChanges';
import { TimeRuleChanges } from '~/observers/names/options';
import { reportError } from '~/platform/report';
import { APP_RATE_RULE_TYPE } from '~/state/account/appRatingSlice';
import { getTodayWeekday } from '~/state/account/accountTimeSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { getProfileDevicesByName } from '~/state/devices/deviceSelectors';
import { goTo } from '~/state/navigation/navigate';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
import { fetchExtraTime } from '~/state/now/extraTimeThunks';
import { getProfileById } from '~/state/profiles/profileSelectors';
import { updateCheckedDay } from '~/state/rules/profileRulesSlice';
import { getProfileRules } from '~/state/rules/ruleSelectors';
import { updateTimeRestrictions } from '~/state/rules/saveRulesThunks';
import type { TimeRestrictionsRecord } from '~/state/rules/timeRestrictionsRecord';

type Id = string | number;

export function getDailyLimitsPath(profileId: Id, deviceId: Id): string {
  return `/profiles/${profileId}/rules/dailyTimeLimit/devices/${deviceId}`;
}

function setQuotaOfDay(day: Weekday, minutes: number) {
  return (limits: TimeRestrictionsRecord): TimeRestrictionsRecord => ({
    ...limits,
    quotas: { ...limits.quotas, [day]: minutes },
  });
}

/** What was given on top counts from the limit, so the service works it out anew. */
function refreshExtraTimeAfterQuotaChange(profileId: Id): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const profileUid = getProfileById(getState(), profileId)?.uid;
    const { extraTime } = getState();
    if (!profileUid || extraTime.profileUid !== profileUid || !extraTime.item?.seconds) return;
    await dispatch(fetchExtraTime(profileUid)).catch((error) => reportError(error));
  };
}

export function setDailyTimeQuota(
  profileId: Id,
  deviceId: Id,
  day: Weekday,
  minutes: number,
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    trackTimeRuleSetupDebounced(TimeRuleChanges.TIME_LIMITS_CHANGE);
    const isSaved = await dispatch(
      updateTimeRestrictions(profileId, deviceId, setQuotaOfDay(day, minutes), {
        ruleType: APP_RATE_RULE_TYPE.DailyTimeLimits,
      }),
    );
    if (isSaved) await dispatch(refreshExtraTimeAfterQuotaChange(profileId));
  };
}

/** Who comes from another page begins with today; who comes back finds the day that was left. */
export function selectTodayOnArrival(): AppThunk {
  return (dispatch, getState) => {
    if (!isNewVisit(getState())) return;
    dispatch(updateCheckedDay(getTodayWeekday(getState())));
  };
}

/** Leads from a device whose limits there are none of, as after it was removed, to one that has some. */
export function leaveUnknownDevice(
  profileId: Id,
  deviceId: Id,
  getPath = getDailyLimitsPath,
): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    const isThere = getLocationPathname(state) === getPath(profileId, deviceId);
    const areRulesKnown = getProfileRules(state, profileId) !== undefined;
    if (!isThere || !areRulesKnown || getShownTimeLimits(state, profileId, deviceId)) return;
    const known = getProfileDevicesByName(state, profileId).find(({ id }) =>
      getShownTimeLimits(state, profileId, id),
    );
    if (known) dispatch(goTo(getPath(profileId, known.id), true));
  };
}
