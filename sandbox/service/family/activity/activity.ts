/*
 * Invents what a child did on its devices, day by day, and returns it as one list of moments.
 * Generated days aren't stored: activityOf makes them anew on each call, and makeDay seeds its
 * random numbers from family, child and day, so that the same day comes out alike. Within a day,
 * makeHour fills the chosen hours until the child's daily minutes are used up, and the stops of
 * the phone follow. Deeds kept in the family are then mixed in, and whatever isn't over yet or was
 * never reported is dropped.
 */
import type { DevicePayload } from '~/api/payloads/devices';
import type { ProfilePayload } from '~/api/payloads/profiles';
import { toTimezone } from '~/config/dates/zones';
import { APPS, type App } from '../apps';
import { lastDays, startOfDay } from '../days';
import {
  ageOf,
  type Contact,
  type Habits,
  habitsOf,
  type Site,
  type Video,
  whileStudying,
} from './habits';
import { HOME, PRIMARY_SCHOOL, SCHOOL, SPORTS, type Spot } from '../households';
import type { Family } from '../makeFamily';
import { HOMEWORK_HOUR } from '../rules/routines';
import { createRandom, type Random } from '../random';
import { devicesOf } from '../settleDevices';
import { DAY, HOUR, MINUTE } from '../times';

/** How long totals are kept; the timeline goes back for half of it. */
const HISTORY_DAYS = 30;
export const TIMELINE_DAYS = 14;
const SILENT_AFTER_DAYS = 3;

type Deed =
  | { kind: 'app'; app: App; minutes: number }
  | { kind: 'web'; site: Site; minutes: number; pages: number; blockedPages: number }
  | { kind: 'videos'; videos: Video[]; minutes: number }
  | { kind: 'search'; term: string; engine: 'google' | 'bing' | 'youtube' }
  | { kind: 'call'; contact: Contact; isIncoming: boolean; isMissed: boolean; minutes: number }
  | { kind: 'sms'; contact: Contact; isIncoming: boolean }
  | { kind: 'place'; spot: Spot; change: PlaceChange };

/** A place of the family that the child came to or left; nothing, where it was only passing. */
type PlaceChange = { name: string; isArrival: boolean } | undefined;

/** One thing that a child did. Events, screen time and summaries are all views of these. */
export type Moment = Deed & { key: string; time: number; device: DevicePayload };

/** Screen time; talking on the phone is none. */
export function minutesOf(deed: Deed): number {
  // Calls carry minutes too, so the kinds are named here instead of looking for the field.
  return deed.kind === 'app' || deed.kind === 'web' || deed.kind === 'videos' ? deed.minutes : 0;
}

function makeUse(random: Random, habits: Habits, device: DevicePayload, minutes: number): Deed {
  // An app counts only if the child uses it and it has an id for this device's platform.
  const installed = APPS.filter(
    ({ name, ids }) => habits.apps.includes(name) && ids[device.platform],
  );
  if (installed.length > 0 && random.chance(0.6)) {
    return { kind: 'app', app: random.pick(installed), minutes };
  }
  if (habits.videos.length > 0 && random.chance(0.35)) {
    const count = random.between(1, Math.min(3, habits.videos.length));
    // The start leaves room for the whole run: for 3 of 5 videos it is at most 2, so the slice is
    // never cut short.
    const first = random.between(0, habits.videos.length - count);
    return { kind: 'videos', videos: habits.videos.slice(first, first + count), minutes };
  }
  const site = random.pick(habits.sites);
  // A blocked site costs no screen time; only the attempts are counted.
  return site.isBlocked
    ? { kind: 'web', site, minutes: 0, pages: 0, blockedPages: random.between(1, 4) }
    : { kind: 'web', site, minutes, pages: random.between(1, 9), blockedPages: 0 };
}

function makeAside(random: Random, habits: Habits, device: DevicePayload): Deed {
  const contact = random.pick(habits.contacts);
  const isIncoming = random.chance(0.5);
  const isPhone = device.type === 'MOBILE';
  if (isPhone && random.chance(0.2)) {
    // Only an incoming call can be missed, and a missed one lasts 0 minutes.
    const isMissed = isIncoming && random.chance(0.3);
    return {
      kind: 'call',
      contact,
      isIncoming,
      isMissed,
      minutes: isMissed ? 0 : random.between(1, 14),
    };
  }
  if (isPhone && random.chance(0.3)) return { kind: 'sms', contact, isIncoming };
  // Google stands here twice to fill two of the four places.
  const engine = random.pick(['google', 'google', 'bing', 'youtube'] as const);
  return { kind: 'search', term: random.pick(habits.searches), engine };
}

/** What happens in one hour never lasts longer than the hour, so that screen time adds up. */
function* makeHour(random: Random, habits: Habits, devices: readonly DevicePayload[]) {
  let minute = random.between(0, 20);
  while (minute < 50) {
    const device = random.pick(devices);
    // A use that starts at minute 49 gets at most 10 minutes and so ends by minute 59.
    const use = makeUse(random, habits, device, random.between(3, 59 - minute));
    yield { deed: use, device, minute };
    // The gap of at least one minute keeps the loop moving after a blocked site, which takes 0
    // minutes.
    minute += ('minutes' in use ? use.minutes : 0) + random.between(1, 15);
    if (minute < 59 && random.chance(0.3)) {
      yield { deed: makeAside(random, habits, device), device, minute };
    }
  }
}

