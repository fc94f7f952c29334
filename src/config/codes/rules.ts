export const WEBFILTER_BLOCK = 'WEBFILTER_BLOCK';
export const WEBFILTER_ALERT = 'WEBFILTER_ALERT';
export const WEBFILTER_ALLOW = 'WEBFILTER_ALLOW';
export const WEBFILTER_IGNORE = 'WEBFILTER_IGNORE';
/** The choice that deletes the exception of a domain. */
export const WEBFILTER_REMOVE = 'WEBFILTER_REMOVE';

/** A category's actions as the API spells them, position by position those below. */
export const WEBFILTER_SERVER_ACTIONS = ['BLOCK', 'ALERT', 'ALLOW'] as const;
export const WEBFILTER_CATEGORY_ACTIONS = [
  WEBFILTER_BLOCK,
  WEBFILTER_ALERT,
  WEBFILTER_ALLOW,
] as const;
export type WebCategoryAction = (typeof WEBFILTER_CATEGORY_ACTIONS)[number];

/** A domain's actions, each at the place of its number in the API. */
export const WEBFILTER_DOMAIN_ACTIONS = [
  WEBFILTER_ALLOW,
  WEBFILTER_BLOCK,
  WEBFILTER_ALERT,
  WEBFILTER_IGNORE,
] as const;
export type WebDomainAction = (typeof WEBFILTER_DOMAIN_ACTIONS)[number];

export const WEBFILTER_CATEGORIES_SECTION = 'WEBFILTER_CATEGORIES_SECTION';
export const WEBFILTER_EXCEPTIONS_SECTION = 'WEBFILTER_EXCEPTIONS_SECTION';
export const WEBFILTER_SETTINGS_SECTION = 'WEBFILTER_SETTINGS_SECTION';

/** Stands for every category at once where one category is edited. */
export const EDIT_CATEGORY_ALL = 'EDIT_CATEGORY_ALL';

export const APPLICATION_ALLOWED = 'APPLICATION_ALLOWED';
export const APPLICATION_BLOCKED = 'APPLICATION_BLOCKED';
export const APPLICATION_ALWAYS_ALLOWED = 'APPLICATION_ALWAYS_ALLOWED';
export type ApplicationAction =
  | typeof APPLICATION_ALLOWED
  | typeof APPLICATION_BLOCKED
  | typeof APPLICATION_ALWAYS_ALLOWED;

export const APPLICATION_ACTION_BY_CODE: Readonly<Record<number, ApplicationAction>> = {
  0: APPLICATION_ALLOWED,
  1: APPLICATION_BLOCKED,
  4: APPLICATION_ALWAYS_ALLOWED,
};

/** The API's number of an app rule's action, or -1 for anything else. */
export function getApplicationActionCode(action: string): number {
  const entry = Object.entries(APPLICATION_ACTION_BY_CODE).find(([, name]) => name === action);
  return entry ? Number(entry[0]) : -1;
}

export const FILTER_APPS_NONE = 'FILTER_APPS_NONE';
export const FILTER_APPS_ALL = 'FILTER_APPS_ALL';
export const FILTER_APPS_ANDROID = 'FILTER_APPS_ANDROID';
export const FILTER_APPS_IOS = 'FILTER_APPS_IOS';
export const FILTER_APPS_WINDOWS = 'FILTER_APPS_WINDOWS';
export const FILTER_APPS_MAC = 'FILTER_APPS_MAC';
export const FILTER_APPS_ALLOWED = 'FILTER_APPS_ALLOWED';
export const FILTER_APPS_BLOCKED = 'FILTER_APPS_BLOCKED';
export const FILTER_APPS_HASLIMIT = 'FILTER_APPS_HASLIMIT';
export const FILTER_APPS_ALWAYS_ALLOWED = 'FILTER_APPS_ALWAYS_ALLOWED';
export type AppsFilter =
  | typeof FILTER_APPS_NONE
  | typeof FILTER_APPS_ALL
  | typeof FILTER_APPS_ANDROID
  | typeof FILTER_APPS_IOS
  | typeof FILTER_APPS_WINDOWS
  | typeof FILTER_APPS_MAC
  | typeof FILTER_APPS_ALLOWED
  | typeof FILTER_APPS_BLOCKED
  | typeof FILTER_APPS_HASLIMIT
  | typeof FILTER_APPS_ALWAYS_ALLOWED;

