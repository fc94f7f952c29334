/*
 * Tests the school timeline through a real store with its flows, where only the service's answers
 * are made up. Most tests queue answers for one child's events address, dispatch the thunks in
 * order and then read the keys of the list or the status. Where the order of answers matters,
 * holdAnswers keeps them back until the test gives them. The cases cover paging, filters,
 * refusals, late answers, refreshes and what is dropped on leaving the timeline.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { StudentEventPayload } from '~/api/payloads/school';
import { json } from '~/api/testService';
import { installReporter } from '~/platform/report';
import { updateProfileRecord } from '~/state/core/records/recordStore';
import { createTestStore } from '~/state/core/testStore';
import { routerLocationChanged } from '~/state/navigation/history';
import { ProfileRecord } from '~/state/profiles/profileRecord';
import { schoolEventsFlows } from './eventsFlows';
import { getSchoolEvent, getSchoolEventUuids, hasMoreSchoolEvents } from './eventsSelectors';
import { changeSchoolEventsFilter } from './eventsSlice';
import {
  openSchoolTimeline,
  refreshSchoolTimeline,
  requestNextSchoolEvents,
  requestSchoolEventsWithCurrentFilter,
  retrySchoolEvents,
} from './eventsThunks';

/**
 * Ids as the thunks and the paths use them, so /profiles/12 is Ane. The requests carry the uid
 * instead, which openStore ties to the id.
 */
const [ANE, BOB] = [12, 13];
const eventsOf = (uid: string) =>
  `GET v2/partners/cv-school/brevanta-accounts/own/profiles/${uid}/events/`;
const SHARING = {
  last_updated: '2026-05-06 14:00:00',
  timeline_search_enabled: true,
  timeline_video_enabled: true,
  timeline_blocked_enabled: true,
  timeline_allowed_enabled: true,
};

/**
 * The sharing flags travel in the same body as the events, so a test can turn one off for a single
 * answer. All events have the same time and differ only by key.
 */
function makePage(names: readonly string[], sharing: Partial<typeof SHARING> = {}) {
  const events = names.map((key): StudentEventPayload => ({
    key,
    dt: '2026-05-06 10:00:00',
    type: 5101,
    action: 0,
  }));
  return { ...SHARING, ...sharing, events };
}

/**
 * makeNames(3, 'a') gives a0, a1 and a2, so pages with different letters share no key.
 */
function makeNames(count: number, start: string): string[] {
  return Array.from({ length: count }, (_, index) => `${start}${index}`);
}

/**
 * The profiles have to be in the store before a test asks for events, since the thunks get an id
 * and the address needs the uid.
 */
function openStore(answers: Parameters<typeof createTestStore>[0]) {
  const opened = createTestStore(answers, schoolEventsFlows);
  const { store } = opened;
  store.dispatch({ type: 'RECEIVE_PROFILES', payload: { result: [ANE, BOB] } });
  store.dispatch(updateProfileRecord(ProfileRecord.create({ id: ANE, uid: 'ane' })));
  store.dispatch(updateProfileRecord(ProfileRecord.create({ id: BOB, uid: 'bob' })));
  return {
    ...opened,
    go: (pathname: string) =>
      store.dispatch(routerLocationChanged({ pathname, query: {}, key: pathname } as never)),
    listKeys: () => getSchoolEventUuids(store.getState()),
    readStatus: () => store.getState().corvadelEvents.status,
  };
}

/** Answers that come when the test says so, in the order of the requests. */
function holdAnswers() {
  // Each request adds its resolver here, so the index given to give counts requests from 0, in the
  // order they were made.
  const waiting: ((body: object) => void)[] = [];
  return {
    answer: () =>
      new Promise<Response>((resolve) => void waiting.push((body) => resolve(json(body)))),
    give: (index: number, body: object) => waiting[index]?.(body),
  };
}

// Fresh mocks before each test keep reports out of the output and the calls of one test out of the
// next.
beforeEach(() => installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() }));

it('goes on to the last page, and asks again for one that failed', async () => {
  const pages = [
    json(makePage(makeNames(3, 'a'))),
    json({}, 500),
    json(makePage(makeNames(15, 'b'))),
    json(makePage(makeNames(2, 'c'))),
  ];
  // The answers are used up one by one, and a request beyond them would get a 404.
  const { store, callsMade, listKeys, readStatus } = openStore({
    [eventsOf('ane')]: () => pages.shift() ?? json({}, 404),
  });
  const loadOn = () => store.dispatch(requestSchoolEventsWithCurrentFilter(ANE));
  await loadOn();
  await loadOn();
  // The failed second page sets the status but leaves the three events of the first in the list.
  expect(readStatus()).toBe('ERROR');
  expect(listKeys()).toHaveLength(3);
  await loadOn();
  await loadOn();
  await loadOn();
  // 3 + 15 + 2 events make 20. Five loads were dispatched but four requests made: the failed page
  // was asked for again, and the last load found the list at its end.
  expect(listKeys()).toHaveLength(20);
  expect(callsMade()).toHaveLength(4);
});

it.each([
  ['gives the same page again', ['a', 'a']],
  ['begins anew', ['a', 'b', 'a']],
])('has come to the end when the service %s', async (_name, pages) => {
  // Equal letters give equal keys, so the last page of both cases holds 15 events that the list
  // already has. A full page alone would not show the end, so it must be the repetition that does.
  const answers = pages.map((start) => json(makePage(makeNames(15, start))));
  const { store } = openStore({ [eventsOf('ane')]: () => answers.shift() ?? json({}, 404) });
  for (const _page of pages) await store.dispatch(requestSchoolEventsWithCurrentFilter(ANE));
  expect(hasMoreSchoolEvents(store.getState())).toBe(false);
});

