import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { staticFeatureFlags } from '~/config/flags/staticFlags';
import { parseLaunchQuery } from '~/config/launchQuery';

/** Staff who look into a family's account open the app so: nothing may be told of their visit. */
export function isTrackingDisabledByQuery(): boolean {
  return parseLaunchQuery(globalThis.location?.search ?? '')['faradayCage'] === 'activated';
}

export function isOutsideTrackingAllowed(): boolean {
  return !isTrackingDisabledByQuery();
}

export function isEventTrackingEnabled(): boolean {
  return FEATURE_FLAG_REGISTRY.useRudderstackTracking.isEnabled() && isOutsideTrackingAllowed();
}

export function isTelemetryEnabled(): boolean {
  return FEATURE_FLAG_REGISTRY.useOpenTelemetrySource.isEnabled() && isOutsideTrackingAllowed();
}

export function isEngagementSdkEnabled(): boolean {
  return !staticFeatureFlags.active('disable_braze') && isOutsideTrackingAllowed();
}
