/*
 * Holds the types of a timeline entry. One flat record serves every kind of event instead of a
 * union by `type`, so the compiler can't tell which fields mean something for a given kind.
 * Everything is readonly: a changed event has to be a new object.
 */
import type { DevicePlatform } from '~/config/codes/devices';
import type { EventAction, EventType, SearchEngine } from '~/config/codes/events';
import type { LocationRecord } from '~/state/places/locationRecord';
import type { WebCategoryRecord } from '~/state/rules/webCategories';

export interface ActionWithReason {
  readonly action: EventAction;
  /**
   * May be null, unlike the `reason` of the event itself, which is a separate field and always a
   * number.
   */
  readonly reason: number | null;
}

/** One entry of a child's activity timeline. */
export interface EventRecord {
  /**
   * Identifies the event: timeline pages list these keys, and an event is looked up by them.
   */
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
  readonly deviceId: number;
  readonly socialContactId: string;
  readonly text: string;
  readonly socialContactName: string;
  readonly socialObjectPic: string;
  readonly pictureBig: string;
  readonly blockedPages: number;
  readonly pages: number;
  readonly location: LocationRecord;
  readonly panicMode: boolean;
  readonly thumbnail: string;
  /**
   * Used to build an address when an event is opened without a page or video of its own.
   */
  readonly host: string;
  readonly url: string;
  readonly reason: number;
  readonly categories: readonly WebCategoryRecord[];
  readonly searchEngineName: string;
  readonly searchEngine: SearchEngine;
  /**
   * The object is always there, but its name may be null.
   */
  readonly network: { readonly name: string | null };
  readonly searchCategories: readonly unknown[] | undefined;
  readonly searchInappropriate: unknown;
  readonly searchAlertKey: string | undefined;
  readonly pictureUrl: string;
  readonly packageName: string | undefined;
  readonly isInRoutine: boolean;
  readonly conversationMessageId: string | undefined;
  readonly threatCategories: readonly unknown[];
  readonly threatMessages: readonly unknown[];
  readonly conversationType: string | undefined;
  readonly serviceCategoryCode: string | undefined;
  readonly contactName: string | undefined;
  readonly group: { readonly participants: string; readonly name: string } | undefined;
  readonly socialNetworkPicture: string | undefined;
  /**
   * Null is not the same as 0 here, so test for null and not for a falsy value.
   */
  readonly severity: number | null;
}
