/*
 * Tracks what parents click in a child's activity. Timeline and location clicks first turn the
 * event's type into a coarser kind, and a click on a reported video tells only which details were
 * known. The page names for the activity views come from one table.
 */
import { EVENT_TYPE, type EventType, type VideoProvider } from '~/config/codes/events';
import { EventNames } from '~/observers/names/events';
import { EventItemKinds, NOT_AVAILABLE } from '~/observers/names/options';
import { GenericPageNames, PageNames } from '~/observers/names/pages';
import { trackEvent } from '~/observers/track';

interface ActivityEvent {
  readonly type: EventType;
}

/** Videos on social networks have no kind of their own. */
const FACEBOOK_TYPES = new Set<EventType>(
  Object.entries(EVENT_TYPE)
    .filter(([name]) => name.startsWith('FacebookSocial') && !name.endsWith('Video'))
    .map(([, type]) => type),
);

/**
 * Several types share one kind: all six sorts of call become `call`. The table is partial, so a
 * type that is missing here is no type error and falls through to the checks in
 * `getEventItemKind`.
 */
const KIND_OF_TYPE: Partial<Record<EventType, EventItemKinds>> = {
  [EVENT_TYPE.App]: EventItemKinds.app,
  [EVENT_TYPE.Youtube]: EventItemKinds.youtube,
  [EVENT_TYPE.Web]: EventItemKinds.website,
  [EVENT_TYPE.CallsIncoming]: EventItemKinds.call,
  [EVENT_TYPE.CallsOutgoing]: EventItemKinds.call,
  [EVENT_TYPE.CallsMissed]: EventItemKinds.call,
  [EVENT_TYPE.CallsUnanswered]: EventItemKinds.call,
  [EVENT_TYPE.CallsBlockedIncoming]: EventItemKinds.call,
  [EVENT_TYPE.CallsBlockedOutgoing]: EventItemKinds.call,
  [EVENT_TYPE.SmsIncoming]: EventItemKinds.sms,
  [EVENT_TYPE.SmsOutgoing]: EventItemKinds.sms,
  [EVENT_TYPE.SmsBlockedIncoming]: EventItemKinds.sms,
  [EVENT_TYPE.SmsBlockedOutgoing]: EventItemKinds.sms,
  [EVENT_TYPE.Location]: EventItemKinds.location,
  [EVENT_TYPE.LocationUnvailable]: EventItemKinds.location,
  [EVENT_TYPE.LocationLast]: EventItemKinds.location,
  [EVENT_TYPE.Panic]: EventItemKinds.panic,
  [EVENT_TYPE.Search]: EventItemKinds.search,
  [EVENT_TYPE.Twitter]: EventItemKinds.twitter,
};

/**
 * The table goes first, then the Facebook set, then `generic`, so a new type still gets a kind. An
 * incoming SMS gives `sms`; a `FacebookSocial` type whose name ends in `Video` is in neither and
 * gives `generic`.
 */
export function getEventItemKind({ type }: ActivityEvent): EventItemKinds {
  const kind = KIND_OF_TYPE[type];
  if (kind) return kind;
  return FACEBOOK_TYPES.has(type) ? EventItemKinds.facebook : EventItemKinds.generic;
}

export function trackTimelineCardClick(event: ActivityEvent): void {
  trackEvent(EventNames.TimelineCardClick, { type: getEventItemKind(event) });
}

export function trackLocationItemClick(event: ActivityEvent): void {
  trackEvent(EventNames.LocationItemClick, { type: getEventItemKind(event) });
}

export function trackOlderLocationsLoaded(): void {
  trackEvent(EventNames.LoadedOlderLocations);
}

/** Whether a video's detail is known may be told, not what it says: that is what the child watched. */
function withhold(detail: string | undefined): string {
  // Only undefined counts as unknown; an empty string is told as withheld.
  return detail === undefined ? NOT_AVAILABLE : 'withheld';
}

/**
 * The platform is sent as it is, since it names a provider and not a video. With just a url given,
 * `url` is `withheld` and the other three fields are `NOT_AVAILABLE`.
 */
export function trackReportedVideoClick(
  url?: string,
  title?: string,
  channel?: string,
  platform?: VideoProvider,
): void {
  trackEvent(EventNames.ClickedReportedVideo, {
    url: withhold(url),
    title: withhold(title),
    channel: withhold(channel),
    video_platform: platform ?? NOT_AVAILABLE,
  });
}

/**
 * `as const` keeps each name as its own literal type, so the getter below can return the exact
 * pair for a kind. The family view goes under the general `Profile` page, while the other two have
 * generic names of their own.
 */
const ACTIVITY_PAGE_NAMES = {
  family: { pageName: PageNames.ProfileActivity, genericPageName: GenericPageNames.Profile },
  schoolOnly: {
    pageName: PageNames.ProfileSchoolActivity,
    genericPageName: GenericPageNames.ProfileSchoolActivity,
  },
  combined: {
    pageName: PageNames.ProfileUnifiedActivity,
    genericPageName: GenericPageNames.ProfileUnifiedActivity,
  },
} as const;

/**
 * Taken from the table, so a new entry there is accepted as a kind at once.
 */
type ActivityKind = keyof typeof ACTIVITY_PAGE_NAMES;

/** How a child's page is called, by what it shows. */
export function getProfileActivityPageNames<Kind extends ActivityKind>(
  kind: Kind,
): (typeof ACTIVITY_PAGE_NAMES)[Kind] {
  return ACTIVITY_PAGE_NAMES[kind];
}
