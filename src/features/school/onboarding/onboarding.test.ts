import { afterEach, expect, it, vi } from 'vitest';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { fetchAccount } from '~/state/account/accountThunks';
import { type Flow, tapNoEmit } from '~/state/core/flow';
import { replaceRoute } from '~/state/navigation/history';
import { showToast } from '~/state/navigation/toasts/toastSlice';
import { getSchoolLinkedProfiles } from '~/state/school/schoolSelectors';
import { fetchStudents } from '~/state/school/studentsThunks';
import { createSandboxStore } from '~sandbox/service/testing';
import { finishStudentLinking, linkPendingStudents } from './onboardingThunks';

const CO_PARENT = '/onboarding-schools/add-coparent';
const END = '/modal/SchoolsWelcomeModal';

afterEach(() => void vi.restoreAllMocks());

async function startOnboarding(account?: 'school' | 'additional-parent' | 'empty') {
  vi.spyOn(FEATURE_FLAG_REGISTRY.tmpSchoolOnboardingWithCoparent, 'isEnabled').mockReturnValue(
    true,
  );
  const seen: unknown[] = [];
  const keepWhatShows: Flow = (action$) =>
    action$.pipe(
      tapNoEmit((action) => {
        if (showToast.match(action)) seen.push(action.payload.texts[0]);
        if (replaceRoute.match(action)) seen.push(action.payload);
      }),
    );
  const { store, service } = await createSandboxStore({ account, flows: [keepWhatShows] });
  await store.dispatch(fetchAccount());
  return { store, service, seen, finish: () => store.dispatch(finishStudentLinking()) };
}

it('stays and tells when the family could not be loaded, and goes on the next time', async () => {
  const { service, seen, finish } = await startOnboarding('school');
  await service.post('sandbox/faults', { path: '*/devices', status: 500, times: 1 });
  await finish();
  expect(seen).toEqual(['Something went wrong']);
  await finish();
  expect(seen.slice(1)).toEqual([CO_PARENT]);
});

it('offers to invite another parent only to who can and has not', async () => {
  const guest = await startOnboarding('additional-parent');
  await guest.finish();
  expect(guest.seen).toEqual([END]);

  const inviter = await startOnboarding('school');
  await inviter.service.post('sandbox/invitation', { status: 'pending' });
  await inviter.finish();
  expect(inviter.seen).toEqual([END]);
});

it('a failed connecting leads nowhere while a child may still be pending', async () => {
  const { store, service, seen } = await startOnboarding('empty');
  await service.post('sandbox/faults', {
    method: 'POST',
    path: '*/link-all-pending-students',
    status: 500,
  });
  await service.post('sandbox/faults', { path: '*/students', body: [{ id: 1, uid: 'emil' }] });
  await store.dispatch(linkPendingStudents());
  expect(seen).toEqual([]);
});

it.each([
  { when: 'at once', isLineDead: false },
  { when: 'when the parent tries again', isLineDead: true },
])('children whose connecting lost its answer come $when', async ({ isLineDead }) => {
  const { store, service, seen } = await startOnboarding('empty');
  await service.post('sandbox/students', { names: ['Emil Lind'] });
  await store.dispatch(fetchStudents());
  const { send } = service;
  service.send = async (...request) => {
    if (!isLineDead) service.send = send;
    await send(...request);
    throw new TypeError('Failed to fetch');
  };
  await store.dispatch(linkPendingStudents());
  if (isLineDead) {
    service.send = send;
    await store.dispatch(fetchStudents());
    await store.dispatch(linkPendingStudents());
  }
  expect(seen).toEqual(['/onboarding-schools/complete-students']);
  expect(getSchoolLinkedProfiles(store.getState())).toMatchObject([{ name: 'Emil Lind' }]);
});
