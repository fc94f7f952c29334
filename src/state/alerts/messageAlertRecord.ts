/*
 * Turns the payload of a message alert, with its contact, device, group, messages and categories,
 * into records with defaults for what is missing. Null values are dropped before the names are
 * mapped, and fields that need converting are then written over the plain ones. The readers for
 * fields, times and categories are exported, so other alert records can follow the same rules.
 * Interfaces and record constants share their names: one is the type, the other the value that
 * builds it.
 */
import type {
  AlertCategoryPayload,
  AlertMessagePayload,
  MessageAlertPayload,
} from '~/api/payloads/alerts';
import { type DevicePlatform } from '~/config/codes/devices';
import { MS_PER_SECOND } from '~/config/dates/units';
import { CONVERSATION_TYPE, type ConversationType } from '~/state/activity/timeline/eventRecord';
import { createRecord, payloadToFields } from '~/state/core/records/createRecord';
import { getPlatformFromCode } from '~/state/devices/platforms';
import { sortCategoriesBySeverity } from './severity';

export interface AlertSocialContactRecord {
  readonly id: string;
  readonly name: string;
  readonly icon: string;
}

export interface AlertMessageRecord {
  readonly text: string;
  readonly inappropriate: boolean;
  readonly isOutbound: boolean;
  /** In seconds, as the next one. */
  readonly timestamp: number | null;
  readonly threatAlertUid: string;
  readonly syncTimestamp: number | null;
  readonly contactName: string;
  readonly conversationMessageId: string;
  readonly displayedTime: string;
  readonly dateSeparatorBlock: string;
}

export interface AlertDeviceRecord {
  readonly id: number | null;
  readonly uid: string | null;
  readonly name: string;
  readonly platform: DevicePlatform | null;
}

export interface AlertGroupRecord {
  readonly name: string;
  readonly participants: string;
}

export interface AlertCategoryRecord {
  readonly name: string;
  readonly prettyName: string;
  readonly severity: number;
}

/** A conversation in which something worrying was found. Times are milliseconds. */
export interface MessageAlertRecord {
  readonly alertType: string | null;
  /** 801 for one that was found in what the child typed. */
  readonly originalType: number | null;
  readonly threatAlertUid: string;
  readonly alertTimestamp: number | null;
  readonly syncTimestamp: number | null;
  readonly categories: readonly string[];
  readonly messages: readonly AlertMessageRecord[];
  readonly socialContact: AlertSocialContactRecord;
  readonly device: AlertDeviceRecord;
  readonly conversationMessageId: string | null;
  readonly group: AlertGroupRecord;
  readonly contactName: string | undefined;
  readonly conversationType: ConversationType | undefined;
  readonly socialNetworkPicture: string | undefined;
  readonly name: string | undefined;
  readonly thumbnail: string | undefined;
  readonly notificationCenterItemUid: string | undefined;
  readonly severity: number | null;
  /** The gravest first. */
  readonly categoriesData: readonly AlertCategoryRecord[];
}

/** What the service doesn't know it gives as null: the field keeps its default, and the alert opens. */
export function readAlertFields<R extends object>(payload: object): Partial<R> {
  // Null alone is dropped; 0, false and an empty string are real values and stay. So { name: null,
  // severity: 0 } leaves just the severity to be mapped.
  const known = Object.entries(payload).filter(([, value]) => value !== null);
  return payloadToFields<R>(Object.fromEntries(known));
}

export const AlertSocialContactRecord = createRecord<AlertSocialContactRecord>({
  defaultFields: { id: '', name: '', icon: '' },
  mapIn: readAlertFields,
});

export const AlertMessageRecord = createRecord<AlertMessageRecord>({
  defaultFields: {
    text: '',
    inappropriate: false,
    isOutbound: false,
    timestamp: null,
    threatAlertUid: '',
    syncTimestamp: null,
    contactName: '',
    conversationMessageId: '',
    displayedTime: '',
    dateSeparatorBlock: '',
  },
  mapIn: readAlertFields,
});

