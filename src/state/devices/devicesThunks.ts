import { CACHE_TTL_3S, cacheForever } from '~/api/cache';
import { api } from '~/api/client';
import type { AppThunk } from '~/state/core/rootState';
import { readNewest } from '~/state/core/saving/readingThunks';
import { joinDeviceDetails, joinKnownDetails } from './deviceDetailsThunks';
import { receiveDevices, requestDevices, requestDevicesError } from './devicesSlice';

function loadDevices({ withDetails = false, cache = CACHE_TTL_3S }): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const ask = async (): Promise<AppThunk> => {
      const devices = await api.devices.withCache(cache).get();
      const detailed =
        withDetails &&
        (await Promise.all(devices.map((device) => dispatch(joinDeviceDetails(device)))));
      // The bare list takes the details that are known when it is shown.
      const join = () => devices.map((device) => joinKnownDetails(getState(), device));
      return () => void dispatch(receiveDevices(detailed || join()));
    };
    dispatch(requestDevices());
    try {
      await dispatch(readNewest('devices', ask));
    } catch (error) {
      dispatch(requestDevicesError());
      throw error;
    }
  };
}

export function fetchDevices(): AppThunk<Promise<void>> {
  return loadDevices({ withDetails: true });
}

/** One request for all. What is known of each device's settings and options stays. */
export function fetchDeviceList(): AppThunk<Promise<void>> {
  return loadDevices({ withDetails: false });
}

/** Asks each device of the list that came last for its settings and options. */
export function fetchDeviceDetails(): AppThunk<Promise<void>> {
  return loadDevices({ withDetails: true, cache: cacheForever });
}
