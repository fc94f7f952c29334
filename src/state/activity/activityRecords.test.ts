/*
 * Checks how payloads from the service become the records that the activity screens read: events,
 * screen time, website ratings and the details of visited pages. Most cases feed a small payload
 * to a fromPayload function and compare the fields that come out, with the edge cases beside the
 * plain ones. The screen time test also counts calls of a shared reporter spy, which is installed
 * before each test and cleared after it.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { EventPayload } from '~/api/payloads/events';
import { installReporter } from '~/platform/report';
import { ScreenTimeDayRecord, ScreenTimeHourRecord } from '~/state/activity/summary/summaryRecords';
import {
  EventRecord,
  getEventActionFromReason,
  isKnownEventType,
} from '~/state/activity/timeline/eventRecord';
import {
  filterVideoItems,
  getUrlDetailsItemTime,
  UrlDetailsRecord,
  UrlReputationRecord,
} from '~/state/activity/urlDetails/urlDetailsRecord';

/**
 * One spy serves the whole file. Without the clearing after each test, calls from an earlier test
 * would add to the counts expected later.
 */
const reportError = vi.fn();

beforeEach(() => installReporter({ reportError, addBreadcrumb: vi.fn() }));
afterEach(() => reportError.mockClear());

/**
 * The smallest event the tests need. It has no subtype, reason, host or platform, so whatever a
 * case adds through read is what decides the result.
 */
const event: EventPayload = { key: 'a', dt: '2026-01-05 10:00:00', type: 101 };
const read = (fields: Partial<EventPayload>) => EventRecord.fromPayload({ ...event, ...fields });

it('finds out what happened to an event', () => {
  // Both events carry reason 4, which alone would give action 0. The subtype wins in the first,
  // and the first of the categories in the second, where 7 also becomes the reason.
  expect(read({ subtype: 287, reason: 4 }).action).toEqual({ action: 1, reason: null });
  expect(read({ categories: [7, 40], reason: 4 }).action).toEqual({ action: 1, reason: 7 });
  // Reason 42 ends up the same as no reason at all: action 3, with the reason dropped.
  expect([42, 8, 4, undefined].map((reason) => getEventActionFromReason({ reason }))).toEqual([
    { action: 3, reason: null },
    { action: 2, reason: 8 },
    { action: 0, reason: 4 },
    { action: 3, reason: null },
  ]);
});

// The host is matched whatever its case, but counts only together with a known platform; without
// one the event keeps its type 101. A subtype replaces the type only if it is known itself, so
// 9999 changes nothing.
it.each<[string, Partial<EventPayload>, number]>([
  ['a video site on a known platform', { host: 'M.YouTube.com', platform: 2 }, -100],
  ['a video site from who knows where', { host: 'm.youtube.com' }, 101],
  ['a known subtype', { type: 4281, subtype: 4282 }, 4282],
  ['an unknown subtype', { subtype: 9999 }, 101],
])('takes the type of %s', (_name, fields, type) => {
  expect(read(fields).type).toBe(type);
});

it('leaves out what it cannot show', () => {
  const social = { ...event, type: 4289 };
  expect(isKnownEventType({ ...social, service_category_code: 'gaming' })).toBe(true);
  // Every plain object inherits a property called constructor, so a lookup that didn't stick to
  // own keys would take this category for a known one.
  expect(isKnownEventType({ ...social, service_category_code: 'constructor' })).toBe(false);
  expect(isKnownEventType(social)).toBe(false);
  expect(isKnownEventType({ ...event, type: 8888 })).toBe(false);
});

it('prefers the platform of the device, and reads engines and conversations by name', () => {
  // The two platforms disagree on purpose: code 4 of the device has to win over the 0 of the
  // event.
  const record = read({
    device: { platform: 4 },
    platform: 0,
    search_engine: 'bing',
    conversation_type: 1,
    search_categories: ['drugs'],
  });
  expect(record).toMatchObject({
    platform: 'PLATFORM_IOS',
    searchEngine: 'bing',
    conversationType: 'group',
    searchCategories: undefined,
  });
  // A search engine without a known name still gets one, 'unknown', whereas an unknown
  // conversation type is left undefined.
  expect(read({ search_engine: 'Other', conversation_type: 2 })).toMatchObject({
    searchEngine: 'unknown',
    conversationType: undefined,
  });
});

it('reports screen time that does not add up, and keeps the total', () => {
  // These parts add up: 600 + 600 + 600 seconds make the 1800 of the total, which is 30 minutes,
  // so nothing may be reported.
  const hour = {
    hour: '10:00',
    screen_time_seconds: 1800,
    default_rules_screen_time: 600,
    routines_screen_time: [
      { uid: 'a', seconds: 600 },
      { uid: 'b', seconds: 600 },
    ],
  };
  expect(ScreenTimeHourRecord.fromPayload(hour)).toMatchObject({
    minutes: 30,
    defaultScreenTime: 10,
    routineScreenTime: [
      { uid: 'a', minutes: 10 },
      { uid: 'b', minutes: 10 },
    ],
  });
  expect(reportError).not.toHaveBeenCalled();

  // Here the parts come to 0 + 30 = 30 minutes against a total of 90. The total stands, as 1.5
  // hours, and the mismatch is reported once.
  const day = {
    date: '2026-02-07',
    minutes: 90,
    default_rules_minutes: 0,
    routines_minutes: [{ uid: 'a', minutes: 30 }],
  };
  expect(ScreenTimeDayRecord.fromPayload(day)).toMatchObject({
    day: '07',
    hours: 1.5,
    defaultScreenTime: null,
  });
  expect(reportError).toHaveBeenCalledTimes(1);
});

it('rates a website by fifths', () => {
  // The upper bound belongs to its fifth: 20 is still level 0, 20.5 is already level 1 and 100 is
  // level 4. Level 5 stands for no usable score, be it 0, above 100 or missing. The cast lets the
  // missing one past the type.
  const levels = [20, 20.5, 0, 100, 101, undefined].map(
    (score) =>
      UrlReputationRecord.fromPayload({
        child_safety_reputation: score as number,
        trustworthiness_reputation: 1,
      }).childSafety.level,
  );
  expect(levels).toEqual([0, 1, 5, 4, 5, 5]);
});

it('lists videos once, before the pages', () => {
  const video = {
    video_id: 'x',
    title: '',
    channel_title: '',
    category_title: '',
    thumbnail: '',
    search_url: '',
    dt: '',
  };
  const page = { url: '', title: null, dt: '' };
  // Of the five entries three remain: 'z' goes because its host is no known video site, and the
  // page 'b' because a video already has that key.
  const details = UrlDetailsRecord.fromPayload({
    key: 'event',
    screenshot: '',
    videos: [
      { ...video, key: 'a|1|90', url: 'https://www.YOUTUBE.com/watch' },
      { ...video, key: 'b', url: 'https://youtube.com/watch' },
      { ...video, key: 'z', url: 'https://video.example' },
    ],
    items: [
      { ...page, key: 'b' },
      { ...page, key: 'c' },
    ],
  });
  expect(details.items.map(({ key }) => key)).toEqual(['a|1|90', 'b', 'c']);
  const [first] = filterVideoItems(details.items);
  // The dt of the video is empty, so the time comes from the last part of its key: 'a|1|90' gives
  // 90 seconds, or 90,000 milliseconds.
  expect(first && getUrlDetailsItemTime(first).toMillis()).toBe(90_000);
});
