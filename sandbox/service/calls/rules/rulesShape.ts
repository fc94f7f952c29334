/*
 * Defines which bodies the calls that save rules accept. Checks for the single parts, such as web,
 * apps, calls and social services, are joined at the end into isProfileRules, while the checks for
 * time limits and video rules are also exported for the calls that save just those. The checks are
 * built while the module loads, so a part has to stand above the check that uses it.
 */
import type {
  AppCategoryRulePayload,
  AppRulePayload,
  AppRulesPayload,
  CallSmsContactRulePayload,
  CallSmsMonitoringPayload,
  DayMapPayload,
  LocationRulesPayload,
  PanicRulesPayload,
  ProfileRulesPayload,
  SocialAlertCategoryPayload,
  SocialMonitoringPayload,
  SocialServicePayload,
  TimeRestrictionsPayload,
  UnsupportedBrowserPayload,
  UnsupportedBrowsersPayload,
  VideoRulesPayload,
  WebCategoryRulePayload,
  WebRulesPayload,
} from '~/api/payloads/rules';
import { FULL_DAY_QUOTA_MINUTES, WEBFILTER_SERVER_ACTIONS } from '~/config/codes/rules';
import { WEB_CATEGORY_IDS } from '~/state/rules/web/webCategories';
import {
  anything,
  between,
  type Check,
  filledText,
  flag,
  listOf,
  matching,
  nullable,
  number,
  oneOf,
  optional,
  shape,
  tableOf,
  text,
} from '../../checks';
import { isContact } from './contacts';

/**
 * Takes the number or its text, as both may be sent; mergeApps turns the text into a number before
 * it is stored.
 */
const platform = oneOf(0, 1, 2, 3, 4, 5, '0', '1', '2', '3', '4', '5');
/**
 * One upper limit serves both the daily quotas of a device and those of a single app.
 */
const minutesOfDay = between(0, FULL_DAY_QUOTA_MINUTES);
/**
 * A quota may be missing or null, and both pass, unlike a number outside the day's range.
 */
const appQuota = optional(nullable(minutesOfDay));
/** Allowed, blocked, always allowed; none follows the category. */
const appAction = nullable(oneOf(0, 1, 4));

/**
 * Builds a check for a week in which each day follows the same rule and may be missing or null.
 * The key for Thursday is thr, as in the app quotas.
 */
function eachDay(value: Check): Check {
  const day = optional(nullable(value));
  const days = { mon: day, tue: day, wed: day, thr: day, fri: day, sat: day, sun: day };
  return shape<DayMapPayload>(days);
}

/**
 * A day's time range is a number of at most 25 bits, since 2 ** 25 - 1 is 33554431. The usage
 * passes with any content. Three fields about quotas and ranges may be left out, but the last five
 * flags are required.
 */
export const isTimeRestrictions = shape<TimeRestrictionsPayload>({
  time_ranges: optional(eachDay(between(0, 2 ** 25 - 1))),
  quotas: optional(eachDay(minutesOfDay)),
  usage: optional(anything),
  is_weekdays_quota: optional(flag),
  is_weekend_quota: optional(flag),
  is_multi_devices: flag,
  is_daily_limit: flag,
  is_lock_navigation: flag,
  is_lock_computer: flag,
  is_report_alerts: flag,
});

/**
 * The flags are required, the two lists are not. Leaving out domains has the same effect as
 * sending an empty table, because saveRules falls back to one and then replaces what was stored.
 */
const isWebRules = shape<WebRulesPayload>({
  is_category_list: flag,
  is_allow_unknown_sites: flag,
  is_safe_search: flag,
  is_report_blocked_sites: flag,
  is_search_alerts_notifications_enabled: flag,
  categories: optional(
    listOf(
      shape<WebCategoryRulePayload>({
        category: oneOf(...Object.values(WEB_CATEGORY_IDS)),
        action: optional(oneOf(...WEBFILTER_SERVER_ACTIONS)),
      }),
    ),
  ),
  // Below zero an exception is taken away.
  domains: optional(tableOf(between(-1, 3))),
});

/**
 * The id may be null for an app that has none yet; mergeApps gives it one. The exe must be filled
 * because apps are also matched by it, and blank ones on the same platform would count as one app.
 */
