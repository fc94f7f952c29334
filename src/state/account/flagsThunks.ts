import { api } from '~/api/client';
import { oncePromise } from '~/config/async/promises';
import { retryWhileOnline } from '~/config/async/retry';
import { delayedCall } from '~/config/async/timers';
import { getAppVersion } from '~/config/build';
import {
  Flag,
  isFrozen,
  register,
  setCustomBooleanProperty,
  setCustomNumberProperty,
  setCustomStringProperty,
  setup,
  unfreeze,
} from '~/config/flags/flagClient';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { tenant } from '~/config/tenant';
import { extractVersionNumber } from '~/config/text/versions';
import { isTrackingDisabledByQuery } from '~/observers/trackingGates';
import { awaitOnline, isOnline } from '~/platform/connection';
import { getPlatform } from '~/platform/platformId';
import { reportError } from '~/platform/report';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { getPersistentStorageItem } from '~/state/session/persistedKeysSlice';
import { FLAG_TAG_PREFIX } from './accountOptionsRecord';
import { getAccount, getAccountId, getAccountOptionFlags } from './accountSelectors';
import { updateAccountOptionsFlags } from './accountSlice';
import { setFlags } from './flagsSlice';

const APPLICATION = 'parents-app';
const RETRIES = 4;
const RETRY_DELAY_MS = 3_000;
const WAIT_LIMIT_MS = 3_000;

const { cdn: configUrl, passphrase } = tenant.shared.common.feature_flags_platform;

/** What each flag answers now, by the name under which reports and the service know it. */
export function getFlagTags(): Record<string, string> {
  return Object.fromEntries(
    Object.entries(FEATURE_FLAG_REGISTRY).map(([key, flag]) => [
      `${FLAG_TAG_PREFIX}_${key}`,
      String(flag instanceof Flag ? flag.isEnabled() : flag.getValue()),
    ]),
  );
}

/** Has the service remember for this account what its flags answer. */
function saveFlagTags(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Defaults say nothing about the account, and must not replace what is known of it.
    if (isFrozen() || !getAccountId(getState())) return;
    const tags = getFlagTags();
    const saved = getAccountOptionFlags(getState());
    if (Object.entries(tags).every(([name, value]) => saved[name] === value)) return;
    try {
      await api.options.post(tags);
      dispatch(updateAccountOptionsFlags(tags));
    } catch {
      // The flags still differ, so the next document tries again.
    }
  };
}

function publishFeatureFlags(): AppThunk {
  return (dispatch) => {
    void dispatch(saveFlagTags());
    dispatch(setFlags());
  };
}

let publish = () => {};

function reportFailure({ message }: Error): void {
  const connection = isOnline() ? 'is available' : 'is not available';
  reportError(
    new Error(`The internet connection ${connection}, error download feature flags: ${message}`),
  );
}

const download = oncePromise(() => {
  register(FEATURE_FLAG_REGISTRY);
  return retryWhileOnline({
    retries: RETRIES,
    delay: RETRY_DELAY_MS,
    condition: isOnline,
    awaitTo: awaitOnline,
    action: () =>
      setup(APPLICATION, {
        configUrl,
        passphrase,
        queryParams: { t: String(Date.now()) },
        configurationFetchedHandler: () => publish(),
      }),
    onError: (error) => {
      reportFailure(error);
      throw error;
    },
  });
});

/** Fetches the flags once for all who ask. A failure has been reported when it comes out. */
export function downloadFeatureFlags(): AppThunk<Promise<void>> {
  return (dispatch) => {
    publish = () => dispatch(publishFeatureFlags());
    return download();
  };
}

/** Fetches the flags anew, as they may have changed while the app was in the background. */
export function refreshFeatureFlags(): AppThunk<Promise<void>> {
  return (dispatch) => {
    download.invalidate();
    return dispatch(downloadFeatureFlags());
  };
}

/** Tells the flags whom they answer for. */
function setFlagTargetingProperties(state: RootState): void {
  const account = getAccount(state);
  setCustomStringProperty('accountEmail', account.email);
  setCustomStringProperty('accountIdAsString', account.id ? String(account.id) : '');
  setCustomStringProperty('accountUid', account.uid.toLowerCase());
  setCustomStringProperty('accountCountry', account.country);
  setCustomStringProperty('accountLocale', account.locale);
  setCustomNumberProperty('accountCreationDateTimestamp', Date.parse(account.created));
  setCustomStringProperty('tenantName', tenant.tenant.common.tenant.name);
  setCustomStringProperty('version', extractVersionNumber(getAppVersion()));
  setCustomStringProperty('variant', 'default');
  setCustomStringProperty('platform', getPlatform());
  setCustomStringProperty('track', getPersistentStorageItem(state, 'track'));
  setCustomBooleanProperty('googlePlayServicesEnabled', true);
  setCustomBooleanProperty('isLoggedFromAdmin', isTrackingDisabledByQuery());
}

/** Waits a moment for the flags; from then on they answer for the account that is signed in. */
export function activateFeatureFlags(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const downloaded = dispatch(downloadFeatureFlags()).catch(() => {});
    await Promise.race([downloaded, delayedCall(WAIT_LIMIT_MS, () => {})]);
    setFlagTargetingProperties(getState());
    unfreeze();
    dispatch(publishFeatureFlags());
  };
}