export const AlertDeviceRecord = createRecord<AlertDeviceRecord>({
  defaultFields: { id: null, uid: null, name: '', platform: null },
  // The platform comes after the spread because the spread carries the raw code, which has to be
  // replaced. For instance, code 4 becomes PLATFORM_IOS.
  mapIn: (payload) => ({
    ...readAlertFields<AlertDeviceRecord>(payload),
    platform: getPlatformFromCode(payload['platform'] as number | undefined),
  }),
});

export const AlertGroupRecord = createRecord<AlertGroupRecord>({
  defaultFields: { name: '', participants: '' },
  mapIn: readAlertFields,
});

export const AlertCategoryRecord = createRecord<AlertCategoryRecord>({
  defaultFields: { name: '', prettyName: '', severity: 0 },
  mapIn: readAlertFields,
});

export function readAlertCategories(
  categories: readonly AlertCategoryPayload[] | null | undefined,
): readonly AlertCategoryRecord[] {
  // Null and undefined both give an empty list. Sorting comes after the conversion, as it works on
  // finished records.
  const records = (categories ?? []).map((category) => AlertCategoryRecord.fromPayload(category));
  return sortCategoriesBySeverity(records);
}

export function readAlertTime(seconds: number | null | undefined): number | null {
  // The loose comparison catches null and undefined but lets 0 through, which stays 0. A time of
  // 90 becomes 90,000.
  return seconds == null ? null : seconds * MS_PER_SECOND;
}

function readMessages(messages: readonly AlertMessagePayload[] | undefined) {
  // Times inside the messages aren't converted here: they stay in seconds, unlike those of the
  // alert that holds them.
  return (messages ?? []).map((message) => AlertMessageRecord.fromPayload(message));
}

/**
 * The contact, device and group are handed to their own records through recordDependencies, so
 * their null handling and platform lookup apply here too. The contact names its payload field
 * because that is spelled differently from the record's field. The nested defaults are full
 * records, so a reader can take group.name even when the payload has no group.
 */
export const MessageAlertRecord = createRecord<MessageAlertRecord>({
  defaultFields: {
    alertType: null,
    originalType: null,
    threatAlertUid: '',
    alertTimestamp: null,
    syncTimestamp: null,
    categories: [],
    messages: [],
    socialContact: AlertSocialContactRecord.create(),
    device: AlertDeviceRecord.create(),
    conversationMessageId: null,
    group: AlertGroupRecord.create(),
    contactName: undefined,
    conversationType: undefined,
    socialNetworkPicture: undefined,
    name: undefined,
    thumbnail: undefined,
    notificationCenterItemUid: undefined,
    severity: null,
    categoriesData: [],
  },
  // The order matters: the spread brings the plainly mapped fields, and those below it replace the
  // ones that need more work. If the spread came last, times would be back in seconds and the
  // categories unsorted. The categories, messages and categoriesData default to empty lists, so
  // they can be looped over without a check. Conversation type 0 is a valid code, which is why the
  // fallback to -1 uses ?? and not ||.
  mapIn: (source) => {
    const payload = source as Partial<MessageAlertPayload>;
    return {
      ...readAlertFields<MessageAlertRecord>(source),
      alertTimestamp: readAlertTime(payload.alert_timestamp),
      syncTimestamp: readAlertTime(payload.sync_timestamp),
      categories: payload.categories ?? [],
      messages: readMessages(payload.messages),
      conversationType: CONVERSATION_TYPE[payload.conversation_type ?? -1],
      categoriesData: readAlertCategories(payload.categories_data),
    };
  },
  recordDependencies: [
    {
      field: 'socialContact',
      payloadField: 'social_contact',
      dependencyRecordOperations: AlertSocialContactRecord,
    },
    { field: 'device', dependencyRecordOperations: AlertDeviceRecord },
    { field: 'group', dependencyRecordOperations: AlertGroupRecord },
  ],
});
