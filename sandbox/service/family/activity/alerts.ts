/*
 * Makes the alerts that a parent finds: a fixed number for a new family, spread over the past
 * days, and single requests for more time later on. For each one a scene settles child, device and
 * time, and its index decides which kind of alert it becomes. Conversations and searches are built
 * from templates that take turns, and come with a notification, a timeline event and the details.
 * These parts name each other by uid and key, so each id is made once and then shared.
 */
import type { AccountPayload } from '~/api/payloads/account';
import type {
  AlertMessagePayload,
  MessageAlertPayload,
  NotificationPayload,
  SearchAlertPayload,
} from '~/api/payloads/alerts';
import type { DevicePayload } from '~/api/payloads/devices';
import type { EventPayload } from '~/api/payloads/events';
import type { ProfilePayload } from '~/api/payloads/profiles';
import { NOTIFICATION_TYPE } from '~/config/codes/alerts';
import { EVENT_TYPE } from '~/config/codes/events';
import { toTimezone } from '~/config/dates/zones';
import {
  CONVERSATIONS,
  type ConversationTemplate,
  KEYBOARD_ALERT,
  SEARCHES,
  type SearchTemplate,
} from './alertTemplates';
import { PLATFORM } from '../apps';
import { habitsOf } from './habits';
import { uidOf } from '../makeChildren';
import type { Family } from '../makeFamily';
import { pictureOf } from '../pictures';
import { createRandom } from '../random';
import { devicesOf } from '../settleDevices';
import { takeId } from '../takeId';
import { DAY, HOUR, MINUTE, serviceTime } from '../times';

/** What a parent is told of: an item of the notification centre, and what stands behind it. */
export interface Alert {
  /**
   * Only the notification is there in every alert; a request for time or a keyboard notice has
   * nothing behind it.
   */
  profileUid: string;
  notification: NotificationPayload;
  message?: MessageAlertPayload;
  search?: SearchAlertPayload;
  event?: EventPayload;
}

/**
 * The index does more than count: it goes into the ids, chooses the kind of alert and decides
 * whether it has been viewed.
 */
interface Scene {
  index: number;
  time: number;
  profile: ProfilePayload;
  device: DevicePayload;
  accountUid: string;
}

const ALERT_COUNT = 24;
/** These are still unread. */
const NEW_ALERTS = 5;

function makeNotification(
  {
    index,
    time,
    profile,
    device,
    accountUid,
  }: Omit<Scene, 'device'> & { device: DevicePayload | undefined },
  notification_type: number,
  notification_data: NotificationPayload['notification_data'],
): NotificationPayload {
  // The index runs from the newest back, so 0 to 4 are unread and later ones were viewed an hour
  // after they came.
  return {
    uid: uidOf(5, index),
    notification_type,
    created_at: serviceTime(time),
    viewed_at: index < NEW_ALERTS ? null : serviceTime(time + HOUR),
    profile_uid: profile.uid,
    account_uid: accountUid,
    device_uid: device?.uid ?? null,
    is_enabled: true,
    notification_data,
    version: 1,
  };
}

function makeEvent({ index, time, profile, device }: Scene): Omit<EventPayload, 'type'> {
  const { id, uid, name, platform } = device;
  // The word "alert" keeps this key apart from those of ordinary moments, which have a bare number
  // in its place.
  return {
    key: `${profile.id}|alert${index}|${time / 1000}`,
    dt: serviceTime(time),
    profile_id: profile.id,
    device_id: id,
    device: { id, uid, name, platform },
  };
}

function readMessage(line: string, timestamp: number, threatUid: string): AlertMessagePayload {
  // A line without a speaker doesn't match, and the default then drops only its marker: ">ok"
  // gives "ok". From "<Tom: Just stay at home, loser!" come the contact Tom and the text "Just
  // stay at home, loser.", with the flag read from the "!" of the whole line.
  const [, contact, text = line.slice(1)] = /^<([^:]+): (.*)$/.exec(line) ?? [];
  return {
    text: text.replace(/!$/, '.'),
    inappropriate: line.endsWith('!'),
    is_outbound: line.startsWith('>'),
    timestamp,
    threat_alert_uid: threatUid,
    ...(contact && { contact_name: contact }),
  };
}

