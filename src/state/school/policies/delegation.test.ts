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
    /** No answer to a change comes back, and what is off is left out of the others. */
    loseAnswers: () => {
      const { send } = service;
      service.send = async (...request) => {
        const answer = await send(...request);
        if (request[0] !== 'GET') throw new TypeError('Failed to fetch');
        const told = await answer.text();
        return new Response(told.replace(/"opted_in_by_this_account":false/, '"newer":1'), answer);
      };
    },
    takeOver: () => store.dispatch(setProfileDelegation(id, true)),
    giveBack: () => store.dispatch(setProfileDelegation(id, false)),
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

it.each([
  ['only the answer to that is lost', true],
  ['the school never hears of it', false],
])('asks whether it gave them back when %s', async (_what, hasArrived) => {
  const { fail, loseAnswers, takeOver, giveBack, isDelegated, toasts } = await openStudent();
  await takeOver();
  if (!hasArrived) await fail({ ...DELEGATE, method: 'DELETE', status: 500 });
  loseAnswers();
  expect(await giveBack()).toBe(hasArrived);
  expect(isDelegated()).toBe(!hasArrived);
  expect(toasts).toEqual(hasArrived ? [] : ['Something went wrong']);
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
