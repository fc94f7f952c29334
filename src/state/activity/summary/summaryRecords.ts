import type {
  AppUsagePayload,
  ContactUsagePayload,
  DailyScreenTimePayload,
  HourlyScreenTimePayload,
  SearchTermPayload,
  WebDomainUsagePayload,
} from '~/api/payloads/summaries';
import { type DevicePlatform, PLATFORM_UNKNOWN } from '~/config/codes/devices';
import { reportError } from '~/platform/report';
import { readNumber, readSubject, readText } from '~/state/activity/readEntries';
import { createRecord } from '~/state/core/records/createRecord';
import { getPlatformFromCode } from '~/state/devices/platforms';
import { WebCategoryRecord } from '~/state/rules/web/webCategories';

export const ACTIVITY_TYPE = {
  WebDomain: 101,
  WebCategory: 102,
  Search: 103,
  CallAndSms: 201,
  App: 301,
  Other: -1,
} as const;

/** Screen time of one hour, in minutes. */
export interface ScreenTimeHourRecord {
  /** As in 07:00. */
  readonly hour: string;
  readonly minutes: number;
  /** Under no routine. */
  readonly defaultScreenTime: number | null;
  readonly routineScreenTime: readonly { readonly uid: string; readonly minutes: number }[] | null;
}

/** Screen time of one day, in hours. */
export interface ScreenTimeDayRecord {
  /** The two digits of the day of the month. */
  readonly day: string;
  readonly date: string;
  readonly hours: number;
  /** Under no routine. */
  readonly defaultScreenTime: number | null;
  readonly routineScreenTime: readonly { readonly uid: string; readonly hours: number }[] | null;
}

interface Breakdown {
  readonly total: number | null | undefined;
  readonly underDefaults: number | null | undefined;
  readonly underRoutines: readonly number[] | null | undefined;
}

function checkTotal(
  { total, underDefaults, underRoutines }: Breakdown,
  message: string,
  payload: object,
) {
  if (underDefaults == null && underRoutines == null) return;
  const sum = (underRoutines ?? []).reduce((result, part) => result + part, underDefaults ?? 0);
  if (sum === total) return;
  reportError(new Error(message), { level: 'error', extra: { payload } });
}

function toSixtieths(value: number | null | undefined): number {
  return (value ?? 0) / 60;
}

const hourRecord = createRecord<ScreenTimeHourRecord>({
  defaultFields: { hour: '00:00', minutes: 0, defaultScreenTime: null, routineScreenTime: null },
});

export type ScreenTimeHourPayload = Omit<HourlyScreenTimePayload, 'datetime'> & { hour: string };

export const ScreenTimeHourRecord = {
  create: hourRecord.create,
  fromPayload(payload: ScreenTimeHourPayload): ScreenTimeHourRecord {
    const { screen_time_seconds, default_rules_screen_time, routines_screen_time } = payload;
    const breakdown = {
      total: screen_time_seconds,
      underDefaults: default_rules_screen_time,
      underRoutines: routines_screen_time?.map(({ seconds }) => seconds),
    };
    checkTotal(
      breakdown,
      'Screentime summary selected day: Total and rules screentime mismatch',
      payload,
    );
    return hourRecord.create({
      hour: payload.hour,
      minutes: toSixtieths(screen_time_seconds),
      defaultScreenTime: toSixtieths(default_rules_screen_time) || null,
      routineScreenTime:
        routines_screen_time?.map(({ uid, seconds }) => ({ uid, minutes: seconds / 60 })) ?? null,
    });
  },
};

const dayRecord = createRecord<ScreenTimeDayRecord>({
  defaultFields: {
    day: '',
    date: '',
    hours: 0,
    defaultScreenTime: null,
    routineScreenTime: null,
  },
});

export const ScreenTimeDayRecord = {
  create: dayRecord.create,
  fromPayload(payload: DailyScreenTimePayload): ScreenTimeDayRecord {
    const { date, minutes, default_rules_minutes, routines_minutes } = payload;
    const breakdown = {
      total: minutes,
      underDefaults: default_rules_minutes,
      underRoutines: routines_minutes?.map((routine) => routine.minutes),
    };
    checkTotal(breakdown, 'Screentime summary range: Total and rules screentime mismatch', payload);
    return dayRecord.create({
      day: date.slice(8, 10),
      date,
      hours: toSixtieths(minutes),
      defaultScreenTime: toSixtieths(default_rules_minutes) || null,
      routineScreenTime:
        routines_minutes?.map((routine) => ({ uid: routine.uid, hours: routine.minutes / 60 })) ??
        null,
    });
  },
};

export interface AppUsageRecord {
  readonly type: typeof ACTIVITY_TYPE.App;
  readonly percent: number;
  readonly minutes: number;
  readonly name: string;
  readonly platform: DevicePlatform;
  readonly exe: string;
  readonly thumbnail: string | null;
}