function makeConversation(scene: Scene, template: ConversationTemplate): Alert {
  const { index, time, profile, device } = scene;
  const seconds = time / 1000;
  const threatUid = uidOf(6, index);
  const messageId = uidOf(7, index);
  // Spans all categories: the chatbot's 3, 2 and 1 give 3.
  const severity = Math.max(...template.categories.map((category) => category.severity));
  const picture = template.service && pictureOf('app', template.service.name);
  const event = makeEvent(scene);
  const notification = makeNotification(scene, template.notification, {
    conversation_message_uid: messageId,
    timeline_alert_key: event.key,
    service_name: template.service?.name ?? 'SMS',
    severity,
  });
  // Goes into both the event and the message, so that the two agree on contact, group and
  // severity. What a template lacks is left out, not set to undefined.
  const shared = {
    ...(template.contact && { contact_name: template.contact }),
    ...(template.group && { group: template.group }),
    ...(template.service && { name: template.service.name }),
    ...(picture && { social_network_picture: picture, thumbnail: picture }),
    conversation_type: template.group ? 1 : 0,
    conversation_message_id: messageId,
    severity,
  };
  const { id, uid, name, platform } = device;
  // The event quotes only the flagged lines, the message holds them all, 20 seconds apart: the
  // third line is stamped 40 seconds after the alert.
  return {
    profileUid: profile.uid,
    notification,
    event: {
      ...event,
      ...shared,
      type: template.event,
      threat_categories: template.categories.map((category) => category.pretty_name),
      threat_messages: template.messages
        .filter((line) => line.endsWith('!'))
        .map((line) => readMessage(line, seconds, threatUid).text),
      ...(template.contact && { social_contact_name: template.contact }),
      ...(template.service && { service_category_code: template.service.category }),
    },
    message: {
      ...shared,
      alert_type: template.alertType,
      original_type: template.originalType ?? null,
      threat_alert_uid: threatUid,
      alert_timestamp: seconds,
      sync_timestamp: seconds + 240,
      categories: template.categories.map((category) => category.name),
      categories_data: [...template.categories],
      messages: template.messages.map((line, position) =>
        readMessage(line, seconds + position * 20, threatUid),
      ),
      social_contact: { id: template.contact ?? '', name: template.contact ?? '', icon: '' },
      device: { id, uid, name, platform },
      notification_center_item_uid: notification.uid,
    },
  };
}

function makeSearch(scene: Scene, { term, engine, categories }: SearchTemplate): Alert {
  const { index, time, profile, device, accountUid } = scene;
  const seconds = time / 1000;
  // This one key stands in the notification, the event and the search, and leads from one to the
  // others.
  const key = uidOf(8, index);
  const severity = Math.max(...categories.map((category) => category.severity));
  const event = makeEvent(scene);
  const notification = makeNotification(scene, NOTIFICATION_TYPE.SearchAlert, {
    search_alert_key: key,
    timeline_event_key: event.key,
    severity,
  });
  return {
    profileUid: profile.uid,
    notification,
    event: {
      ...event,
      type: EVENT_TYPE.Search,
      text: term,
      search_engine: engine,
      search_inappropriate: true,
      search_categories: categories.map((category) => category.pretty_name),
      search_alert_key: key,
      severity,
    },
    search: {
      key,
      account_uid: accountUid,
      profile_uid: profile.uid,
      device: { uid: device.uid, name: device.name, platform: device.platform },
      created_at: seconds,
      modified_at: seconds,
      sync_timestamp: seconds + 180,
      categories: categories.map((category) => category.name),
      categories_data: [...categories],
      search_engine: engine,
      search_term: term,
      inappropriate: true,
      notification_center_item_uid: notification.uid,
      severity,
    },
  };
}

/** Each in its turn, so that a family meets them all. */
function takeTurns<T>(all: readonly T[]): (isFitting?: (one: T) => boolean) => T {
  // A copy, since the order changes with each turn and the shared templates must stay as they are.
  let waiting = [...all];
  return (isFitting = () => true) => {
    const next = waiting.find(isFitting);
    if (next === undefined) throw new Error('Nothing fits');
    // Only the one handed out moves to the back. If A doesn't fit among A, B, C, then B is given
    // and A, C, B remain, so A is still first in line.
    waiting = [...waiting.filter((one) => one !== next), next];
    return next;
  };
}

interface Turns {
  nextSearch: () => SearchTemplate;
  nextConversation: (
    isFitting: (template: ConversationTemplate) => boolean,
  ) => ConversationTemplate;
}

