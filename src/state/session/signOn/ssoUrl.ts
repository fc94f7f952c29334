/*
 * Builds the address that starts a sign-on on the hosted pages, from the mode, the sign-on state
 * and the authorization application. The application supplies both the client id and the redirect
 * address, so whoever exchanges the code must use the same one. getSsoPageUrl also serves to tell
 * whether an address is still on those pages.
 */
import {
  getClientCredentials,
  getDefaultAuthorizationApplication,
  getRedirectUri,
} from '~/config/authorization';
import { getAppVersion } from '~/config/build';
import {
  SSO_LOGIN_URL,
  SSO_MODE,
  SSO_PLATFORM,
  SSO_SIGN_UP_URL,
  type SsoMode,
} from '~/config/codes/signOn';
import { getLocale } from '~/config/translate';
import { getPlatform, isMobileApp } from '~/platform/platformId';
import { getPlugin } from '~/platform/shell';
import { encodeBase64Url } from './ssoState';

const PLATFORM_NAMES = {
  android: SSO_PLATFORM.android,
  ios: SSO_PLATFORM.ios,
  browser: SSO_PLATFORM.web,
} as const;

interface SsoUrlOptions {
  mode: SsoMode;
  ssoState: string;
  authorizationApplication?: string;
  campaign?: string | undefined;
  source?: string;
}

export function getSsoPageUrl(mode: SsoMode): string {
  return mode === SSO_MODE.login ? SSO_LOGIN_URL : SSO_SIGN_UP_URL;
}

/** The address of the hosted page that signs the parent in and comes back with a code. */
export function buildSsoUrl({
  mode,
  ssoState,
  authorizationApplication = getDefaultAuthorizationApplication(),
  campaign,
  source = 'Parent Device',
}: SsoUrlOptions): string {
  // Must stay within Latin-1, as btoa in encodeBase64Url throws on characters beyond it. Without a
  // Device plugin, JSON.stringify drops the undefined version.
  const details = {
    source_platform: PLATFORM_NAMES[getPlatform()] ?? SSO_PLATFORM.web,
    source_details: getAppVersion(),
    source_os_version: getPlugin('Device')?.version,
    source_touchpoint: source,
  };
  const encode = encodeURIComponent;
  // conf is plain Base64, whose '+', '/' and '=' need the percent-encoding; an empty campaign adds
  // no parameter.
  return [
    `${getSsoPageUrl(mode)}?locale=${getLocale()}`,
    'response_type=code',
    `state=${encode(ssoState)}`,
    `client_id=${encode(getClientCredentials(authorizationApplication).client_id)}`,
    `redirect_uri=${encode(getRedirectUri(authorizationApplication))}`,
    `details=${encode(encodeBase64Url(JSON.stringify(details)))}`,
    `conf=${encode(btoa(JSON.stringify({ showBackButton: isMobileApp() })))}`,
    ...(campaign ? [`campaign=${encode(campaign)}`] : []),
  ].join('&');
}
