import type { EventPayload, TimelinePayload } from '~/api/payloads/events';
import { EVENT_ACTION_BLOCKED, EVENT_TYPE } from '~/config/codes/events';
import { serviceNow } from '~/config/dates/serviceClock';
import { reportError } from '~/platform/report';
import { readSubject } from '~/state/activity/readEntries';
import { readServiceTime } from '~/state/core/serviceTime';
import { EventRecord, isKnownEventType } from './eventRecord';
import {
  EMPTY_PAGE,
  EMPTY_TIMELINE,
  TIMELINE_FILTER,
  type TimelineFilter,
  type TimelineResult,
} from './eventsSlice';

export const TIMELINE_PAGE_SIZE = 15;

/** The filter that shows a type, besides the whole timeline. */
const EVENT_TYPE_TO_TIMELINE_FILTER: ReadonlyMap<number, TimelineFilter> = new Map([
  [EVENT_TYPE.Web, TIMELINE_FILTER.Web],
  [EVENT_TYPE.App, TIMELINE_FILTER.Apps],
  [EVENT_TYPE.Search, TIMELINE_FILTER.Searches],
  [EVENT_TYPE.Location, TIMELINE_FILTER.Locations],
  [EVENT_TYPE.LocationUnvailable, TIMELINE_FILTER.Locations],
  [EVENT_TYPE.LocationLast, TIMELINE_FILTER.Locations],
  [EVENT_TYPE.Calls, TIMELINE_FILTER.CallsAndSMS],
  [EVENT_TYPE.Sms, TIMELINE_FILTER.CallsAndSMS],
  [EVENT_TYPE.MessageAlert, TIMELINE_FILTER.ThreatAlerts],
  [EVENT_TYPE.SocialMonitoringAlert, TIMELINE_FILTER.ThreatAlerts],
  [EVENT_TYPE.VoiceAlert, TIMELINE_FILTER.ThreatAlerts],
]);

/** Alerts that older services send with a type for each app. */
const SOCIAL_APP_ALERT_TYPES: readonly unknown[] = [
  EVENT_TYPE.WhatsappAlert,
  EVENT_TYPE.InstagramAlert,
  EVENT_TYPE.LineAlert,
  EVENT_TYPE.SnapchatAlert,
  EVENT_TYPE.TiktokAlert,
  EVENT_TYPE.TwitterxAlert,
];

/** A blocked visit tells a parent something when a rule for the website or its category did it. */
const WEB_RULE_REASONS: readonly unknown[] = [5, 7, 9];
/** The rule of an app blocks what the app opens. */
const APP_RULE_REASONS: readonly unknown[] = [301, 2, 3];

function foldSocialAppAlert(event: EventPayload): EventPayload {
  const type = EVENT_TYPE.SocialMonitoringAlert;
  if (SOCIAL_APP_ALERT_TYPES.includes(event.subtype)) return { ...event, type, subtype: type };
  return SOCIAL_APP_ALERT_TYPES.includes(event.type) ? { ...event, type } : event;
}

function keepBlockedWebEvent({ action, type, reason, package_name }: EventPayload): boolean {
  if (action !== EVENT_ACTION_BLOCKED || type !== EVENT_TYPE.Web) return true;
  return (
    WEB_RULE_REASONS.includes(reason) ||
    (APP_RULE_REASONS.includes(reason) && Boolean(package_name))
  );
}

export function getEventTimelineFilters(event: EventPayload): TimelineFilter[] {
  const own = EVENT_TYPE_TO_TIMELINE_FILTER.get(event.type);
  const isAlert = event.type === EVENT_TYPE.Search && event.search_inappropriate;
  return [
    TIMELINE_FILTER.All,
    ...(own ? [own] : []),
    ...(isAlert ? [TIMELINE_FILTER.ThreatAlerts] : []),
  ];
}

/** An event that cannot be read costs its own row only. What a child wrote stays out of reports. */
function readEvent(payload: EventPayload): EventRecord | null {
  try {
    const event = foldSocialAppAlert(payload);
    if (!keepBlockedWebEvent(event) || !isKnownEventType(event)) return null;
    readSubject(event.key);
    if (Number.isNaN(readServiceTime(event.dt))) throw new Error('no time');
    return EventRecord.fromPayload(event);
  } catch {
    const { key, type } = payload ?? {};
    reportError(new Error('Unreadable timeline event'), { extra: { key, type } });
    return null;
  }
}

interface NormalizedPage {
  readonly result: TimelineResult;
  readonly records: { readonly events: Readonly<Record<string, EventRecord>> };
}

/** An answer may come as the bare list of its events. */
type TimelineAnswer = TimelinePayload | readonly EventPayload[];

/** What has no list says nothing of a child, and must not read as a quiet one. */
export function readTimelineAnswer(answer: TimelineAnswer): TimelinePayload {
  const payload = Array.isArray(answer) ? { timeline: answer } : (answer as TimelinePayload);
  if (!Array.isArray(payload?.timeline)) throw new TypeError('The answer has no timeline');
  const { timeline } = payload;
  if (timeline.length > 0 && !timeline.some((event) => event?.key)) {
    throw new TypeError('The timeline has no events');
  }
  return payload;
}

export function hasOlderEvents({ timeline, page_id }: TimelinePayload): boolean {
  return page_id !== '' && timeline.length >= TIMELINE_PAGE_SIZE;
}

/**
 * Sorts an answer into the filters. Only the top of the whole timeline says what the top of another
 * filter is; any other answer fills the list that it was asked for.
 */
export function normalizeTimelinePage(
  answer: TimelineAnswer,
  filter: TimelineFilter,
  isFirstPage: boolean,
): NormalizedPage {
  const page = readTimelineAnswer(answer);
  const { timeline } = page;
  const events = timeline.flatMap((payload) => {
    const record = readEvent(payload);
    return record
      ? [{ record, filters: getEventTimelineFilters(foldSocialAppAlert(payload)) }]
      : [];
  });
  const keysOf = (name: TimelineFilter): string[] =>
    events.flatMap(({ record, filters }) => (filters.includes(name) ? [record.key] : []));

  const isOverview = isFirstPage && filter === TIMELINE_FILTER.All;
  const toldAt = serviceNow();
  const derived = Object.values(TIMELINE_FILTER).map((name) => {
    const ids = isOverview ? keysOf(name) : [];
    return [name, { ...EMPTY_PAGE, ids, lastKey: ids.at(-1) ?? null, toldAt }] as const;
  });
  const own = {
    ids: events.map(({ record }) => record.key),
    hasMore: hasOlderEvents(page),
    lastKey: timeline.findLast((event) => event?.key)?.key ?? null,
    isLoaded: true,
    toldAt,
  };
  return {
    result: { ...EMPTY_TIMELINE, ...Object.fromEntries(derived), [filter]: own },
    records: { events: Object.fromEntries(events.map(({ record }) => [record.key, record])) },
  };
}
