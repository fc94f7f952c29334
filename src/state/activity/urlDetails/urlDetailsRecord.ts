import type { UrlDetailsPayload, VideoPayload, VisitedPagePayload } from '~/api/payloads/events';
import { VIDEO_PROVIDER, type VideoProvider, YOUTUBE_DOMAIN } from '~/config/codes/events';
import { type DateValue, toTimezone } from '~/config/dates/zones';
import { readEntries } from '~/state/activity/readEntries';
import {
  type ActionWithReason,
  getEventActionFromReason,
  isBlockedAction,
} from '~/state/activity/timeline/eventRecord';
import { createRecord } from '~/state/core/records/createRecord';
import { WebCategoryRecord } from '~/state/rules/web/webCategories';

export const REPUTATION_TYPE = {
  REPUTATION_CHILD_SAFETY: 0,
  REPUTATION_TRUSTWORTHINESS: 1,
} as const;
type ReputationType = (typeof REPUTATION_TYPE)[keyof typeof REPUTATION_TYPE];

/** The higher, the better. */
export const REPUTATION_LEVEL = {
  LEVEL_1: 0,
  LEVEL_2: 1,
  LEVEL_3: 2,
  LEVEL_4: 3,
  LEVEL_5: 4,
  LEVEL_UNKNOWN: 5,
} as const;
export type ReputationLevel = (typeof REPUTATION_LEVEL)[keyof typeof REPUTATION_LEVEL];

export interface ReputationRecord {
  readonly type: ReputationType | null;
  readonly level: ReputationLevel;
}

export interface UrlReputationRecord {
  readonly childSafety: ReputationRecord;
  readonly trustworthiness: ReputationRecord;
}

export interface UrlDetailsVideoRecord {
  readonly videoId: string;
  readonly categoryTitle: string;
  readonly channelTitle: string;
  readonly thumbnail: string;
  readonly action: ActionWithReason;
  readonly time: string;
  readonly url: string;
  readonly title: string;
  readonly key: string;
  readonly source: VideoProvider;
  readonly searchUrl: string;
}

export interface UrlDetailsItemRecord {
  readonly url: string;
  readonly title: string | null;
  readonly categories: readonly WebCategoryRecord[];
  /** Those that decided the action. */
  readonly categoriesMatch: readonly WebCategoryRecord[];
  readonly action: ActionWithReason;
  readonly time: string;
  readonly key: string;
}

export type UrlDetailsEntry = UrlDetailsVideoRecord | UrlDetailsItemRecord;

/** What one web event of the timeline was about. */
export interface UrlDetailsRecord {
  readonly key: string | null;
  readonly screenshot: string;
  readonly reputation: UrlReputationRecord;
  /** Videos first. */
  readonly items: readonly UrlDetailsEntry[];
}

const LEVELS = [
  REPUTATION_LEVEL.LEVEL_1,
  REPUTATION_LEVEL.LEVEL_2,
  REPUTATION_LEVEL.LEVEL_3,
  REPUTATION_LEVEL.LEVEL_4,
  REPUTATION_LEVEL.LEVEL_5,
] as const;

function rate(type: ReputationType, score: number | undefined): ReputationRecord {
  const level = LEVELS[Math.ceil(Number(score) / 20) - 1] ?? REPUTATION_LEVEL.LEVEL_UNKNOWN;
  return { type, level };
}

export const UrlReputationRecord = {
  fromPayload: (payload: UrlDetailsPayload['reputation']): UrlReputationRecord => ({
    childSafety: rate(REPUTATION_TYPE.REPUTATION_CHILD_SAFETY, payload?.child_safety_reputation),
    trustworthiness: rate(
      REPUTATION_TYPE.REPUTATION_TRUSTWORTHINESS,
      payload?.trustworthiness_reputation,
    ),
  }),
};

const NO_ACTION = getEventActionFromReason({});

