import type { ProfilePayload } from '~/api/payloads/profiles';
import type {
  AppUsagePayload,
  ContactUsagePayload,
  DailyScreenTimePayload,
  HourlyScreenTimePayload,
  SearchTermPayload,
  WebDomainUsagePayload,
} from '~/api/payloads/summaries';
import {
  EVENT_ACTION_ALLOWED,
  EVENT_ACTION_BLOCKED,
  EVENT_REASON_CATEGORY_BLOCKED,
} from '~/config/codes/events';
import { activityOf, minutesOf, type Moment } from '../../family/activity/activity';
import { dayOf, startOfDay } from '../../family/days';
import { groupBy } from '../../family/groupBy';
import { breakDown, sum } from '../../family/activity/screenTime';
import { HOUR, serviceTime } from '../../family/times';
import { json, type Call } from '../../http';
import { route, type Route } from '../../routes';
import type { World } from '../../world';
import { toVideo } from './activity';
import { ofChild } from '../children/child';

/** A date means the whole day at home; with a time of day it is one of UTC. */
function readBound(text: string, timezone: string): number {
  return text.length > 10 ? Date.parse(`${text.replace(' ', 'T')}Z`) : startOfDay(text, timezone);
}

function momentsOf(call: Call, { family, now }: World, profile: ProfilePayload): Moment[] {
  const { timezone } = family.account;
  const from = call.query.get('min_date') ?? '';
  const to = call.query.get('max_date') ?? '';
  return activityOf(family, profile, now()).filter(({ time }) => {
    const isEarly = from !== '' && time < readBound(from, timezone);
    const isLate = to.length > 10 ? time >= readBound(to, timezone) : dayOf(time, timezone) > to;
    return !isEarly && !(to !== '' && isLate);
  });
}

function only<Kind extends Moment['kind']>(moments: readonly Moment[], kind: Kind) {
  return moments.filter((moment): moment is Moment & { kind: Kind } => moment.kind === kind);
}

function takeLimit<T>(list: readonly T[], call: Call): readonly T[] {
  const limit = Number(call.query.get('limit') || list.length);
  return list.slice(0, limit);
}

function getHours(day: string, world: World, profile: ProfilePayload): HourlyScreenTimePayload[] {
  const { timezone } = world.family.account;
  const moments = activityOf(world.family, profile, world.now()).filter(
    ({ time }) => dayOf(time, timezone) === day,
  );
  if (moments.every((moment) => minutesOf(moment) === 0)) return [];

  const start = startOfDay(day, timezone);
  const hours = Array.from({ length: 25 }, (_, index) => start + index * HOUR).filter(
    (hour) => dayOf(hour, timezone) === day && hour <= world.now(),
  );
  return hours.map((hour) => {
    const used = moments.filter(({ time }) => time >= hour && time < hour + HOUR);
    const { total, default: underDefaults, routines } = breakDown(used, world.family, profile);
    return {
      datetime: serviceTime(hour),
      screen_time_seconds: total * 60,
      default_rules_screen_time: underDefaults * 60,
      routines_screen_time: routines.map(({ uid, minutes }) => ({ uid, seconds: minutes * 60 })),
    };
  });
}

function getDays(call: Call, world: World, profile: ProfilePayload): DailyScreenTimePayload[] {
  const { timezone } = world.family.account;
  const byDay = groupBy(momentsOf(call, world, profile), ({ time }) => dayOf(time, timezone));
  const first = Date.parse(call.query.get('min_date') ?? '');
  const last = Date.parse(call.query.get('max_date') ?? '');
  const count = Math.min(366, Math.round((last - first) / (24 * HOUR)) + 1) || 0;
  return Array.from({ length: count }, (_, index) => {
    const date = serviceTime(first + index * 24 * HOUR).slice(0, 10);
    const {
      total,
      default: underDefaults,
      routines,
    } = breakDown(byDay.get(date) ?? [], world.family, profile);
    return {
      date,
      minutes: total,
      default_rules_minutes: underDefaults,
      routines_minutes: routines,
    };
  });
}

function getApps(moments: readonly Moment[]): AppUsagePayload[] {
  const total = sum(moments, minutesOf);
  const used = groupBy(
    only(moments, 'app'),
    ({ app, device }) => `${app.ids[device.platform]}|${device.platform}`,
  );
  return [...used].flatMap(([, part]) => {
    const [first] = part;
    if (!first) return [];
    const minutes = sum(part, minutesOf);
    return {
      type: 301,
      app_name: first.app.name,
      exe: first.app.ids[first.device.platform] ?? '',
      platform: first.device.platform,
      thumbnail: first.app.icon,
      minutes,
      percent: Math.round((minutes / total) * 100),
    };
  });
}

function getDomains(moments: readonly Moment[]): WebDomainUsagePayload[] {
  const visited = groupBy(only(moments, 'web'), ({ site }) => site.host);
  return [...visited].flatMap(([host, part]) => {
    const [first] = part;
    if (!first) return [];
    const { isBlocked, category } = first.site;
    return {
      type: 101,
      host,
      minutes: sum(part, minutesOf),
      pages: sum(part, ({ pages }) => pages),
      blocked_pages: sum(part, ({ blockedPages }) => blockedPages),
      categories: [category],
      action: isBlocked ? EVENT_ACTION_BLOCKED : EVENT_ACTION_ALLOWED,
      reason: isBlocked ? EVENT_REASON_CATEGORY_BLOCKED : 0,
    };
  });
}

