/*
 * Loads the data in stages, because later requests wait for earlier ones: the account comes first,
 * then five requests side by side, and fetchAllProfileOptions only once fetchProfiles is done. The
 * multiparent flag costs a further request only if neither selector finds what it looks for in the
 * state.
 */
import { fetchAccountOptions } from '~/state/account/accountOptionsThunks';
import {
  fetchAccount,
  fetchMasterAccountData,
  fetchMultiparentFeatureFlag,
} from '~/state/account/accountThunks';
import {
  hasMasterAccount,
  isMultiparentFeatureFlagEnabledInOptions,
} from '~/state/account/accountSelectors';
import { fetchSharedAccountOptions } from '~/state/account/sharedOptionsThunks';
import type { AppThunk } from '~/state/core/rootState';
import { fetchParentDevices } from '~/state/devices/parentDeviceThunks';
import { fetchAllProfileOptions } from '~/state/profiles/profileOptionsThunks';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { receiveData, requestFetchData, setIsDataFetched } from './appSlice';

/** What every screen relies on: who the parent is, the children, and what was chosen before. */
export function loadInitialData(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    dispatch(requestFetchData());
    try {
      await dispatch(fetchAccount());
      await Promise.all([
        dispatch(fetchAccountOptions()),
        dispatch(fetchSharedAccountOptions()),
        dispatch(fetchProfiles()),
        dispatch(fetchParentDevices()),
        dispatch(fetchMasterAccountData()),
      ]);
      await dispatch(fetchAllProfileOptions());
      const isFlagKnown = isMultiparentFeatureFlagEnabledInOptions(getState());
      if (!hasMasterAccount(getState()) && !isFlagKnown) {
        await dispatch(fetchMultiparentFeatureFlag());
      }
    } finally {
      // Runs after a failure as well, so what requestFetchData began is closed either way. The
      // error still reaches the caller, and setIsDataFetched is then left out.
      dispatch(receiveData());
    }
    dispatch(setIsDataFetched(true));
  };
}
