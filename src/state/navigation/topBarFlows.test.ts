import { expect, it } from 'vitest';
import type { ProfilePayload } from '~/api/payloads/profiles';
import { createTestStore } from '~/state/core/testStore';
import { receiveDevices } from '~/state/devices/devicesSlice';
import { receiveProfile } from '~/state/profiles/profilesSlice';
import {
  receiveStudentPolicies,
  receiveStudentPolicyError,
  STUDENT_POLICY_ERROR,
} from '~/state/school/policiesSlice';
import { topBarFlows } from './topBarFlows';

function profile(id: number, is_corvadelstudent_linked = false) {
  const payload: Partial<ProfilePayload> = { id, uid: `p${id}`, is_corvadelstudent_linked };
  return receiveProfile(payload as ProfilePayload);
}

it.each([
  ['the school’s answer', receiveStudentPolicies(12, {})],
  [
    'the school’s failure',
    receiveStudentPolicyError({ profileId: 12, error: STUDENT_POLICY_ERROR.UnhandledServerError }),
  ],
])('the bar of a child at school waits for %s', (_name, answer) => {
  const { store } = createTestStore({}, topBarFlows);
  const isLoading = () => store.getState().profileNotificationTopBar.isFetching;
  store.dispatch(profile(12, true));
  store.dispatch(receiveDevices([]));
  expect(isLoading()).toBe(true);
  store.dispatch(answer);
  expect(isLoading()).toBe(false);
});

it('the bar is about the child who came last, however many came before the devices', () => {
  const { store } = createTestStore({}, topBarFlows);
  store.dispatch(profile(12, true));
  store.dispatch(profile(13));
  expect(store.getState().profileNotificationTopBar.isFetching).toBe(true);
  store.dispatch(receiveDevices([]));
  expect(store.getState().profileNotificationTopBar.isFetching).toBe(false);
});
