/** Types of an activity event, as the service sends them in an event's type or subtype. */
export const EVENT_TYPE = {
  Unknown: 0,
  Twitter: 1,
  Web: 101,
  Sms: 102,
  Search: 103,
  Calls: 201,
  Facebook: 220,
  App: 301,
  Location: 400,
  LocationUnvailable: 401,
  LocationLast: 402,
  Panic: 500,
  SafeNetworkDisablingProtection: 703,
  SafeNetworkEnablingProtection: 704,
  /** Never sent: a web event on a video address becomes one. */
  Youtube: -100,

  CallsIncoming: 280,
  CallsOutgoing: 281,
  CallsMissed: 282,
  CallsUnanswered: 283,
  SmsIncoming: 284,
  SmsOutgoing: 285,
  CallsBlockedIncoming: 286,
  CallsBlockedOutgoing: 287,
  SmsBlockedIncoming: 288,
  SmsBlockedOutgoing: 289,

  FacebookSocial: 200,
  FacebookSocialContact: 201,
  FacebookSocialNetwork: 202,
  FacebookSocialContactNew: 210,
  FacebookSocialActivity: 220,
  FacebookSocialActivityUserPost: 221,
  FacebookSocialActivityUserProfile: 222,
  FacebookSocialActivityUserComment: 223,
  FacebookSocialActivityUserLike: 224,
  FacebookSocialActivityUserEvent: 225,
  FacebookSocialActivityContactPost: 226,
  FacebookSocialActivityContactComment: 227,
  FacebookSocialActivityContactLike: 228,
  FacebookSocialActivityUserContactPost: 229,
  FacebookSocialActivityPost: 230,
  FacebookSocialActivityUserLink: 231,
  FacebookSocialActivityUserSharePhoto: 232,
  FacebookSocialMedia: 270,
  FacebookSocialMediaUserPhoto: 271,
  FacebookSocialMediaUserVideo: 272,
  FacebookSocialMediaContactPhoto: 273,
  FacebookSocialMediaContactVideo: 274,

  MessageAlert: 4281,
  WhatsappAlert: 4282,
  InstagramAlert: 4283,
  LineAlert: 4284,
  SnapchatAlert: 4285,
  TiktokAlert: 4286,
  TwitterxAlert: 4287,
  VoiceAlert: 4288,
  SocialMonitoringAlert: 4289,
} as const;
export type EventType = (typeof EVENT_TYPE)[keyof typeof EVENT_TYPE];

export const EVENT_ACTION_ALLOWED = 0;
export const EVENT_ACTION_BLOCKED = 1;
export const EVENT_ACTION_ALERTED = 2;
export const EVENT_ACTION_NONE = 3;
export type EventAction =
  | typeof EVENT_ACTION_ALLOWED
  | typeof EVENT_ACTION_BLOCKED
  | typeof EVENT_ACTION_ALERTED
  | typeof EVENT_ACTION_NONE;

export const EVENT_REASON_APP_RULE_2 = 2;
export const EVENT_REASON_APP_RULE_3 = 3;
export const EVENT_REASON_WEBSITE_ALLOWED = 4;
export const EVENT_REASON_WEBSITE_BLOCKED = 5;
export const EVENT_REASON_WEBSITE_ALERT = 6;
export const EVENT_REASON_CATEGORY_BLOCKED = 7;
export const EVENT_REASON_CATEGORY_ALERT = 8;
export const EVENT_REASON_CATEGORY_BLOCKED_9 = 9;
export const EVENT_REASON_APP_RULE_301 = 301;

export const VIDEO_ACTION = { Allowed: 0, Blocked: 1, Play: 800, Unknown: 999 } as const;

export const SEARCH_ENGINE = {
  Youtube: 'youtube',
  Google: 'google',
  Bing: 'bing',
  Unknown: 'unknown',
} as const;
export type SearchEngine = (typeof SEARCH_ENGINE)[keyof typeof SEARCH_ENGINE];

export const VIDEO_PROVIDER = { Youtube: 'youtube', Unknown: 'unknown' } as const;
export type VideoProvider = (typeof VIDEO_PROVIDER)[keyof typeof VIDEO_PROVIDER];

/** App names that the timeline translates; any other shows as it comes. */
export const APP_NAME_CALCULATOR = 'Calculator';
export const APP_NAME_MESSAGING = 'Messaging';

export const YOUTUBE_DOMAIN = 'youtube.com';
export const YOUTUBE_MOBILE_DOMAIN = 'm.youtube.com';
export const YOUTUBE_PACKAGE_IDS = {
  ios: 'com.google.ios.youtube',
  android: 'com.google.android.youtube',
} as const;

/** Addresses that a page loads for itself; nobody visited them. */
export const RESOURCE_FILE_EXTENSIONS = [
  '.js',
  '.css',
  '.jpg',
  '.jpeg',
  '.gif',
  '.php',
  '.png',
] as const;

export const MESSAGE_ALERTS_CONVERSATION_VIEW = 'MESSAGE_ALERTS_CONVERSATION_VIEW';
export const VOICE_ALERTS_CONVERSATION_VIEW = 'VOICE_ALERTS_CONVERSATION_VIEW';
export const ACTION_VISIT = 'ACTION_VISIT';
export const ACTION_VIEW_DETAILS = 'ACTION_VIEW_DETAILS';
export const ACTION_VIEW_YOUTUBE_SETTINGS = 'ACTION_VIEW_YOUTUBE_SETTINGS';

/** How many days a summary covers; one chosen past day compares greater than every count. */
export const DATE_RANGE = {
  Today: 1,
  Days7: 7,
  Days15: 15,
  Days30: 30,
  CustomPastDay: Infinity,
} as const;
export type DateRange = (typeof DATE_RANGE)[keyof typeof DATE_RANGE];

export const ACTIVITY_EXPANSION = { TopActivity: 0, YoutubeActivity: 1, NotExpanded: 2 } as const;
