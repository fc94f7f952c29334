import { expect, it, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { installReporter } from '~/platform/report';
import { Feature } from '~/state/account/features/featureRecord';
import { receiveFeatures } from '~/state/account/features/featuresSlice';
import { resetSummary } from '~/state/activity/summary/summarySlice';
import { requestNowCard, updateNowCardStatus } from '~/state/now/card/nowCardSlice';
import { fetchNowCardData } from '~/state/now/card/nowCardThunks';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { RoutineRecord } from '~/state/routines/routineRecord';
import { receiveRoutineDetails, receiveRoutineSchedules } from '~/state/routines/routinesSlice';
import { fetchRoutines } from '~/state/routines/routinesThunks';
import { RoutineScheduleRecord } from '~/state/routines/scheduleRecord';
import { receiveProfileRules } from '~/state/rules/profileRulesSlice';
import { TimeRestrictionsRecord } from '~/state/rules/timeRestrictionsRecord';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { selectWhatsNext } from './whatsNextSelectors';

/** A Monday, 14:00 where the family lives. */
const AFTERNOON = '2026-05-04T12:00:00Z';

/** On which the next routine is two days away. */
const SATURDAY = '2026-05-09T12:00:00Z';

async function openFamily(now = AFTERNOON) {
  installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() });
  const { store, service } = await createSandboxStore({ now });
  const { dispatch, getState } = store;
  await dispatch(loadInitialData());
  const find = (name: string) => {
    const child = getProfiles(getState()).find((profile) => profile.name === name);
    if (!child) throw new Error(`Nobody is called ${name}`);
    return child;
  };
  return {
    dispatch,
    service,
    find,
    load: (name: string) => dispatch(fetchRoutines({ profileUid: find(name).uid })),
    read: (name: string) => selectWhatsNext(getState(), { profileId: find(name).id }),
  };
}

it('says nothing before the routines are there, nor of a child whose routines are not', async () => {
  const { load, read } = await openFamily();
  const loading = load('Jonas');
  expect(read('Jonas')).toEqual({ type: 'hidden' });
  await loading;
  expect(read('Jonas')).toMatchObject({
    type: 'nextRoutine',
    routine: { name: 'Homework' },
    formattedTimeRemaining: '2h',
  });
  expect(read('Charlotte-Sophie')).toEqual({ type: 'hidden' });
});

it.each([
  { reason: 'don’t come', answer: { status: 500 }, error: '500' },
  { reason: 'tell nothing', answer: { body: { items_list: [{}] } }, error: 'Nothing readable' },
])('says nothing when the schedules $reason', async ({ answer, error }) => {
  const { service, load, read } = await openFamily();
  await service.post('sandbox/faults', { path: '*/schedules*', ...answer });
  await expect(load('Jonas')).rejects.toThrow(error);
  expect(read('Jonas')).toEqual({ type: 'hidden' });
});

it('announces only what the account’s features let run', async () => {
  const { dispatch, load, read } = await openFamily();
  await load('Jonas');
  const lock = { uid: 'lock', name: 'Lock', type: 'ROUTINE_TYPE_BLOCKED' } as const;
  const times = { weekdays: ['MO'], startTime: '20:00', durationMinutes: 60 } as const;
  const schedule = RoutineScheduleRecord.create({ uid: 's', routineUid: 'lock', ...times });
  dispatch(receiveRoutineDetails(RoutineRecord.create(lock)));
  dispatch(receiveRoutineSchedules({ s: schedule }));
  expect(read('Jonas')).toMatchObject({ routine: { name: 'Homework' } });

  dispatch(receiveFeatures([Feature.create({ code: 'routine_content_filtering' })]));
  expect(read('Jonas')).toMatchObject({ routine: { name: 'Lock' }, formattedTimeRemaining: '6h' });
  dispatch(receiveFeatures([Feature.create({ code: 'routines_block' })]));
  expect(read('Jonas')).toEqual({ type: 'hidden' });
});

it.each([
  ['ACTIVE_SINGLE_DEVICE', 'noUpcoming'],
  ['RESTRICTED_TIME', 'hidden'],
  ['INTERNET_PAUSED_SINGLE_DEVICE', 'hidden'],
  ['TIME_LIMIT_REACHED_LOCK', 'hidden'],
])('promises no calm day under a card that is about to change: %s', async (state, type) => {
  const { dispatch, service, find, load, read } = await openFamily(SATURDAY);
  await service.post('sandbox/now', { profile: 'Jonas', state });
  const { id, uid } = find('Jonas');
  dispatch(resetSummary({ profileUid: uid }));
  await Promise.all([dispatch(fetchNowCardData(id)), load('Jonas')]);
  expect(read('Jonas')).toEqual({ type });
});

const FORBIDDEN_AT_21 = { isDailyLimit: true, timeRanges: { 5: 1 << 21 } };
const LOCKED_AT_21 = { ...FORBIDDEN_AT_21, isLockComputer: true };

it.each<[string, Partial<TimeRestrictionsRecord>[], string, ('LOADED' | 'ERROR')?]>([
  ['one of two devices locks tonight', [LOCKED_AT_21, {}], 'hidden'],
  ['one locks tomorrow night', [{ ...LOCKED_AT_21, timeRanges: { 6: 1 << 21 } }, {}], 'noUpcoming'],
  ['the parents are only told', [FORBIDDEN_AT_21, FORBIDDEN_AT_21], 'noUpcoming'],
  ['nobody can say', [{}, {}], 'hidden', 'ERROR'],
])(
  'promises a calm day only where nothing locks: %s',
  async (_case, limits, type, status = 'LOADED') => {
    const { dispatch, service, find, load, read } = await openFamily(SATURDAY);
    await service.post('sandbox/now', { profile: 'Jonas', state: 'ACTIVE_MULTIPLE_DEVICES' });
    const { id, uid: profileUid } = find('Jonas');
    await Promise.all([dispatch(fetchNowCardData(id)), load('Jonas')]);
    const timeRestrictions = Object.fromEntries(
      find('Jonas').deviceIds.map((deviceId, index) => [
        deviceId,
        TimeRestrictionsRecord.create(limits[index]),
      ]),
    );
    dispatch(receiveProfileRules({ result: id, records: { timeRestrictions } }));
    dispatch(requestNowCard({ profileId: id }));
    dispatch(updateNowCardStatus({ profileId: id, profileUid, status }));
    expect(read('Jonas')).toEqual({ type });
  },
);