const isAppRule = shape<AppRulePayload>({
  id: nullable(number),
  exe: filledText,
  name: text,
  action: appAction,
  platform: optional(platform),
  thumbnail: nullable(text),
  blockable: nullable(flag),
  is_unsupported_browser: flag,
  age_rating: number,
  category_id: text,
  app_installed_at: nullable(text),
  time_restrictions_enabled: flag,
  mon_quota: appQuota,
  tue_quota: appQuota,
  wed_quota: appQuota,
  thr_quota: appQuota,
  fri_quota: appQuota,
  sat_quota: appQuota,
  sun_quota: appQuota,
});

/**
 * Both lists may be missing, which mergeAppRules takes as no change to them.
 */
const isAppRules = shape<AppRulesPayload>({
  is_application_list: flag,
  application_list: optional(listOf(isAppRule)),
  category_list: optional(
    listOf(shape<AppCategoryRulePayload>({ category_id: filledText, action: appAction })),
  ),
});

/**
 * A phone number may start with a plus and then needs at least one digit, space, bracket, slash,
 * dot or hyphen. So 12/34 (5) passes, while 12a or a lone plus fails.
 */
const isCallRules = shape<CallSmsMonitoringPayload>({
  enabled: flag,
  monitor_sms_content: flag,
  incoming_calls_block: flag,
  outgoing_calls_block: flag,
  incoming_sms_block: flag,
  is_chat_alerts_notifications_enabled: flag,
  contact_block: listOf(
    shape<CallSmsContactRulePayload>({
      name: text,
      phone: matching(/^\+?[\d\s()/.-]+$/, '+49 30 1234567'),
      mode: oneOf(0, 1),
    }),
  ),
});

/**
 * Only active is held to a type. The other fields describe the service and pass with any value.
 */
const isSocialService = shape<SocialServicePayload>({
  active: flag,
  package_names: anything,
  pretty_name: anything,
  icon_url: anything,
  category_code: anything,
  age_rating: anything,
  platforms: anything,
  installed_platforms: anything,
  available: anything,
  available_reason: anything,
});

/**
 * Services are a table by name, in which an entry may be null instead of a service.
 */
const isSocialMonitoring = shape<SocialMonitoringPayload>({
  is_notify_alerts: optional(flag),
  is_alerts_enabled: optional(flag),
  services: optional(tableOf(nullable(isSocialService))),
  categories: optional(
    listOf(
      shape<SocialAlertCategoryPayload>({
        name: filledText,
        is_notifications_enabled: flag,
        label: text,
        severity: nullable(number),
      }),
    ),
  ),
});

/**
 * Serves both the call that saves only the video rules and the videos part of the whole set.
 */
export const isVideoRules = shape<VideoRulesPayload>({ ids: optional(tableOf(oneOf(0, 1))) });

/**
 * The profile is only checked to be a number here; the call itself compares it with the child in
 * the address. App rules may be missing, in which case the stored ones are kept.
 */
export const isProfileRules = shape<ProfileRulesPayload>({
  profile: number,
  time_restrictions: isTimeRestrictions,
  web: isWebRules,
  unsupported_browsers: shape<UnsupportedBrowsersPayload>({
    is_blocked_unsupported_browsers: flag,
    browsers_list: optional(
      listOf(
        shape<UnsupportedBrowserPayload>({
          name: text,
          android_name: text,
          osx_name: text,
          windows_name: text,
          ios_name: text,
          chromebook_name: text,
        }),
      ),
    ),
  }),
  app_rules: optional(isAppRules),
  location: optional(
    shape<LocationRulesPayload>({ enabled: flag, location_update_frequency: number }),
  ),
  panic: shape<PanicRulesPayload>({
    mode: oneOf(0, 1),
    contacts: listOf(isContact),
    account_holder: anything,
  }),
  call_sms_monitoring: isCallRules,
  social_monitoring: optional(isSocialMonitoring),
  videos: optional(shape<{ youtube?: VideoRulesPayload }>({ youtube: optional(isVideoRules) })),
  is_alert_new_apps: flag,
  is_request_extra_screen_time_enabled: flag,
});
