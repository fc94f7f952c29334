import { tenant } from '~/config/tenant';

export const API_ERROR_TYPE_TIMEOUT = 'timeout';
export const API_ERROR_TYPE_SERVER = '5xx';
export const API_ERROR_TYPE_CLIENT = '4xx';
export const API_ERROR_TYPE_UNAUTHORIZED = 'unauthorized';
export const API_ERROR_TYPE_ABORT = 'abort';
export const API_ERROR_TYPE_NETWORK = 'network';
export const API_ERROR_TYPE_UNKNOWN = 'unknown';
export type ApiErrorType =
  | typeof API_ERROR_TYPE_TIMEOUT
  | typeof API_ERROR_TYPE_SERVER
  | typeof API_ERROR_TYPE_CLIENT
  | typeof API_ERROR_TYPE_UNAUTHORIZED
  | typeof API_ERROR_TYPE_ABORT
  | typeof API_ERROR_TYPE_NETWORK
  | typeof API_ERROR_TYPE_UNKNOWN;

/** The OAuth applications that issue the app's tokens. */
export const AUTHORIZATION_APPLICATION = {
  standaloneAndroid: 'family-parent_only_app_android',
  standaloneIos: 'family-parent_only_app_ios',
  WebOrLegacyMobile: 'family-mobile',
  authorizationCode: 'family-authorization-code',
  web: 'family-parweb_auth_code',
} as const;
export type AuthorizationApplication =
  (typeof AUTHORIZATION_APPLICATION)[keyof typeof AUTHORIZATION_APPLICATION];

export const SSO_MODE = { signUp: 0, login: 1 } as const;
export type SsoMode = (typeof SSO_MODE)[keyof typeof SSO_MODE];

const SSO_BASE_URL = tenant.tenant.common.sso.uri;
export const SSO_LOGIN_URL = `${SSO_BASE_URL}login`;
export const SSO_SIGN_UP_URL = `${SSO_BASE_URL}sign-up`;

/** The hosted page asks the app to close the in-app browser by going to an address with this end. */
export const SSO_CLOSE_PATH = 'mobile/close';

export const SSO_ERROR = { invalidState: 'Invalid State', invalidCode: 'Invalid Code' } as const;

export const SSO_PLATFORM = { ios: 'iOS', web: 'Web', android: 'Android' } as const;

export const MAX_NAME_LENGTH = 40;
export const MAX_EMAIL_LENGTH = 235;
export const MAX_PASSWORD_LENGTH = 56;
export const MIN_PASSWORD_LENGTH = 8;
