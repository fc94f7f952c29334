import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { staticFeatureFlags } from '~/config/flags/staticFlags';
import { parseLaunchQuery } from '~/config/launchQuery';

const CAGE = 'faradayCage';
const ACTIVATED = 'activated';

/** The hosted sign-in leads back without the launch query, so the tab remembers it. */
function isTabCaged(isLaunchedSo: boolean): boolean {
  try {
    if (isLaunchedSo) window.sessionStorage.setItem(CAGE, ACTIVATED);
    return window.sessionStorage.getItem(CAGE) === ACTIVATED;
  } catch {
    return false;
  }
}

/** Staff who look into a family's account open the app so: nothing may be told of their visit. */
export function isTrackingDisabledByQuery(): boolean {
  const isLaunchedSo = parseLaunchQuery(globalThis.location?.search ?? '')[CAGE] === ACTIVATED;
  return isTabCaged(isLaunchedSo) || isLaunchedSo;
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
