import { createAction } from '@reduxjs/toolkit';
import { serviceNow } from '~/config/dates/serviceClock';
import { createReducer } from '~/state/core/createReducer';
import { caseReducersOf } from '~/state/core/caseReducers';
import { DeviceRecord, type JoinedDevicePayload } from './deviceRecord';

type FlagByProfile = Readonly<Partial<Record<string, boolean>>>;

export interface DevicesState {
  /** Ids of the account's devices, in the order of the last answer. */
  readonly result: readonly number[];
  readonly isFetching: boolean;
  readonly isUpdatingAssignedProfile: boolean;
  /** When each device was last asked for its location, by device uid, in milliseconds. */
  readonly locationRequested: Readonly<Partial<Record<string, number>>>;
  readonly lastUpdated: number | undefined;
  readonly isLocationRequestDisabled: FlagByProfile;
  readonly isLocationRequestFetching: FlagByProfile;
}

export const requestDevices = createAction('REQUEST_DEVICES');
export const requestDevicesError = createAction('REQUEST_DEVICES_ERROR');
export const receiveDevices = createAction(
  'RECEIVE_DEVICES',
  (devices: readonly JoinedDevicePayload[]) => ({
    payload: {
      result: devices.map(({ id }) => id),
      records: {
        devices: Object.fromEntries(
          devices.map((device) => [device.id, DeviceRecord.fromPayload(device)]),
        ),
      },
    },
    meta: { receivedAt: serviceNow() },
  }),
);
/** The device's record stays until whoever removed it is done with it. */
export const deviceRemoved = createAction('REMOVE_DEVICE', (deviceId: number) => ({
  payload: deviceId,
  meta: { receivedAt: serviceNow() },
}));

/** A device was asked where it is. */
export const locationRequested = createAction<{
  deviceUId: string;
  /** In milliseconds. */
  currentTime: number;
  profileId: number;
}>('UPDATE_LOCATION_REQUESTED');
export const setLocationRequestDisabled = createAction(
  'UPDATE_LOCATION_REQUEST_DISABLED',
  (profileId: number, value: boolean) => ({ payload: { profileId, value } }),
);
export const setLocationRequestFetching = createAction(
  'UPDATE_LOCATION_REQUEST_FETCHING',
  (profileId: number, value: boolean) => ({ payload: { profileId, value } }),
);

export const requestUpdateAssignedProfile = createAction('REQUEST_UPDATE_ASSIGNED_PROFILE');
export const requestUpdateAssignedProfileError = createAction(
  'REQUEST_UPDATE_ASSIGNED_PROFILE_ERROR',
);
export const receiveUpdateAssignedProfile = createAction('RECEIVE_UPDATE_ASSIGNED_PROFILE');

const defaultState: DevicesState = {
  result: [],
  isFetching: false,
  isUpdatingAssignedProfile: false,
  locationRequested: {},
  lastUpdated: undefined,
  isLocationRequestDisabled: {},
  isLocationRequestFetching: {},
};
const { assign } = caseReducersOf<DevicesState>();

export const devicesReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestDevices, assign({ isFetching: true }))
    .addCase(requestDevicesError, assign({ isFetching: false }))
    .addCase(receiveDevices, (state, { payload, meta }) => ({
      ...state,
      isFetching: false,
      lastUpdated: meta.receivedAt,
      result: payload.result,
    }))
    .addCase(deviceRemoved, (state, { payload }) => ({
      ...state,
      isFetching: false,
      result: state.result.filter((id) => id !== payload),
    }))
    .addCase(locationRequested, (state, { payload: { deviceUId, currentTime } }) => ({
      ...state,
      locationRequested: { ...state.locationRequested, [deviceUId]: currentTime },
    }))
    .addCase(setLocationRequestDisabled, (state, { payload: { profileId, value } }) => ({
      ...state,
      isLocationRequestDisabled: { ...state.isLocationRequestDisabled, [profileId]: value },
    }))
    .addCase(setLocationRequestFetching, (state, { payload: { profileId, value } }) => ({
      ...state,
      isLocationRequestFetching: { ...state.isLocationRequestFetching, [profileId]: value },
    }))
    .addCase(requestUpdateAssignedProfile, assign({ isUpdatingAssignedProfile: true }))
    .addCase(requestUpdateAssignedProfileError, assign({ isUpdatingAssignedProfile: false }))
    .addCase(receiveUpdateAssignedProfile, assign({ isUpdatingAssignedProfile: false }));
});
