import type { PlatformCode } from './devices';

export interface NotificationPayload {
  uid: string;
  notification_type: number;
  created_at: string;
  /** Null while unread. */
  viewed_at: string | null;
  profile_uid: string;
  account_uid: string;
  device_uid: string | null;
  is_enabled: boolean;
  notification_data: NotificationDataPayload | null;
  version: number;
}

/** What leads from a notification to its subject. Which fields it has depends on its type. */
interface NotificationDataPayload {
  conversation_message_uid?: string;
  search_alert_key?: string;
  timeline_alert_key?: string;
  timeline_event_key?: string;
  service_name?: string;
  severity?: number;
  [detail: string]: unknown;
}

/** Unread notifications by profile uid and by type code. */
export interface UnreadCountPayload {
  profiles: Record<string, Record<string, number>>;
}

export type MarkAsViewedBody = { notification_item_uid: string } | { all: true };

/** Names a danger, as bullying, and how grave it is. */
export interface AlertCategoryPayload {
  name: string;
  pretty_name: string;
  severity: number;
}

/** Time stamps are in seconds since 1970. */
export interface MessageAlertPayload {
  alert_type: string;
  original_type: number | null;
  threat_alert_uid: string;
  alert_timestamp: number;
  sync_timestamp?: number;
  categories: string[];
  categories_data?: AlertCategoryPayload[];
  messages: AlertMessagePayload[];
  social_contact?: { id: string; name: string; icon: string };
  device?: { id: number; uid: string; name: string; platform: PlatformCode };
  conversation_message_id: string;
  /** 0 with one person, 1 in a group. */
  conversation_type?: number;
  group?: { name: string; participants: string };
  contact_name?: string;
  social_network_picture?: string;
  name?: string;
  thumbnail?: string;
  notification_center_item_uid?: string;
  severity: number | null;
}

export interface AlertMessagePayload {
  text: string;
  inappropriate: boolean;
  is_outbound: boolean;
  timestamp: number;
  sync_timestamp?: number;
  threat_alert_uid?: string;
  contact_name?: string;
  conversation_message_id?: string;
}

/** Time stamps are in seconds since 1970. */
export interface SearchAlertPayload {
  key: string;
  account_uid: string;
  profile_uid: string;
  device: { uid: string; name: string; platform: PlatformCode };
  created_at: number;
  modified_at?: number;
  sync_timestamp?: number;
  categories: string[];
  categories_data?: AlertCategoryPayload[];
  search_engine: string;
  search_term: string;
  inappropriate: boolean;
  notification_center_item_uid?: string | null;
  severity: number | null;
}