export const CALLSMS_RULES_SECTION = 'CALLSMS_RULES_SECTION';
export const CALLSMS_CONTACTS_SECTION = 'CALLSMS_CONTACTS_SECTION';
export const CALLSMS_EDIT_INCOMING_CALLS = 'CALLSMS_EDIT_INCOMING_CALLS';
export const CALLSMS_EDIT_OUTGOING_CALLS = 'CALLSMS_EDIT_OUTGOING_CALLS';
export const CALLSMS_RULES_ALLOW = 'CALLSMS_RULES_ALLOW';
export const CALLSMS_RULES_BLOCK = 'CALLSMS_RULES_BLOCK';
/** The choice that removes the rule of a contact. */
export const CALLSMS_RULES_REMOVE = 'CALLSMS_RULES_REMOVE';

/** A contact's modes, each at the place of its number in the API; contacts sort in this order. */
export const CALLSMS_CONTACT_MODES = [CALLSMS_RULES_ALLOW, CALLSMS_RULES_BLOCK] as const;
export type ContactMode = (typeof CALLSMS_CONTACT_MODES)[number];

export const PANIC_RULES_ALLOW = 'PANIC_RULES_ALLOW';
export const PANIC_RULES_DISABLE = 'PANIC_RULES_DISABLE';
export const PANIC_RULES_REMOVE = 'PANIC_RULES_REMOVE';
export const PANIC_ACTION_SEE_DETAILS = 'PANIC_ACTION_SEE_DETAILS';
export const PANIC_ACTION_SEE_CONTACTS = 'PANIC_ACTION_SEE_CONTACTS';
export const PANIC_ACTION_SEE_STOP = 'PANIC_ACTION_SEE_STOP';
export const PANIC_MAX_TRUSTED_CONTACTS = 4;

export const CONTACT_TYPE = { Phone: 'PHONE', Email: 'EMAIL' } as const;
export type ContactType = (typeof CONTACT_TYPE)[keyof typeof CONTACT_TYPE];

export const CONTACT_STATUS = { Pending: 'PENDING', Verified: 'VERIFIED' } as const;
export type ContactStatus = (typeof CONTACT_STATUS)[keyof typeof CONTACT_STATUS];

/** The on-off settings: each value is the record's field that holds it and the id of its switch. */
export const PROFILE_RULES_OPTION = {
  IsDailyReport: 'isDailyReport',
  IsWeeklyReport: 'isWeeklyReport',
  IsLockScreenEnabled: 'isLockScreenEnabled',
  IsMyFamilyMapEnabled: 'isMyFamilyMapEnabled',
  IsLockNavigation: 'isLockNavigation',
  IsLockComputer: 'isLockComputer',
  IsReportAlerts: 'isReportAlerts',
  UnknownSites: 'isAllowUnknownSites',
  SafeSearch: 'isSafeSearch',
  ReportBlockedSites: 'isReportBlockedSites',
  BlockedUnsupportedBrowsers: 'isBlockedUnsupportedBrowsers',
  IsSocialMonitoringAlerts: 'isNotifyAlerts',
  IsAlertsRulesEnabled: 'isAlertsEnabled',
  IsAlertNewApps: 'isAlertNewApps',
  IsSearchAlertsNotificationsEnabled: 'isSearchAlertsNotificationsEnabled',
  MessageAlerts: 'isChatAlertsNotificationsEnabled',
  ExtraTimeRequest: 'isRequestExtraScreenTimeEnabled',
} as const;

/** A daily quota of the whole day: no limit. */
export const FULL_DAY_QUOTA_MINUTES = 1440;

/** Days of quotas and time ranges, as the API names them: Thursday is "thr". */
export const API_WEEKDAY_KEYS = ['mon', 'tue', 'wed', 'thr', 'fri', 'sat', 'sun'] as const;

/** Bands of the restricted-times grid: hours 5 to 12, 13 to 20, and 21 to 4. */
export const DAYTIME_MORNING = 'DAYTIME_MORNING';
export const DAYTIME_AFTERNOON = 'DAYTIME_AFTERNOON';
export const DAYTIME_NIGHT = 'DAYTIME_NIGHT';
