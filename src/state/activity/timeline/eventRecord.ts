import type { EventPayload } from '~/api/payloads/events';
import { type DevicePlatform, PLATFORM_UNKNOWN } from '~/config/codes/devices';
import {
  EVENT_ACTION_ALERTED,
  EVENT_ACTION_ALLOWED,
  EVENT_ACTION_BLOCKED,
  EVENT_ACTION_NONE,
  EVENT_REASON_APP_RULE_2,
  EVENT_REASON_APP_RULE_3,
  EVENT_REASON_APP_RULE_301,
  EVENT_REASON_CATEGORY_ALERT,
  EVENT_REASON_CATEGORY_BLOCKED,
  EVENT_REASON_CATEGORY_BLOCKED_9,
  EVENT_REASON_WEBSITE_ALERT,
  EVENT_REASON_WEBSITE_ALLOWED,
  EVENT_REASON_WEBSITE_BLOCKED,
  EVENT_TYPE,
  type EventAction,
  type EventType,
  SEARCH_ENGINE,
  type SearchEngine,
  YOUTUBE_DOMAIN,
} from '~/config/codes/events';
import { camelizeKeys } from '~/config/text/keyCase';
import { capitalize } from '~/config/text/texts';
import { readText } from '~/state/activity/readEntries';
import { createRecord, enumValueOf } from '~/state/core/records/createRecord';
import { getPlatformFromCode } from '~/state/devices/platforms';
import { fromEventResponse, LocationRecord } from '~/state/places/location/locationRecord';
import { isKnownSocialCategory } from '~/state/rules/smartAlerts/smartAlertRulesRecord';
import { SAFETY_NET_CATEGORY, WebCategoryRecord } from '~/state/rules/web/webCategories';

/** By the service's code. */
export const CONVERSATION_TYPE = ['private', 'group'] as const;
export type ConversationType = (typeof CONVERSATION_TYPE)[number];

export interface ActionWithReason {
  readonly action: EventAction;
  readonly reason: number | null;
}

/** One entry of a child's activity timeline. */
export interface EventRecord {
  readonly key: string;
  readonly label: string;
  readonly time: string;
  readonly badge: string;
  readonly type: EventType;
  readonly action: ActionWithReason;
  readonly device: unknown;
  readonly platform: DevicePlatform;
  readonly appName: string;
  readonly minutes: number;
  readonly name: string;
  readonly accountId: number;
  readonly profileId: number;
  readonly deviceId: number | string;
  readonly socialContactId: string;
  readonly text: string;
  readonly socialContactName: string;
  readonly socialObjectPic: string;
  readonly pictureBig: string;
  /** -1 when the service doesn't say. */
  readonly blockedPages: number;
  readonly pages: number;
  readonly location: LocationRecord;
  readonly panicMode: boolean;
  readonly thumbnail: string;
  readonly host: string;
  readonly url: string;
  readonly reason: number;
  readonly categories: readonly WebCategoryRecord[];
  readonly searchEngineName: string | undefined;
  readonly searchEngine: SearchEngine | undefined;
  readonly network: { readonly name: string | null } | null | undefined;
  readonly searchCategories: readonly string[] | undefined;
  readonly searchInappropriate: boolean | undefined;
  readonly searchAlertKey: string | undefined;
  readonly pictureUrl: string;
  readonly packageName: string | undefined;
  readonly isInRoutine: boolean;
  readonly conversationMessageId: string | undefined;
  readonly threatCategories: readonly string[] | undefined;
  readonly threatMessages: readonly string[] | undefined;
  readonly conversationType: ConversationType | undefined;
  readonly serviceCategoryCode: string | undefined;
  readonly contactName: string | undefined;
  readonly group: { readonly participants: string; readonly name: string } | undefined;
  readonly socialNetworkPicture: string | undefined;
  readonly severity: number | null;
}

const NO_ACTION: ActionWithReason = Object.freeze({ action: EVENT_ACTION_NONE, reason: null });

