import { translate } from '~/config/translate';
import { getShownTimeLimits } from '~/features/rules/shownTimeLimits';
import { trackTimeRuleSetup } from '~/observers/helpers/ruleChanges';
import { TimeRuleChanges } from '~/observers/names/options';
import { APP_RATE_RULE_TYPE } from '~/state/account/rating/appRatingSlice';
import type { AppThunk } from '~/state/core/rootState';
import { showToast, TOAST_ICON_WARNING } from '~/state/navigation/toasts/toastSlice';
import { updateTimeRestrictions } from '~/state/rules/saveRulesThunks';
import type { TimeRestrictionsRecord } from '~/state/rules/timeRestrictionsRecord';

type Id = string | number;

/** What happens when a child's time is up. */
const TIME_LIMIT_ACTIONS = ['isLockNavigation', 'isLockComputer', 'isReportAlerts'] as const;
export type TimeLimitAction = (typeof TIME_LIMIT_ACTIONS)[number];

const TRACKED_AS: Readonly<
  Record<TimeLimitAction, readonly [on: TimeRuleChanges, off: TimeRuleChanges]>
> = {
  isLockNavigation: [
    TimeRuleChanges.ENABLE_LOCK_NAVIGATION,
    TimeRuleChanges.DISABLE_LOCK_NAVIGATION,
  ],
  isLockComputer: [TimeRuleChanges.ENABLE_LOCK_DEVICE, TimeRuleChanges.DISABLE_LOCK_DEVICE],
  isReportAlerts: [TimeRuleChanges.ENABLE_ALERT_ME, TimeRuleChanges.DISABLE_ALERT_ME],
};

export function countActiveTimeLimitActions(limits: TimeRestrictionsRecord): number {
  return TIME_LIMIT_ACTIONS.filter((action) => limits[action]).length;
}

export function showLastActionToast() {
  const text = translate('At least one of the actions needs to be active.');
  return showToast(text, TOAST_ICON_WARNING);
}

/** A limit at whose end nothing would happen is none, so the last action stays on. */
export function toggleTimeLimitSetting(
  profileId: Id,
  deviceId: Id,
  action: TimeLimitAction,
  isOn: boolean,
): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    const change = (limits: TimeRestrictionsRecord) => ({ ...limits, [action]: isOn });
    const limits = getShownTimeLimits(getState(), profileId, deviceId);
    if (limits && countActiveTimeLimitActions(change(limits)) === 0) {
      dispatch(showLastActionToast());
      return false;
    }
    trackTimeRuleSetup(TRACKED_AS[action][isOn ? 0 : 1]);
    return dispatch(
      updateTimeRestrictions(profileId, deviceId, change, {
        ruleType: APP_RATE_RULE_TYPE.DailyTimeLimits,
      }),
    );
  };
}
