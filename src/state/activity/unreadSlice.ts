import { createReducer } from '@reduxjs/toolkit';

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

const defaultState: TimelineUnreadState = {
  state: 'idle',
  unreadKeysByProfile: {},
  highlightedKeysByProfile: {},
  stoppedProfiles: [],
  oldestFetchedCreatedAtByProfile: {},
};

export const timelineUnreadReducer = createReducer(defaultState, () => undefined);