/** Only an iPhone has a keyboard to set up. */
function isKeyboardTurn(index: number): boolean {
  // True for 5, 13 and 21. Both makeAlerts, to choose a child with an iPhone, and makeAlert, to
  // choose the notice, ask here, so the two can't drift apart.
  return index % 8 === 5;
}

function makeAlert(scene: Scene, { nextSearch, nextConversation }: Turns): Alert {
  const { index, profile, time } = scene;
  const tellOnly = (type: number): Alert => ({
    profileUid: profile.uid,
    notification: makeNotification(scene, type, null),
  });
  // The order of these tests counts: 16 is a request for time although it would also pass as a
  // search, and 13 becomes a search only if the device is no iPhone.
  if (index % 8 === 0) return tellOnly(NOTIFICATION_TYPE.ExtraTimeRequest);
  if (isKeyboardTurn(index) && scene.device.platform === PLATFORM.ios) {
    return tellOnly(NOTIFICATION_TYPE.KeyboardMonitoringOff);
  }
  if (index % 3 === 1) return makeSearch(scene, nextSearch());
  const { apps } = habitsOf(profile, time);
  // The keyboard template has no service, so it must be told apart first; otherwise it would fit
  // every device.
  return makeConversation(
    scene,
    nextConversation(({ service, originalType }) =>
      originalType === KEYBOARD_ALERT
        ? scene.device.platform === PLATFORM.ios
        : !service || apps.includes(service.name),
    ),
  );
}

/** A child who asks for more time now. */
export function makeExtraTimeRequest(family: Family, profile: ProfilePayload, now: number): Alert {
  const { account } = family;
  // The device may be undefined here, which gives the notification a device_uid of null.
  const scene = {
    index: takeId(family),
    time: now,
    profile,
    device: devicesOf(profile, family.devices)[0],
    accountUid: account.master_account_uid ?? account.uid,
  };
  const notification = makeNotification(scene, NOTIFICATION_TYPE.ExtraTimeRequest, null);
  // An index of five or more would mark the request as viewed an hour from now, so that is undone.
  return { profileUid: profile.uid, notification: { ...notification, viewed_at: null } };
}

/** At night the children sleep. */
function avoidNight(time: number, timezone: string): number {
  const { hour } = toTimezone(time, { timezone });
  // Both shifts go back, never past now: 7:30 becomes 20:30 of the day before, and 23:00 becomes
  // 19:00.
  if (hour < 8) return time - 11 * HOUR;
  return hour > 20 ? time - 4 * HOUR : time;
}

function findOwners(profiles: readonly ProfilePayload[], devices: readonly DevicePayload[]) {
  return profiles.flatMap((profile) => {
    // Only a child's first device in the list counts.
    const [device] = devicesOf(profile, devices);
    return device ? [{ profile, device }] : [];
  });
}

/** Two weeks of alerts, the newest first, among the children who have a device of their own. */
export function makeAlerts(
  profiles: readonly ProfilePayload[],
  devices: readonly DevicePayload[],
  { uid, master_account_uid, timezone }: AccountPayload,
  now: number,
): Alert[] {
  const watched = findOwners(profiles, devices);
  if (watched.length === 0) return [];
  // Filtered before owners are sought, so that a child whose first device is another one is still
  // found by the iPhone.
  const iphones = devices.filter(({ platform }) => platform === PLATFORM.ios);
  const withIphone = findOwners(profiles, iphones);
  // Whole seconds, because the times are divided by 1000 for keys and timestamps.
  const second = Math.floor(now / 1000) * 1000;
  // A fixed seed: the same children and devices get the same alerts in the same order.
  const random = createRandom('recent threats');
  // Made once for all alerts, since the turns live in these closures; made anew for each, they
  // would start again from the first template.
  const turns = { nextSearch: takeTurns(SEARCHES), nextConversation: takeTurns(CONVERSATIONS) };
  // Alerts lie 13 days / 24 = 13 hours apart, and avoidNight moves one by 11 hours at most, so
  // they stay in order, newest first.
  return Array.from({ length: ALERT_COUNT }, (_, index) =>
    makeAlert(
      {
        index,
        accountUid: master_account_uid ?? uid,
        time: avoidNight(second - 20 * MINUTE - index * ((13 * DAY) / ALERT_COUNT), timezone),
        ...random.pick(isKeyboardTurn(index) && withIphone.length > 0 ? withIphone : watched),
      },
      turns,
    ),
  );
}
