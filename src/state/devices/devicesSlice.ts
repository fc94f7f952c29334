import { createReducer } from '@reduxjs/toolkit';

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

const defaultState: DevicesState = {
  result: [],
  isFetching: false,
  isUpdatingAssignedProfile: false,
  locationRequested: {},
  lastUpdated: undefined,
  isLocationRequestDisabled: {},
  isLocationRequestFetching: {},
};

export const devicesReducer = createReducer(defaultState, () => undefined);
