import { api } from '~/api/client';
import { wait } from '~/config/async/timers';
import { getAppVersion } from '~/config/build';
import {
  Flag,
  isEvaluating,
  setCustomBooleanProperty,
  setCustomNumberProperty,
  setCustomStringProperty,
  unfreeze,
} from '~/config/flags/flagClient';
import {
  fetchFeatureFlags,
  setFlagDownloadHandler,
  whenFlagsWereTried,
} from '~/config/flags/flagDownload';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { tenant } from '~/config/tenant';
import { extractVersionNumber } from '~/config/text/versions';
import { setReportTags } from '~/observers/crashReports/reportTags';
import { isTrackingDisabledByQuery } from '~/observers/trackingGates';
import { getPlatform } from '~/platform/platformId';
import { getAccount, getAccountId, getAccountOptionFlags } from '~/state/account/accountSelectors';
import { updateAccountOptionsFlags } from '~/state/account/accountSlice';
import { FLAG_TAG_PREFIX } from '~/state/account/options/accountOptionsRecord';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { readServiceTime } from '~/state/core/serviceTime';
import { getPersistentStorageItem } from '~/state/session/storage/persistedKeysSlice';
import { setFlags } from './flagsSlice';

const WAIT_LIMIT_MS = 3_000;

/** What each flag answers now, by the name under which reports and the service know it. */
function getFlagTags(): Record<string, string> {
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
    if (!isEvaluating() || !getAccountId(getState())) return;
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
    setReportTags(getFlagTags());
    void dispatch(saveFlagTags());
    dispatch(setFlags());
  };
}

/** Settles when the flags are there or can't be had, which then has been reported. */
export function downloadFeatureFlags(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    setFlagDownloadHandler(() => dispatch(publishFeatureFlags()));
    await fetchFeatureFlags().catch(() => {});
  };
}

/** Fetches the flags anew, as they may have changed while the app was in the background. */
export function refreshFeatureFlags(): AppThunk<Promise<void>> {
  return (dispatch) => {
    fetchFeatureFlags.invalidate();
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
  setCustomNumberProperty('accountCreationDateTimestamp', readServiceTime(account.created));
  setCustomStringProperty('tenantName', tenant.tenant.common.tenant.name);
  setCustomStringProperty('version', extractVersionNumber(getAppVersion()));
  setCustomStringProperty('variant', 'default');
  setCustomStringProperty('platform', getPlatform());
  setCustomStringProperty('track', getPersistentStorageItem(state, 'track'));
  setCustomBooleanProperty('googlePlayServicesEnabled', true);
  setCustomBooleanProperty('isLoggedFromAdmin', isTrackingDisabledByQuery());
}

/** Waits a moment for the flags; from then on they answer for the account that is signed in. */
export function targetFeatureFlags(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    void dispatch(downloadFeatureFlags());
    await Promise.race([whenFlagsWereTried(), wait(WAIT_LIMIT_MS)]);
    setFlagTargetingProperties(getState());
    unfreeze();
  };
}

/** The same, and tells everybody who goes by them. */
export function activateFeatureFlags(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    await dispatch(targetFeatureFlags());
    dispatch(publishFeatureFlags());
  };
}
