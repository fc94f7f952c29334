/*
 * Tests the routine switch against a sandbox store and service with a fixed start time. One test
 * follows a switch whose request is held up, and looks at the card, the toast and the stored
 * schedule; the other checks that the list on offer follows the account's features. The shared
 * helper loads the child, waits for the card and returns functions that read the state at the time
 * of the call.
 */
import { filter } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { installReporter } from '~/platform/report';
import { Feature } from '~/state/account/features/featureRecord';
import { receiveFeatures } from '~/state/account/features/featuresSlice';
import { load } from '~/state/childPages/loadChildThunks';
import { type Flow, tapNoEmit } from '~/state/core/flow';
import { showToast } from '~/state/navigation/toasts/toastSlice';
import { nowCardFlows } from '~/state/now/card/nowCardFlows';
import { selectUnifiedNowCardProps } from '~/state/now/card/nowCardSelectors';
import { refreshNowCard, requestNowCard } from '~/state/now/card/nowCardSlice';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { createSandboxStore } from '~sandbox/service/testing';
import { getSwitchableRoutines } from './switchableRoutines';
import { switchRoutine } from './switchRoutineThunks';

async function openJonas() {
  installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() });
  // Gathers the texts of each toast as it is dispatched, so a test can check them afterwards.
  const toasts: string[] = [];
  const keepToasts: Flow = (action$) =>
    action$.pipe(
      filter(showToast.match),
      tapNoEmit(({ payload }) => toasts.push(...payload.texts)),
    );
  // A Monday, 23:30 where the family lives. Nothing runs.
  const sandbox = await createSandboxStore({
    now: '2026-05-04T21:30:00Z',
    flows: [...nowCardFlows, keepToasts],
  });
  const { dispatch, getState } = sandbox.store;
  await dispatch(loadInitialData());
  const profile = getProfiles(getState()).find(({ name }) => name === 'Jonas');
  if (!profile) throw new Error('Jonas is not there');
  const profileId = profile.id;
  // The limit of 5 seconds leaves ample room for the 700 ms by which the first test delays a
  // request.
  const settled = () =>
    vi.waitFor(() => expect(getState().unifiedNowCard.isLoading).toBe(false), 5_000);
  // A rejected load doesn't end the helper here; a test that lacks its routines fails on its own
  // check.
  await dispatch(load({ profileId: String(profileId) })).catch(() => undefined);
  dispatch(requestNowCard({ profileId }));
  await settled();
  const list = () => getSwitchableRoutines(getState(), profile.uid);
  // Gives a name only if the card says the active routine is a switched one, so a match proves
  // both the switch and its routine.
  const readCard = () => {
    const { unifiedNowCardConfigData: data } = selectUnifiedNowCardProps(getState(), { profileId });
    return data.isActiveRoutineSwitched ? data.activeRoutine?.name : null;
  };
  return { ...sandbox, toasts, dispatch, profile, settled, list, readCard };
}

it('a switch over midnight runs once, and is not forgotten while the card loads anew', async () => {
  const { dispatch, toasts, service, requests, profile, settled, list, readCard } =
    await openJonas();
  const [routine] = list();
  // The list may be 'loading' or 'failed', and destructuring a string gives its first letter, here
  // 'l' or 'f'. The typeof check catches that as well as the undefined of an empty list.
  if (typeof routine !== 'object') throw new Error('The routines are not there');
  // Keeps the switch under way while the card is refreshed; without the delay its answer could
  // come before the refresh, and the overlap would go untested.
  await service.post('sandbox/faults', { method: 'POST', path: '*/schedules', delayMs: 700 });
  requests.length = 0;
  const duration = { choice: '1h', text: '', minutes: 60 } as const;
  const switching = dispatch(switchRoutine({ profile, routine, duration }));
  // Read before the dispatch is awaited: the card has to show the switch ahead of the service's
  // answer.
  expect(readCard()).toBe('Homework');
  dispatch(refreshNowCard({ profileId: profile.id }));
  await settled();
  expect(readCard()).toBe('Homework');
  await switching;
  await settled();
  // Checked once more after the answer, which must not drop the switch from the card either.
  expect(readCard()).toBe('Homework');

  // 23:30 plus 60 minutes is 0:30 on the next day, hence the word tomorrow.
  expect(toasts.join()).toContain('until 12:30 AM tomorrow');

  const uid = routine.uid ?? '';
  const path = `v2/~/profiles/${profile.uid}/routines/${uid}/schedules`;
  const { items_list: schedules } = await service.get<{ items_list: object[] }>(path);
  // One entry covers the hour across midnight. The dates span two days, but weekdays names only
  // the Monday on which it starts, so it begins just once in that span.
  expect(schedules.at(-1)).toMatchObject({
    overrides: true,
    weekdays: ['MO'],
    start_time: '23:30',
    duration_minutes: 60,
    from_date: '2026-05-04',
    to_date: '2026-05-05',
  });
});

it('offers what the account may use', async () => {
  const { dispatch, list } = await openJonas();
  expect(list()).toMatchObject([{ name: 'Homework' }]);
  // It filters, which this account can't.
  dispatch(receiveFeatures([Feature.create({ code: 'routine_content_filtering' })]));
  // An empty array, not 'failed': the routines stay loaded, but none can be offered.
  expect(list()).toEqual([]);
});
