/*
 * Checks how payloads of the service become records and counts: unread sums, the key of a search
 * alert, times, category order and null texts. Each case feeds a small payload to the real reader
 * and compares the result, without a store or a server.
 */
import { expect, it } from 'vitest';
import {
  countUnreadAlertsByProfile,
  countUnreadByFilter,
} from '~/state/alerts/notifications/notificationFilters';
import { NotificationCenterItemRecord } from '~/state/alerts/notifications/notificationRecord';
import { MessageAlertRecord } from './messageAlertRecord';
import { SearchAlertRecord } from './searchAlertRecord';

it('counts unread items by filter and alerts by child', () => {
  const unread = { profiles: { mila: { 5: 2, 2: 1, 12: 3 }, jonas: { 9: 2 } } };
  // Type 5 gives the 2 alerts and type 2 the 1 request; the 3 of type 12 and the 2 of type 9 make
  // 5 others, and 2 + 1 + 5 = 8.
  expect(countUnreadByFilter(unread)).toEqual({ all: 8, alerts: 2, requests: 1, other: 5 });
  // Jonas has unread items but no alerts, so he has no entry at all, not a zero.
  expect(countUnreadAlertsByProfile(unread)).toEqual({ mila: 2 });
  expect(countUnreadByFilter({ profiles: {} }).all).toBe(0);
});

it('reads where a search alert leads from either of two fields', () => {
  const read = (notification_data: object, notification_type = 6) =>
    NotificationCenterItemRecord.fromPayload({ notification_type, notification_data });
  expect(read({ timeline_event_key: 'e' }).notificationData).toEqual({ timelineAlertKey: 'e' });
  // With both fields filled the alert key wins, and the event key is dropped from the data.
  expect(read({ timeline_event_key: 'e', timeline_alert_key: 'a' }).notificationData).toEqual({
    timelineAlertKey: 'a',
  });
  // Code 42 is unknown and becomes -1. The data then isn't treated as a search alert's, so the
  // event key keeps its own name.
  expect(read({ timeline_event_key: 'e' }, 42)).toMatchObject({
    notificationType: -1,
    notificationData: { timelineEventKey: 'e' },
    viewedAt: '',
  });
});

it('gives an alert its times in milliseconds and its gravest category first', () => {
  const categories_data = [
    { name: 'language', pretty_name: 'Language', severity: 1 },
    { name: 'bullying', pretty_name: 'Bullying', severity: 3 },
  ];
  const alert = MessageAlertRecord.fromPayload({
    alert_timestamp: 90,
    conversation_type: 0,
    device: { id: 1, uid: 'd', name: 'Phone', platform: 4 },
    categories_data,
  });
  // 90 seconds become 90,000 milliseconds, while the absent sync time stays null. Conversation
  // code 0 has to be read as a code, not as a missing value.
  expect(alert).toMatchObject({
    alertTimestamp: 90_000,
    syncTimestamp: null,
    conversationType: 'private',
    device: { platform: 'PLATFORM_IOS' },
    group: { name: '', participants: '' },
  });
  expect(alert.categoriesData[0]?.prettyName).toBe('Bullying');
  expect(SearchAlertRecord.fromPayload({ created_at: 1, categories_data })).toMatchObject({
    createdAt: 1000,
    device: { platform: 'PLATFORM_UNKNOWN' },
    categoriesData: [{ name: 'bullying' }, { name: 'language' }],
  });
});

it('a text that the service gives as null is an empty one', () => {
  expect(
    SearchAlertRecord.fromPayload({ search_engine: null, device: { name: null } }),
  ).toMatchObject({
    searchEngine: '',
    device: { name: '' },
  });
  const alert = MessageAlertRecord.fromPayload({
    messages: [{ text: null, contact_name: null }],
    social_contact: { id: null, name: null },
    categories_data: [{ name: 'drugs', pretty_name: null }],
  });
  expect(alert).toMatchObject({
    messages: [{ text: '', contactName: '' }],
    socialContact: { id: '', name: '' },
    categoriesData: [{ prettyName: '' }],
  });
});
