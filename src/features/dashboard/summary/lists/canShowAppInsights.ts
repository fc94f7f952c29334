import { isFeatureNotAvailable } from '~/state/account/featureRecord';
import { getFeature } from '~/state/account/featuresSelectors';
import type { RootState } from '~/state/core/rootState';

export function canShowAppInsights(state: RootState): boolean {
  const feature = getFeature(state, 'app_insights');
  return feature !== undefined && !isFeatureNotAvailable(feature);
}
