import type { DevicePlatform } from '~/config/codes/devices';
import type { WebCategoryRecord } from '~/state/rules/webCategories';

export const ACTIVITY_TYPE = {
  WebDomain: 101,
  WebCategory: 102,
  Search: 103,
  CallAndSms: 201,
  App: 301,
  Other: -1,
} as const;
export type ActivityType = (typeof ACTIVITY_TYPE)[keyof typeof ACTIVITY_TYPE];

export interface ScreenTimeHourRecord {
  readonly hour: string;
  readonly minutes: number;
  readonly defaultScreenTime: number | null;
  readonly routineScreenTime: readonly { readonly uid: string; readonly minutes: number }[] | null;
}

export interface ScreenTimeDayRecord {
  readonly day: string;
  readonly date: string;
  readonly hours: number;
  readonly defaultScreenTime: number | null;
  readonly routineScreenTime: readonly { readonly uid: string; readonly hours: number }[] | null;
}

export interface AppUsageRecord {
  readonly type: typeof ACTIVITY_TYPE.App;
  readonly percent: number;
  readonly minutes: number;
  readonly name: string;
  readonly platform: DevicePlatform;
  readonly exe: string;
  readonly thumbnail: string;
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