const REASON_ACTIONS = new Map<unknown, EventAction>([
  [EVENT_REASON_CATEGORY_BLOCKED, EVENT_ACTION_BLOCKED],
  [EVENT_REASON_WEBSITE_BLOCKED, EVENT_ACTION_BLOCKED],
  [EVENT_REASON_CATEGORY_BLOCKED_9, EVENT_ACTION_BLOCKED],
  [EVENT_REASON_APP_RULE_2, EVENT_ACTION_BLOCKED],
  [EVENT_REASON_APP_RULE_3, EVENT_ACTION_BLOCKED],
  [EVENT_REASON_APP_RULE_301, EVENT_ACTION_BLOCKED],
  [EVENT_REASON_CATEGORY_ALERT, EVENT_ACTION_ALERTED],
  [EVENT_REASON_WEBSITE_ALERT, EVENT_ACTION_ALERTED],
  [EVENT_REASON_WEBSITE_ALLOWED, EVENT_ACTION_ALLOWED],
]);

export function getEventActionFromReason({
  reason,
}: {
  readonly reason?: number | null;
}): ActionWithReason {
  const action = REASON_ACTIONS.get(reason);
  return action === undefined ? NO_ACTION : { action, reason: reason ?? null };
}

const BLOCKED_CONTACT_TYPES: readonly unknown[] = [
  EVENT_TYPE.CallsBlockedIncoming,
  EVENT_TYPE.CallsBlockedOutgoing,
  EVENT_TYPE.SmsBlockedIncoming,
  EVENT_TYPE.SmsBlockedOutgoing,
];

function getAction(payload: EventPayload): ActionWithReason {
  if (BLOCKED_CONTACT_TYPES.includes(payload.subtype)) {
    return { action: EVENT_ACTION_BLOCKED, reason: null };
  }
  return payload.categories?.includes(SAFETY_NET_CATEGORY.safetyNet)
    ? { action: EVENT_ACTION_BLOCKED, reason: EVENT_REASON_CATEGORY_BLOCKED }
    : getEventActionFromReason(payload);
}

const KNOWN_TYPES: ReadonlySet<unknown> = new Set(Object.values(EVENT_TYPE));

function getEventPlatform({ device, platform }: EventPayload): DevicePlatform {
  return getPlatformFromCode(device?.platform ?? platform);
}

/** The service has no type for videos: they are visits of one website. */
function getEventType(payload: EventPayload): number {
  const isYoutube =
    payload.host?.toLowerCase().includes(YOUTUBE_DOMAIN) &&
    getEventPlatform(payload) !== PLATFORM_UNKNOWN;
  if (isYoutube) return EVENT_TYPE.Youtube;
  const { type, subtype } = payload;
  return subtype != null && KNOWN_TYPES.has(subtype) ? subtype : type;
}

/** Whether the timeline can show an event. A newer service may send others. */
export function isKnownEventType(payload: EventPayload): boolean {
  const type = getEventType(payload);
  if (type === EVENT_TYPE.SocialMonitoringAlert) {
    return isKnownSocialCategory(payload.service_category_code);
  }
  return KNOWN_TYPES.has(type);
}

const EventNetworkRecord = createRecord<{ readonly name: string | null }>({
  defaultFields: { name: null },
});

function readSearchEngine(name: string | undefined): SearchEngine | undefined {
  if (!name) return undefined;
  return enumValueOf(capitalize(name), SEARCH_ENGINE) ?? SEARCH_ENGINE.Unknown;
}

/** The timeline searches and compares these, so they have to be texts. */
const TEXT_FIELDS = [
  'key',
  'name',
  'appName',
  'host',
  'url',
  'text',
  'socialContactId',
  'socialContactName',
] as const;

