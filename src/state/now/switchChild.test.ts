/*
 * Drives the now card against a sandbox service and checks that going between two children never
 * shows one child's figures on the other's card. openFamily puts Jonas and Mila in different
 * states and gives helpers to open a page, wait for it and read the card. A first round of visits
 * records what each card says, and later visits are held against that record, also while they
 * load. The last test moves the clock to the next day, when the record must no longer be used.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { api } from '~/api/client';
import { installReporter } from '~/platform/report';
import { load } from '~/state/childPages/loadChildThunks';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { createSandboxStore } from '~sandbox/service/testing';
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
  // Drops what loadInitialData left in the cache, which was answered before the two states were
  // set.
  api.clearCache();

  const read = (profileId: number) => {
    const card = selectUnifiedNowCardProps(getState(), { profileId });
    const { screenTime, extraTime, dailyLimit } = card.unifiedNowCardConfigData;
    return { state: card.nowCardState, screenTime, extraTime, dailyLimit };
  };
  /** As the router does: the page asks for its card, the loads around it come before or after. */
  const open = (profileId: number, isCardFirst: boolean) => {
    const loadChild = () => dispatch(load({ profileId: String(profileId) })).catch(() => undefined);
    // Card first means that openNowCard is dispatched before the load begins; otherwise the load
    // is already under way. A failed load is swallowed.
    const loading = isCardFirst ? undefined : loadChild();
    dispatch(openNowCard(profileId));
    return loading ?? loadChild();
  };
  const settle = async (loading: Promise<unknown>) => {
    await loading;
    // The page's load can end before the card's own, so the card's flag is waited for as well, up
    // to five seconds.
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

      // Mila was opened last, so each of these three steps is a change of child.
      for (const child of [jonas, mila, jonas]) {
        const shown: ReturnType<typeof read>[] = [];
        const stop = subscribe(() => shown.push(read(child)));
        const loading = open(child, isCardFirst);
        // Nothing has been awaited since open, so this card comes from what the store had kept.
        expect(read(child)).toEqual(known.get(child));
        await settle(loading);
        stop();
        // A card may pass through NON_CALCULATED while it loads, but one that states figures must
        // match in full.
        for (const card of shown.filter(({ state }) => state !== NON_CALCULATED)) {
          expect(card).toEqual(known.get(child));
        }
      }
    },
    20_000,
  );
});

it('says nothing of a child’s new day from what was known of the last', async () => {
  const { jonas, mila, read, open, settle, setClock } = await openFamily();
  await settle(open(jonas, true));
  await settle(open(mila, true));
  // From Monday 18:00 to Tuesday 08:00 where the family lives.
  await setClock('2026-05-05T06:00:00Z');
  const loading = open(jonas, false);
  expect(read(jonas).state).toBe('NON_CALCULATED');
  await settle(loading);
  expect(read(jonas).state).not.toBe('NON_CALCULATED');
}, 20_000);
