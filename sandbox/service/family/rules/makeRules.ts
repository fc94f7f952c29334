/*
 * Works out a full set of rules for a child from the age, the habits and the devices. makeRules
 * puts the parts together: time limits, web categories, a rule per app and device, and the social
 * services with the reasons why some can't be watched. The helpers keep no state, so the same
 * profile, devices, account and time lead to the same choices. Callers that want to keep the
 * result have to store it themselves.
 */
import type { AccountPayload } from '~/api/payloads/account';
import type { DevicePayload } from '~/api/payloads/devices';
import type { ProfilePayload } from '~/api/payloads/profiles';
import type {
  AppRulePayload,
  AvailabilityPayload,
  ProfileRulesPayload,
  SocialMonitoringPayload,
  SocialServicePayload,
  TimeRestrictionsPayload,
} from '~/api/payloads/rules';
import { API_WEEKDAY_KEYS } from '~/config/codes/rules';
import { HARMFUL_WEB_CATEGORIES, WEB_CATEGORY_IDS } from '~/state/rules/web/webCategories';
import { type App, APPS, PLATFORM } from '../apps';
import { ageOf, habitsOf } from '../activity/habits';
import { pictureOf } from '../pictures';
import { DAY, serviceTime } from '../times';

/**
 * Thursday's key is "thr", as the return type demands, not the more usual "thu".
 */
export function everyDay(value: number): Record<(typeof API_WEEKDAY_KEYS)[number], number> {
  return { mon: value, tue: value, wed: value, thr: value, fri: value, sat: value, sun: value };
}

/**
 * Packs hours into one number, a bit for each: hours(0, 2) is 1 | 4, which is 5. Naming an hour
 * twice changes nothing, and no hours give 0.
 */
function hours(...list: readonly number[]): number {
  return list.reduce((mask, hour) => mask | (1 << hour), 0);
}

/**
 * From 22:00 to 06:00, written as the hours of one calendar day because the mask is kept per
 * weekday. The number is 12582975.
 */
const NIGHT = hours(0, 1, 2, 3, 4, 5, 22, 23);

export function makeTimeRestrictions(
  profile: ProfilePayload,
  now: number,
): TimeRestrictionsPayload {
  // Weekends get twice the usual minutes: a habit of 90 gives 90 from Monday to Friday and 180 on
  // Saturday and Sunday.
  const minutes = habitsOf(profile, now).dailyMinutes;
  // Two or more devices switch on limits per device. With none the daily limit is off, and then
  // isTimeUp skips the restricted hours too.
  const deviceCount = profile.device_ids.length;
  return {
    time_ranges: everyDay(NIGHT),
    quotas: { ...everyDay(minutes), sat: minutes * 2, sun: minutes * 2 },
    is_weekdays_quota: true,
    is_weekend_quota: true,
    is_multi_devices: deviceCount > 1,
    is_daily_limit: deviceCount > 0,
    // When time is up the parents are only told, so that the family looks the same at any hour.
    is_lock_navigation: false,
    is_lock_computer: false,
    is_report_alerts: true,
  };
}

const BLOCKED = 1;
const ALWAYS_ALLOWED = 4;

function makeAppRule(
  app: App,
  platform: number,
  id: number,
  age: number,
  now: number,
): AppRulePayload {
  // Age is settled before all else. For a child of 10, an app rated 12 is blocked even if it is a
  // game, while a game rated 6 gets action 0 and 45 minutes a day. Other apps have null in their
  // quotas.
  const isTooOld = app.ageRating > age;
  const isLimited = app.category === 'Games' && !isTooOld;
  return {
    id,
    exe: app.ids[platform] ?? '',
    name: app.name,
    // An app without an action of its own follows its category, whatever its limits say.
    action: isTooOld ? BLOCKED : app.name === 'Calculator' ? ALWAYS_ALLOWED : isLimited ? 0 : null,
    platform,
    thumbnail: app.icon,
    blockable: app.name !== 'Camera',
    is_unsupported_browser: app.name === 'Fox Browser',
    age_rating: app.ageRating,
    category_id: app.category,
    app_installed_at: serviceTime(now - (id % 90) * DAY),
    time_restrictions_enabled: true,
    ...Object.fromEntries(API_WEEKDAY_KEYS.map((day) => [`${day}_quota`, isLimited ? 45 : null])),
  };
}

