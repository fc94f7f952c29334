import type { ContactPayload } from './account';
import type { PlatformCode } from './devices';

type ApiWeekday = 'mon' | 'tue' | 'wed' | 'thr' | 'fri' | 'sat' | 'sun';
export type DayMapPayload = Partial<Record<ApiWeekday, number | null>>;

/** All that a parent has set for one child, as one document that is read and written whole. */
export interface ProfileRulesPayload {
  /** The profile's id. */
  profile: number;
  time_restrictions: TimeRestrictionsPayload;
  web: WebRulesPayload;
  unsupported_browsers: UnsupportedBrowsersPayload;
  app_rules: AppRulesPayload;
  location?: LocationRulesPayload;
  panic: PanicRulesPayload;
  call_sms_monitoring: CallSmsMonitoringPayload;
  social_monitoring?: SocialMonitoringPayload;
  videos?: { youtube?: VideoRulesPayload };
  is_alert_new_apps: boolean;
  is_request_extra_screen_time_enabled: boolean;
}

export interface TimeRestrictionsPayload {
  /** Restricted hours of each day as a bit mask: bit 11 is the hour from 11:00. */
  time_ranges?: DayMapPayload;
  /** Minutes a day; 1440 is no limit. */
  quotas?: DayMapPayload;
  usage?: Record<string, unknown>;
  is_weekdays_quota?: boolean;
  is_weekend_quota?: boolean;
  is_multi_devices: boolean;
  is_daily_limit: boolean;
  is_lock_navigation: boolean;
  is_lock_computer: boolean;
  is_report_alerts: boolean;
}

export interface WebRulesPayload {
  is_category_list: boolean;
  is_allow_unknown_sites: boolean;
  is_safe_search: boolean;
  is_report_blocked_sites: boolean;
  is_search_alerts_notifications_enabled: boolean;
  categories?: WebCategoryRulePayload[];
  /** By domain name: 0 allow, 1 block, 2 alert, 3 ignore. */
  domains?: Record<string, number>;
}

export interface WebCategoryRulePayload {
  category: number;
  action?: string;
}

export interface UnsupportedBrowsersPayload {
  is_blocked_unsupported_browsers: boolean;
  browsers_list?: UnsupportedBrowserPayload[];
}

export interface UnsupportedBrowserPayload {
  name: string;
  android_name: string;
  osx_name: string;
  windows_name: string;
  ios_name: string;
  chromebook_name: string;
}

export interface AppRulesPayload {
  is_application_list: boolean;
  application_list?: AppRulePayload[];
  category_list?: AppCategoryRulePayload[];
}

/** Minutes a day in the app; null is no limit. */
type AppQuotasPayload = Partial<Record<`${ApiWeekday}_quota`, number | null>>;

export interface AppRulePayload extends AppQuotasPayload {
  id: number | null;
  exe: string;
  name: string;
  /** 0 allowed, 1 blocked, 4 always allowed; null follows the app's category. */
  action: number | null;
  /** Comes as a number and goes back as text. */
  platform?: PlatformCode | string;
  thumbnail: string | null;
  blockable: boolean | null;
  is_unsupported_browser: boolean;
  age_rating: number;
  category_id: string;
  app_installed_at: string | null;
  time_restrictions_enabled: boolean;
}

export interface AppCategoryRulePayload {
  category_id: string;
  action: number | null;
}

export interface LocationRulesPayload {
  enabled: boolean;
  location_update_frequency: number;
}

export interface PanicRulesPayload {
  /** 1 on, 0 off. */
  mode: number;
  contacts: ContactPayload[];
  account_holder: { name: string; contact: string };
}

export interface CallSmsMonitoringPayload {
  enabled: boolean;
  monitor_sms_content: boolean;
  incoming_calls_block: boolean;
  outgoing_calls_block: boolean;
  incoming_sms_block: boolean;
  is_chat_alerts_notifications_enabled: boolean;
  contact_block: CallSmsContactRulePayload[];
}

export interface CallSmsContactRulePayload {
  name: string;
  phone: string;
  /** 0 allow, 1 block. */
  mode: number;
}

export interface SocialMonitoringPayload {
  is_notify_alerts?: boolean;
  is_alerts_enabled?: boolean;
  /** By the service's own code, as "discord". */
  services?: Record<string, SocialServicePayload | null>;
  categories?: SocialAlertCategoryPayload[];
}

export interface AvailabilityPayload {
  available?: boolean;
  available_reason?: string | null;
}

/** The keys of the tables are platform codes, written as texts. */
export interface SocialServicePayload extends AvailabilityPayload {
  active: boolean;
  package_names: Record<string, string[]>;
  pretty_name?: string;
  icon_url?: string;
  category_code?: string;
  age_rating?: number;
  platforms?: Record<string, AvailabilityPayload>;
  installed_platforms?: Record<string, boolean>;
}

export interface SocialAlertCategoryPayload {
  name: string;
  is_notifications_enabled: boolean;
  label: string;
  severity: number | null;
}

export interface VideoRulesPayload {
  /** By video id: 0 allowed, 1 blocked. */
  ids?: Record<string, number>;
}

/** A pause of the internet (`restriction_type` 3) or extra time (2). */
export interface CalendarRestrictionPayload {
  uid: string | null;
  account_uid: string;
  profile_uid: string;
  device_uid?: string | null;
  restriction_type: number;
  usage_type: number;
  /** Seconds of extra time. */
  duration: number;
  rrule: string;
  rrule_dtstart?: string | null;
  rrule_until?: string | null;
  created_at?: string | null;
  updated_at?: string | null;
}

export interface ExtraTimeRequestStatusPayload {
  can_resolve: boolean;
  reason: string | null;
}

export interface SafeNetworkSettingsPayload {
  is_eligible_for_opt_in_campaign: boolean;
  is_campaign_dismissed: boolean;
  disable_protection_in_safe_network: boolean;
}
