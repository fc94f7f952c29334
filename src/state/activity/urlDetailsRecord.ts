import type { VideoProvider } from '~/config/codes/events';
import type { WebCategoryRecord } from '~/state/rules/webCategories';
import type { ActionWithReason } from './eventRecord';

export interface ReputationRecord {
  readonly type: number | null;
  readonly level: number;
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
  readonly categoriesMatch: readonly WebCategoryRecord[];
  readonly action: ActionWithReason;
  readonly time: string;
  readonly key: string;
}

export interface UrlDetailsRecord {
  readonly key: string | null;
  readonly screenshot: string;
  readonly reputation: {
    readonly childSafety: ReputationRecord;
    readonly trustworthiness: ReputationRecord;
  };
  readonly items: readonly (UrlDetailsVideoRecord | UrlDetailsItemRecord)[];
}
