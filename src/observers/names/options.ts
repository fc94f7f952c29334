// The short values that stand in the properties of events.

export const TimeRuleChanges = {
  ENABLE_SCHEDULE: 'enable_schedule',
  DISABLE_SCHEDULE: 'disable_schedule',
  TIME_SCHEDULE_CHANGE: 'time_schedule_change',
  TIME_LIMITS_CHANGE: 'time_limits_change',
  ENABLE_LOCK_NAVIGATION: 'enable_lock_navigation',
  DISABLE_LOCK_NAVIGATION: 'disable_lock_navigation',
  ENABLE_LOCK_DEVICE: 'enable_lock_device',
  DISABLE_LOCK_DEVICE: 'disable_lock_device',
  ENABLE_ALERT_ME: 'enable_alert_me',
  DISABLE_ALERT_ME: 'disable_alert_me',
  ENABLE_SCHEDULE_BY_DEVICE: 'enable_schedule_by_device',
  DISABLE_SCHEDULE_BY_DEVICE: 'disable_schedule_by_device',
} as const;
/**
 * The type shares its name with the object, so one import can serve for both. It is the union of
 * the values, not of the keys: 'enable_schedule' fits and 'ENABLE_SCHEDULE' does not. It follows
 * the object by itself when an entry is added, but only because of "as const"; without that each
 * value would widen to string and the union would accept any text.
 */
export type TimeRuleChanges = (typeof TimeRuleChanges)[keyof typeof TimeRuleChanges];

/**
 * A value can't be worked out from its key: ENABLE_REPORT_BLOCKED_SITES_ALERT stands for
 * 'enable_blocked_sites_alert'. The values 'allow_category' and 'block_category' are also sent by
 * trackAppCategoryRuleSetup, so the event name has to be read along with them.
 */
export const WebRuleChanges = {
  ENABLE_WEBSITE_CATEGORY_RESTRICTIONS: 'enable_website_category_restrictions',
  DISABLE_WEBSITE_CATEGORY_RESTRICTIONS: 'disable_website_category_restrictions',
  ALLOW_CATEGORY: 'allow_category',
  ALERT_CATEGORY: 'alert_category',
  BLOCK_CATEGORY: 'block_category',
  WEBSITE_EXCEPTION_CHANGE: 'website_exception_change',
  ALLOW_UNCATEGORIZED_WEBSITES: 'allow_uncategorized_websites',
  DISALLOW_UNCATEGORIZED_WEBSITES: 'disallow_uncategorized_websites',
  ENABLE_SAVE_SEARCH: 'enable_save_search',
  DISABLE_SAVE_SEARCH: 'disable_save_search',
  ENABLE_REPORT_BLOCKED_SITES_ALERT: 'enable_blocked_sites_alert',
  DISABLE_REPORT_BLOCKED_SITES_ALERT: 'disable_blocked_sites_alert',
  ENABLE_BLOCK_UNSUPPORTED_BROWSERS: 'enable_block_unsupported_browsers',
  DISABLE_BLOCK_UNSUPPORTED_BROWSERS: 'disable_block_unsupported_browsers',
  ENABLE_SEARCH_ALERTS: 'enable_search_alerts',
  DISABLE_SEARCH_ALERTS: 'disable_search_alerts',
  ENABLE_SEARCH_ALERTS_ATTEMPT: 'enable_search_alerts_attempt',
} as const;
/**
 * What trackWebRuleSetup accepts; a value of another set is refused at compile time unless the
 * same string stands here too.
 */
export type WebRuleChanges = (typeof WebRuleChanges)[keyof typeof WebRuleChanges];

/**
 * The two message alert values are the same strings as in SocialMonitoringRuleChanges. Only the
 * event they are sent with tells which kind of rule was changed.
 */
export const CallsSmsRuleChanges = {
  ENABLE_CALLS_AND_SMS_MONITORING: 'enable_calls_and_sms_monitoring',
  DISABLE_CALLS_AND_SMS_MONITORING: 'disable_calls_and_sms_monitoring',
  ENABLE_REPORT_CONTENT: 'enable_report_content',
  DISABLE_REPORT_CONTENT: 'disable_report_content',
  ENABLE_BLOCK_ALL_INCOMING_CALLS: 'enable_block_all_incoming_calls',
  DISABLE_BLOCK_ALL_INCOMING_CALLS: 'disable_block_all_incoming_calls',
  ENABLE_BLOCK_ALL_OUTGOING_CALLS: 'enable_block_all_outgoing_calls',
  DISABLE_BLOCK_ALL_OUTGOING_CALLS: 'disable_block_all_outgoing_calls',
  INDIVIDUAL_PHONE_NUMBERS_CHANGE: 'individual_phone_numbers_change',
  ENABLE_MESSAGE_ALERTS: 'enable_message_alerts',
  DISABLE_MESSAGE_ALERTS: 'disable_message_alerts',
} as const;
export type CallsSmsRuleChanges = (typeof CallsSmsRuleChanges)[keyof typeof CallsSmsRuleChanges];