export interface WebDomainUsageRecord {
  readonly type: typeof ACTIVITY_TYPE.WebDomain;
  readonly percent: number;
  readonly minutes: number;
  readonly categories: readonly WebCategoryRecord[];
  readonly blockedPages: number;
  readonly pages: number;
  readonly host: string;
  readonly action: number;
  readonly reason: number;
}

export interface ContactUsageRecord {
  readonly type: typeof ACTIVITY_TYPE.CallAndSms;
  readonly socialContactId: string;
  readonly socialContactName: string;
  readonly socialNetwork: string;
  readonly accountId: number;
  readonly userId: number;
  readonly profileId: number;
  readonly minutes: number;
  readonly messages: number;
  readonly blockedAttempts: number;
  readonly calls: number;
  readonly callsDuration: number;
  readonly percent: number;
}

export interface SearchTermUsageRecord {
  readonly type: typeof ACTIVITY_TYPE.Search;
  readonly id: string;
  readonly term: string;
  readonly count: number;
  readonly accountId: number;
  readonly profileId: number;
  readonly userId: number;
  readonly questionable: boolean;
  readonly percent: number;
  readonly minutes: number;
}

const appUsage = createRecord<AppUsageRecord>({
  defaultFields: {
    type: ACTIVITY_TYPE.App,
    percent: 0,
    minutes: 0,
    name: '',
    platform: PLATFORM_UNKNOWN,
    exe: '',
    thumbnail: '',
  },
});

export const AppUsageRecord = {
  create: appUsage.create,
  fromPayload: (payload: AppUsagePayload): AppUsageRecord =>
    appUsage.create({
      percent: payload.percent,
      minutes: readNumber(payload.minutes ?? 0),
      name: readSubject(payload.app_name || payload.exe),
      platform: getPlatformFromCode(payload.platform),
      exe: readText(payload.exe),
      thumbnail: payload.thumbnail,
    }),
};

const domainUsage = createRecord<WebDomainUsageRecord>({
  defaultFields: {
    type: ACTIVITY_TYPE.WebDomain,
    percent: 0,
    minutes: 0,
    categories: [],
    blockedPages: 0,
    pages: 0,
    host: '',
    action: 0,
    reason: 0,
  },
});

export const WebDomainUsageRecord = {
  create: domainUsage.create,
  fromPayload: (payload: WebDomainUsagePayload): WebDomainUsageRecord =>
    domainUsage.create({
      minutes: readNumber(payload.minutes ?? 0),
      categories: (payload.categories ?? []).map(WebCategoryRecord.fromPayload),
      blockedPages: readNumber(payload.blocked_pages ?? 0),
      pages: payload.pages,
      host: readSubject(payload.host),
      action: payload.action,
      reason: payload.reason,
    }),
};

/** One entry of the list in which apps and websites stand together. */
export function readUsage(
  payload: AppUsagePayload | WebDomainUsagePayload,
): AppUsageRecord | WebDomainUsageRecord {
  return payload.type === ACTIVITY_TYPE.WebDomain
    ? WebDomainUsageRecord.fromPayload(payload)
    : AppUsageRecord.fromPayload(payload);
}

const contactUsage = createRecord<ContactUsageRecord>({
  defaultFields: {
    type: ACTIVITY_TYPE.CallAndSms,
    socialContactId: '',
    socialContactName: '',
    socialNetwork: '',
    accountId: 0,
    userId: 0,
    profileId: 0,
    minutes: 0,
    messages: 0,
    blockedAttempts: 0,
    calls: 0,
    callsDuration: 0,
    percent: 0,
  },
});

export const ContactUsageRecord = {
  create: contactUsage.create,
  fromPayload: (payload: ContactUsagePayload): ContactUsageRecord => {
    const id = readText(payload.social_contact_id);
    return contactUsage.create({
      ...contactUsage.fromPayload(payload),
      socialContactId: id,
      socialContactName: readSubject(payload.social_contact_name || id),
      messages: readNumber(payload.messages ?? 0),
      blockedAttempts: readNumber(payload.blocked_attempts ?? 0),
      calls: readNumber(payload.calls ?? 0),
    });
  },
};

const searchTermUsage = createRecord<SearchTermUsageRecord>({
  defaultFields: {
    type: ACTIVITY_TYPE.Search,
    id: '',
    term: '',
    count: 0,
    accountId: 0,
    profileId: 0,
    userId: 0,
    questionable: false,
    percent: 0,
    minutes: 0,
  },
});

export const SearchTermUsageRecord = {
  create: searchTermUsage.create,
  fromPayload: ({ _id, ...payload }: SearchTermPayload): SearchTermUsageRecord =>
    searchTermUsage.fromPayload({
      ...payload,
      id: _id,
      term: readSubject(payload.term),
      count: readNumber(payload.count ?? 0),
    }),
};
