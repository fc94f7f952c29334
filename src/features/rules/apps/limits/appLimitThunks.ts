import {
  APPLICATION_ALLOWED,
  APPLICATION_BLOCKED,
  FULL_DAY_QUOTA_MINUTES,
} from '~/config/codes/rules';
import { getWeekdayShortLabels } from '~/config/dates/dateTexts';
import { trackAppRuleDetailsSetup } from '~/observers/helpers/ruleChanges';
import { AppRuleChanges } from '~/observers/names/options';
import { APP_RATE_RULE_TYPE } from '~/state/account/rating/appRatingSlice';
import { getTodayWeekday } from '~/state/account/accountTimeSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { getCategoryAction, getCategoryDisplayAction } from '~/state/rules/apps/appCategoryRules';
import { getAppRuleDisplayAction } from '~/state/rules/apps/appRules';
import { findAppRuleByKey } from '~/state/rules/apps/appRuleSelectors';
import {
  type AppRuleRecord,
  getAppKey,
  setAppQuotasInRules,
} from '~/state/rules/apps/appRulesRecord';
import {
  areQuotasBlocked,
  type DailyQuotas,
  getBlockedQuotas,
} from '~/state/rules/apps/dailyQuotas';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { setAppDayDialDay } from '~/state/rules/profileRulesSlice';
import { getAppDayDialCheckedDay } from '~/state/rules/rulePageSelectors';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';

type ProfileId = string | number;

/** An app that is blocked, also only by its category, begins with no time on any day. */
export function getShownQuotas(app: AppRuleRecord, { appRules }: ProfileRulesRecord): DailyQuotas {
  const categoryAction = getCategoryAction({
    appCategoryList: appRules.categoryList,
    categoryId: app.categoryId,
  });
  const action = getAppRuleDisplayAction({
    ...app,
    categoryRuleAction: getCategoryDisplayAction({ categoryAction }),
    hasValidAndroidDeviceForAlwaysAllowAction: false,
  });
  return action === 'Blocked' ? getBlockedQuotas() : app.quotas;
}

function nameChange(minutes: number): AppRuleChanges {
  if (minutes === 0) return AppRuleChanges.BlockAppTimeLimits;
  return minutes === FULL_DAY_QUOTA_MINUTES
    ? AppRuleChanges.ResetAppTimeLimits
    : AppRuleChanges.SetAppTimeLimits;
}

/** Sets how long an app may be used on the day that the parent has chosen. */
export function setAppDayQuota(
  profileId: ProfileId,
  appKey: string,
  minutes: number,
): AppThunk<Promise<boolean>> {
  return (dispatch, getState) => {
    const day = getAppDayDialCheckedDay(getState());
    const known = findAppRuleByKey(getState(), profileId, appKey);
    if (known) {
      trackAppRuleDetailsSetup({
        ruleName: nameChange(minutes),
        appName: known.name,
        platform: known.platform,
        quota: minutes,
        dayOfTheWeek: getWeekdayShortLabels()[day],
        isSetWithinAppCategories: false,
      });
    }
    const change = (rules: ProfileRulesRecord): ProfileRulesRecord => {
      const { isApplicationList, applicationList } = rules.appRules;
      const app = applicationList.find((rule) => getAppKey(rule) === appKey);
      if (!app || !isApplicationList) throw new Error(`no rule can be set for app "${appKey}"`);
      const quotas = { ...getShownQuotas(app, rules), [day]: minutes };
      const action = areQuotasBlocked(quotas) ? APPLICATION_BLOCKED : APPLICATION_ALLOWED;
      return setAppQuotasInRules(rules, { appKey, quotas, action });
    };
    const options = { ruleType: APP_RATE_RULE_TYPE.GamesAndApps };
    return dispatch(updateProfileRules(profileId, change, options));
  };
}

/** The editor opens on the day that it is for the family. */
export function selectTodayForApp(): AppThunk {
  return (dispatch, getState) => {
    dispatch(setAppDayDialDay(getTodayWeekday(getState())));
  };
}
