import { expect, it } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { addCallsSmsContact } from './contactThunks';
import { fetchAccount } from '~/state/account/accountThunks';
import { commitWaitingChanges } from '~/state/core/saving/saveQueue';
import { closeDrawer, getCurrentDrawer, openDrawer } from '~/state/navigation/drawerSlice';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { fetchProfileRules } from '~/state/rules/loadRulesThunks';
import { closeOnceSaved } from '~/shell/forms/closeOnceSaved';

const CHILD = 304;

it.each([
  ['closes the drawer of a number that is saved', false, 200, false],
  ['leaves it open when the service refuses', false, 500, true],
  ['leaves the drawer alone in which the parent types the next one', true, 200, true],
])('%s', async (_, opensNext, status, isOpen) => {
  const { store, service } = await createSandboxStore();
  const { dispatch, getState } = store;
  await dispatch(fetchAccount());
  await dispatch(fetchProfiles());
  await dispatch(fetchProfileRules(CHILD, []));
  if (status !== 200) {
    const path = '/v1/accounts/*/profiles/*/rules';
    await service.post('sandbox/faults', { path, method: 'PUT', status, times: 1 });
  }
  const open = () =>
    dispatch(openDrawer({ drawer: 'CallsSMSRulesAddContact', params: { profileId: CHILD } }));
  open();
  const number = { name: 'Opa', phone: '+4930901820', mode: 'CALLSMS_RULES_ALLOW' } as const;
  const saving = dispatch(closeOnceSaved(addCallsSmsContact(CHILD, number)));
  if (opensNext) {
    dispatch(closeDrawer());
    open();
  }
  await commitWaitingChanges();
  expect(await saving).toBe(status === 200);
  expect(getCurrentDrawer(getState()) !== undefined).toBe(isOpen);
});
