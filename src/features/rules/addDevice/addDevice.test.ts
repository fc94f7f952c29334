import { createSandboxStore } from '~sandbox/service/testing';
import { expect, it } from 'vitest';
import { api } from '~/api/client';
import { fetchAccount } from '~/state/account/accountThunks';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { redirectToAddDeviceFlyover } from './addDeviceThunks';

it.each([
  ['whose parents set the rules', true, false, true],
  ['whose school sets the rules', false, false, false],
  ['whose school has switched that off meanwhile', true, true, false],
])('asks for a device of a child %s', async (_, isDelegated, isSwitchedOff, expected) => {
  const { store, service } = await createSandboxStore({ account: 'school' });
  await store.dispatch(fetchAccount());
  await store.dispatch(fetchProfiles());
  const { id = 0, uid: profileUid = '' } = getProfiles(store.getState())[0] ?? {};
  if (isDelegated) await api.studentPoliciesDelegate.post({}, null, { profileUid });
  if (isSwitchedOff) {
    await service.post('sandbox/faults', { path: '*/policies', method: 'GET', status: 412 });
  }
  const path = `/profiles/${id}/rules/appRules/addDeviceFlyover`;
  expect(await store.dispatch(redirectToAddDeviceFlyover(String(id), path))).toBe(expected);
});
