/*
 * Changes the restricted times of a device, either the switch as a whole or a set of hours. Both
 * actions report the change for tracking and hand updateTimeRestrictions a function that derives
 * new limits from those it is given.
 */
import { trackTimeRuleSetup, trackTimeRuleSetupDebounced } from '~/observers/helpers/ruleChanges';
import { TimeRuleChanges } from '~/observers/names/options';
import type { AppThunk } from '~/state/core/rootState';
import { collapseAllDaytimes } from '~/state/rules/profileRulesSlice';
import { updateTimeRestrictions } from '~/state/rules/saveRulesThunks';
import { type HourOfWeek, setRestricted } from './restrictedHours';

type Id = string | number;

export function getRestrictedTimesPath(profileId: Id, deviceId: Id): string {
  return `/profiles/${profileId}/rules/restrictedTimes/devices/${deviceId}`;
}

/** The marked hours stay when the restrictions are switched off. */
export function toggleTimeRestrictions(
  profileId: Id,
  deviceId: Id,
  isDailyLimit: boolean,
): AppThunk<Promise<boolean>> {
  return (dispatch) => {
    const { ENABLE_SCHEDULE, DISABLE_SCHEDULE } = TimeRuleChanges;
    trackTimeRuleSetup(isDailyLimit ? ENABLE_SCHEDULE : DISABLE_SCHEDULE);
    // Switching off also folds the parts of the grid; switching on leaves them as they are.
    if (!isDailyLimit) dispatch(collapseAllDaytimes());
    return dispatch(
      updateTimeRestrictions(profileId, deviceId, (limits) => ({ ...limits, isDailyLimit })),
    );
  };
}

export function restrictHours(
  profileId: Id,
  deviceId: Id,
  hours: readonly HourOfWeek[],
  isOn: boolean,
): AppThunk<Promise<boolean>> {
  // This runs when restrictHours is called, before the thunk it returns is dispatched.
  trackTimeRuleSetupDebounced(TimeRuleChanges.TIME_SCHEDULE_CHANGE);
  // The masks are worked out from the limits the updater receives, not from what the grid last
  // drew.
  return updateTimeRestrictions(profileId, deviceId, (limits) => ({
    ...limits,
    timeRanges: setRestricted(limits.timeRanges, hours, isOn),
  }));
}
