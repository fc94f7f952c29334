/*
 * Checks that a longer pause still reaches the service when the page goes away halfway through the
 * requests that set it. Each case runs on a sandbox store: a pause of 30 minutes is set first, one
 * request of the change to 60 is held back, the page's end is signalled, and the POST must then
 * turn up in the recorded requests. Three ways to pause crossed with two methods give six cases.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { installReporter } from '~/platform/report';
import type { AppThunk } from '~/state/core/rootState';
import { loadFamilyPause, startFamilyPause } from '~/state/now/familyPause/familyPauseThunks';
import { schedulePause } from '~/state/now/pause/schedulePauseThunks';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { pauseFamilySide } from './oneSidePauseThunks';

type Pause = (profileId: number) => AppThunk<Promise<unknown>>;

/** Each of another child: of one child, a change waits for the answer to the one before. */
const PAUSES: readonly (readonly [string, string, Pause])[] = [
  ['a child', 'Jonas', (id) => schedulePause(60, id)],
  ['a child’s own devices', 'Mila', (id) => pauseFamilySide(60, id)],
  ['the family', 'Charlotte-Sophie', () => startFamilyPause(60)],
];

// The app listens for the page's end from its start.
vi.hoisted(() => {
  // Hoisted above the imports, so a module that listens on window or document while it loads
  // already finds these targets.
  vi.stubGlobal('window', new EventTarget());
  vi.stubGlobal('document', Object.assign(new EventTarget(), { hidden: false }));
});
// The cases share one window, so each must undo its own pagehide before the next begins.
afterEach(() => void window.dispatchEvent(new Event('pageshow')));

it.each(
  PAUSES.flatMap(([whom, name, pause]) =>
    ['GET', 'DELETE'].map((method) => [whom, method, name, pause] as const),
  ),
)(
  'a longer pause of %s is sent although the parent leaves during the %s',
  async (_whom, method, childName, pause) => {
    installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() });
    const { store, service, requests } = await createSandboxStore({
      account: 'calm',
      now: '2026-05-04T16:00:00Z',
    });
    await store.dispatch(loadInitialData());
    const child = getProfiles(store.getState()).find(({ name }) => name === childName);
    if (!child) throw new Error(`Nobody is called ${childName}`);
    await store.dispatch(schedulePause(30, child.id));
    await store.dispatch(loadFamilyPause());

    // Drops the requests of the first pause, so the searches below see only those of the longer
    // one.
    requests.length = 0;
    const path = `/v2/accounts/*/${child.uid}/rules/calendar_restrictions*`;
    // Each wait below gives up after a second by default, less together than this delay, so a POST
    // that waited for the held answer would come too late.
    await service.post('sandbox/faults', { method, path, delayMs: 3_000, times: 1 });
    const find = (wanted: string) =>
      requests.filter((one) => one.method === wanted && one.url.includes(`${child.uid}/rules/cal`));
    // Not awaited, because the change must still be under way when pagehide comes.
    void store.dispatch(pause(child.id));
    await vi.waitFor(() => expect(find(method)).toHaveLength(1));
    window.dispatchEvent(new Event('pagehide'));
    await vi.waitFor(() => expect(find('POST')).toHaveLength(1));
  },
);
