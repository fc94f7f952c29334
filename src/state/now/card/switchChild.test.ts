import { beforeEach, describe, expect, it, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { api } from '~/api/client';
import { installReporter } from '~/platform/report';
import { load } from '~/state/childPages/loadChildThunks';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { fetchRoutineWithSchedules } from '~/state/routines/activeRoutineThunks';
import { claimRoutinesFor } from '~/state/routines/routinesThunks';
import { selectWhatsNext } from '~/state/routines/schedule/whatsNextSelectors';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { withKeptRoutines } from './childDaySelectors';
import { openNowCard } from './keepChildThunks';
import { nowCardFlows } from './nowCardFlows';
import { selectUnifiedNowCardProps } from './nowCardSelectors';
import { NON_CALCULATED, type NowCardState } from './nowCardStates';

/** A Monday, 18:00 where the family lives. */
const EVENING = '2026-05-04T16:00:00Z';

beforeEach(() => installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() }));

async function openFamily(jonasIn: NowCardState = 'ACTIVE_TIME_LIMIT_EXTRA') {
  const sandbox = await createSandboxStore({ now: EVENING, flows: nowCardFlows });
  const { dispatch, getState, subscribe } = sandbox.store;
  await dispatch(loadInitialData());
  const idOf = (name: string) => getProfiles(getState()).find((child) => child.name === name)?.id;
  const [jonas = 0, mila = 0] = ['Jonas', 'Mila'].map(idOf);
  for (const [profile, state] of [
    [jonas, jonasIn],
    [mila, 'TIME_LIMIT_REACHED_LOCK'],
  ]) {
    await sandbox.service.post('sandbox/now', { profile, state });
  }
  api.clearCache();

  const read = (profileId: number) => {
    const card = selectUnifiedNowCardProps(getState(), { profileId });
    const { screenTime, extraTime, dailyLimit } = card.unifiedNowCardConfigData;
    return { state: card.nowCardState, screenTime, extraTime, dailyLimit };
  };
  /** As the router does: the page asks for its card, the loads around it come before or after. */
  const open = (profileId: number, isCardFirst: boolean) => {
    const loadChild = () => dispatch(load({ profileId: String(profileId) })).catch(() => undefined);
    const loading = isCardFirst ? undefined : loadChild();
    dispatch(openNowCard(profileId));
    return loading ?? loadChild();
  };
  const settle = async (loading: Promise<unknown>) => {
    await loading;
    await vi.waitFor(() => expect(getState().unifiedNowCard.isLoading).toBe(false), 5_000);
  };
  return { ...sandbox, subscribe, jonas, mila, read, open, settle };
}

describe.each([
  { jonasIn: 'ACTIVE_TIME_LIMIT_EXTRA', extraTime: 15 },
  { jonasIn: 'ROUTINE_TIME_LIMIT', extraTime: 0 },
] as const)('with a child in $jonasIn', ({ jonasIn, extraTime }) => {
  it.each([true, false])(
    'who was seen before is there at once, never with another’s minutes (card first: %s)',
    async (isCardFirst) => {
      const { jonas, mila, read, open, settle, subscribe } = await openFamily(jonasIn);
      const known = new Map<number, ReturnType<typeof read>>();
      for (const child of [jonas, mila]) {
        await settle(open(child, isCardFirst));
        known.set(child, read(child));
      }
      expect(read(mila)).toMatchObject({ state: 'TIME_LIMIT_REACHED_LOCK', extraTime: 0 });
      expect(known.get(jonas)).toMatchObject({ state: jonasIn, extraTime });

      for (const child of [jonas, mila, jonas]) {
        const shown: ReturnType<typeof read>[] = [];
        const stop = subscribe(() => shown.push(read(child)));
        const loading = open(child, isCardFirst);
        expect(read(child)).toEqual(known.get(child));
        await settle(loading);
        stop();
        for (const card of shown.filter(({ state }) => state !== NON_CALCULATED)) {
          expect(card).toEqual(known.get(child));
        }
      }
    },
    20_000,
  );
});

it('says nothing of a child’s new day from what was known of the last', async () => {
  const family = await openFamily();
  const { jonas, mila, read, open, settle } = family;
  await settle(open(jonas, true));
  await settle(open(mila, true));
  await family.setClock('2026-05-05T06:00:00Z');
  const loading = open(jonas, false);
  expect(read(jonas).state).toBe('NON_CALCULATED');
  await settle(loading);
  expect(read(jonas).state).not.toBe('NON_CALCULATED');
}, 20_000);

it('what comes next stays known of a child who was left while it loaded anew', async () => {
  const { store, service, mila, open, settle } = await openFamily();
  const charlotte = getProfiles(store.getState()).find(({ name }) => name.startsWith('Charl'))?.id;
  if (!charlotte) throw new Error('Charlotte is not there');
  const readNext = () =>
    selectWhatsNext(withKeptRoutines(store.getState(), charlotte), { profileId: charlotte }).type;
  await settle(open(charlotte, true));
  expect(readNext()).toBe('nextRoutine');
  await settle(open(mila, true));

  api.clearCache();
  await service.post('sandbox/faults', { path: '*/schedules', delayMs: 400 });
  const returning = open(charlotte, true);
  await new Promise((resolve) => setTimeout(resolve, 200));
  const leaving = open(mila, true);
  expect(readNext()).toBe('nextRoutine');
  await Promise.all([returning, settle(leaving)]);
}, 20_000);

it('a routine that comes late never joins those of the next child', async () => {
  const { store, service, jonas, mila } = await openFamily();
  const [jonasUid = '', milaUid = ''] = [jonas, mila].map(
    (id) => getProfiles(store.getState()).find((child) => child.id === id)?.uid,
  );
  const path = `v2/~/profiles/${jonasUid}/routines`;
  const { items_list } = await service.get<{ items_list: { uid: string }[] }>(path);
  const late = store.dispatch(fetchRoutineWithSchedules(jonasUid, items_list[0]?.uid ?? ''));
  store.dispatch(claimRoutinesFor(milaUid));
  await late;
  expect(store.getState().records.routines).toEqual({});
});
