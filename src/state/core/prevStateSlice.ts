/*
 * Keeps copies of records as they were before a change, filed by kind and then by id. Whoever
 * makes the change stores the copy first, reads it back through a selector if the change fails,
 * and drops it when it is no longer needed. Nothing here restores a record; this state only holds
 * what a caller would restore from.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';
import type { AccountRecord } from '~/state/account/accountRecord';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import type { ContactRecord } from '~/state/rules/contactRecord';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import type { TimeRestrictionsRecord } from '~/state/rules/timeRestrictionsRecord';
import type { Table } from './recordStore';
import type { RootState } from './rootState';

export const PREV_STATE_TARGET = {
  ACCOUNT: 'ACCOUNT',
  PROFILE_RULES: 'PROFILE_RULES',
  TIME_RESTRICTIONS: 'TIME_RESTRICTIONS',
  DEVICE: 'DEVICE',
  CONTACTS: 'CONTACTS',
} as const;
export type PrevStateTarget = (typeof PREV_STATE_TARGET)[keyof typeof PREV_STATE_TARGET];

/**
 * Ties each target to the type of its snapshot. The action's payload is unknown, so
 * updatePrevState is where the compiler checks that the two belong together.
 */
interface Snapshots {
  ACCOUNT: AccountRecord;
  PROFILE_RULES: ProfileRulesRecord;
  TIME_RESTRICTIONS: TimeRestrictionsRecord;
  DEVICE: DeviceRecord;
  CONTACTS: readonly ContactRecord[];
}

/**
 * What stood before a change that is shown already and may still fail. One snapshot for each
 * child or device, so that a failure of one never brings back the rules of another.
 */
export interface PrevState {
  readonly account: Table<AccountRecord>;
  readonly profileRules: Table<ProfileRulesRecord>;
  readonly timeRestrictions: Table<TimeRestrictionsRecord>;
  readonly device: Table<DeviceRecord>;
  readonly contacts: Table<readonly ContactRecord[]>;
}

/**
 * Typed over every target, so a new one does not compile until it has a field here.
 */
const FIELD_OF: Readonly<Record<PrevStateTarget, keyof PrevState>> = {
  ACCOUNT: 'account',
  PROFILE_RULES: 'profileRules',
  TIME_RESTRICTIONS: 'timeRestrictions',
  DEVICE: 'device',
  CONTACTS: 'contacts',
};

/** The key of what there is only one of. */
const ONLY_ONE = '';

interface Slot {
  readonly target: PrevStateTarget;
  readonly id: string;
}

const snapshotTaken = createAction<Slot & { readonly snapshot: unknown }>('UPDATE_PREV_STATE');
const snapshotDropped = createAction<Slot>('CLEAR_PREV_STATE');

/**
 * The id may be left out only for the account and the contacts, whose selectors look under the
 * same default key; the others look under the id that they are given. Ids are stored as text, so 7
 * and '7' mean the same slot.
 */
export function updatePrevState<T extends PrevStateTarget>(
  snapshot: Snapshots[T],
  target: T,
  id: string | number = ONLY_ONE,
) {
  return snapshotTaken({ target, id: String(id), snapshot });
}

export function clearPrevState(target: PrevStateTarget, id: string | number = ONLY_ONE) {
  return snapshotDropped({ target, id: String(id) });
}

const defaultState: PrevState = {
  account: {},
  profileRules: {},
  timeRestrictions: {},
  device: {},
  contacts: {},
};

/**
 * The cases return a new state and leave the draft untouched, as Immer throws when a case does
 * both.
 */
export const prevStateReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(snapshotTaken, (state, { payload: { target, id, snapshot } }) => {
      const field = FIELD_OF[target];
      // A second snapshot for the same slot replaces the first, while other ids stay: rules stored
      // for 7 and then for 8 are both kept, but storing 7 again loses its older copy.
      return { ...state, [field]: { ...state[field], [id]: snapshot } };
    })
    .addCase(snapshotDropped, (state, { payload: { target, id } }) => {
      const field = FIELD_OF[target];
      // An id without a snapshot is no error; the table just keeps the same entries.
      const { [id]: _dropped, ...rest } = state[field];
      return { ...state, [field]: rest };
    });
});

/**
 * Finds only a snapshot that was stored without an id.
 */
export function getPrevAccount(state: RootState): AccountRecord | undefined {
  return state.prevState.account[ONLY_ONE];
}

/**
 * Gives undefined when nothing was stored for this profile or it was dropped already, so a caller
 * has to check before restoring.
 */
export function getPrevProfileRules(
  state: RootState,
  profileId: string | number,
): ProfileRulesRecord | undefined {
  return state.prevState.profileRules[String(profileId)];
}

export function getPrevTimeRestrictions(
  state: RootState,
  deviceId: string | number,
): TimeRestrictionsRecord | undefined {
  return state.prevState.timeRestrictions[String(deviceId)];
}

export function getPrevDevice(
  state: RootState,
  deviceId: string | number,
): DeviceRecord | undefined {
  return state.prevState.device[String(deviceId)];
}

/**
 * The contacts are one snapshot as a whole, so restoring from it also takes back any later change
 * to another contact.
 */
export function getPrevContacts(state: RootState): readonly ContactRecord[] | undefined {
  return state.prevState.contacts[ONLY_ONE];
}
