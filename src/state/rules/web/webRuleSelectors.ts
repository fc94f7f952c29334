import { weakMapMemoize } from 'reselect';
import { VIDEO_PROVIDER, type VideoProvider, YOUTUBE_DOMAIN } from '~/config/codes/events';
import {
  WEBFILTER_ALERT,
  WEBFILTER_ALLOW,
  WEBFILTER_BLOCK,
  WEBFILTER_IGNORE,
} from '~/config/codes/rules';
import type { RootState } from '~/state/core/rootState';
import { selectFromRules } from '~/state/rules/ruleSelectors';

export const getWebRules = selectFromRules(({ web }) => web);
export const getWebCategoryRules = selectFromRules(({ web }) => web.categories);
export const getWebDomainRules = selectFromRules(({ web }) => web.domains);
export const isWebCategoryList = selectFromRules(({ web }) => web.isCategoryList);
export const isAllowUnknownSites = selectFromRules(({ web }) => web.isAllowUnknownSites);
export const isSafeSearchEnabled = selectFromRules(({ web }) => web.isSafeSearch);
export const isReportBlockedSitesEnabled = selectFromRules(({ web }) => web.isReportBlockedSites);
export const isSearchAlertsNotificationsEnabled = selectFromRules(
  ({ web }) => web.isSearchAlertsNotificationsEnabled,
);
export const isBlockedUnsupportedBrowsers = selectFromRules(
  ({ unsupportedBrowsers }) => unsupportedBrowsers.isBlockedUnsupportedBrowsers,
);

const DOMAIN_GROUPS = [
  WEBFILTER_ALLOW,
  WEBFILTER_ALERT,
  WEBFILTER_BLOCK,
  WEBFILTER_IGNORE,
] as const;

/** The exceptions as they show: pairs of a domain and its action, grouped by action. */
export const getWebDomainRulesByAction = selectFromRules(
  weakMapMemoize(({ web: { domains } }) =>
    DOMAIN_GROUPS.flatMap((action) =>
      Object.keys(domains)
        .filter((domain) => domains[domain] === action)
        .sort()
        .map((domain) => [domain, action] as const),
    ),
  ),
);

export function isYoutubeDomainNotBlocked(state: RootState, profileId: string | number): boolean {
  return getWebDomainRules(state, profileId)?.[YOUTUBE_DOMAIN] !== WEBFILTER_BLOCK;
}

export const getVideoRules = selectFromRules(({ videos }) => videos);

/** Only one provider's videos can have rules. */
export function makeVideoProviderRulesSelector(provider: VideoProvider) {
  return selectFromRules(({ videos }) =>
    provider === VIDEO_PROVIDER.Youtube ? videos.youtube : undefined,
  );
}
