import {
  getClientCredentials,
  getDefaultAuthorizationApplication,
  getRedirectUri,
} from '~/config/authorization';
import { AUTHORIZATION_APPLICATION } from '~/config/codes/signOn';
import { LAUNCH_KIND, type LaunchParams } from '~/config/launchQuery';
import { isBrowser } from '~/platform/platformId';
import type { AppThunk } from '~/state/core/rootState';

export type SessionStart = AppThunk<Promise<void>>;

/** How a session begins, by what the launch brings along. */
export interface SessionStrategy {
  fromAuthCode: (launch: LaunchParams) => SessionStart;
  fromAccessTokens: (launch: LaunchParams) => SessionStart;
  resumeSession: () => SessionStart;
}

/** A parameter that was given once and with a value; else an empty text. */
export function getLaunchText(launch: LaunchParams, name: string): string {
  const value = launch[name];
  return typeof value === 'string' ? value : '';
}

/** Whether the page comes back from the hosted sign-in, as opposed to a code handed over plainly. */
export function isWebSsoCallback(launch: LaunchParams): boolean {
  return isBrowser() && launch.kind === LAUNCH_KIND.authCode && launch.state !== '';
}

export function authorizationCodeGrant(launch: LaunchParams) {
  const application = isWebSsoCallback(launch)
    ? AUTHORIZATION_APPLICATION.web
    : getDefaultAuthorizationApplication();
  const grant = {
    grant_type: 'authorization_code',
    code: launch.authorizationCode ?? '',
    redirect_uri: getRedirectUri(application),
    ...getClientCredentials(application),
  } as const;
  return { application, grant };
}
