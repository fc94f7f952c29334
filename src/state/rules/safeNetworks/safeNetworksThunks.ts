import { CACHE_TTL_3S } from '~/api/cache';
import { api } from '~/api/client';
import { decamelizeKeys } from '~/config/text/keyCase';
import { translate } from '~/config/translate';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick } from '~/observers/track';
import { reportError } from '~/platform/report';
import type { AppThunk } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import { lookAgain } from '~/state/core/saving/changeSurely';
import { startReading } from '~/state/core/saving/readingThunks';
import { createSaving } from '~/state/core/saving/savingThunks';
import { showToast, TOAST_ICON_WARNING } from '~/state/navigation/toasts/toastSlice';
import { getProfileOrEmpty, getProfilesWithDevice } from '~/state/profiles/profileSelectors';
import { getSafeNetworkSettings, hasProfileSafeNetworkStatus } from './safeNetworkSelectors';
import { SafeNetworkSettingsRecord } from './safeNetworkSettingsRecord';
import {
  receiveSafeNetworkSettings,
  safeNetworkSettingsError,
  safeNetworkSettingsLoaded,
  safeNetworkSettingsLoading,
} from './safeNetworksSlice';

type Changes = Partial<
  Pick<SafeNetworkSettingsRecord, 'disableProtectionInSafeNetwork' | 'isCampaignDismissed'>
>;

function tellFailure(error: unknown): AppThunk {
  return (dispatch) => {
    const texts = [translate('Something went wrong.'), translate('Please try again.')];
    dispatch(showToast(texts, TOAST_ICON_WARNING));
    reportError(error);
  };
}

/** What differs from anything that the service may have got from here: another parent may have set the rest. */
function findChanges(
  settings: SafeNetworkSettingsRecord,
  earlier: readonly SafeNetworkSettingsRecord[],
): Changes {
  const { disableProtectionInSafeNetwork, isCampaignDismissed } = settings;
  const isChanged = (name: keyof Changes) =>
    earlier.some((other) => other[name] !== settings[name]);
  return {
    ...(isChanged('disableProtectionInSafeNetwork') && {
      disableProtectionInSafeNetwork,
    }),
    ...(isChanged('isCampaignDismissed') && { isCampaignDismissed }),
  };
}

const settingsSaving = createSaving<SafeNetworkSettingsRecord, string>({
  name: 'SAFE_NETWORKS',
  answer: 'safeNetworks',
  read: getSafeNetworkSettings,
  show: (settings, profileUid) => receiveSafeNetworkSettings(profileUid, settings),
  send: (settings, profileUid, earlier) => async () => {
    const changes = decamelizeKeys(findChanges(settings, earlier));
    const read = () => api.safeNetworksSettings.get({ profileUid });
    const answer = await api.safeNetworksSettings
      .patch({ profileUid }, changes)
      .catch(lookAgain(read, (saved) => sameValue({ ...saved, ...changes }, saved)))
      .finally(() => api.safeNetworksSettings.removeCache());
    const { isEligibleForOptInCampaign } = SafeNetworkSettingsRecord.fromPayload(answer);
    return (shown) => ({ ...shown, isEligibleForOptInCampaign });
  },
  tellFailure,
});

/** Shows the change at once. False when the service refused: the old settings are back, and told. */
function updateSettings(profileUid: string, changes: Changes): AppThunk<Promise<boolean>> {
  return (dispatch) =>
    dispatch(settingsSaving.save(profileUid, (settings) => ({ ...settings, ...changes }))).then(
      () => true,
      () => false,
    );
}

export function fetchSafeNetworkSettings(profileUid: string): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const keepChanges = startReading('safeNetworks');
    const answer = await api.safeNetworksSettings.withCache(CACHE_TTL_3S).get({ profileUid });
    if (typeof answer?.disable_protection_in_safe_network !== 'boolean') {
      api.safeNetworksSettings.removeCache();
      throw new Error('The service did not tell the settings for safe networks');
    }
    const settings = SafeNetworkSettingsRecord.fromPayload(answer);
    dispatch(keepChanges(receiveSafeNetworkSettings(profileUid, settings)));
  };
}

/** Only for a child whose devices have met such a network. */
export function fetchSafeNetworkSettingsIfNeeded(
  profileId: string | number,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (!hasProfileSafeNetworkStatus(getState(), profileId)) return;
    await dispatch(fetchSafeNetworkSettings(getProfileOrEmpty(getState(), profileId).uid));
  };
}

/** For the list of all children; a failure is told, and kept in the state. */
export function fetchAllSafeNetworkSettings(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    dispatch(safeNetworkSettingsLoading());
    const uids = getProfilesWithDevice(getState()).map(({ uid }) => uid);
    try {
      await Promise.all(uids.map((uid) => dispatch(fetchSafeNetworkSettings(uid))));
      dispatch(safeNetworkSettingsLoaded());
    } catch (error) {
      dispatch(safeNetworkSettingsError());
      dispatch(tellFailure(error));
    }
  };
}

/** Whether a child's protection rests while a device is in a network that protects by itself. */
export function setDisableProtectionInSafeNetwork(
  profileUid: string,
  isDisabled: boolean,
): AppThunk<Promise<boolean>> {
  return async (dispatch) => {
    const isSaved = await dispatch(
      updateSettings(profileUid, { disableProtectionInSafeNetwork: isDisabled }),
    );
    const options = { enabled: isDisabled, profileUid };
    trackButtonClick(GenericPageNames.Account, ButtonNames.SafeNetworkToggle, format({ options }));
    return isSaved;
  };
}

export function dismissSafeNetworkCampaign(profileUid: string): AppThunk<Promise<boolean>> {
  return updateSettings(profileUid, { isCampaignDismissed: true });
}
