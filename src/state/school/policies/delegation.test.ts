import { filter, ignoreElements, tap } from 'rxjs';
import { expect, it } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { fetchAccount } from '~/state/account/accountThunks';
import type { Flow } from '~/state/core/flow';
import { showToast } from '~/state/navigation/toasts/toastSlice';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { setProfileDelegation } from './delegationThunks';
import { fetchStudentPolicies } from './policiesThunks';
import { isProfileDelegationOptedInByThisAccount, isSchoolOnlyProfile } from './policySelectors';

const DELEGATE = { path: '*/policies/delegate', method: 'POST' };
const POLICIES = { path: '*/policies', method: 'GET', status: 500 };

async function openStudent() {
  const toasts: string[] = [];
  const keepToasts: Flow = (action$) =>
    action$.pipe(
      filter(showToast.match),
      tap(({ payload }) => toasts.push(...payload.texts)),
      ignoreElements(),
    );
  const sandbox = await createSandboxStore({ account: 'school', flows: [keepToasts] });
  const { store, service } = sandbox;
  await store.dispatch(fetchAccount());
  await store.dispatch(fetchProfiles());
  const id = getProfiles(store.getState())[0]?.id ?? 0;
  await store.dispatch(fetchStudentPolicies(id));
  return {
    toasts,
    /** Asks the school, whose answer comes only when it is let go. */
    askSlowly: () =>
      new Promise<() => Promise<void>>((asked) => {
        const { send } = service;
        service.send = async (...request) => {
          service.send = send;
          const answer = await send(...request);
          await new Promise<void>((release) => asked(() => (release(), reading)));
          return answer;
        };
        const reading = store.dispatch(fetchStudentPolicies(id, true));
      }),
    fail: (fault: object) => service.post('sandbox/faults', fault),
    takeOver: () => store.dispatch(setProfileDelegation(id, true)),
    isDelegated: () => isProfileDelegationOptedInByThisAccount(store.getState(), id),
    isSchoolOnly: () => isSchoolOnlyProfile(store.getState(), id),
  };
}

it('takes over the rules of a school’s device, also when the school can’t be asked afterwards', async () => {
  const { fail, takeOver, isDelegated, isSchoolOnly, toasts } = await openStudent();
  await fail(POLICIES);
  const taking = takeOver();
  expect(isDelegated()).toBe(true);
  expect(await taking).toBe(true);
  expect(isDelegated()).toBe(true);
  expect(isSchoolOnly()).toBe(false);
  expect(toasts).toEqual([]);
});

it('keeps the rules that were taken over when an older answer of the school comes', async () => {
  const { askSlowly, takeOver, isDelegated } = await openStudent();
  const letAnswerCome = await askSlowly();
  await takeOver();
  await letAnswerCome();
  expect(isDelegated()).toBe(true);
});

it.each([
  [
    409,
    { error: 'STUDENT_DELEGATED_TO_ANOTHER_GUARDIAN' },
    "Another parent or guardian sets the school device's rules",
  ],
  [410, 'no json', 'The school account is no longer connected'],
  [500, {}, 'Something went wrong'],
])('says why the school refuses with %s, and shows what holds', async (status, body, text) => {
  const { fail, takeOver, isDelegated, toasts } = await openStudent();
  await fail({ ...DELEGATE, status, body });
  expect(await takeOver()).toBe(false);
  expect(isDelegated()).toBe(false);
  expect(toasts).toEqual([text]);
});