/**
 * Holds the changes that belong to no single network. Those for one network are put together by
 * getSocialMonitoringRuleName, and 'enable_alerts_monitoring' has the same shape as its results,
 * so a network named "alerts" would give the same string.
 */
export const SocialMonitoringRuleChanges = {
  ENABLE_MESSAGE_ALERTS: 'enable_message_alerts',
  DISABLE_MESSAGE_ALERTS: 'disable_message_alerts',
  ENABLE_ALERTS_MONITORING: 'enable_alerts_monitoring',
  DISABLE_ALERTS_MONITORING: 'disable_alerts_monitoring',
} as const;
export type SocialMonitoringRuleChanges =
  (typeof SocialMonitoringRuleChanges)[keyof typeof SocialMonitoringRuleChanges];

/**
 * These have the shape of the social monitoring names too, but go out under an event of their own.
 */
export const LocationRuleChanges = {
  ENABLE_LOCATION_MONITORING: 'enable_location_monitoring',
  DISABLE_LOCATION_MONITORING: 'disable_location_monitoring',
} as const;
export type LocationRuleChanges = (typeof LocationRuleChanges)[keyof typeof LocationRuleChanges];

export const PanicButtonRuleChanges = {
  ENABLE_PANIC_BUTTON: 'enable_panic_buttton',
  DISABLE_PANIC_BUTTON: 'disable_panic_button',
} as const;
export type PanicButtonRuleChanges =
  (typeof PanicButtonRuleChanges)[keyof typeof PanicButtonRuleChanges];

/**
 * Three trackers share this set and send the same event: trackAppRuleSetup with the change alone,
 * trackTimelineAppRuleSetup with a screen, and trackAppRuleDetailsSetup with the app and its
 * limits. A value added here becomes acceptable to all three.
 */
export const AppRuleChanges = {
  EnableRestrictions: 'enable_restrictions',
  DisableRestrictions: 'disable_restrictions',
  AllowApp: 'enable_app_restrictions',
  BlockApp: 'disable_app_restrictions',
  EnableNewAppAlert: 'enable_new_app_alert',
  DisableNewAppAlert: 'disable_new_app_alert',
  SetAppTimeLimits: 'set_app_time_limits',
  ResetAppTimeLimits: 'reset_app_time_limits',
  BlockAppTimeLimits: 'block_app_time_limits',
  AllowAppAction: 'allow_app',
  AlwaysAllowAppAction: 'always_allow_app',
  BlockAppAction: 'block_app',
} as const;
export type AppRuleChanges = (typeof AppRuleChanges)[keyof typeof AppRuleChanges];

/**
 * The state stands last here, as in 'web_enabled', where other sets put it first, as in
 * 'enable_schedule'. The value says on what the child watches; the video provider travels apart
 * from it, in video_platform.
 */
export const VideoRuleChanges = {
  EnableAndroidApp: 'android_app_enabled',
  DisableAndroidApp: 'android_app_disabled',
  EnableIosApp: 'ios_app_enabled',
  DisableIosApp: 'ios_app_disabled',
  EnableWeb: 'web_enabled',
  DisableWeb: 'web_disabled',
} as const;
export type VideoRuleChanges = (typeof VideoRuleChanges)[keyof typeof VideoRuleChanges];

/**
 * Kept apart from TimeRuleChanges, so trackTimeRuleSetup does not accept these values.
 */
export const ExtraTimeRequestChanges = {
  EnableExtraTimeRequest: 'enable_extra_time_request',
  DisableExtraTimeRequest: 'disable_extra_time_request',
} as const;
export type ExtraTimeRequestChanges =
  (typeof ExtraTimeRequestChanges)[keyof typeof ExtraTimeRequestChanges];

/**
 * These name whole areas of rules and carry no on or off, unlike the sets of changes above.
 */
export const TrackedRuleNames = {
  DailyTimeLimits: 'daily_time_limits',
  RestrictedTimes: 'restricted_times',
  Routines: 'routines',
  WebFiltering: 'web_filtering',
  GamsAndApps: 'games_and_apps',
  Location: 'location',
  CallsAndMessages: 'calls_and_messages',
  PanicButton: 'panic_button',
  Youtube: 'youtube',
  smartMonitoring: 'smart_monitoring',
} as const;
export type TrackedRuleNames = (typeof TrackedRuleNames)[keyof typeof TrackedRuleNames];

/**
 * Each value repeats its key, because trackDeviceSettingSetup uses the value to look up a pair in
 * DeviceSettingValues. The two must stay equal to the keys there.
 */
