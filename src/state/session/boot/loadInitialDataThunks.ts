import { holdBackUntil } from '~/api/queue';
import { getAccount } from '~/state/account/accountSelectors';
import { fetchAccount, fetchParentsOfFamily } from '~/state/account/accountThunks';
import { loadFeatures } from '~/state/account/features/featuresThunks';
import { applyLocale } from '~/state/account/localeThunks';
import { fetchAccountOptions } from '~/state/account/options/accountOptionsThunks';
import { fetchSharedAccountOptions } from '~/state/account/options/sharedOptionsThunks';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { fetchDeviceList, fetchDevices } from '~/state/devices/devicesThunks';
import {
  changeThisPhone,
  fetchParentDevices,
} from '~/state/devices/parentDevice/parentDevicesThunks';
import { fetchFirstStatuses } from '~/state/profiles/firstStatusesThunks';
import { requestProfilePictures } from '~/state/profiles/picturesSlice';
import { fetchAllProfileOptions } from '~/state/profiles/profileOptionsThunks';
import { getCurrentProfileId } from '~/state/profiles/profileSelectors';
import { requestProfileStatus } from '~/state/profiles/profileStatusSlice';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { fetchSchoolInfo } from '~/state/school/schoolInfoThunks';
import { receiveData, requestFetchData, setIsDataFetched } from '~/state/session/appSlice';

function isOnChildPage(state: RootState): boolean {
  return getCurrentProfileId(state) !== null;
}

/** Over a slow line, a child's page would else begin to ask only when all else is there. */
function askAheadForChild(whenChildrenAreKnown: Promise<unknown>): AppThunk<Promise<unknown>> {
  return async (dispatch) => {
    // The statuses follow the children by themselves. Until then, nobody may pass for active.
    dispatch(requestProfileStatus());
    const [{ askAhead }] = await Promise.all([
      import('~/state/childPages/loadChildThunks'),
      whenChildrenAreKnown,
    ]);
    return dispatch(askAhead());
  };
}

/** Every request starts as soon as what it needs is there, so that few wait for others. */
function loadChildren(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const isShared = isOnChildPage(getState());
    const profiles = dispatch(fetchProfiles({ isShared }));
    if (isShared) holdBackUntil(dispatch(askAheadForChild(profiles)).catch(() => undefined));
    else void dispatch(fetchFirstStatuses());
    await profiles;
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
      void dispatch(changeThisPhone('introduceParentDevice'));
      dispatch(fetchParentDevices()).catch(() => undefined);
      dispatch(requestProfilePictures({ purgeCache: true }));
      await isLoaded;
    } finally {
      dispatch(receiveData());
    }
    dispatch(setIsDataFetched(true));
    // The first screen shows no settings of devices. A page that does asks again where this fails,
    // and a child's page asks once it has said what holds now.
    if (!isOnChildPage(getState())) dispatch(fetchDevices()).catch(() => undefined);
  };
}
