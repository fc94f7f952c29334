import { getAccount } from '~/state/account/accountSelectors';
import { fetchAccount, fetchParentsOfFamily } from '~/state/account/accountThunks';
import { loadFeatures } from '~/state/account/features/featuresThunks';
import { applyLocale } from '~/state/account/localeThunks';
import { fetchAccountOptions } from '~/state/account/options/accountOptionsThunks';
import { fetchSharedAccountOptions } from '~/state/account/options/sharedOptionsThunks';
import type { AppThunk } from '~/state/core/rootState';
import { fetchDeviceList, fetchDevices } from '~/state/devices/devicesThunks';
import {
  fetchParentDevices,
  introduceParentDevice,
} from '~/state/devices/parentDevice/parentDeviceThunks';
import { requestProfilePictures } from '~/state/profiles/picturesSlice';
import { fetchAllProfileOptions } from '~/state/profiles/profileOptionsThunks';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { fetchSchoolInfo } from '~/state/school/schoolInfoThunks';
import { receiveData, requestFetchData, setIsDataFetched } from '~/state/session/appSlice';

/** Every request starts as soon as what it needs is there, so that few wait for others. */
function loadChildren(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    await dispatch(fetchProfiles());
    // Nobody waits for a school's name and logo.
    void dispatch(fetchSchoolInfo());
    await dispatch(fetchAllProfileOptions());
  };
}

function loadOptions(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    await dispatch(fetchAccountOptions());
    // Only the account's settings show it, and they ask again where this fails.
    dispatch(fetchParentsOfFamily()).catch(() => undefined);
  };
}

/** What every screen relies on: who the parent is, the children, and what was chosen before. */
export function loadInitialData(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    dispatch(requestFetchData());
    try {
      await dispatch(fetchAccount());
      const isLoaded = Promise.all([
        dispatch(applyLocale(getAccount(getState()).locale)),
        dispatch(loadChildren()),
        dispatch(loadOptions()),
        dispatch(fetchDeviceList()),
        dispatch(loadFeatures()),
        dispatch(fetchSharedAccountOptions()),
      ]);
      // Asked for last, as nobody waits for these.
      void dispatch(introduceParentDevice());
      dispatch(fetchParentDevices()).catch(() => undefined);
      dispatch(requestProfilePictures({ purgeCache: true }));
      await isLoaded;
    } finally {
      dispatch(receiveData());
    }
    dispatch(setIsDataFetched(true));
    // The first screen shows no settings of devices. A page that does asks again where this fails.
    dispatch(fetchDevices()).catch(() => undefined);
  };
}