const { create, fromPayload, getDefaultFieldValues } = createRecord<EventRecord>({
  defaultFields: {
    key: '',
    label: '',
    time: '',
    badge: '',
    type: EVENT_TYPE.Unknown,
    action: NO_ACTION,
    device: '',
    platform: PLATFORM_UNKNOWN,
    appName: '',
    minutes: 0,
    name: '',
    accountId: 0,
    profileId: 0,
    deviceId: 0,
    socialContactId: '',
    text: '',
    socialContactName: '',
    socialObjectPic: '',
    pictureBig: '',
    blockedPages: -1,
    pages: -1,
    location: LocationRecord.create(),
    panicMode: false,
    thumbnail: '',
    host: '',
    url: '',
    reason: 0,
    categories: [],
    searchEngineName: '',
    searchEngine: SEARCH_ENGINE.Unknown,
    network: EventNetworkRecord.create(),
    searchCategories: undefined,
    searchInappropriate: undefined,
    searchAlertKey: undefined,
    pictureUrl: '',
    packageName: undefined,
    isInRoutine: false,
    conversationMessageId: undefined,
    threatCategories: [],
    threatMessages: [],
    conversationType: undefined,
    serviceCategoryCode: undefined,
    contactName: undefined,
    group: undefined,
    socialNetworkPicture: undefined,
    severity: null,
  },
  mapIn: (source) => {
    const payload = source as unknown as EventPayload;
    const fields = camelizeKeys(source);
    const isInappropriate = payload.search_inappropriate === true;
    return {
      ...(fields as Partial<EventRecord>),
      ...Object.fromEntries(TEXT_FIELDS.map((name) => [name, readText(fields[name])])),
      platform: getEventPlatform(payload),
      location: fromEventResponse(fields),
      action: getAction(payload),
      thumbnail: payload.thumbnail || '',
      type: getEventType(payload) as EventType,
      time: payload.dt ?? '',
      panicMode: payload.panic_mode_enabled || Boolean(payload.enabled),
      categories: (payload.categories ?? []).map(WebCategoryRecord.fromPayload),
      searchEngine: readSearchEngine(payload.search_engine),
      searchEngineName: payload.search_engine,
      network: EventNetworkRecord.fromPayload(payload.network),
      searchCategories: isInappropriate ? (payload.search_categories ?? []) : undefined,
      searchInappropriate: isInappropriate || undefined,
      searchAlertKey:
        typeof payload.search_alert_key === 'string' ? payload.search_alert_key : undefined,
      conversationType: CONVERSATION_TYPE[payload.conversation_type ?? -1],
      threatCategories: payload.threat_categories,
      threatMessages: payload.threat_messages,
      group: payload.group
        ? { participants: payload.group.participants, name: payload.group.name }
        : undefined,
    };
  },
});

/** A child's last position as if it were the newest entry of the timeline. */
function fromLocation(location: LocationRecord): EventRecord {
  return create({
    type: EVENT_TYPE.LocationLast,
    time: location.time ?? '',
    deviceId: location.deviceId,
    location,
  });
}

export const EventRecord = {
  create,
  fromLocation,
  fromPayload: (payload: EventPayload): EventRecord => fromPayload(payload),
  getDefaultFieldValues,
};

export function isBlockedAction({ action }: Pick<ActionWithReason, 'action'>): boolean {
  return action === EVENT_ACTION_BLOCKED;
}

export function isAlertedAction({ action }: Pick<ActionWithReason, 'action'>): boolean {
  return action === EVENT_ACTION_ALERTED;
}

type MaybeEvent = Pick<EventRecord, 'type'> | null | undefined;

export function isSafeNetworkEnablingEvent(event: MaybeEvent): boolean {
  return event?.type === EVENT_TYPE.SafeNetworkEnablingProtection;
}

export function isSafeNetworkDisablingEvent(event: MaybeEvent): boolean {
  return event?.type === EVENT_TYPE.SafeNetworkDisablingProtection;
}

export function isSafeNetworkEvent(event: MaybeEvent): boolean {
  return isSafeNetworkEnablingEvent(event) || isSafeNetworkDisablingEvent(event);
}
