import type { PlatformCode } from './devices';

export interface TimelinePayload {
  timeline: EventPayload[];
  /** Empty on the last page. */
  page_id?: string;
}

/** One thing that happened on a child's device. Which fields it has depends on its type. */
export interface EventPayload {
  key: string;
  /** When it happened, in UTC. */
  dt: string;
  type: number;
  subtype?: number | null;
  /** 0 allowed, 1 blocked, 2 alerted. */
  action?: number;
  reason?: number | null;
  categories?: number[];
  device?: { id?: number; uid?: string; name?: string; platform?: PlatformCode } | null;
  platform?: PlatformCode;
  label?: string;
  badge?: string;
  account_id?: number;
  profile_id?: number;
  device_id?: number;
  name?: string;
  app_name?: string;
  package_name?: string;
  minutes?: number;
  thumbnail?: string | null;
  picture_url?: string;
  picture_big?: string;
  is_in_routine?: boolean;
  host?: string;
  url?: string;
  pages?: number;
  blocked_pages?: number;
  search_engine?: string;
  search_categories?: string[];
  search_inappropriate?: boolean;
  search_alert_key?: string;
  text?: string;
  social_contact_id?: string;
  social_contact_name?: string;
  social_object_pic?: string;
  social_network_picture?: string;
  contact_name?: string;
  /** 0 with one person, 1 in a group. */
  conversation_type?: number;
  conversation_message_id?: string;
  group?: { name: string; participants: string } | null;
  threat_categories?: string[];
  threat_messages?: string[];
  service_category_code?: string;
  severity?: number | null;
  network?: { name: string | null } | null;
  enabled?: boolean;
  panic_mode_enabled?: boolean;
  latitude?: number;
  longitude?: number;
  location_latitude?: number;
  location_longitude?: number;
  location_accuracy?: number;
  location_type?: number;
  /** JSON text of an `AddressPayload`. */
  location_address?: string | null;
  place_name?: string;
}

/** The pages and videos behind one web event. */
export interface UrlDetailsPayload {
  key: string | null;
  screenshot: string;
  /** Scores from 0 to 100. */
  reputation?: { child_safety_reputation: number; trustworthiness_reputation: number };
  videos?: VideoPayload[];
  items?: VisitedPagePayload[];
}

export interface VideoPayload {
  /** Fields between "|"; the third is the time of the visit in seconds since 1970. */
  key: string;
  video_id: string;
  title: string;
  channel_title: string;
  category_title: string;
  thumbnail: string;
  url: string;
  search_url: string;
  dt: string;
  reason?: number | null;
}

export interface VisitedPagePayload {
  key: string;
  url: string;
  title: string | null;
  dt: string;
  categories?: number[];
  categories_match?: number[];
  reason?: number | null;
}