type Stop = [minute: number, spot: Spot, change: PlaceChange];

/** The small ones go to a school that is no place of the family. */
function listSchoolStops(age: number): Stop[] {
  const [start, end] = [7 * 60 + 58, 14 * 60 + 50];
  return age < 11
    ? [
        [start, PRIMARY_SCHOOL, undefined],
        [end, PRIMARY_SCHOOL, undefined],
      ]
    : [
        [start, SCHOOL, { name: 'School', isArrival: true }],
        [end, SCHOOL, { name: 'School', isArrival: false }],
      ];
}

/** Where a child's phone tells that it is, by minute of the day. */
function listStops(age: number, isWeekend: boolean): Stop[] {
  return [
    [7 * 60 + 41, HOME, { name: 'Home', isArrival: false }],
    ...(isWeekend ? [[10 * 60 + 48, SPORTS, undefined] satisfies Stop] : listSchoolStops(age)),
    [15 * 60 + 12, HOME, { name: 'Home', isArrival: true }],
  ];
}

function makeDay(
  profile: ProfilePayload,
  devices: readonly DevicePayload[],
  day: string,
  { account: { timezone }, seed }: Family,
  now: number,
): Moment[] {
  // Every draw depends on those before it, so one more call to random, or another order, changes
  // the rest of the day.
  const random = createRandom(`${seed}${profile.uid}${day}`);
  const habits = habitsOf(profile, now);
  const midnight = startOfDay(day, timezone);
  const moments: Moment[] = [];
  const add = (deed: Deed, device: DevicePayload, time: number) => {
    // The count of moments so far keeps keys apart when two fall on the same time.
    const key = `${profile.id}|${moments.length}|${time / 1000}`;
    moments.push({ ...deed, key, time, device });
  };

  const isWeekend = toTimezone(day).weekday > 5;
  let minutesLeft = habits.dailyMinutes * (isWeekend ? 2 : 1);
  const [first, last] = habits.hours;
  for (let hour = first; hour <= last; hour += 1) {
    const isSchoolTime = !isWeekend && hour > 7 && hour < 14;
    // School covers the hours from 8 to 13 on weekdays. No number is drawn for them; of the other
    // hours, about four in ten stay empty.
    if (isSchoolTime || !random.chance(0.6)) continue;
    const isHomework = !isWeekend && hour === HOMEWORK_HOUR;
    const wanted = isHomework ? whileStudying(habits) : habits;
    for (const { deed, device, minute } of makeHour(random, wanted, devices)) {
      minutesLeft -= minutesOf(deed);
      // Ends the whole day in effect: with 10 minutes left, a use of 15 brings the rest to -5 and
      // is dropped, and since the rest never rises again, later hours stop at their first deed. So
      // a day's screen time never exceeds its allowance.
      if (minutesLeft < 0) break;
      add(deed, device, midnight + hour * HOUR + minute * MINUTE);
    }
  }
  // Places come from the first phone alone, cost no minutes and draw no random numbers; a child
  // without a phone has none.
  const phone = devices.find(({ type }) => type === 'MOBILE');
  if (phone) {
    for (const [minute, spot, change] of listStops(ageOf(profile, now), isWeekend)) {
      add({ kind: 'place', spot, change }, phone, midnight + minute * MINUTE);
    }
  }
  return moments;
}

/** Nothing is heard of a device that has been silent for days, since then. */
function getLastReport({ lastseen }: DevicePayload, now: number): number {
  // The service writes its times without a zone, and the Z has them read as UTC. Should the result
  // be NaN, no moment of the device passes the filter in activityOf.
  const seen = Date.parse(`${lastseen}Z`);
  return now - seen < SILENT_AFTER_DAYS * DAY ? now : seen;
}

/** The newest first. */
export function activityOf(
  family: Family,
  profile: ProfilePayload,
  now: number,
  days = HISTORY_DAYS,
): Moment[] {
  const { account, devices, deeds } = family;
  const own = devicesOf(profile, devices).filter(({ is_delegated }) => !is_delegated);
  // makeDay picks from this list for each use, so it must not be empty.
  if (own.length === 0) return [];
  const usual = lastDays(days, now, account.timezone).flatMap((day) =>
    makeDay(profile, own, day, family, now),
  );
  // A use shows up only once it is over: 20 minutes begun at 16:50 appear at 17:10. Calls count as
  // 0 minutes here and appear when they begin. Places are added after a day's other moments, so
  // the list needs the sort.
  return [...usual, ...(deeds.get(profile.uid) ?? [])]
    .filter((moment) => moment.time + minutesOf(moment) * MINUTE <= now)
    .filter(({ time, device }) => time <= getLastReport(device, now))
    .toSorted((one, other) => other.time - one.time);
}
