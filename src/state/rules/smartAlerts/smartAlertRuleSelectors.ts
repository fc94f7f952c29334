import { weakMapMemoize } from 'reselect';
import type { RootState } from '~/state/core/rootState';
import { selectFromRules } from '~/state/rules/ruleSelectors';
import type { SocialMonitoringRulesRecord } from './smartAlertRulesRecord';

type ProfileId = string | number;
type Services = SocialMonitoringRulesRecord['services'];
type Categories = SocialMonitoringRulesRecord['categories'];

const NOTHING = Object.freeze({});
const NO_CATEGORIES: Categories = Object.freeze([]);

export const isSocialMonitoringNotifyAlerts = selectFromRules(
  ({ socialMonitoring }) => socialMonitoring?.isNotifyAlerts,
);
export const isSocialMonitoringAlertsEnabled = selectFromRules(
  ({ socialMonitoring }) => socialMonitoring?.isAlertsEnabled,
);

const getKnownServices = selectFromRules(({ socialMonitoring }) => socialMonitoring?.services);

/** By the service's own code. */
export function getSocialMonitoringServices(state: RootState, profileId: ProfileId): Services {
  return getKnownServices(state, profileId) ?? NOTHING;
}

/** The apps that belong to a service, by platform. */
export function getSocialMonitoringServicePackageNames(
  state: RootState,
  profileId: ProfileId,
  service: string,
): Services[string]['packageNamesByPlatform'] {
  const services = getSocialMonitoringServices(state, profileId);
  return services[service]?.packageNamesByPlatform ?? NOTHING;
}

const getSortedCategories = selectFromRules(
  weakMapMemoize(({ socialMonitoring }): Categories =>
    [...(socialMonitoring?.categories ?? [])].sort(
      (a, b) => Number(a.label > b.label) - Number(a.label < b.label),
    ),
  ),
);

export function getSocialMonitoringCategories(state: RootState, profileId: ProfileId): Categories {
  return getSortedCategories(state, profileId) ?? NO_CATEGORIES;
}
