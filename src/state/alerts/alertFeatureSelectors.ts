/*
 * Turns the feature records of the account into yes-or-no answers about alerts and monitoring.
 * Single features go through one selector factory, and groups are first gathered from their code
 * lists. The tests themselves come from the feature record module, so what counts as available is
 * decided there.
 */
import {
  areAllFeaturesNotAvailable,
  areSocialMonitoringFeaturesNotAvailable,
  isAnyFeatureAvailable,
  SMART_ALERTS_FEATURES,
  SOCIAL_AND_VOICE_FEATURES,
} from '~/state/account/features/featureRecord';
import { getFeature, getFeatures } from '~/state/account/features/featuresSelectors';
import type { RootState } from '~/state/core/rootState';

/**
 * Builds a selector for one code; the feature is looked up at each call, so the answer follows the
 * state.
 */
function isEnabled(code: string) {
  return (state: RootState): boolean => isAnyFeatureAvailable([getFeature(state, code)]);
}

export const isMessageAlertsFeatureEnabled = isEnabled('threat_alerts_chat');
export const isVoiceMonitoringGamingFeatureEnabled = isEnabled('voice_monitoring_gaming');
export const isSocialMonitoringFeatureEnabled = isEnabled('social_monitoring');

export const isSearchAlertsEnabled = isEnabled('threat_alerts_search');

/** Also while the service is still preparing them. */
export function hasSearchAlerts(state: RootState): boolean {
  return !areAllFeaturesNotAvailable([getFeature(state, 'threat_alerts_search')]);
}

export function isSocialMonitoringNotAvailable(state: RootState): boolean {
  return areSocialMonitoringFeaturesNotAvailable(getFeatures(state));
}

/**
 * The array is new at each call, but the selectors below reduce it to a boolean, so it never
 * reaches their callers.
 */
function pickFeatures(state: RootState, codes: readonly string[]) {
  return codes.map((code) => getFeature(state, code));
}

export function areSmartAlertFeaturesNotAvailable(state: RootState): boolean {
  return areAllFeaturesNotAvailable(pickFeatures(state, SMART_ALERTS_FEATURES));
}

export function isAnySmartAlertFeatureAvailable(state: RootState): boolean {
  return isAnyFeatureAvailable(pickFeatures(state, SMART_ALERTS_FEATURES));
}

export function isAnySocialMonitoringFeatureAvailable(state: RootState): boolean {
  return isAnyFeatureAvailable(pickFeatures(state, SOCIAL_AND_VOICE_FEATURES));
}
