import { weakMapMemoize } from 'reselect';
import { YOUTUBE_PACKAGE_IDS } from '~/config/codes/events';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import type { RootState } from '~/state/core/rootState';
import { selectFromRules } from '~/state/rules/ruleSelectors';
import { type AppRuleRecord, getAppKey } from './appRulesRecord';

type ProfileId = string | number;

const YOUTUBE_APPS: readonly string[] = Object.values(YOUTUBE_PACKAGE_IDS);

export function isYoutubeApp(exe: string): boolean {
  return YOUTUBE_APPS.includes(exe);
}

export const isAppRulesEnabled = selectFromRules(({ appRules }) => appRules.isApplicationList);
export const getApplicationList = selectFromRules(({ appRules }) => appRules.applicationList);
export const getAppCategoryList = selectFromRules(({ appRules }) => appRules.categoryList);
export const isAlertNewAppsEnabled = selectFromRules(({ isAlertNewApps }) => isAlertNewApps);

function appsWhere(test: (app: AppRuleRecord) => boolean) {
  return selectFromRules(weakMapMemoize(({ appRules }) => appRules.applicationList.filter(test)));
}

export const getBlockableApps = appsWhere(({ blockable }) => blockable);
export const getYoutubeAppRules = appsWhere(({ exe }) => isYoutubeApp(exe));

export function getAppRulesByExes(
  state: RootState,
  profileId: ProfileId,
  exes: readonly string[],
): readonly AppRuleRecord[] | undefined {
  return getApplicationList(state, profileId)?.filter(({ exe }) => exes.includes(exe));
}

export function findAppRuleByKey(
  state: RootState,
  profileId: ProfileId,
  appKey: string,
): AppRuleRecord | undefined {
  return getApplicationList(state, profileId)?.find((app) => getAppKey(app) === appKey);
}

/** The rule of the app that an event of the timeline is about. */
export function getAppRuleForEvent(
  state: RootState,
  profileId: ProfileId,
  { appName, platform }: Pick<EventRecord, 'appName' | 'platform'>,
): AppRuleRecord | undefined {
  return findAppRuleByKey(state, profileId, getAppKey({ exe: appName, platform }));
}
