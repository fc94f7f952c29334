import { api } from '~/api/client';
import { isBrowser } from '~/platform/platformId';
import type { AppThunk } from '~/state/core/rootState';
import {
  receiveParentDevices,
  requestParentDevices,
  requestParentDevicesError,
} from './parentDeviceSlice';

export function fetchParentDevices(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestParentDevices());
    try {
      dispatch(receiveParentDevices(await api.parentDevices.get()));
    } catch (error) {
      dispatch(requestParentDevicesError());
      throw error;
    }
  };
}

/** Only a phone has a record of its own at the service, so a browser never loads what keeps it. */
export function changeThisPhone(
  change: 'introduceParentDevice' | 'removeParentDevice',
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    if (!isBrowser()) await dispatch((await import('./thisPhoneThunks'))[change]());
  };
}
