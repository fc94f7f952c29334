import {
  isAppTrackingAuthorizationUndetermined,
  requestAppTrackingAuthorization,
} from '~/observers/installAttribution';
import { EventNames } from '~/observers/names/events';
import { trackEvent } from '~/observers/track';
import { isBrowser, isIos } from '~/platform/platformId';
import { reportError } from '~/platform/report';
import { getAccountAgeInDays } from '~/state/account/accountTimeSelectors';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { getLastLocationPathname, getLocationPathname } from '~/state/navigation/routingSelectors';
import {
  APP_RATE_RULE_TYPE,
  type AppRateRuleType,
  getAppRateScenario,
  getLastRuleTypeModified,
  isAnyRuleEditedInTimeline,
  setAnyRuleEditedInTimeline,
  setCurrentScenario,
} from './appRatingSlice';

interface RatingScenario {
  readonly name: string;
  readonly isNow: (state: RootState) => boolean;
}

const RULES_TAB = /^\/profiles\/(?:-1|\d+)\/rules\/?$/;
const PROFILE_PAGE = /^\/profiles\/(?:-1|\d+)?$/;

/** The parent comes back to the list of rules from the one that was just changed. */
function comesFrom(page: string, ruleType: AppRateRuleType): RatingScenario['isNow'] {
  const rulePage = new RegExp(`^/profiles/(?:-1|\\d+)/rules/${page}/?$`);
  return (state) =>
    RULES_TAB.test(getLocationPathname(state)) &&
    rulePage.test(getLastLocationPathname(state) ?? '') &&
    getLastRuleTypeModified(state) === ruleType;
}

/** The moments at which a parent has just finished something. The first that holds counts. */
export const RULES_SET_SCENARIOS: readonly RatingScenario[] = [
  {
    name: 'Time Rules Set',
    isNow: comesFrom('dailyTimeLimit/devices/-?\\d+', APP_RATE_RULE_TYPE.DailyTimeLimits),
  },
  {
    name: 'Web Filter Rules Set',
    isNow: comesFrom('webFilters', APP_RATE_RULE_TYPE.WebFiltering),
  },
  { name: 'App Rules Set', isNow: comesFrom('appRules', APP_RATE_RULE_TYPE.GamesAndApps) },
  {
    name: 'YouTube Rules Set',
    isNow: comesFrom('youtube-rules', APP_RATE_RULE_TYPE.YoutubeMonitoring),
  },
  {
    name: 'Timeline Event Action',
    isNow: (state) =>
      PROFILE_PAGE.test(getLocationPathname(state)) && isAnyRuleEditedInTimeline(state),
  },
];

export function chooseAppRateScenario(): AppThunk {
  return (dispatch, getState) => {
    const scenario = RULES_SET_SCENARIOS.find(({ isNow }) => isNow(getState()));
    dispatch(setCurrentScenario(scenario?.name));
  };
}

const DAYS_BEFORE_ASKING = 2;

/** On iPhones, asks once whether the app may be followed: at a good moment, and not on the first day. */
export function requestTrackingConsent(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    try {
      dispatch(chooseAppRateScenario());
      const scenario = getAppRateScenario(getState());
      if (!scenario || !isIos() || getAccountAgeInDays(getState()) < DAYS_BEFORE_ASKING) return;
      if (!(await isAppTrackingAuthorizationUndetermined())) return;
      const option = (await requestAppTrackingAuthorization()) ? 'accept' : 'deny';
      trackEvent(EventNames.ClickedIOSNativeConsentTrackingFormButton, { option, scenario });
    } catch (error) {
      reportError(error, {
        extra: { context: 'ProfileRulesContainer.requestTrackingConsent' },
      });
    }
  };
}

/** On phones, a choice in the menus of the timeline may be such a moment. */
export function runMobileActions(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    if (isBrowser()) return;
    dispatch(setAnyRuleEditedInTimeline());
    await dispatch(requestTrackingConsent());
  };
}
