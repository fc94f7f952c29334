import type { DevicePlatform } from '~/config/codes/devices';
import type { AlertCategoryRecord } from './messageAlertRecord';

/** A search for something worrying. Times are milliseconds. */
export interface SearchAlertRecord {
  readonly key: string;
  readonly accountUid: string;
  readonly profileUid: string;
  readonly device: {
    readonly uid: string;
    readonly name: string;
    readonly platform: DevicePlatform;
  };
  readonly createdAt: number | null;
  readonly modifiedAt: number | null;
  readonly syncTimestamp: number | null;
  readonly categories: readonly string[];
  readonly searchEngine: string;
  readonly searchTerm: string;
  readonly inappropriate: boolean;
  readonly notificationCenterItemUid: string | null;
  readonly severity: number | null;
  readonly categoriesData: readonly AlertCategoryRecord[];
}
