/*
 * Checks which text a parent gets to read for different mixes of locked, unpausable and missing
 * devices. Each case puts its children into a real test store, lets the selectors derive the
 * status and the locks, and hands both to getFamilyPauseContent. The selectors and the texts are
 * thus tested together.
 */
import { expect, it } from 'vitest';
import { createTestStore } from '~/state/core/testStore';
import {
  getFamilyPauseStatus,
  getLockedDevices,
} from '~/state/now/familyPause/familyPauseSelectors';
import { ProfileStatusRecord } from '~/state/profiles/profileStatusRecord';
import { receiveProfileStatus } from '~/state/profiles/profileStatusSlice';
import { getFamilyPauseContent } from './familyPauseContent';

const FREE = { type: 'family', isFamilyPausable: true, isFamilyBlocked: false } as const;
const LOCKED = { ...FREE, isFamilyBlocked: true };
const UNPAUSABLE = { ...FREE, isFamilyPausable: false };
/**
 * Replaces the one device that each child has by default in the test below.
 */
const WITHOUT_DEVICE = { ...UNPAUSABLE, devicesStats: { total: 0, tampered: 0 } };
const IN_CLASS = { type: 'school', isCorvadelPausable: false } as const;
/**
 * The last type wins over the one from IN_CLASS, while the lock from LOCKED stays: a child under
 * both kinds of rules, locked by the family and not pausable at school.
 */
const LOCKED_IN_CLASS = { ...LOCKED, ...IN_CLASS, type: 'combined' } as const;

const ALL_LOCKED = 'All devices are currently locked';
const SOME_LOCKED = 'Locked devices will only be paused if the pause lasts longer than the lock';
const NOT_NOW = "Devices can't be paused right now";

it.each([
  ['all are locked', [LOCKED, LOCKED], ALL_LOCKED],
  ['all that there are are locked', [LOCKED, WITHOUT_DEVICE], ALL_LOCKED],
  ['the school’s is in class', [IN_CLASS], NOT_NOW],
  ['the school’s is in class beside a locked one', [LOCKED_IN_CLASS], NOT_NOW],
  ['none can be paused', [UNPAUSABLE], NOT_NOW],
  ['there is none', [WITHOUT_DEVICE], NOT_NOW],
  ['one is locked', [FREE, LOCKED], SOME_LOCKED],
  ['one can’t be paused', [FREE, UNPAUSABLE], 'Family pause will not be applied to all devices'],
])('the family pause speaks of a lock only where there is one: %s', (_case, children, text) => {
  const { store } = createTestStore();
  const statuses = children.map((child, index) => {
    const devicesStats = { total: 1, tampered: 0 };
    // The child's own values come last so that they can override the default devices. Ids count
    // from 1.
    return [index + 1, ProfileStatusRecord.create({ devicesStats, ...child })] as const;
  });
  const profileStatus = Object.fromEntries(statuses);
  // The ids have to be known as profiles too; the records alone don't say which children the
  // family has.
  store.dispatch({ type: 'RECEIVE_PROFILES', payload: { result: statuses.map(([id]) => id) } });
  store.dispatch(receiveProfileStatus({ records: { profileStatus } }));

  const state = store.getState();
  const status = getFamilyPauseStatus(state) ?? 'pause_all_profiles';
  const locked = getLockedDevices(state);
  const { subtitle, info } = getFamilyPauseContent(status, undefined, false, locked);
  // The last text is the one at stake: the final info if there is one, or else the subtitle. Two
  // locked children give no info, so the subtitle is compared; a free and a locked one give one
  // info text. With isAnyPaused false, no text about replaced pauses comes in between.
  expect([subtitle, ...info].at(-1)).toBe(text);
});
