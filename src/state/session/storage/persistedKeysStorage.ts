import { isTestEnvironment } from '~/config/build';
import { reportError } from '~/platform/report';

/** What survives a restart, in the order in which it is written. */
export const PERSISTED_KEYS = [
  'welcomeModalShown',
  'authorizationApplication',
  'accessToken',
  'refreshToken',
  'parentDeviceId',
  'installationTs',
  'sessionStartTs',
  'appRateRateTs',
  'appRateFeedbackTs',
  'appRateRemindMeLaterTs',
  'lastAppVersion',
  'lastPushPermission',
  'lastRegistrationId',
  'panicRulesTourShown',
  'externalNavigationAccepted',
  'lastInteractionTs',
  'appOnboardingFinished',
  'track',
  'userClosedSmartAppBanner',
  'parentAppStandaloneConfirmed',
  'lockState',
  'onboardingTokenData',
  'onboardingLiveActivityLastSuccessfulUpdateAt',
  'smartAlertsAiDisclaimerShownProfileUids',
  'state',
] as const;
export type PersistedKey = (typeof PERSISTED_KEYS)[number];

/**
 * The sign-on that a parent is on the way back from must outlive the clearing before it, and a banner
 * that was closed stays closed.
 */
export const KEPT_PERSISTED_KEYS: readonly PersistedKey[] = ['state', 'userClosedSmartAppBanner'];

/** Absent while empty, so that no token's place shows in storage. */
const TOKEN_KEYS: ReadonlySet<PersistedKey> = new Set(['accessToken', 'refreshToken']);

export type PersistedItems = Readonly<Partial<Record<PersistedKey, string>>>;

let isFailureReported = false;

/** Storage may be full or forbidden. The app then goes on from memory, and says so once. */
function withStorage<T>(run: (storage: Storage) => T): T | undefined {
  try {
    return run(globalThis.localStorage);
  } catch (error) {
    if (!isFailureReported) reportError(error, { tags: { local_storage: 'unavailable' } });
    isFailureReported = true;
    return undefined;
  }
}

function readKeys(storage: Storage, keys: readonly PersistedKey[]): PersistedItems {
  return Object.fromEntries(
    keys.flatMap((key) => {
      const value = storage.getItem(key);
      return value === null ? [] : [[key, value]];
    }),
  );
}

/** Gives nothing when storage cannot be read, which is not the same as an empty one. */
export function readPersistedItems(): PersistedItems | undefined {
  return withStorage((storage) => readKeys(storage, PERSISTED_KEYS));
}

/** The names under which early versions of the apps kept their session. */
const EARLY_KEYS: Readonly<Record<string, PersistedKey>> = {
  refresh_token: 'refreshToken',
  access_token: 'accessToken',
  parent_device_id: 'parentDeviceId',
};

/** Keeps a parent signed in whose app comes from an early version. */
export function adoptEarlyKeys(): void {
  withStorage((storage) => {
    for (const [early, key] of Object.entries(EARLY_KEYS)) {
      const value = storage.getItem(early);
      if (value && !storage.getItem(key)) storage.setItem(key, value);
    }
  });
}

export function writePersistedItems(items: PersistedItems, before: PersistedItems): void {
  withStorage((storage) => {
    for (const key of PERSISTED_KEYS) {
      const value = items[key] ?? '';
      // The parent may have been at another tab since.
      if (key === 'lastInteractionTs' && value === before[key] && storage.getItem(key)) continue;
      if (value === '' && TOKEN_KEYS.has(key)) storage.removeItem(key);
      else storage.setItem(key, value);
    }
  });
}

/** For what only the next start reads. */
export function readStoredText(key: string): string | null {
  return withStorage((storage) => storage.getItem(key)) ?? null;
}

export function storeText(key: string, text: string): void {
  withStorage((storage) => storage.setItem(key, text));
}

/** Removes what any part of the app has stored. */
export function clearStorage(): void {
  if (isTestEnvironment()) return;
  withStorage((storage) => {
    const kept = readKeys(storage, KEPT_PERSISTED_KEYS);
    storage.clear();
    for (const [key, value] of Object.entries(kept)) storage.setItem(key, value);
  });
}
