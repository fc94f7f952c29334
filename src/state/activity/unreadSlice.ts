import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';

type KeysByProfile = Readonly<Partial<Record<string, readonly string[]>>>;

/** Which events of a timeline a parent has not seen, by profile uid. */
export interface TimelineUnreadState {
  readonly state: 'idle' | 'success' | 'error';
  /** Keys of unread notifications whose events are not loaded yet. */
  readonly unreadKeysByProfile: KeysByProfile;
  readonly highlightedKeysByProfile: KeysByProfile;
  /** Profiles without more unread notifications. */
  readonly stoppedProfiles: readonly string[];
  readonly oldestFetchedCreatedAtByProfile: Readonly<Partial<Record<string, string>>>;
}

/** A parent has seen what the events are about. */
export const revokeTimelineUnreadKeys = createAction<{
  profileUid: string;
  keys: readonly string[];
}>('TIMELINE_UNREAD_REVOKE_KEYS');

const defaultState: TimelineUnreadState = {
  state: 'idle',
  unreadKeysByProfile: {},
  highlightedKeysByProfile: {},
  stoppedProfiles: [],
  oldestFetchedCreatedAtByProfile: {},
};

function removeKeys(
  keysByProfile: KeysByProfile,
  { profileUid, keys }: { profileUid: string; keys: readonly string[] },
): KeysByProfile {
  const known = keysByProfile[profileUid];
  if (!known?.some((key) => keys.includes(key))) return keysByProfile;
  return { ...keysByProfile, [profileUid]: known.filter((key) => !keys.includes(key)) };
}

export const timelineUnreadReducer = createReducer(defaultState, (builder) => {
  builder.addCase(revokeTimelineUnreadKeys, (state, { payload }) => ({
    ...state,
    unreadKeysByProfile: removeKeys(state.unreadKeysByProfile, payload),
    highlightedKeysByProfile: removeKeys(state.highlightedKeysByProfile, payload),
  }));
});
