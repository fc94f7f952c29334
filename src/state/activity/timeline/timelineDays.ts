import { addToDate, diffInDays } from '~/config/dates/days';
import { startOfDayInTimezone, type DateValue } from '~/config/dates/zones';
import type { Table } from '~/state/core/records/recordStore';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import type { CallSmsContactRuleRecord } from '~/state/rules/contacts/callRulesRecord';
import type { EventRecord } from './eventRecord';
import { getEventTime } from './eventsSelectors';

type Contacts = readonly CallSmsContactRuleRecord[];

/** An event, the device it comes from and the contact it is about, where they are known. */
export type TimelineEntry = readonly [
  event: EventRecord,
  device: DeviceRecord | undefined,
  contact: CallSmsContactRuleRecord | null,
];

export interface TimelineDay {
  /** Where the family lives. */
  readonly day: DateValue;
  /** The newest first. */
  readonly events: readonly TimelineEntry[];
}

/** A device with a wrong clock would otherwise bring thousands of empty days. */
const LONGEST_GAP_DAYS = 365;

function findContact(
  { name, socialContactId }: EventRecord,
  contacts: Contacts,
): CallSmsContactRuleRecord | null {
  if (!socialContactId) return null;
  const isMeant = ({ phone }: CallSmsContactRuleRecord) =>
    phone !== '' && (socialContactId.includes(phone) || name?.includes(phone));
  return contacts.find(isMeant) ?? null;
}

const knownEntries = new WeakMap<EventRecord, TimelineEntry>();

/** The same entry as before while nothing about it has changed, so that its row rests. */
function toEntry(event: EventRecord, devices: Table<DeviceRecord>, contacts: Contacts) {
  const device = devices[event.deviceId];
  const contact = findContact(event, contacts);
  const known = knownEntries.get(event);
  if (known && known[1] === device && known[2] === contact) return known;
  const entry: TimelineEntry = [event, device, contact];
  knownEntries.set(event, entry);
  return entry;
}

/** The days between, without those two. */
function listEmptyDays(newer: DateValue, older: DateValue): TimelineDay[] {
  const gap = diffInDays(newer, older);
  if (gap > LONGEST_GAP_DAYS) return [];
  return Array.from({ length: gap - 1 }, (_, index) => ({
    day: addToDate(-1 - index, 'days', newer),
    events: [],
  }));
}

/** From the newest event's day to the oldest's, with the quiet days between. */
export function groupEventsByDay(
  events: readonly EventRecord[],
  devices: Table<DeviceRecord>,
  contacts: Contacts,
  timezone: string,
): readonly TimelineDay[] {
  const days: TimelineDay[] = [];
  let entries: TimelineEntry[] = [];
  let dayStart = Infinity;
  for (const event of events) {
    const time = getEventTime(event);
    // The events are in order, so only the first of a day has to ask the calendar.
    if (time < dayStart) {
      const day = startOfDayInTimezone(time, timezone);
      const newer = days.at(-1);
      if (newer) days.push(...listEmptyDays(newer.day, day));
      dayStart = day.toMillis();
      entries = [];
      days.push({ day, events: entries });
    }
    entries.push(toEntry(event, devices, contacts));
  }
  return days;
}

/** Days on which nothing has changed stay the same, so that their rows rest while others come. */
export function keepKnownDays(
  days: readonly TimelineDay[],
  known: readonly TimelineDay[],
): readonly TimelineDay[] {
  const knownByStart = new Map(known.map((day) => [day.day.toMillis(), day]));
  return days.map((day) => {
    const before = knownByStart.get(day.day.toMillis());
    const isSame =
      before?.day.zoneName === day.day.zoneName &&
      before.events.length === day.events.length &&
      before.events.every((entry, index) => entry === day.events[index]);
    return isSame ? before : day;
  });
}

/** A day that has only begun shows as well. */
export function startWithToday(
  days: readonly TimelineDay[],
  now: DateValue,
): readonly TimelineDay[] {
  const newest = days[0]?.day;
  return newest && diffInDays(now, newest) >= 1 ? [{ day: now, events: [] }, ...days] : days;
}