const video = createRecord<UrlDetailsVideoRecord>({
  defaultFields: {
    videoId: '',
    categoryTitle: '',
    channelTitle: '',
    thumbnail: '',
    action: NO_ACTION,
    time: '',
    url: '',
    title: '',
    key: '',
    source: VIDEO_PROVIDER.Unknown,
    searchUrl: '',
  },
});

export const UrlDetailsVideoRecord = {
  create: video.create,
  fromPayload: (payload: VideoPayload): UrlDetailsVideoRecord =>
    video.create({
      ...video.fromPayload(payload),
      action: getEventActionFromReason(payload),
      time: payload.dt,
      source: payload.url?.toLowerCase().includes(YOUTUBE_DOMAIN)
        ? VIDEO_PROVIDER.Youtube
        : VIDEO_PROVIDER.Unknown,
    }),
};

const page = createRecord<UrlDetailsItemRecord>({
  defaultFields: {
    url: '',
    title: null,
    categories: [],
    categoriesMatch: [],
    action: NO_ACTION,
    time: '',
    key: '',
  },
});

export const UrlDetailsItemRecord = {
  create: page.create,
  fromPayload: (payload: VisitedPagePayload): UrlDetailsItemRecord =>
    page.create({
      url: payload.url,
      title: payload.title,
      key: payload.key,
      categories: (payload.categories ?? []).map(WebCategoryRecord.fromPayload),
      categoriesMatch: (payload.categories_match ?? []).map(WebCategoryRecord.fromPayload),
      action: getEventActionFromReason(payload),
      time: payload.dt,
    }),
};

function readVisited({ videos = [], items = [] }: UrlDetailsPayload): readonly UrlDetailsEntry[] {
  const youtubeVideos = readEntries('video', videos, UrlDetailsVideoRecord.fromPayload).filter(
    ({ source }) => source === VIDEO_PROVIDER.Youtube,
  );
  const keys = new Set(youtubeVideos.map(({ key }) => key));
  const pages = readEntries('page', items, UrlDetailsItemRecord.fromPayload).filter(
    ({ key }) => !keys.has(key),
  );
  return [...youtubeVideos, ...pages];
}

const details = createRecord<UrlDetailsRecord>({
  defaultFields: {
    key: null,
    screenshot: '',
    reputation: UrlReputationRecord.fromPayload(undefined),
    items: [],
  },
});

export const UrlDetailsRecord = {
  create: details.create,
  fromPayload: (payload: UrlDetailsPayload): UrlDetailsRecord =>
    details.create({
      key: payload.key || null,
      screenshot: payload.screenshot,
      reputation: UrlReputationRecord.fromPayload(payload.reputation),
      items: readVisited(payload),
    }),
};

/** When a page or video was opened: its key says so, to the second. */
export function getUrlDetailsItemTime({ key }: Pick<UrlDetailsEntry, 'key'>): DateValue {
  return toTimezone(Number(key.split('|')[2]) * 1000);
}

type MaybeEntry = UrlDetailsEntry | null | undefined;

export function isVideo(entry: MaybeEntry): entry is UrlDetailsVideoRecord {
  return entry != null && 'videoId' in entry;
}

export function filterBlockedItems(entries: readonly MaybeEntry[]): UrlDetailsEntry[] {
  return entries.filter(
    (entry) => entry != null && isBlockedAction(entry.action),
  ) as UrlDetailsEntry[];
}

export function filterNotBlockedItems(entries: readonly MaybeEntry[]): UrlDetailsEntry[] {
  return entries.filter(
    (entry) => entry != null && !isBlockedAction(entry.action),
  ) as UrlDetailsEntry[];
}

export function filterVideoItems(entries: readonly MaybeEntry[]): UrlDetailsVideoRecord[] {
  return entries.filter(isVideo);
}

export function filterWebItems(entries: readonly MaybeEntry[]): UrlDetailsItemRecord[] {
  return entries.filter((entry): entry is UrlDetailsItemRecord => entry != null && !isVideo(entry));
}