/** The service lists an app once it has been seen on one of the child's devices. */
function makeAppRules(
  profile: ProfilePayload,
  devices: readonly DevicePayload[],
  now: number,
): AppRulePayload[] {
  // A few common apps are listed whatever the child's habits are, so the list isn't empty for a
  // device that can run one of them.
  const age = ageOf(profile, now);
  const { apps } = habitsOf(profile, now);
  const common = ['Calculator', 'Camera', 'Fox Browser'];
  const seen = APPS.filter(({ name }) => apps.includes(name) || common.includes(name));
  // An app gives one entry for each device whose platform it has an id for. The index runs on over
  // all devices, so ids don't repeat within a child: profile 7 with index 3 gives 703. That id
  // also spreads the install dates, here 703 % 90, or 73 days ago. More than 100 entries would run
  // into the ids of the next profile.
  return devices
    .flatMap(({ platform }) =>
      seen.filter(({ ids }) => ids[platform]).map((app) => ({ app, platform })),
    )
    .map(({ app, platform }, index) =>
      makeAppRule(app, platform, profile.id * 100 + index, age, now),
    );
}

/** Where the messages of an app can be read; on iOS by way of the service's own keyboard. */
function watchedPlatforms({ ids, service }: App): readonly number[] {
  // Android comes first for all services. The order matters, because makeService reports the first
  // reason in this list as the reason for the whole service.
  const platforms = [
    PLATFORM.android,
    ...(service?.category === 'messaging' ? [PLATFORM.ios] : []),
    ...(service?.category === 'gaming' ? [PLATFORM.windows] : []),
  ];
  return platforms.filter((platform) => ids[platform]);
}

/**
 * No reason means available, so the two fields can't contradict each other.
 */
function becauseOf(reason: string | null): AvailabilityPayload {
  return { available: reason === null, available_reason: reason };
}

function makeService(
  app: App,
  devices: readonly DevicePayload[],
  installed: boolean,
): SocialServicePayload {
  // Take a messaging app with ids for Android and iOS. An installed copy on an iPhone alone gives
  // "NotKeyboard" and an inactive service. With an Android phone beside it, Android has no reason
  // against it and the service becomes available, though iOS keeps its own reason. A child with
  // only a Windows computer gets "UnsupportedPlatform" for both.
  const owned = devices.map(({ platform }) => platform);
  const watched = watchedPlatforms(app);
  const usable = watched.filter((platform) => owned.includes(platform));
  // The order of the checks decides what is told: a platform without a device comes before a
  // missing app, and a missing app before the keyboard.
  const reasonOn = (platform: number) => {
    if (!owned.includes(platform)) return 'UnsupportedPlatform';
    if (!installed) return 'Missing';
    return platform === PLATFORM.ios ? 'NotKeyboard' : null;
  };
  // What the child has no device for is told only of apps that can't be watched at all.
  const reasons = (usable.length > 0 ? usable : watched).map(
    (platform) => [platform, reasonOn(platform)] as const,
  );
  // One platform that works is enough. If the app can be watched nowhere, the list is empty, this
  // is false, and the fallback below supplies a reason.
  const isAvailable = reasons.some(([, reason]) => reason === null);
  // The package names cover all platforms the app has an id for, while the installed platforms are
  // kept to the child's own devices.
  return {
    active: isAvailable,
    package_names: Object.fromEntries(
      Object.entries(app.ids).flatMap(([platform, id]) => (id ? [[platform, [id]]] : [])),
    ),
    pretty_name: app.name,
    icon_url: app.icon,
    age_rating: app.ageRating,
    ...(app.service && { category_code: app.service.category }),
    ...becauseOf(isAvailable ? null : (reasons[0]?.[1] ?? 'UnsupportedPlatform')),
    platforms: Object.fromEntries(
      reasons.map(([platform, reason]) => [platform, becauseOf(reason)]),
    ),
    installed_platforms: installed
      ? Object.fromEntries(
          owned.filter((platform) => app.ids[platform]).map((platform) => [platform, true]),
        )
      : {},
  };
}

/** An iPhone tells of its messages once a parent has set that up. */
const IPHONE_MESSAGES: SocialServicePayload = {
  active: false,
  package_names: { [PLATFORM.ios]: ['com.apple.MobileSMS'] },
  pretty_name: 'Text messages',
  icon_url: pictureOf('app', 'Text messages'),
  category_code: 'messaging',
  ...becauseOf('NotCallSMS'),
};

