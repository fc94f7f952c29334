import { createSelector } from '~/state/core/selectorTools';
import { getAppKey } from '~/state/rules/apps/appRulesRecord';
import { getApplicationList } from '~/state/rules/apps/appRuleSelectors';

/** Apps that no rule can block. One that has no rule yet gets one when it is blocked. */
export const getUnblockableAppKeys = createSelector(
  [getApplicationList],
  (apps = []): ReadonlySet<string> =>
    new Set(apps.filter(({ blockable }) => !blockable).map(getAppKey)),
);
