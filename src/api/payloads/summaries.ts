import type { PlatformCode } from './devices';

export interface SummaryItemsPayload<Item> {
  items: Item[];
}

export interface SummaryPayload {
  total: number;
  session_time?: number;
}

/** The seconds under the default rules and under each routine add up to the total. */
export interface HourlyScreenTimePayload {
  /** The start of the hour, in UTC. */
  datetime: string;
  screen_time_seconds: number;
  default_rules_screen_time: number | null;
  routines_screen_time: { uid: string; seconds: number }[] | null;
}

/** The minutes under the default rules and under each routine add up to the total. */
export interface DailyScreenTimePayload {
  date: string;
  minutes: number;
  default_rules_minutes: number | null;
  routines_minutes: { uid: string; minutes: number }[] | null;
}

export interface AppUsagePayload {
  type: 301;
  app_name: string;
  exe: string;
  platform: PlatformCode;
  thumbnail: string | null;
  minutes: number;
  percent: number;
}

export interface WebDomainUsagePayload {
  type: 101;
  host: string;
  minutes: number;
  pages: number;
  blocked_pages: number;
  categories: number[];
  action: number;
  reason: number;
}

export interface ContactUsagePayload {
  social_contact_id: string;
  social_contact_name: string;
  social_network: string;
  account_id: number;
  user_id: number;
  profile_id: number;
  minutes: number;
  messages: number;
  blocked_attempts: number;
  calls: number;
  calls_duration: number;
}

export interface SearchTermPayload {
  _id: string;
  term: string;
  count: number;
  questionable: boolean;
  account_id: number;
  profile_id: number;
  user_id: number;
}

export interface VideoTotalPayload {
  total_videos: number;
}

export interface VideoSearchTotalPayload {
  total_searches: number;
}

export interface VideoSearchPayload {
  text: string;
}