/**
 * The last number is the severity. Anything above 1 notifies the parents, so of these just "hate"
 * stays silent.
 */
const ALERT_CATEGORIES = [
  ['bullying', 'Bullying', 3],
  ['grooming', 'Grooming', 3],
  ['self_harm', 'Self harm', 3],
  ['drugs', 'Drugs', 2],
  ['hate', 'Inappropriate language', 1],
] as const;

function makeSocialMonitoring(
  profile: ProfilePayload,
  devices: readonly DevicePayload[],
  now: number,
): SocialMonitoringPayload {
  const { apps } = habitsOf(profile, now);
  // Text messages are no entry in APPS with a device check of their own, so they are added by hand
  // when the child has an iPhone. Spreading false adds nothing.
  const hasIphone = devices.some(({ platform }) => platform === PLATFORM.ios);
  // Services are keyed by their code, and apps without a service are left out by the empty list.
  return {
    is_notify_alerts: true,
    is_alerts_enabled: true,
    services: {
      ...Object.fromEntries(
        APPS.flatMap((app) =>
          app.service
            ? [[app.service.code, makeService(app, devices, apps.includes(app.name))]]
            : [],
        ),
      ),
      ...(hasIphone && { sms: IPHONE_MESSAGES }),
    },
    categories: ALERT_CATEGORIES.map(([name, label, severity]) => ({
      name,
      label,
      severity,
      is_notifications_enabled: severity > 1,
    })),
  };
}

/** What careful parents have set for a child of that age. */
export function makeRules(
  profile: ProfilePayload,
  devices: readonly DevicePayload[],
  account: AccountPayload,
  now: number,
): ProfileRulesPayload {
  // Two settings turn at the same birthday: at 12 unknown sites are off and the "Social" category
  // is blocked, at 13 unknown sites are allowed and the category has action 0.
  const age = ageOf(profile, now);
  const { contacts, sites } = habitsOf(profile, now);
  // Typed as plain strings because Object.entries gives plain string keys to look up. A harmful
  // category is blocked first, then "chat" alerts, and the rest is allowed.
  const blocked = new Set<string>(HARMFUL_WEB_CATEGORIES);
  return {
    profile: profile.id,
    time_restrictions: makeTimeRestrictions(profile, now),
    web: {
      is_category_list: true,
      is_allow_unknown_sites: age > 12,
      is_safe_search: true,
      is_report_blocked_sites: false,
      is_search_alerts_notifications_enabled: true,
      categories: Object.entries(WEB_CATEGORY_IDS).map(([key, category]) => ({
        category,
        action: blocked.has(key) ? 'BLOCK' : key === 'chat' ? 'ALERT' : 'ALLOW',
      })),
      domains: Object.fromEntries(
        sites.slice(0, 2).map(({ host }, index) => [host, index === 0 ? 0 : 2]),
      ),
    },
    unsupported_browsers: {
      is_blocked_unsupported_browsers: false,
      browsers_list: [
        {
          name: 'Fox Browser',
          android_name: 'com.sandbox.fox',
          osx_name: '',
          windows_name: 'fox.exe',
          ios_name: 'com.sandbox.fox',
          chromebook_name: '',
        },
      ],
    },
    app_rules: {
      is_application_list: true,
      application_list: makeAppRules(profile, devices, now),
      category_list: [{ category_id: 'Social', action: age < 13 ? BLOCKED : 0 }],
    },
    location: { enabled: true, location_update_frequency: 15 },
    panic: {
      mode: 1,
      contacts: [],
      account_holder: { name: `${account.name} ${account.surname}`, contact: account.email },
    },
    call_sms_monitoring: {
      enabled: true,
      monitor_sms_content: true,
      incoming_calls_block: false,
      outgoing_calls_block: false,
      incoming_sms_block: false,
      is_chat_alerts_notifications_enabled: true,
      contact_block: contacts.map(({ name, phone }) => ({ name, phone, mode: 0 })),
    },
    social_monitoring: makeSocialMonitoring(profile, devices, now),
    videos: { youtube: { ids: {} } },
    is_alert_new_apps: true,
    is_request_extra_screen_time_enabled: true,
  };
}
