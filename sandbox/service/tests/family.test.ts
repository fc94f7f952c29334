/*
 * Runs the service against the app's own records and payload types, one test for each area: rules,
 * routines, events, screen time, pauses, notifications and devices. A test reads an answer, sends
 * a change as the app would, and reads again, so it covers both the service and the records'
 * `fromPayload` and `serialize`. Every test begins with a new client at the same moment, and times
 * in the rules are Berlin's while the clock is set in UTC.
 */
import { beforeEach, expect, it } from 'vitest';
import type { NotificationPayload, UnreadCountPayload } from '~/api/payloads/alerts';
import type { DevicePayload } from '~/api/payloads/devices';
import type { EventPayload, TimelinePayload, UrlDetailsPayload } from '~/api/payloads/events';
import type { CountedItemsPayload, ItemsPayload } from '~/api/payloads/lists';
import type { ProfilePayload } from '~/api/payloads/profiles';
import type { RoutinePayload } from '~/api/payloads/routines';
import type { CalendarRestrictionPayload, ProfileRulesPayload } from '~/api/payloads/rules';
import type {
  AppUsagePayload,
  DailyScreenTimePayload,
  HourlyScreenTimePayload,
  SummaryItemsPayload,
  WebDomainUsagePayload,
} from '~/api/payloads/summaries';
import { APPLICATION_BLOCKED } from '~/config/codes/rules';
import { AccountRecord } from '~/state/account/accountRecord';
import { isKnownEventType } from '~/state/activity/timeline/eventRecord';
import { DeviceRecord } from '~/state/devices/deviceRecord';
import { PlaceRecord } from '~/state/places/placeRecord';
import { ProfileRecord } from '~/state/profiles/profileRecord';
import { RoutineRecord } from '~/state/routines/routineRecord';
import { AppRuleRecord } from '~/state/rules/apps/appRulesRecord';
import { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { FAMILY_ACCOUNT } from '../family/makeAccount';
import { createTestClient } from '../testClient';

/** A Wednesday, at ten past five in Berlin. */
const NOW = '2026-03-18T16:10:00Z';

let client: Awaited<ReturnType<typeof createTestClient>>;
let child: ProfilePayload;
let byId: string;
let byUid: string;

// A new service for each test, so that no change to the family reaches the next one.
beforeEach(async () => {
  client = await createTestClient(NOW);
  const profiles = await client.get<ProfilePayload[]>('v1/~/profiles');
  child = profiles.find(({ name }) => name === 'Jonas') as ProfilePayload;
  // Both paths lead to the same child: the first version of the API knows it by id, the second by
  // uid.
  byId = `v1/~/profiles/${child.id}`;
  byUid = `v2/~/profiles/${child.uid}`;
});

it('gets back the same rules when nobody changed them', async () => {
  const path = `${byId}/rules?app_rules=1`;
  const rules = await client.get<ProfileRulesPayload>(path);
  // From payload to record and back: a field that is lost or altered on the way shows up in the
  // comparison below.
  await client.put(path, ProfileRulesRecord.serialize(ProfileRulesRecord.fromPayload(rules)));
  expect(await client.get(path)).toEqual(rules);
});

// Each row holds a name, the path to read from, the path to write to, and the way the app turns
// the answer into a body.
it.each([
  [
    'account',
    'v1/accounts/me',
    'v1/~',
    (answer: never) => AccountRecord.serialize(AccountRecord.fromPayload(answer)),
  ],
  [
    'child',
    'v1/~/profiles',
    'v1/~/profiles/:id',
    (answer: never) => ProfileRecord.serialize(ProfileRecord.fromPayload(answer)),
  ],
  [
    'device',
    'v2/~/devices',
    'v1/~/devices/:id',
    (answer: never) => DeviceRecord.serialize(DeviceRecord.fromPayload(answer)),
  ],
  [
    'place',
    'v2/~/places',
    'v2/~/places/:uid',
    (answer: never) => PlaceRecord.serialize(PlaceRecord.fromPayload(answer)),
  ],
])('takes back its own answer on a %s, as the app sends it', async (_what, from, to, toBody) => {
  const answer = await client.get<object | [object]>(from);
  // The account comes as a single object, the others as lists, of which the first entry is sent
  // back.
  const payload = (Array.isArray(answer) ? answer[0] : answer) as { id: number; uid: string };
  // A path holds at most one of the two placeholders; replacing the other does nothing.
  const path = to.replace(':id', String(payload.id)).replace(':uid', payload.uid);
  await client.put(path, toBody(payload as never));
  // Compares the whole answer, so the entries that were not sent must be unchanged too.
  expect(await client.get(from)).toEqual(answer);
});

it('takes back its own routines, as the app sends them', async () => {
  const path = `${byUid}/routines`;
  const [routine] = (await client.get<ItemsPayload<RoutinePayload>>(path)).items_list;
  const sent = RoutineRecord.serialize(RoutineRecord.fromPayload(routine as RoutinePayload));
  // Here the answer to the PATCH itself is compared, not a second read.
  expect(await client.patch(`${path}/${routine?.uid}`, sent)).toEqual(routine);
});

it('saves changed rules, gives new apps an id and keeps apps that were not sent', async () => {
  const path = `${byId}/rules?app_rules=1`;
  const before = await client.get<ProfileRulesPayload>(path);
  const rules = ProfileRulesRecord.fromPayload(before);
  const app = AppRuleRecord.create({
    exe: 'com.example.New',
    platform: 'PLATFORM_IOS',
    action: APPLICATION_BLOCKED,
  });
  // The list holds the new app alone. The service must treat it as an addition, not as the full
  // list, or the apps from before would be gone.
  const sent = ProfileRulesRecord.serialize({
    ...rules,
    appRules: { ...rules.appRules, applicationList: [app] },
    web: { ...rules.web, domains: { 'Old_Site.example': 'WEBFILTER_REMOVE' } },
  });
  const saved = await client.put<ProfileRulesPayload>(path, sent);
  const apps = saved.app_rules.application_list ?? [];
  expect(apps).toHaveLength((before.app_rules.application_list?.length ?? 0) + 1);
  // The app's names come back as the service's numbers, and the new app stands last.
  expect(apps.at(-1)).toMatchObject({ exe: 'com.example.New', platform: 4, action: 1 });
  expect(apps.at(-1)?.id).toBeGreaterThan(0);
  // A domain sent with `WEBFILTER_REMOVE` must not be stored as an entry of its own.
  expect(saved.web.domains).toEqual({});
  // Uses `send`, as `put` would throw on the 400.
  expect((await client.send('PUT', path, {})).status).toBe(400);
});

it('pages through two weeks of events, each once, and filters them', async () => {
  const readAll = async (filter: string) => {
    const events: EventPayload[] = [];
    let page: TimelinePayload;
    do {
      // The key of the last event read asks for the page after it; the first round has none. The
      // loop ends when the service names no further page.
      const after = events.at(-1)?.key ?? '';
      page = await client.get(
        `${byUid}/events?limit=15&filter=${filter}&page_id=${encodeURIComponent(after)}`,
      );
      events.push(...page.timeline);
    } while (page.page_id !== '');
    return events;
  };
  const all = await readAll('all');
  // A set drops repeated keys, so equal sizes mean that no event came on two pages.
  expect(new Set(all.map(({ key }) => key)).size).toBe(all.length);
  // The newest come first. Times in this form sort as text just as they do as time.
  expect(all.map(({ dt }) => dt)).toEqual(
    all
      .map(({ dt }) => dt)
      .toSorted()
      .toReversed(),
  );
  // `dt` carries no zone, so `NOW` is cut to `2026-03-18T16:10:00` to compare text with text.
  // Nothing may lie in the future.
  expect(all.every(({ dt }) => dt <= NOW.slice(0, 19))).toBe(true);
  // The 5th to the 18th of March, both included, are 14 days.
  expect(all.at(-1)?.dt.slice(0, 10)).toBe('2026-03-05');
  expect(all.every(isKnownEventType)).toBe(true);

  const apps = await readAll('apps');
  // Equal to picking type 301 by hand, so the filter may neither drop an event nor change the
  // order.
  expect(apps).toEqual(all.filter(({ type }) => type === 301));
  expect((await readAll('threat_alerts')).length).toBeGreaterThan(3);
  expect((await client.send('GET', `${byUid}/events?filter=nonsense`)).status).toBe(400);

  // Looks for a visit with more than one page, so that the details have something to add up. If
  // none is found, the key is empty.
  const visit = all.find(({ type, pages }) => type === 101 && (pages ?? 0) > 1);
  const details = await client.get<UrlDetailsPayload>(
    `${byId}/domains?limit=5&key=${encodeURIComponent(visit?.key ?? '')}`,
  );
  // Videos and other pages are listed apart but counted together in `pages`.
  expect([...(details.videos ?? []), ...(details.items ?? [])]).toHaveLength(visit?.pages ?? 0);
});

it('adds screen time up to the same total wherever it shows', async () => {
  const sum = (list: readonly number[]) => list.reduce((total, part) => total + part, 0);
  // Both ends count, which makes seven days.
  const range = 'min_date=2026-03-12&max_date=2026-03-18';
  const days = await client.get<DailyScreenTimePayload[]>(`${byId}/session-time?${range}`);
  expect(days).toHaveLength(7);
  for (const day of days) {
    const parts = day.routines_minutes?.map(({ minutes }) => minutes) ?? [];
    // A day's minutes are those within routines plus those under the default rules.
    expect(day.minutes).toBe(sum(parts) + (day.default_rules_minutes ?? 0));
  }
  // Without at least one day with routine minutes, the sums above would prove nothing about
  // routines.
  expect(days.some(({ routines_minutes }) => routines_minutes?.length)).toBe(true);

  const hours = await client.get<HourlyScreenTimePayload[]>(
    `${byUid}/summary_hourly?date=2026-03-17`,
  );
  const seconds = sum(hours.map(({ screen_time_seconds }) => screen_time_seconds));
  expect(hours).toHaveLength(24);
  // Index 5 is the 17th, as the range starts on the 12th: the same day that the hours were asked
  // for. Minutes become seconds here, so 90 would have to match 5400.
  expect(seconds).toBe((days[5]?.minutes ?? 0) * 60);
  // No hour can hold more than its 3600 seconds.
  expect(Math.max(...hours.map((hour) => hour.screen_time_seconds))).toBeLessThanOrEqual(3600);

  const used = await client.get<SummaryItemsPayload<AppUsagePayload | WebDomainUsagePayload>>(
    `${byUid}/summary/domains-and-apps?filter=not_blocked&${range}`,
  );
  const total = sum(days.map(({ minutes }) => minutes));
  const listed = sum(used.items.map(({ minutes }) => minutes));
  // Apps and sites need not explain all screen time, but they must cover more than half of it and
  // may not exceed it.
  expect(listed).toBeGreaterThan(total / 2);
  expect(listed).toBeLessThanOrEqual(total);
});

function makePause({ uid }: ProfilePayload, start: string, end: string): object {
  // A rule that happens once. `start` and `end` are local times without a zone.
  const rrule = `DTSTART:${start}\nRRULE:FREQ=DAILY;COUNT=1;UNTIL=${end}`;
  const owner = { account_uid: FAMILY_ACCOUNT.uid, profile_uid: uid };
  return { ...owner, restriction_type: 3, usage_type: 0, duration: 0, rrule };
}

it('ends a pause by the clock, and extra time at midnight', async () => {
  const path = `${byUid}/rules/calendar_restrictions`;
  const read = async (filter: string) => {
    const answer = await client.get<ItemsPayload<CalendarRestrictionPayload>>(
      `${path}?custom_filter=${filter}`,
    );
    return answer.items_list;
  };
  const isPaused = async () => {
    const statuses =
      await client.get<{ id: number; is_family_paused: boolean }[]>('v2/~/profiles-statuses');
    return statuses.find(({ id }) => id === child.id)?.is_family_paused;
  };
  const canResolve = async () => {
    const status = await client.get<{ can_resolve: boolean }>(`${byUid}/extra-time-request/status`);
    return status.can_resolve;
  };

  // In Berlin it is 17:10, so the pause starts at this moment and lasts until 17:40, which is
  // 16:40 in UTC.
  await client.post(path, makePause(child, '20260318T171000', '20260318T174000'));
  expect(await read('newest_today_pause_internet')).toMatchObject([
    { rrule_until: '2026-03-18T17:40:00' },
  ]);
  // During a pause a request for extra time cannot be resolved.
  expect([await isPaused(), await canResolve()]).toEqual([true, false]);
  // One minute after the end. The token is 31 minutes old and still good, so no new sign-in is
  // needed.
  await client.setClock('2026-03-18T16:41:00Z');
  expect(await read('newest_today_pause_internet')).toEqual([]);
  expect([await isPaused(), await canResolve()]).toEqual([false, true]);

  const extra = {
    account_uid: FAMILY_ACCOUNT.uid,
    profile_uid: child.uid,
    restriction_type: 2,
    usage_type: 0,
    rrule: 'DTSTART:20260318T174100\nFREQ=DAILY;COUNT=1',
  };
  await client.post(path, { ...extra, duration: 1800 });
  // The second grant adds to the first, 1800 + 900 = 2700 seconds, and the list below still shows
  // a single entry.
  expect(await client.post(path, { ...extra, duration: 900 })).toMatchObject({ duration: 2700 });
  expect(await read('newest_today_extra_time')).toHaveLength(1);
  // Five past midnight in Berlin, so today's extra time has run out.
  await client.setClock('2026-03-18T23:05:00Z');
  // Nearly seven hours have passed since the sign-in, but an access token lives for one.
  await client.signIn();
  expect(await read('newest_today_extra_time')).toEqual([]);
});

it('runs routines by their schedules', async () => {
  const getActive = async () => (await client.get<ProfilePayload>(byId)).active_routine;
  expect(await getActive()).toBeNull();
  // Wednesday from 17:00 for 30 minutes takes in the present 17:10, so the routine is active as
  // soon as it exists.
  const routine = await client.post<{ uid: string }>(`${byUid}/routines`, {
    name: 'Dinner',
    policy: { block_type: 2 },
    schedules: [{ weekdays: ['WE'], start_time: '17:00', duration_minutes: 30 }],
  });
  expect(await getActive()).toBe(routine.uid);
  // Pausing stops the routine at once. The empty list must not delete its schedule, which the
  // count of one below confirms.
  await client.patch(`${byUid}/routines/${routine.uid}`, { paused: true, schedules: [] });
  expect(await getActive()).toBeNull();
  const schedules = await client.get<ItemsPayload<object>>(
    `${byUid}/routines/${routine.uid}/schedules`,
  );
  expect(schedules.items_list).toHaveLength(1);
  await client.remove(`${byUid}/routines/${routine.uid}`);
  expect((await client.send('GET', `${byUid}/routines/${routine.uid}`)).status).toBe(404);
});

it('filters notifications, and counts what is unread', async () => {
  const read = (query: string) =>
    client.get<CountedItemsPayload<NotificationPayload>>(`v2/~/notification_center/items?${query}`);
  const countUnread = async () => {
    const { profiles } = await client.get<UnreadCountPayload>(
      'v2/~/notification_center/unread_count',
    );
    // Counts are nested by child and then by kind, so both levels are flattened before adding.
    return Object.values(profiles)
      .flatMap((counts) => Object.values(counts))
      .reduce((sum, count) => sum + count, 0);
  };
  const all = await read('limit=100');
  const second = await read('limit=15&offset=15');
  // With 15 to a page, this holds only while there are at most 30 notifications.
  expect(second.items_list).toEqual(all.items_list.slice(15));
  expect(second.total_count).toBe(all.total_count);

  const unread = await read('viewed_at__isnull=true');
  // Two separate answers, the list's total and the sum of the counts, have to agree.
  expect(await countUnread()).toBe(unread.total_count);
  const [first] = unread.items_list;
  await client.post('v2/~/notification_center/mark_as_viewed', {
    notification_item_uid: first?.uid,
  });
  expect(await countUnread()).toBe(unread.total_count - 1);

  const own = await read(`profile__uid=${child.uid}&notification_type__in=4,6&limit=100`);
  // `every` is true for an empty list, so the check below needs at least one item.
  expect(own.total_count).toBeGreaterThan(0);
  expect(
    own.items_list.every(
      (item) => item.profile_uid === child.uid && [4, 6].includes(item.notification_type),
    ),
  ).toBe(true);
  // Asks for what is strictly older than the fourth item, so the answer begins with the fifth.
  // `created_at` has no zone, and the `Z` marks it as UTC.
  const older = await read(`created_at__lt=${all.items_list[3]?.created_at}Z&limit=100`);
  expect(older.items_list).toEqual(all.items_list.slice(4));

  // No `expect` is needed: `get` throws on a refusal, so each message or search that a
  // notification points to must exist.
  for (const { notification_data, profile_uid } of all.items_list) {
    const threats = `v2/~/profiles/${profile_uid}/threat_alerts`;
    const { conversation_message_uid, search_alert_key } = notification_data ?? {};
    if (conversation_message_uid) {
      await client.get(`${threats}/chat_monitoring/${conversation_message_uid}`);
    }
    if (search_alert_key) await client.get(`${threats}/search_monitoring/${search_alert_key}`);
  }
});

it('gives a device to another child, and takes it away', async () => {
  const [device] = await client.get<DevicePayload[]>(`${byId}/devices`);
  const [user] = device?.users ?? [];
  const getOwners = async () => {
    const profiles = await client.get<ProfilePayload[]>('v1/~/profiles');
    return profiles.filter(({ device_ids }) => device_ids.includes(device?.id ?? 0));
  };
  // Picks a child without devices, who cannot be the present owner.
  const [other] = (await client.get<ProfilePayload[]>('v1/~/profiles')).filter(
    ({ device_count }) => device_count === 0,
  );
  await client.post(`v1/~/profiles/${other?.id}/devices`, {
    user_uid: user?.uid,
    mid: device?.uid,
  });
  // Exactly one owner remains, so the first child has lost the device as the other got it.
  expect((await getOwners()).map(({ id }) => id)).toEqual([other?.id]);
  await client.remove(`v1/~/devices/${device?.uid}`);
  expect(await getOwners()).toEqual([]);
});