function filterDomains(domains: readonly WebDomainUsagePayload[], filter: string | null) {
  if (!filter) return [...domains];
  const isBlocked = filter === 'blocked_explicitly';
  return domains.filter(({ blocked_pages }) => blocked_pages > 0 === isBlocked);
}

function getContacts(
  moments: readonly Moment[],
  { family }: World,
  profile: ProfilePayload,
): ContactUsagePayload[] {
  const talks = [...only(moments, 'call'), ...only(moments, 'sms')];
  return [...groupBy(talks, ({ contact }) => contact.phone)].map(([phone, part]) => {
    const calls = only(part, 'call').filter(({ isMissed }) => !isMissed);
    const minutes = sum(calls, (call) => call.minutes);
    return {
      social_contact_id: phone,
      social_contact_name: part[0]?.contact.name ?? phone,
      social_network: 'phone',
      account_id: family.account.id,
      user_id: 1,
      profile_id: profile.id,
      minutes,
      messages: only(part, 'sms').length,
      blocked_attempts: 0,
      calls: calls.length,
      calls_duration: minutes * 60,
    };
  });
}

function getSearches(
  moments: readonly Moment[],
  { family }: World,
  profile: ProfilePayload,
): SearchTermPayload[] {
  return [...groupBy(only(moments, 'search'), ({ term }) => term)]
    .map(([term, part]) => ({
      _id: `${profile.id}-${term}`,
      term,
      count: part.length,
      questionable: false,
      account_id: family.account.id,
      profile_id: profile.id,
      user_id: 1,
    }))
    .toSorted((one, other) => other.count - one.count);
}

const PROFILE_BY_ID = 'v1/accounts/:accountId/profiles/:profileId';
const PROFILE = 'v2/accounts/:accountUid/profiles/:profileUid';
const VIDEOS = `${PROFILE}/summary/videos`;

type View = (moments: Moment[], call: Call, world: World, profile: ProfilePayload) => unknown;

/** One way to look at what a child did between two dates. */
function view(path: string, read: View): Route {
  return route(
    `GET ${path}`,
    ofChild((call, world, profile) =>
      json(read(momentsOf(call, world, profile), call, world, profile)),
    ),
  );
}

const isVideoSearch = ({ engine }: { engine: string }) => engine === 'youtube';

export const summaryRoutes: readonly Route[] = [
  route(
    `GET ${PROFILE_BY_ID}/summary`,
    ofChild((_call, world, profile) => {
      const { family, now } = world;
      const today = dayOf(now(), family.account.timezone);
      const moments = activityOf(family, profile, now(), 1).filter(
        ({ time }) => dayOf(time, family.account.timezone) === today,
      );
      return json([{ total: moments.length, session_time: sum(moments, minutesOf) }]);
    }),
  ),
  route(
    `GET ${PROFILE}/summary_hourly`,
    ofChild((call, world, profile) => json(getHours(call.query.get('date') ?? '', world, profile))),
  ),
  route(
    `GET ${PROFILE_BY_ID}/session-time`,
    ofChild((call, world, profile) => json(getDays(call, world, profile))),
  ),
  view(`${PROFILE}/summary/domains`, (moments, call) => ({
    items: takeLimit(
      filterDomains(getDomains(moments), call.query.get('filter')).toSorted(
        (one, other) => other.blocked_pages - one.blocked_pages || other.minutes - one.minutes,
      ),
      call,
    ),
  })),
  view(`${PROFILE}/summary/domains-and-apps`, (moments, call) => ({
    items: [
      ...getApps(moments),
      ...filterDomains(getDomains(moments), call.query.get('filter')),
    ].toSorted((one, other) => other.minutes - one.minutes),
  })),
  view(`${PROFILE}/summary/social`, (moments, _call, world, profile) => ({
    items: getContacts(moments, world, profile),
  })),
  view(`${PROFILE}/summary/search`, (moments, call, world, profile) => ({
    items: takeLimit(getSearches(moments, world, profile), call),
  })),
  view(`${VIDEOS}/total-videos`, (moments) => [
    { total_videos: sum(only(moments, 'videos'), ({ videos }) => videos.length) },
  ]),
  view(`${VIDEOS}/total-searches`, (moments) => [
    { total_searches: only(moments, 'search').filter(isVideoSearch).length },
  ]),
  view(`${VIDEOS}/last-searches`, (moments, call) =>
    takeLimit(only(moments, 'search').filter(isVideoSearch), call).map(({ term }) => ({
      text: term,
    })),
  ),
  view(`${VIDEOS}/last-videos`, (moments, call) =>
    takeLimit(
      only(moments, 'videos').flatMap((moment) =>
        moment.videos.map((video, index) => toVideo(video, moment, index)).toReversed(),
      ),
      call,
    ),
  ),
];
