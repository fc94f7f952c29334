/*
 * Measures how many round trips pass before the card of a child can speak. Each fetch is logged
 * and its answer held back, then all held answers are handed over together as one round, and the
 * requests that follow form the next. A test opens the slow line, starts at a child and may go on
 * to another. Each of these steps returns its own count and URLs and empties the log for the next.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { api } from '~/api/client';
import { routerLocationChanged } from '~/state/navigation/history';
import { openNowCard } from '~/state/now/card/keepChildThunks';
import { nowCardFlows } from '~/state/now/card/nowCardFlows';
import { selectUnifiedNowCardProps } from '~/state/now/card/nowCardSelectors';
import { isProfileStatusAwaited } from '~/state/profiles/profileStatusSelectors';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { load } from './loadChildThunks';

// Flags count as tried at once, so their download adds no round and holds nothing up.
vi.mock('~/config/flags/flagDownload', () => ({
  fetchFeatureFlags: () => Promise.resolve(),
  setFlagDownloadHandler: () => {},
  whenFlagsWereTried: () => Promise.resolve(),
}));

/** A Monday, 18:00 where the family lives. */
const EVENING = '2026-05-04T16:00:00Z';
const MILA = 301;
const JONAS = 302;
const CHARLOTTE = 304;

async function openSlowLine() {
  const sandbox = await createSandboxStore({ now: EVENING, flows: nowCardFlows });
  const { dispatch, getState } = sandbox.store;
  // However busy the machine, no answer grows old meanwhile.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  // The fake timers are global and would otherwise last into the next test. setImmediate stays
  // real, because rest() depends on it.
  onTestFinished(() => void vi.useRealTimers());

  // Kept before the stub takes its place: the stub calls it, and would otherwise call itself.
  const askService = fetch;
  const asked: string[] = [];
  let held: { answer: Promise<Response>; hand: (answer: Response) => void }[] = [];
  // The request goes out at once, but the caller waits until hand is called with the answer.
  vi.stubGlobal('fetch', (url: string, init: RequestInit) => {
    asked.push(url);
    return new Promise((hand) => held.push({ answer: askService(url, init), hand }));
  });

  async function rest(): Promise<void> {
    await vi.dynamicImportSettled();
    // Several turns of the event loop let chains of promises run on until they have asked for
    // whatever comes next.
    for (let turn = 0; turn < 10; turn += 1) await new Promise(setImmediate);
  }

  /** Answers all that is asked at once, again and again. Tells how often, and what was asked before. */
  async function answerUntilCardSpeaks(profileId: number) {
    let rounds = 0;
    let before: string[] = [];
    await rest();
    // Ends when nothing new was asked during a rest. The count stops at the last round that began
    // without a loaded card: if the answers of round 3 load it, rounds stays 3 while later rounds
    // still run. The snapshot holds the URLs asked up to the start of that round, its own
    // included.
    for (let round = 1; held.length > 0; round += 1) {
      if (getState().unifiedNowCard.statuses[profileId] !== 'LOADED') {
        [rounds, before] = [round, [...asked]];
      }
      // The queue is swapped before any answer is handed over, so requests that follow from these
      // answers wait for the next round.
      const calls = held;
      held = [];
      // Waits for the slowest answer first, so that all of them arrive together and no quick one
      // starts a chain ahead of the others.
      await Promise.all(calls.map(({ answer }) => answer));
      for (const { answer, hand } of calls) hand(await answer);
      await rest();
    }
    expect(getState().unifiedNowCard.statuses[profileId]).toBe('LOADED');
    // Empties the log in place, because the stub goes on adding to this same array.
    return { rounds, before, all: asked.splice(0) };
  }

  const goTo = (pathname: string) =>
    dispatch(routerLocationChanged({ pathname, query: {}, key: pathname } as never));
  const openPage = (profileId: number) => {
    // Not awaited: load ends only when its requests are answered, and the answering starts after
    // this call.
    void dispatch(load({ profileId: String(profileId) }));
    dispatch(openNowCard(profileId));
  };
  /** As the router does. The first round brings the account; in a browser, the session. */
  const startAt = (profileId: number) => {
    // The location comes first, since load does nothing when another child is the current one.
    goTo(`/profiles/${profileId}`);
    void dispatch(loadInitialData()).then(() => openPage(profileId));
    return answerUntilCardSpeaks(profileId);
  };
  const goOnTo = (profileId: number) => {
    goTo(`/profiles/${profileId}`);
    openPage(profileId);
    return answerUntilCardSpeaks(profileId);
  };
  return { ...sandbox, startAt, goOnTo };
}

