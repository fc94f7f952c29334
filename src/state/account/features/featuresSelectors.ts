import type { RootState } from '~/state/core/rootState';
import { isFeatureNotAvailable, type Feature, type FeaturesByCode } from './featureRecord';

export function getFeatures(state: RootState): FeaturesByCode {
  return state.features.features;
}

export function getFeature(state: RootState, code: string): Feature | undefined {
  return getFeatures(state)[code];
}

/** Whether a parent can read about an app, where the catalogue knows it. */
export function canShowAppInsights(state: RootState): boolean {
  const feature = getFeature(state, 'app_insights');
  return feature !== undefined && !isFeatureNotAvailable(feature);
}
