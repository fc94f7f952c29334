import type {
  EventPayload,
  TimelinePayload,
  UrlDetailsPayload,
  VideoPayload,
  VisitedPagePayload,
} from '~/api/payloads/events';
import { EVENT_REASON_CATEGORY_BLOCKED, EVENT_TYPE } from '~/config/codes/events';
import { activityOf, type Moment, TIMELINE_DAYS } from '../../family/activity/activity';
import { eventsOf } from '../../family/activity/events';
import { habitsOf, type Video } from '../../family/activity/habits';
import { pictureOf } from '../../family/pictures';
import { MINUTE, serviceTime } from '../../family/times';
import { json } from '../../http';
import { route, type Route } from '../../routes';
import { authorized, notFound } from '../authorized';
import { ofChild } from '../children/child';

const PAGE_SIZE = 15;

const CHAT_ALERTS: readonly number[] = [
  EVENT_TYPE.MessageAlert,
  EVENT_TYPE.WhatsappAlert,
  EVENT_TYPE.InstagramAlert,
  EVENT_TYPE.SocialMonitoringAlert,
  EVENT_TYPE.VoiceAlert,
];

const isOf =
  (...types: readonly number[]) =>
  ({ type }: EventPayload) =>
    types.includes(type);

const FILTERS: Readonly<Record<string, (event: EventPayload) => boolean>> = {
  all: () => true,
  apps: isOf(EVENT_TYPE.App),
  online: isOf(EVENT_TYPE.Web),
  searches: isOf(EVENT_TYPE.Search),
  locations: isOf(EVENT_TYPE.Location),
  phonecalls_and_sms: isOf(EVENT_TYPE.Calls, EVENT_TYPE.Sms),
  threat_alerts: (event) => CHAT_ALERTS.includes(event.type) || event.search_inappropriate === true,
  chat_alerts: isOf(...CHAT_ALERTS),
};

/** A page starts after the event that the last one ended with. */
function takePage(events: readonly EventPayload[], after: string, limit: number): TimelinePayload {
  const start = after ? events.findIndex(({ key }) => key === after) + 1 : 0;
  const timeline = events.slice(start, start + limit);
  const isLast = start + limit >= events.length;
  return { timeline, page_id: isLast ? '' : (timeline.at(-1)?.key ?? '') };
}

/** Keys hold the time of the visit, in seconds. */
function makeKey(moment: Moment, index: number): { key: string; dt: string } {
  const time = moment.time + index * MINUTE;
  return { key: `${moment.key.split('|')[0]}|${index}|${time / 1000}`, dt: serviceTime(time) };
}

export function toVideo(video: Video, moment: Moment, index: number): VideoPayload {
  const address = 'https://www.youtube.com';
  return {
    ...makeKey(moment, index),
    video_id: video.id,
    title: video.title,
    channel_title: video.channel,
    category_title: video.category,
    thumbnail: pictureOf('video', video.title),
    url: `${address}/watch?v=${video.id}`,
    search_url: `${address}/results?search_query=${encodeURIComponent(video.title)}`,
    reason: null,
  };
}

function makePages(moment: Moment & { kind: 'web' }): VisitedPagePayload[] {
  const { site, pages, blockedPages } = moment;
  return Array.from({ length: pages + blockedPages }, (_, index) => ({
    ...makeKey(moment, index),
    url: index === 0 ? `https://${site.host}/` : `https://${site.host}/page-${index}`,
    title: index === 0 ? site.host : `Page ${index}`,
    categories: [site.category],
    categories_match: site.isBlocked ? [site.category] : [],
    reason: site.isBlocked ? EVENT_REASON_CATEGORY_BLOCKED : null,
  }));
}

function describeVisit(moment: Moment): UrlDetailsPayload | undefined {
  if (moment.kind === 'videos') {
    return {
      key: moment.key,
      screenshot: '',
      videos: moment.videos.map((video, index) => toVideo(video, moment, index)),
      items: [],
    };
  }
  if (moment.kind !== 'web') return undefined;
  return {
    key: moment.key,
    screenshot: pictureOf('screen', moment.site.host),
    reputation: {
      child_safety_reputation: moment.site.childSafety,
      trustworthiness_reputation: moment.site.trust,
    },
    items: makePages(moment),
  };
}

export const activityRoutes: readonly Route[] = [
  route(
    'GET v2/accounts/:accountUid/profiles/:profileUid/events',
    ofChild((call, { family, now }, profile) => {
      const name = call.query.get('filter') ?? 'all';
      const filter = Object.hasOwn(FILTERS, name) ? FILTERS[name] : undefined;
      if (!filter) return json({ filter: ['unknown'] }, 400);
      const events = eventsOf(family, profile, now()).filter(filter);
      const limit = Number(call.query.get('limit') ?? PAGE_SIZE);
      return json(takePage(events, call.query.get('page_id') ?? '', limit));
    }),
  ),
  route(
    'GET v1/accounts/:accountId/profiles/:profileId/domains',
    ofChild((call, { family, now }, profile) => {
      const moment = activityOf(family, profile, now(), TIMELINE_DAYS).find(
        ({ key }) => key === call.query.get('key'),
      );
      const details = moment && describeVisit(moment);
      return details ? json(details) : notFound('The visit');
    }),
  ),
  route(
    'GET v1/sites/classification',
    authorized((call, { family, now }) => {
      const hostname = call.query.get('hostname');
      const sites = family.profiles.flatMap((profile) => habitsOf(profile, now()).sites);
      const category = sites.find(({ host }) => host === hostname)?.category ?? null;
      return json({ hostname, category });
    }),
  ),
];
