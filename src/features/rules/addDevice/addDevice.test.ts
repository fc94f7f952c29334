/*
 * Runs the thunks that lead a parent to connect a device against a sandbox service with a school
 * account. The first test checks when the redirect to the flyover takes place, the second what
 * becomes of the page when the parent navigates while the policies are still being fetched.
 */
import { createSandboxStore } from '~sandbox/service/testing';
import { createMemoryHistory } from 'history';
import { expect, it } from 'vitest';
import { api } from '~/api/client';
import { fetchAccount } from '~/state/account/accountThunks';
import { createAppStore } from '~/state/core/createAppStore';
import { bindHistoryToStore, createRouterMiddleware } from '~/state/navigation/history';
import { goTo } from '~/state/navigation/navigate';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { redirectToAddDeviceFlyover, requireDevice } from './addDeviceThunks';

it.each([
  ['whose parents set the rules', true, false, true],
  ['whose school sets the rules', false, false, false],
  ['whose school has switched that off meanwhile', true, true, false],
])('asks for a device of a child %s', async (_, isDelegated, isSwitchedOff, expected) => {
  const { store, service } = await createSandboxStore({ account: 'school' });
  await store.dispatch(fetchAccount());
  await store.dispatch(fetchProfiles());
  const { id = 0, uid: profileUid = '' } = getProfiles(store.getState())[0] ?? {};
  // Opts this account in to delegation, without which the redirect answers false.
  if (isDelegated) await api.studentPoliciesDelegate.post({}, null, { profileUid });
  if (isSwitchedOff) {
    // Makes fetching the policies fail although the opt-in was made, so the false comes from the
    // school's answer.
    await service.post('sandbox/faults', { path: '*/policies', method: 'GET', status: 412 });
  }
  const path = `/profiles/${id}/rules/appRules/addDeviceFlyover`;
  expect(await store.dispatch(redirectToAddDeviceFlyover(String(id), path))).toBe(expected);
});

it.each([
  [
    'a notice opens',
    '/modal/AdditionalParentWelcomeModal',
    '/connect/modal/AdditionalParentWelcomeModal',
  ],
  ['the parent goes on', '/elsewhere', '/elsewhere'],
])('while the school is asked about a rule without a device, %s', async (_, meanwhile, end) => {
  // Only the sandbox is used from this call; the store below gets its own router middleware on a
  // memory history.
  await createSandboxStore({ account: 'school' });
  const history = createMemoryHistory();
  const store = createAppStore({ middleware: [createRouterMiddleware(history)] });
  bindHistoryToStore(history, store);
  await store.dispatch(fetchAccount());
  await store.dispatch(fetchProfiles());
  const id = String(getProfiles(store.getState())[0]?.id);
  const page = `/profiles/${id}/rules/panicButtonRules`;
  store.dispatch(goTo(page));
  const need = { page, path: `${page}/connect`, hasDevice: () => false };
  // Not awaited, so that the next navigation falls between the thunk's reading of the page and the
  // school's answer.
  const asking = store.dispatch(requireDevice(id, need));
  store.dispatch(goTo(`${page}${meanwhile}`));
  expect(await asking).toBe(false);
  // A modal still counts as the same page, so connect slips in beneath it; another path is left
  // alone.
  expect(getLocationPathname(store.getState())).toBe(`${page}${end}`);
});
