import type { WebCategoryAction, WebDomainAction } from '~/config/codes/rules';

export interface WebCategoryRuleRecord {
  readonly category: number;
  readonly action: WebCategoryAction | null;
}

export interface WebRulesRecord {
  readonly isCategoryList: boolean;
  readonly isAllowUnknownSites: boolean;
  readonly isSafeSearch: boolean;
  readonly isReportBlockedSites: boolean;
  readonly isSearchAlertsNotificationsEnabled: boolean;
  readonly categories: readonly WebCategoryRuleRecord[];
  /** Exceptions by domain name. The names are data: their case is never converted. */
  readonly domains: Readonly<Record<string, WebDomainAction>>;
}

export interface UnsupportedBrowserRecord {
  readonly name: string;
  readonly androidName: string;
  readonly osxName: string;
  readonly windowsName: string;
  readonly iosName: string;
  readonly chromebookName: string;
}

export interface UnsupportedBrowsersRecord {
  readonly isBlockedUnsupportedBrowsers: boolean;
  readonly browsersList: readonly UnsupportedBrowserRecord[];
}
