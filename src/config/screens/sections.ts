/** The cards of the rules page, in the order in which it lays them out. */
export const RULE_SECTION_WEB_FILTERING = 'webFiltering';
export const RULE_SECTION_GAMES_AND_APPS = 'gamesAndApps';
export const RULE_SECTION_DAILY_TIME_LIMITS = 'dailyTimeLimits';
export const RULE_SECTION_ROUTINES = 'routines';
export const RULE_SECTION_RESTRICTED_TIMES = 'restrictedTimes';
export const RULE_SECTION_LOCATION = 'location';
export const RULE_SECTION_SMART_MONITORING = 'smartMonitoring';
export const RULE_SECTION_CALLS_AND_SMS = 'callsAndSms';
export const RULE_SECTION_PANIC_BUTTON = 'panicButton';
export const RULE_SECTION_YOUTUBE = 'youtube';
/**
 * This union is kept by hand. A new card needs its constant and a line here, or the compiler
 * rejects it wherever a RuleSection is expected.
 */
export type RuleSection =
  | typeof RULE_SECTION_WEB_FILTERING
  | typeof RULE_SECTION_GAMES_AND_APPS
  | typeof RULE_SECTION_DAILY_TIME_LIMITS
  | typeof RULE_SECTION_ROUTINES
  | typeof RULE_SECTION_RESTRICTED_TIMES
  | typeof RULE_SECTION_LOCATION
  | typeof RULE_SECTION_SMART_MONITORING
  | typeof RULE_SECTION_CALLS_AND_SMS
  | typeof RULE_SECTION_PANIC_BUTTON
  | typeof RULE_SECTION_YOUTUBE;

/**
 * A const string keeps its literal type, here 'summary' and not string, and the union below is
 * built on that. Annotating one of these constants as string would widen ProfileSection to any
 * text.
 */
export const PROFILE_SECTION_SUMMARY = 'summary';
export const PROFILE_SECTION_FAMILY_AND_SCHOOL_SUMMARY = 'familyAndSchoolSummary';
export const PROFILE_SECTION_ACTIVITY_TIMELINE = 'activityTimeline';
export const PROFILE_SECTION_RULES = 'rules';
export const PROFILE_SECTION_STUDENT_SUMMARY = 'studentSummary';
export const PROFILE_SECTION_STUDENT_ACTIVITY_TIMELINE = 'studentActivityTimeline';
/**
 * A profile section joins this type only when it is added by hand, as with RuleSection.
 */
export type ProfileSection =
  | typeof PROFILE_SECTION_SUMMARY
  | typeof PROFILE_SECTION_FAMILY_AND_SCHOOL_SUMMARY
  | typeof PROFILE_SECTION_ACTIVITY_TIMELINE
  | typeof PROFILE_SECTION_RULES
  | typeof PROFILE_SECTION_STUDENT_SUMMARY
  | typeof PROFILE_SECTION_STUDENT_ACTIVITY_TIMELINE;

/** Both the text of a menu entry and the name under which choosing it is tracked. */
export const MENU_LABEL = {
  yourFamily: 'Your Family',
  yourDevices: 'Your Devices',
  profiles: 'Profiles',
  familyLocator: 'Family Locator',
  yourAccount: 'Your Account',
  security: 'Security',
  helpCenter: 'Help Center',
  logout: 'Logout',
  getSupport: 'Get support',
} as const;
/**
 * Made from the values and not the keys, so it admits 'Your Family' but not 'yourFamily'.
 * Rewording an entry changes this type, the text on screen and the tracked name together.
 */
export type MenuLabel = (typeof MENU_LABEL)[keyof typeof MENU_LABEL];

/**
 * The number of logout is 0, which is falsy, so compare a choice with these constants instead of
 * testing whether it is truthy.
 */
export const ACCOUNT_MENU_OPTION = { logout: 0, helpCenter: 1 } as const;

/** The forms whose values the store holds. */
export const FORM_NAME = {
  editPassword: 'editPassword',
  login: 'login',
  lockScreen: 'lockScreen',
  twoFactorAuth: 'twoFactorAuth',
  recoveryPhoneVerification: 'recoveryPhoneVerification',
  profileAdd: 'profileAdd',
  inviteAdditionalParent: 'inviteAdditionalParent',
} as const;
