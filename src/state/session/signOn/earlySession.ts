import { api, createApi, type Answers } from '~/api/client';
import type { TokenPayload } from '~/api/payloads/tokens';
import { getClientCredentials } from '~/config/authorization';
import { AUTHORIZATION_APPLICATION } from '~/config/codes/signOn';
import { LAUNCH_KIND, parseLaunchQuery } from '~/config/launchQuery';
import { SESSION_INACTIVITY_TIMEOUT_MS } from '~/config/screens/timings';
import { AccountRecord } from '~/state/account/accountRecord';
import { readKeptAccount, setApiAccount } from '~/state/account/apiAccount';
import { isIdleTooLong } from '~/state/session/lock/idle';
import { readPersistedItems } from '~/state/session/storage/persistedKeysStorage';
import { isSignOutPending } from '~/state/session/storage/signOutMark';

/** What the start of a session asks for, by the time that it does. */
interface EarlySession {
  readonly application: string;
  readonly token: Promise<TokenPayload>;
  readonly answers: Answers;
}

let early: EarlySession | undefined;
let askedForFamily: Promise<void> = Promise.resolve();

function requestToken(application: string): Promise<TokenPayload> {
  return api.accessCookieToken.post({
    grant_type: 'refresh_token',
    ...getClientCredentials(application),
  });
}

/**
 * Has a client of its own ask for what every first screen needs. The app's client starts clean.
 * Whoever asks in earnest deals with a failure.
 */
async function askForFamily({ application, token, answers }: EarlySession): Promise<void> {
  const { access_token: accessToken } = await token;
  // Only now, as that answer has told the time.
  const lastInteraction = readPersistedItems()?.lastInteractionTs ?? '';
  if (isIdleTooLong(SESSION_INACTIVITY_TIMEOUT_MS, lastInteraction)) return;
  const client = createApi(api.getBaseUrl(), answers);
  const clientCredentials = getClientCredentials(application);
  client.setGlobals({ tokens: { accessToken }, clientCredentials });
  client.disableTokenRefresh();
  const me = client.me.get();
  // Should somebody else be signed in by now, nobody asks the app's client for these addresses.
  setApiAccount(readKeptAccount() ?? AccountRecord.fromPayload(await me), client);
  const { profiles, options, devices, features, sharedAccountOptions, parentDevices } = client;
  // A child's page has more urgent questions than the badges.
  const statuses = window.location.hash.startsWith('#/profiles/') ? [] : [client.profileStatuses];
  const calls = [
    profiles,
    ...statuses,
    options,
    devices,
    features,
    sharedAccountOptions,
    parentDevices,
  ];
  for (const call of [me, ...calls.map((endpoint) => endpoint.get())]) call.catch(() => undefined);
}

/**
 * Asks who is signed in, and for the family, while the browser still reads the rest of the app: on a
 * slow phone that takes longer than the answers. Any start but a plain one goes its own way.
 */
export function startSessionEarly(): void {
  const { search, hash } = window.location;
  const isPlainStart =
    parseLaunchQuery(search).kind === LAUNCH_KIND.none && !hash.startsWith('#/logout');
  if (!api.isCookieAuthPlatform() || !isPlainStart || isSignOutPending()) return;
  const { authorizationApplication, parentDeviceId } = readPersistedItems() ?? {};
  if (parentDeviceId) api.setParentDeviceId(parentDeviceId);
  const application = authorizationApplication || AUTHORIZATION_APPLICATION.web;
  early = { application, token: requestToken(application), answers: new Map() };
  askedForFamily = askForFamily(early).catch(() => undefined);
}

/** Settles once the service knows what the first screen needs, as far as that is asked for early. */
export function whenFamilyIsAskedFor(): Promise<void> {
  return askedForFamily;
}

interface CookieSession {
  readonly accessToken: string;
  /** What has been asked for with it. */
  readonly answers: Answers;
}

/** An access token of the session that the cookie holds. */
export async function openCookieSession(application: string): Promise<CookieSession> {
  const started = early?.application === application ? early : undefined;
  early = undefined;
  const { access_token } = await (started?.token ?? requestToken(application));
  return { accessToken: access_token, answers: started?.answers ?? new Map() };
}
