import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { installReporter } from '~/platform/report';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { createSandboxStore } from '~sandbox/service/testing';
import { getExtraTimeMinutes } from './extraTimeSelectors';
import { fetchExtraTime } from './extraTimeThunks';
import { getExtraTimeToastText, grantExtraTime, removeExtraTime } from './grantExtraTimeThunks';

const RESTRICTIONS = '*/calendar_restrictions*';

async function openFamily() {
  const now = '2026-05-04T16:00:00Z';
  const { store, service } = await createSandboxStore({ now });
  const { dispatch, getState } = store;
  await dispatch(loadInitialData());
  const childOf = (name: string) => {
    const found = getProfiles(getState()).find((profile) => profile.name === name);
    if (!found) throw new Error(`Nobody is called ${name}`);
    return found;
  };
  const jonas = childOf('Jonas');
  await dispatch(fetchExtraTime(jonas.uid));
  const give = (minutes: number, profileId = jonas.id) =>
    dispatch(grantExtraTime({ minutes, profileId, origin: 'unifiedNowCard' }));
  const refuse = (method: string, times = 1) =>
    service.post('sandbox/faults', { method, path: RESTRICTIONS, status: 500, times });
  const read = () => getExtraTimeMinutes(getState());
  return { dispatch, getState, service, childOf, jonas, give, refuse, read };
}

beforeEach(() => {
  vi.setSystemTime(Date.parse('2026-05-04T16:00:00Z'));
  installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() });
});
afterEach(() => void vi.useRealTimers());

it('adds up, shows before the service answers, and goes back when it is refused', async () => {
  const { give, refuse, read, getState, dispatch, jonas, service } = await openFamily();
  expect(read()).toBeNull();
  await give(30);
  expect(read()).toBe(30);

  await service.post('sandbox/faults', {
    method: 'POST',
    path: RESTRICTIONS,
    delayMs: 100,
    times: 1,
  });
  const saving = give(15);
  await vi.waitFor(() => expect(getState().extraTime.isSaving).toBe(true), {
    interval: 5,
  });
  expect(read()).toBe(45);
  await saving;
  expect(read()).toBe(45);

  await refuse('POST');
  await give(60);
  expect(read()).toBe(45);
  await refuse('PUT');
  expect(await dispatch(removeExtraTime(jonas.id))).toBe(false);
  expect(read()).toBe(45);
  expect(await dispatch(removeExtraTime(jonas.id))).toBe(true);
  expect(read()).toBeNull();
  expect(getState().extraTime).toMatchObject({ isSaving: false, isFetching: false });
});

it('shows what was given before a refusal, also when that can’t be read again', async () => {
  const { give, refuse, read } = await openFamily();
  await give(30);
  await refuse('POST');
  await refuse('GET', 2);
  await give(60);
  expect(read()).toBe(30);
});

it('counts twice what a parent gave twice in a row', async () => {
  const { give, read } = await openFamily();
  await Promise.all([give(15), give(15)]);
  expect(read()).toBe(30);
});

it('of one child never shows for another', async () => {
  const { dispatch, give, read, childOf } = await openFamily();
  const late = give(30);
  await dispatch(fetchExtraTime(childOf('Mila').uid));
  await late;
  await dispatch(fetchExtraTime(childOf('Mila').uid));
  expect(read()).toBeNull();
});

it.each([
  [0, '0 minutes'],
  [1, '1 minute'],
  [45, '45 minutes'],
  [60, '1 hour'],
  [90, '1h 30m'],
  [120, '2 hours'],
])('%i minutes read as %s', (minutes, text) => {
  expect(getExtraTimeToastText('Mila', minutes)).toBe(
    `You've given Mila ${text} extra screen time`,
  );
});
