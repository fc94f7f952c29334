/*
 * Turns what a child did into the event payloads of a timeline. A long history stored for the
 * child is returned as it is; otherwise the moments of the timeline's days are converted one by
 * one and the events of the child's alerts are mixed in. For each moment, describe supplies the
 * fields that depend on its kind, and toEvent puts the key, time, device and owner around them.
 * The sort comes last, as moments and alerts arrive in separate lists.
 */
import type { EventPayload } from '~/api/payloads/events';
import type { ProfilePayload } from '~/api/payloads/profiles';
import {
  EVENT_ACTION_BLOCKED,
  EVENT_REASON_CATEGORY_BLOCKED,
  EVENT_TYPE,
  YOUTUBE_MOBILE_DOMAIN,
} from '~/config/codes/events';
import { LOCATION_EVENT_TYPE } from '~/state/places/location/locationRecord';
import { activityOf, type Moment, TIMELINE_DAYS } from './activity';
import { findLongHistory } from './longHistory';
import { getAccuracy, writeAddress } from '../households';
import type { Family } from '../makeFamily';
import { serviceTime } from '../times';

/**
 * Only the type is required of each case, since toEvent supplies the common fields. There is no
 * default case: with strict null checks, a new kind of moment without a case fails to compile.
 */
function describe(moment: Moment): Partial<EventPayload> & { type: number } {
  switch (moment.kind) {
    case 'app':
      // An app can lack an id for the device's platform, as Fortnite does for iOS; app_name is
      // then empty.
      return {
        type: EVENT_TYPE.App,
        name: moment.app.name,
        app_name: moment.app.ids[moment.device.platform] ?? '',
        thumbnail: moment.app.icon,
        minutes: moment.minutes,
      };
    case 'web': {
      const { site, minutes, pages, blockedPages } = moment;
      // Spreading false adds nothing, so a permitted site has no action or reason at all.
      return {
        type: EVENT_TYPE.Web,
        host: site.host,
        url: `https://${site.host}/`,
        categories: [site.category],
        minutes,
        pages,
        blocked_pages: blockedPages,
        ...(site.isBlocked && {
          action: EVENT_ACTION_BLOCKED,
          reason: EVENT_REASON_CATEGORY_BLOCKED,
        }),
      };
    }
    // Videos count as a visit to one site, with a page for each video; their titles are not passed
    // on.
    case 'videos':
      return {
        type: EVENT_TYPE.Web,
        host: YOUTUBE_MOBILE_DOMAIN,
        url: `https://${YOUTUBE_MOBILE_DOMAIN}/`,
        minutes: moment.minutes,
        pages: moment.videos.length,
        blocked_pages: 0,
      };
    case 'search':
      return { type: EVENT_TYPE.Search, text: moment.term, search_engine: moment.engine };
    case 'call': {
      // Matters for incoming calls alone: an outgoing call keeps its subtype even if isMissed is
      // set.
      const incoming = moment.isMissed ? EVENT_TYPE.CallsMissed : EVENT_TYPE.CallsIncoming;
      return {
        type: EVENT_TYPE.Calls,
        subtype: moment.isIncoming ? incoming : EVENT_TYPE.CallsOutgoing,
        name: moment.contact.name,
        social_contact_id: moment.contact.phone,
        minutes: moment.minutes,
      };
    }
    case 'sms':
      return {
        type: EVENT_TYPE.Sms,
        subtype: moment.isIncoming ? EVENT_TYPE.SmsIncoming : EVENT_TYPE.SmsOutgoing,
        name: moment.contact.name,
        social_contact_id: moment.contact.phone,
        text: JSON.stringify({ message: moment.isIncoming ? 'Are you home yet?' : 'On my way!' }),
      };
    case 'place': {
      const { spot, change } = moment;
      // Without a change this comes out as LEAVE_PLACE, but the conditional spread below then
      // leaves it out.
      const changeType = change?.isArrival
        ? LOCATION_EVENT_TYPE.ENTER_PLACE
        : LOCATION_EVENT_TYPE.LEAVE_PLACE;
      return {
        type: EVENT_TYPE.Location,
        ...(change && { place_name: change.name, location_type: changeType }),
        latitude: spot.latitude,
        longitude: spot.longitude,
        location_accuracy: getAccuracy(spot),
        location_address: writeAddress(spot),
      };
    }
  }
}

/**
 * The described fields are spread last, so they would win over a common field of the same name.
 */
function toEvent(moment: Moment, profile: ProfilePayload, accountId: number): EventPayload {
  const { id, uid, name, platform } = moment.device;
  return {
    key: moment.key,
    dt: serviceTime(moment.time),
    device: { id, uid, name, platform },
    device_id: id,
    profile_id: profile.id,
    account_id: accountId,
    ...describe(moment),
  };
}

/** A child's timeline, alerts included, the newest first. */
export function eventsOf(
  family: Family,
  profile: ProfilePayload,
  now: number,
): readonly EventPayload[] {
  // Comes before the alerts are read, so a stored history shows exactly the events it was made
  // from.
  const history = findLongHistory(family, profile.uid);
  if (history) return history;
  const moments = activityOf(family, profile, now, TIMELINE_DAYS);
  const alerts = family.alerts.filter(({ profileUid }) => profileUid === profile.uid);
  // Alerts without an event drop out. The dates are compared as text, so the order holds as long
  // as serviceTime writes times whose text order is their time order.
  return [
    ...moments.map((moment) => toEvent(moment, profile, family.account.id)),
    ...alerts.flatMap(({ event }) => event ?? []),
  ].toSorted((one, other) => other.dt.localeCompare(one.dt));
}
