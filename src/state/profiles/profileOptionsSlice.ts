/*
 * Tracks loading and updating of profile options with a single status, and reads the options
 * themselves from the record store by profile uid. Each action replaces the status whatever it was
 * before, so the latest action decides, whichever profile it was for.
 */
import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { OptionsMap } from '~/state/core/optionEntries';
import type { RootState } from '~/state/core/rootState';

/** One status for the options of all profiles; the options are in the record store. */
export interface ProfileOptionsState {
  readonly status: 'idle' | 'loading' | 'success' | 'updating' | 'error';
}

export const requestProfileOptions = createAction('PROFILE_OPTIONS_REQUEST');
/**
 * The options are keyed by the profile's uid, not its numeric id, and the selectors below look
 * them up the same way.
 */
export const receiveProfileOptions = createAction(
  'PROFILE_OPTIONS_RECEIVE',
  (profileUid: string, options: OptionsMap) => ({
    payload: { records: { profilesOptions: { [profileUid]: options } } },
  }),
);
export const profileOptionsUpdating = createAction('PROFILE_OPTIONS_UPDATE');
export const profileOptionsError = createAction('PROFILE_OPTIONS_ERROR');

const defaultState: ProfileOptionsState = { status: 'idle' };

export const profileOptionsReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestProfileOptions, () => ({ status: 'loading' }))
    .addCase(receiveProfileOptions, () => ({ status: 'success' }))
    .addCase(profileOptionsUpdating, () => ({ status: 'updating' }))
    .addCase(profileOptionsError, () => ({ status: 'error' }));
});

export function getProfileOptionsStatus(state: RootState): ProfileOptionsState['status'] {
  return state.profileOptions.status;
}

/**
 * `null` means that no options are stored for this profile, which differs from an empty map.
 */
export function getProfileOptions(state: RootState, profileUid: string): OptionsMap | null {
  return state.records.profilesOptions[profileUid] ?? null;
}

export function getProfileOption(state: RootState, profileUid: string, key: string): unknown {
  const options = getProfileOptions(state, profileUid);
  // Only own keys count, so a key such as `toString` gives `null` and not the function that
  // objects inherit.
  return options && Object.hasOwn(options, key) ? options[key] : null;
}
