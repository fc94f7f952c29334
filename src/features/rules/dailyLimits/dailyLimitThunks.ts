import type { Weekday } from '~/config/dates/weekTime';
import { isNewVisit } from '~/features/rules/isNewVisit';
import { trackTimeRuleSetupDebounced } from '~/observers/helpers/ruleChanges';
import { TimeRuleChanges } from '~/observers/names/options';
import { reportError } from '~/platform/report';
import { APP_RATE_RULE_TYPE } from '~/state/account/rating/appRatingSlice';
import { getTodayWeekday } from '~/state/account/accountTimeSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { fetchExtraTime } from '~/state/now/extraTime/extraTimeThunks';
import { getProfileById } from '~/state/profiles/profileSelectors';
import { updateCheckedDay } from '~/state/rules/profileRulesSlice';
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
