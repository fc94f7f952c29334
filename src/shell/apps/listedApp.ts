import type { AppRuleRecord } from '~/state/rules/apps/appRulesRecord';

/** What a list shows of an app. */
export type ListedApp = Pick<
  AppRuleRecord,
  'exe' | 'platform' | 'name' | 'thumbnail' | 'ageRating'
>;

/** An app that a parent wants to know more about. */
export interface AppReference {
  readonly packageName: ListedApp['exe'];
  readonly platform: ListedApp['platform'];
}

/** What all lists have in which apps are ticked. */
export interface AppSelectionProps {
  /** Keys of the ticked apps. */
  readonly selectedAppKeysState: readonly string[];
  readonly onItemClick: (appKey: string) => void;
  /** Offers to tell more about each app. */
  readonly showAppInsight: boolean;
  readonly onInfoActionClick: (app: AppReference) => void;
}
