/*
 * Looks up the account's features in the store by their code; a code that was not received gives
 * undefined, which the app insights check counts as not available.
 */
import type { RootState } from '~/state/core/rootState';
import { isFeatureAvailable, type Feature, type FeaturesByCode } from './featureRecord';

export function getFeatures(state: RootState): FeaturesByCode {
  return state.features.features;
}

export function getFeature(state: RootState, code: string): Feature | undefined {
  return getFeatures(state)[code];
}

export function isAppInsightsAvailable(state: RootState): boolean {
  const feature = getFeature(state, 'app_insights');
  return feature !== undefined && isFeatureAvailable(feature);
}
