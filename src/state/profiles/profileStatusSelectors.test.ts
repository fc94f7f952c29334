import { expect, it } from 'vitest';
import { createAppStore } from '~/state/core/createAppStore';
import type { ProfileStatusRecord } from './profileStatusRecord';
import { getProfileStatusToDisplay } from './profileStatusSelectors';
import { receiveProfileStatus } from './profileStatusSlice';

const CALM: ProfileStatusRecord = {
  uid: 'ane',
  type: 'family',
  isFamilyPausable: true,
  isFamilyBlocked: false,
  isFamilyPaused: false,
  devicesStats: { total: 2, tampered: 0 },
  isCorvadelPausable: true,
  isCorvadelPaused: false,
};
const tampered = { devicesStats: { total: 2, tampered: 1 } };
const allTampered = { devicesStats: { total: 2, tampered: 2 } };

it.each<[Partial<ProfileStatusRecord> | null, string]>([
  [{}, 'online'],
  [null, 'online'],
  [{ devicesStats: null }, 'online'],
  [{ ...tampered }, 'tampered'],
  [{ ...tampered, isFamilyBlocked: true }, 'blocked'],
  [{ ...tampered, isFamilyBlocked: true, isFamilyPaused: true }, 'paused'],
  [{ ...allTampered, isFamilyBlocked: true, isFamilyPaused: true }, 'tampered'],
  [{ ...allTampered, type: 'combined', isFamilyPaused: true, isCorvadelPaused: true }, 'paused'],
  [{ type: 'combined', isFamilyPaused: true }, 'online'],
  [{ type: 'combined', isFamilyPaused: true, isFamilyBlocked: true }, 'blocked'],
  [{ type: 'combined', isFamilyPaused: true, isCorvadelPaused: true }, 'paused'],
  [{ type: 'school', isFamilyBlocked: true, isFamilyPaused: true }, 'online'],
  [{ type: 'school', isFamilyBlocked: true, ...tampered }, 'tampered'],
  [{ type: 'school', isCorvadelPaused: true }, 'paused'],
])('shows a child whose status is %o as %s', (status, shown) => {
  const store = createAppStore();
  if (status) {
    const profileStatus = { '14': { ...CALM, ...status } };
    store.dispatch(receiveProfileStatus({ records: { profileStatus } }));
  }
  expect(getProfileStatusToDisplay(store.getState(), 14, true)).toBe(shown);
  const whenOffline = shown === 'online' ? 'offline' : shown;
  expect(getProfileStatusToDisplay(store.getState(), 14, false)).toBe(whenOffline);
});
