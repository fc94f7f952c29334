/*
 * Holds two separate states: the record of this phone, and the list of all the parents' phones.
 * This phone is kept as the raw payload, while the list keeps ids only and its action carries the
 * full records beside them. Create, remove and list requests raise isFetching in their own state,
 * and the matching answer or failure lowers it again.
 */
import { createAction } from '@reduxjs/toolkit';
import { serviceNow } from '~/config/dates/serviceClock';
import { createReducer } from '~/state/core/createReducer';
import type { ParentDevicePayload } from '~/api/payloads/devices';
import { caseReducersOf } from '~/state/core/caseReducers';
import { ParentDeviceRecord } from './parentDeviceRecord';

/** This phone, as the service knows it: its fields under the service's own names. */
export interface ParentDeviceState {
  readonly item: ParentDevicePayload | null;
  readonly isFetching: boolean;
  /** The app's version to report. */
  readonly version: string | null;
}

/** All phones of the account's parents. */
export interface ParentDevicesState {
  /**
   * Ids in the order of the service's answer; the records travel in the same action under
   * `records`.
   */
  readonly result: readonly number[];
  readonly isFetching: boolean;
  /**
   * Stays undefined until a list has arrived, and a failed request leaves the earlier time in
   * place.
   */
  readonly lastUpdated: number | undefined;
}

export const requestCreateParentDevice = createAction('REQUEST_CREATE_PARENT_DEVICE');
export const requestRemoveParentDevice = createAction('REQUEST_REMOVE_PARENT_DEVICE');
export const requestParentDevice = createAction('REQUEST_PARENT_DEVICE');
export const receiveParentDevice = createAction<ParentDevicePayload>('RECEIVE_PARENT_DEVICE');
export const setParentDeviceVersion = createAction<string>('RECEIVE_PARENT_DEVICE_VERSION');
export const parentDeviceRemoved = createAction('REMOVE_PARENT_DEVICE');
/** A request for this phone's record failed. */
export const parentDeviceRequestFailed = createAction('REQUEST_PARENT_DEVICE_ERROR');

export const requestParentDevices = createAction('REQUEST_PARENT_DEVICES');
export const requestParentDevicesError = createAction('REQUEST_PARENT_DEVICES_ERROR');
/**
 * The clock is read while the action is prepared, which keeps the reducer free of side effects.
 * Devices with the ids 5 and 7 give the result [5, 7] and records under the keys 5 and 7. An id
 * that came twice would stay twice in the result, but the later record would win.
 */
export const receiveParentDevices = createAction(
  'RECEIVE_PARENT_DEVICES',
  (devices: readonly ParentDevicePayload[]) => ({
    payload: {
      result: devices.map(({ id }) => id),
      records: {
        parentDevices: Object.fromEntries(
          devices.map((device) => [device.id, ParentDeviceRecord.fromPayload(device)]),
        ),
      },
    },
    meta: { receivedAt: serviceNow() },
  }),
);

const defaultParentDevice: ParentDeviceState = { item: null, isFetching: false, version: null };
const defaultParentDevices: ParentDevicesState = {
  result: [],
  isFetching: false,
  lastUpdated: undefined,
};

const one = caseReducersOf<ParentDeviceState>();
const all = caseReducersOf<ParentDevicesState>();

/**
 * A failure lowers only isFetching, so the last known item survives it. Removal clears the item
 * but keeps the version, which belongs to the app and not to the record.
 */
export const parentDeviceReducer = createReducer(defaultParentDevice, (builder) => {
  builder
    .addCase(requestCreateParentDevice, one.assign({ isFetching: true }))
    .addCase(requestRemoveParentDevice, one.assign({ isFetching: true }))
    .addCase(parentDeviceRequestFailed, one.assign({ isFetching: false }))
    .addCase(receiveParentDevice, (state, { payload }) => ({
      ...state,
      isFetching: false,
      item: payload,
    }))
    .addCase(setParentDeviceVersion, one.keepIn('version'))
    .addCase(parentDeviceRemoved, one.assign({ isFetching: false, item: null }));
});

/**
 * An answer replaces the whole state, so a new field of ParentDevicesState must be set in that
 * case too. An error keeps the old list and its time.
 */
export const parentDevicesReducer = createReducer(defaultParentDevices, (builder) => {
  builder
    .addCase(requestParentDevices, all.assign({ isFetching: true }))
    .addCase(requestParentDevicesError, all.assign({ isFetching: false }))
    .addCase(receiveParentDevices, (_state, { payload, meta }) => ({
      result: payload.result,
      isFetching: false,
      lastUpdated: meta.receivedAt,
    }));
});
