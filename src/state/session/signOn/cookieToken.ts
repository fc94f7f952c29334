import { api } from '~/api/client';
import type { TokenPayload } from '~/api/payloads/tokens';
import { getClientCredentials } from '~/config/authorization';
import { AUTHORIZATION_APPLICATION } from '~/config/codes/signOn';
import { LAUNCH_KIND, parseLaunchQuery } from '~/config/launchQuery';
import { readPersistedItems } from '~/state/session/storage/persistedKeysStorage';
import { isSignOutPending } from '~/state/session/storage/signOutMark';

interface EarlyRequest {
  readonly application: string;
  readonly answer: Promise<TokenPayload>;
}

let early: EarlyRequest | undefined;

function post(application: string): Promise<TokenPayload> {
  return api.accessCookieToken.post({
    grant_type: 'refresh_token',
    ...getClientCredentials(application),
  });
}

/**
 * Asks who is signed in while the browser still reads the rest of the app: on a slow phone, that
 * takes as long as the answer. Whatever else starts or ends a session goes its own way.
 */
export function askForCookieTokenEarly(): void {
  const { search, hash } = window.location;
  const isPlainStart =
    parseLaunchQuery(search).kind === LAUNCH_KIND.none && !hash.startsWith('#/logout');
  if (!api.isCookieAuthPlatform() || !isPlainStart || isSignOutPending()) return;
  const { authorizationApplication, parentDeviceId } = readPersistedItems() ?? {};
  if (parentDeviceId) api.setParentDeviceId(parentDeviceId);
  const application = authorizationApplication || AUTHORIZATION_APPLICATION.web;
  const answer = post(application);
  // Whoever takes the answer deals with its failure.
  answer.catch(() => undefined);
  early = { application, answer };
}

/** An access token of the session that the cookie holds. */
export function requestCookieToken(application: string): Promise<TokenPayload> {
  const request = early;
  early = undefined;
  return request?.application === application ? request.answer : post(application);
}