const isAboutSettings = (url: string) => /\/devices\/.*(settings|options)$/.test(url);
const onlyAddsToPage = (url: string) => /pictures|\/schools\/|multiparent|categories/.test(url);
/**
 * Gives every occurrence after the first: a, b, a yields a.
 */
const findRepeated = (urls: readonly string[]) =>
  urls.filter((url, index) => urls.indexOf(url) !== index);

it.each([
  { child: 'with a limit for each device', profileId: JONAS, routines: true, rounds: 4 },
  { child: 'whom a school knows', profileId: CHARLOTTE, routines: true, rounds: 4 },
  { child: 'with one limit and no routines', profileId: MILA, routines: false, rounds: 3 },
])(
  'the card of a child $child speaks after $rounds rounds',
  async ({ profileId, routines, rounds }) => {
    const { startAt, service } = await openSlowLine();
    await service.post('sandbox/account', { routines });
    const start = await startAt(profileId);

    expect(start.rounds).toBe(rounds);
    expect(findRepeated(start.before)).toEqual([]);
    // Settings of devices are in the last batch on pages other than the rules, so they must not be
    // asked before the card speaks.
    expect(start.before.filter(isAboutSettings)).toEqual([]);
    expect(start.all.filter(isAboutSettings)).toHaveLength(10);
    // With six connections, each of these would stand before a call of the card.
    expect(start.before.filter(onlyAddsToPage)).toEqual([]);
    // Shows that such requests do come later, so the empty list above isn't empty just because
    // nothing matches the pattern.
    expect(start.all.filter(onlyAddsToPage)).not.toEqual([]);
  },
);

it('the next child takes two rounds, and nothing is read twice', async () => {
  const { startAt, goOnTo } = await openSlowLine();
  await startAt(MILA);
  // Without cached answers the second child has to ask the service again, so its rounds are
  // counted in full.
  api.clearCache();
  const next = await goOnTo(JONAS);

  expect(next.rounds).toBe(2);
  expect(findRepeated(next.all)).toEqual([]);
  // Matches the list of children as well as a single child, such as a path that ends in /profiles/
  // or /profiles/302, and allows one such request in total.
  expect(next.all.filter((url) => /\/profiles\/(\d+\/?)?$/.test(url))).toHaveLength(1);
});

it('a routine that began since the children were read is on the card', async () => {
  const { startAt, goOnTo, service, store } = await openSlowLine();
  await service.post('sandbox/now', { profile: JONAS, state: 'ACTIVE_TIME_LIMIT_EXTRA' });
  await startAt(MILA);
  await service.post('sandbox/now', { profile: JONAS, state: 'ROUTINE_TIME_LIMIT' });
  // Otherwise the answer from before the routine began could be used again.
  api.clearCache();
  await goOnTo(JONAS);

  const { nowCardState } = selectUnifiedNowCardProps(store.getState(), { profileId: JONAS });
  expect(nowCardState).toBe('ROUTINE_TIME_LIMIT');
});

it('a parent who goes home before the statuses are asked for sees nobody as active who may be paused', async () => {
  const { startAt, store } = await openSlowLine();
  await startAt(MILA);

  // Only Mila was opened, so the status of Jonas still counts as awaited even after all requests
  // were answered.
  expect(isProfileStatusAwaited(store.getState(), JONAS)).toBe(true);
});
