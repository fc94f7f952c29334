/*
 * Starts install attribution, reports sign-ins to it and asks for tracking permission, all through
 * a native plugin that is looked up anew at each call. Starting and sign-ins also need an app
 * token and outside tracking to be allowed; the two permission questions need the plugin alone.
 * Without a plugin, as in a browser, nothing is sent and both questions answer false.
 */
import { ENVIRONMENT, getEnvironment } from '~/config/build';
import { tenant } from '~/config/tenant';
import { isBrowser } from '~/platform/platformId';
import { getPlugin } from '~/platform/shell';
import type { InstallAttribution } from '~/platform/plugins';
import { isOutsideTrackingAllowed } from './trackingGates';

/** As the phone's system numbers them. */
export const AppTrackingAuthorizationStatus = {
  NotDetermined: 0,
  Restricted: 1,
  Denied: 2,
  Authorized: 3,
} as const;

const settings = tenant.tenant.common.adjust_sdk_parent_only_app;

function getClient(): InstallAttribution | undefined {
  return isBrowser() ? undefined : getPlugin('InstallAttribution');
}

function getTrackingClient(): InstallAttribution | undefined {
  return settings.app_token && isOutsideTrackingAllowed() ? getClient() : undefined;
}

/** Starts counting where installations come from; in the apps only. */
export function initInstallAttribution(): void {
  // Every environment but ENVIRONMENT.PRO reports to the sandbox, with verbose logs.
  const isProduction = getEnvironment() === ENVIRONMENT.PRO;
  getTrackingClient()?.start({
    appToken: settings.app_token,
    environment: isProduction ? 'production' : 'sandbox',
    logLevel: isProduction ? 'suppress' : 'verbose',
    socialAppId: String(settings.fb_app_id),
  });
}

interface SignIn {
  readonly isNewAccount: boolean;
  readonly accountUid: string;
}

export function trackInstallAttributionSignIn({ isNewAccount, accountUid }: SignIn): void {
  const { event_registration_id, event_first_login_id } = settings;
  // A sign-in sends exactly one event, for a registration or for a login, not both.
  const token = isNewAccount ? event_registration_id : event_first_login_id;
  getTrackingClient()?.trackEvent(token, { account_uid: accountUid });
}

/** Asks the parent, through iOS, whether other companies may learn of this installation. */
export async function requestAppTrackingAuthorization(): Promise<boolean> {
  const status = await getClient()?.requestTrackingAuthorization();
  return status === AppTrackingAuthorizationStatus.Authorized;
}

export async function isAppTrackingAuthorizationUndetermined(): Promise<boolean> {
  const status = await getClient()?.getTrackingAuthorization();
  // NotDetermined is 0, so only a strict comparison keeps it apart from the undefined that comes
  // without a plugin.
  return status === AppTrackingAuthorizationStatus.NotDetermined;
}