it('says which events it asks for, and after which', async () => {
  const { store } = openStore({ [eventsOf('ane')]: makePage(['a', 'b']) });
  // A spy without an implementation of its own still calls through, so the answers set up above
  // keep coming.
  const send = vi.spyOn(globalThis, 'fetch');
  await store.dispatch(requestNextSchoolEvents(ANE, 'all'));
  await store.dispatch(requestNextSchoolEvents(ANE, 'videos'));
  // 'all' is sent as a bare filter without a value, and the first page has an empty page_id. The
  // second request names b, the last event of the page before it.
  expect(send.mock.calls.map(([url]) => url)).toEqual([
    expect.stringMatching(/\?filter&limit=15&page_id=$/),
    expect.stringMatching(/\?filter=videos&limit=15&page_id=b$/),
  ]);
});

it.each([
  [410, {}, 'CHILD_UNLINKED'],
  [403, {}, 'CHILD_UNLINKED'],
  [502, {}, 'CHILD_UNLINKED'],
  [412, {}, 'REPORT_DISABLED'],
  [200, makePage(['a'], { timeline_video_enabled: false }), 'REPORT_DISABLED'],
  [200, makePage([]), 'NO_ACTIVITY'],
  [500, {}, 'ERROR'],
])('an answer of %i %o means %s, until the next one', async (code, body, status) => {
  const answers = [json(body, code), json(makePage(['b']))];
  const { store, readStatus } = openStore({
    [eventsOf('ane')]: () => answers.shift() ?? json({}, 404),
  });
  // The filter has to be 'videos' for the row with timeline_video_enabled off: it is answered with
  // 200 and an event, and still means REPORT_DISABLED.
  store.dispatch(changeSchoolEventsFilter({ filter: 'videos' }));
  await store.dispatch(requestNextSchoolEvents(ANE, 'videos'));
  expect(readStatus()).toBe(status);
  // The second answer is a normal page, which shows that none of these states is final: a refresh
  // gets out of each.
  await store.dispatch(refreshSchoolTimeline(ANE));
  expect(readStatus()).toBe('SUCCESS');
});

it('an answer to an older question never reaches the list', async () => {
  const held = holdAnswers();
  const { store, listKeys } = openStore({ [eventsOf('ane')]: held.answer });
  // This request stays open while the filter changes, so it becomes the older question, with index
  // 0.
  const first = store.dispatch(requestSchoolEventsWithCurrentFilter(ANE));
  store.dispatch(changeSchoolEventsFilter({ filter: 'searches' }));
  const second = store.dispatch(requestNextSchoolEvents(ANE, 'searches'));
  await vi.waitFor(() => held.give(1, makePage(['search'])));
  await second;
  // The older answer comes last, when the list already holds the searches. Had it been taken in,
  // 'visit' would show up under the wrong filter.
  held.give(0, makePage(['visit']));
  await first;
  expect(listKeys()).toEqual(['search']);
});

it('what is there stays while a parent asks for what is new', async () => {
  const held = holdAnswers();
  const { store, listKeys } = openStore({ [eventsOf('ane')]: held.answer });
  const load = store.dispatch(requestSchoolEventsWithCurrentFilter(ANE));
  await vi.waitFor(() => held.give(0, makePage(['old'])));
  await load;
  const refresh = store.dispatch(refreshSchoolTimeline(ANE));
  // Checked before the refresh is answered, so an early clearing of the list would show here.
  expect(listKeys()).toEqual(['old']);
  await vi.waitFor(() => held.give(1, makePage(['new', 'old'])));
  await refresh;
  // The new page repeats 'old', which must appear once, after 'new'.
  expect(listKeys()).toEqual(['new', 'old']);
});

it('a refresh that failed is asked for again, also where the list had come to its end', async () => {
  // The empty first page brings the list to its end, where a plain load would have nothing more to
  // ask. The retry still has to send the third request, as it is the refresh that failed.
  const answers = [json(makePage([])), json({}, 500), json(makePage(['new']))];
  const { store, listKeys, readStatus } = openStore({
    [eventsOf('ane')]: () => answers.shift() ?? json({}, 404),
  });
  await store.dispatch(requestSchoolEventsWithCurrentFilter(ANE));
  await store.dispatch(refreshSchoolTimeline(ANE));
  expect(readStatus()).toBe('ERROR');
  await store.dispatch(retrySchoolEvents(ANE));
  expect(listKeys()).toEqual(['new']);
});

it.each([
  ['the details of an event', '/profiles/12/school/timeline/details/a', true],
  ['the dashboard', '/profiles/12', false],
  ['the school timeline of another child', '/profiles/13/school/timeline', false],
])('the events on the way to %s: kept is %o', async (_name, path, isKept) => {
  const { store, go, listKeys } = openStore({
    [eventsOf('ane')]: makePage(['a']),
    [eventsOf('bob')]: makePage(['b']),
  });
  go('/profiles/12/school/timeline/details/a');
  go('/profiles/12/school/timeline');
  store.dispatch(openSchoolTimeline(ANE));
  // The opening isn't awaited, so the test waits until Ane's page has come before it moves on.
  await vi.waitFor(() => expect(listKeys()).toEqual(['a']));
  go(path);
  // The event's record and its place in the list have to go together: either both are kept or both
  // are dropped.
  expect(Boolean(getSchoolEvent(store.getState(), 'a'))).toBe(isKept);
  expect(listKeys()).toEqual(isKept ? ['a'] : []);
});
