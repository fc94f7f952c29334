import type { DevicePlatform } from '~/config/codes/devices';
import type { ApplicationAction } from '~/config/codes/rules';
import type { ByWeekday } from './timeRestrictionsRecord';

export interface AppRuleRecord {
  /** Null until the service has saved the rule. */
  readonly id: number | null;
  readonly exe: string;
  readonly name: string;
  /** Null: the app follows the rule of its category. */
  readonly action: ApplicationAction | null;
  readonly platform: DevicePlatform;
  readonly quotas: ByWeekday<number>;
  readonly thumbnail: string;
  readonly blockable: boolean;
  readonly isUnsupportedBrowser: boolean;
  readonly ageRating: number;
  readonly categoryId: string;
  readonly appInstalledAt: string | null;
  readonly timeRestrictionsEnabled: boolean;
}

export interface AppCategoryRuleRecord {
  readonly categoryId: string;
  readonly action: ApplicationAction;
}

export interface AppRulesRecord {
  readonly isApplicationList: boolean;
  readonly applicationList: readonly AppRuleRecord[];
  readonly categoryList: readonly AppCategoryRuleRecord[] | undefined;
}
