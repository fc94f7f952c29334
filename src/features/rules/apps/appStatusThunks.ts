import {
  APPLICATION_ALLOWED,
  APPLICATION_ALWAYS_ALLOWED,
  APPLICATION_BLOCKED,
} from '~/config/codes/rules';
import {
  trackAppRuleDetailsSetup,
  trackAppRuleSetup,
  trackRestoreDefaultRules,
} from '~/observers/helpers/ruleChanges';
import { AppRuleChanges } from '~/observers/names/options';
import type { GenericPageNames } from '~/observers/names/pages';
import { isScreenSize, ScreenSize } from '~/shell/screen/screenSize';
import { APP_RATE_RULE_TYPE } from '~/state/account/rating/appRatingSlice';
import type { AppThunk } from '~/state/core/rootState';
import { openAppTimeLimitEditor } from '~/state/navigation/openers/appLimits';
import { openNonTimeRestrictableAppModal } from '~/state/navigation/openers/rules';
import type { AppRuleDisplayAction } from '~/state/rules/apps/appRules';
import { findAppRuleByKey } from '~/state/rules/apps/appRuleSelectors';
import { setAppQuotasInRules } from '~/state/rules/apps/appRulesRecord';
import { getAppCategoryAction } from '~/state/rules/apps/appStatusSelectors';
import { getBlockedQuotas, getUnlimitedQuotas } from '~/state/rules/apps/dailyQuotas';
import { setAppFilterSearch } from '~/state/rules/profileRulesSlice';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';

interface AppTarget {
  readonly profileId: string | number;
  readonly appKey: string;
}

interface StatusChoice extends AppTarget {
  readonly status: AppRuleDisplayAction;
  readonly isSetWithinAppCategories?: boolean;
}

const RULE_TYPE = { ruleType: APP_RATE_RULE_TYPE.GamesAndApps };

const RULES = {
  Allowed: {
    action: APPLICATION_ALLOWED,
    quotas: getUnlimitedQuotas(),
    change: AppRuleChanges.AllowAppAction,
  },
  AlwaysAllow: {
    action: APPLICATION_ALWAYS_ALLOWED,
    quotas: getUnlimitedQuotas(),
    change: AppRuleChanges.AlwaysAllowAppAction,
  },
  Blocked: {
    action: APPLICATION_BLOCKED,
    quotas: getBlockedQuotas(),
    change: AppRuleChanges.BlockAppAction,
  },
} as const;

/** Sets what a parent has chosen for an app. Limits are set where their days are. */
export function selectAppRuleStatus({
  profileId,
  appKey,
  status,
  isSetWithinAppCategories = false,
}: StatusChoice): AppThunk {
  return (dispatch, getState) => {
    const app = findAppRuleByKey(getState(), profileId, appKey);
    if (!app) return;
    if (status === 'SetLimits') {
      dispatch(
        app.timeRestrictionsEnabled
          ? openAppTimeLimitEditor({ profileId, appKey, isMobile: isScreenSize(ScreenSize.Mobile) })
          : openNonTimeRestrictableAppModal(profileId, appKey),
      );
      return;
    }
    const { change, ...rule } = RULES[status];
    trackAppRuleDetailsSetup({
      ruleName: change,
      appName: app.name,
      platform: app.platform,
      isSetWithinAppCategories,
    });
    void dispatch(
      updateProfileRules(
        profileId,
        (rules) => setAppQuotasInRules(rules, { appKey, ...rule }),
        RULE_TYPE,
      ),
    );
  };
}

/** The app follows its category again. */
export function resetAppRuleToDefault({
  profileId,
  appKey,
  pageName,
}: AppTarget & { readonly pageName: GenericPageNames }): AppThunk {
  return (dispatch, getState) => {
    const app = findAppRuleByKey(getState(), profileId, appKey);
    if (!app) return;
    const categoryAction = getAppCategoryAction(getState(), profileId, app.categoryId);
    trackRestoreDefaultRules(pageName, app.name, categoryAction);
    const rule = { appKey, action: null, quotas: getUnlimitedQuotas() };
    void dispatch(
      updateProfileRules(profileId, (rules) => setAppQuotasInRules(rules, rule), RULE_TYPE),
    );
  };
}

/** Turns the rules of all apps on or off. */
export function setAppRulesEnabled(profileId: string | number, isOn: boolean): AppThunk {
  return (dispatch) => {
    trackAppRuleSetup(
      isOn ? AppRuleChanges.EnableRestrictions : AppRuleChanges.DisableRestrictions,
    );
    dispatch(setAppFilterSearch(''));
    void dispatch(
      updateProfileRules(
        profileId,
        (rules) => ({ ...rules, appRules: { ...rules.appRules, isApplicationList: isOn } }),
        RULE_TYPE,
      ),
    );
  };
}