export const DeviceSettingNames = {
  AndroidSettingsBlocker: 'AndroidSettingsBlocker',
  AndroidBrevantaConfiguration: 'AndroidBrevantaConfiguration',
  IosVpnConfiguration: 'IosVpnConfiguration',
  DesktopHideBrevantaConfiguration: 'DesktopHideBrevantaConfiguration',
} as const;
export type DeviceSettingNames = (typeof DeviceSettingNames)[keyof typeof DeviceSettingNames];

/**
 * The satisfies clause makes the compiler demand a pair for each device setting, while the literal
 * strings keep their exact types. The pairs are written out since the wording does not follow one
 * pattern: DesktopHideBrevantaConfiguration, switched on, gives 'hide_brevanta' and, switched off,
 * 'show_brevanta'.
 */
export const DeviceSettingValues = {
  AndroidSettingsBlocker: {
    enabled: 'enable_android_settings_blocker',
    disabled: 'disable_android_settings_blocker',
  },
  AndroidBrevantaConfiguration: {
    enabled: 'enable_brevanta_settings',
    disabled: 'disable_brevanta_settings',
  },
  IosVpnConfiguration: { enabled: 'enable_vpn', disabled: 'disable_vpn' },
  DesktopHideBrevantaConfiguration: { enabled: 'hide_brevanta', disabled: 'show_brevanta' },
} as const satisfies Record<DeviceSettingNames, { enabled: string; disabled: string }>;

/** The account options whose change is tracked. */
export const AccountSettingTrackingKeys = {
  isDailyReport: 'daily_summary',
  isWeeklyReport: 'weekly_summary',
  isLockScreenEnabled: 'lock_screen_enabled',
  isMyFamilyMapEnabled: 'my_family_map_enabled',
} as const;
/**
 * The union of the property names, such as 'daily_summary'. trackAccountSettingChange takes the
 * keys instead, such as 'isDailyReport', and so does not use this type.
 */
export type AccountSettingTrackingKeys =
  (typeof AccountSettingTrackingKeys)[keyof typeof AccountSettingTrackingKeys];

/**
 * One value, '2FA Successfully Set Up', also stands in OpenToastNames, so the string alone does
 * not tell a modal from a toast.
 */
export const OpenModalNames = {
  SchoolOnboardingCompleted: 'School Onboarding Completed',
  CategoryBlocked: 'Category Blocked',
  Successfully2FAByEmail: '2FA Successfully Set Up',
  DisableHighRiskSmartAlertsCategory: 'Disable High Risk Smart Alerts Category',
} as const;
export type OpenModalNames = (typeof OpenModalNames)[keyof typeof OpenModalNames];

export const OpenToastNames = {
  Security2FASuccess: '2FA Successfully Set Up',
  AccountUpdated: 'Account Updated',
  PhoneUpdated: 'Phone Updated',
  EmailUpdated: 'Email Updated',
  RulesWizardSetupComplete: 'Rules Wizard Setup Complete',
} as const;
export type OpenToastNames = (typeof OpenToastNames)[keyof typeof OpenToastNames];

/**
 * The values are not the keys spelled out: AccountSettings is 'Account', while
 * AccountSecuritySettings is 'Security Settings'.
 */
export const ToastPageNames = {
  AccountSettings: 'Account',
  AccountSecuritySettings: 'Security Settings',
  RulesWizard: 'Rules Wizard',
} as const;
export type ToastPageNames = (typeof ToastPageNames)[keyof typeof ToastPageNames];

export const BurgerMenuLocations = {
  TopBarNavigation: 'top_bar_navigation',
  NavigationBar: 'navigation_bar',
} as const;
export type BurgerMenuLocations = (typeof BurgerMenuLocations)[keyof typeof BurgerMenuLocations];

export const LocationViews = {
  FamilyLocator: 'family',
  KidLocations: 'kid',
} as const;
export type LocationViews = (typeof LocationViews)[keyof typeof LocationViews];

/**
 * Not knowing is a status of its own here, so it need not be expressed by null or a missing value.
 */
export const BlockedVideoStatuses = {
  Unknown: 'unknown',
  Unblocked: 'unblocked',
  Blocked: 'blocked',
} as const;
export type BlockedVideoStatuses = (typeof BlockedVideoStatuses)[keyof typeof BlockedVideoStatuses];

/**
 * Key and value are the same word except for panic, whose value is 'panicbtn'. Code that starts
 * from the value can't use it as a key without minding that one.
 */
export const EventItemKinds = {
  website: 'website',
  call: 'call',
  sms: 'sms',
  location: 'location',
  panic: 'panicbtn',
  search: 'search',
  facebook: 'facebook',
  generic: 'generic',
  twitter: 'twitter',
  app: 'app',
  youtube: 'youtube',
} as const;
export type EventItemKinds = (typeof EventItemKinds)[keyof typeof EventItemKinds];

/**
 * Belongs to none of the unions above, so a property typed with one of them must name this value
 * separately to allow it.
 */
export const NOT_AVAILABLE = 'not available';
