/*
 * Turns what the service sends about a worrying search into a readonly record with a value for
 * each field. Each record definition pairs default values with a mapIn that spreads the fields
 * read by the shared helper and then sets those that need another form, such as times and the
 * platform. The device is a record of its own, tied to its alert through recordDependencies.
 */
import type { SearchAlertPayload } from '~/api/payloads/alerts';
import { type DevicePlatform, PLATFORM_UNKNOWN } from '~/config/codes/devices';
import { createRecord } from '~/state/core/records/createRecord';
import { getPlatformFromCode } from '~/state/devices/platforms';
import {
  type AlertCategoryRecord,
  readAlertCategories,
  readAlertFields,
  readAlertTime,
} from './messageAlertRecord';

export interface SearchAlertDeviceRecord {
  readonly uid: string;
  readonly name: string;
  readonly platform: DevicePlatform;
}

/** A search for something worrying. Times are milliseconds. */
export interface SearchAlertRecord {
  readonly key: string;
  readonly accountUid: string;
  readonly profileUid: string;
  readonly device: SearchAlertDeviceRecord;
  readonly createdAt: number | null;
  readonly modifiedAt: number | null;
  readonly syncTimestamp: number | null;
  /**
   * Stands in for the names of categoriesData when that list is empty, see
   * getAlertCategorySummary.
   */
  readonly categories: readonly string[];
  readonly searchEngine: string;
  readonly searchTerm: string;
  readonly inappropriate: boolean;
  readonly notificationCenterItemUid: string | null;
  /**
   * Null when the alert has no rating of its own. A rating in categoriesData goes before this one.
   */
  readonly severity: number | null;
  /** The gravest first. */
  readonly categoriesData: readonly AlertCategoryRecord[];
}

/**
 * Shares its name with the interface: types and values live apart in TypeScript, so one import
 * brings both.
 */
export const SearchAlertDeviceRecord = createRecord<SearchAlertDeviceRecord>({
  defaultFields: { uid: '', name: '', platform: PLATFORM_UNKNOWN },
  mapIn: (payload) => ({
    ...readAlertFields<SearchAlertDeviceRecord>(payload),
    platform: getPlatformFromCode(payload['platform'] as number | undefined),
  }),
});

export const SearchAlertRecord = createRecord<SearchAlertRecord>({
  defaultFields: {
    key: '',
    accountUid: '',
    profileUid: '',
    device: SearchAlertDeviceRecord.create(),
    createdAt: null,
    modifiedAt: null,
    syncTimestamp: null,
    categories: [],
    searchEngine: '',
    searchTerm: '',
    inappropriate: false,
    notificationCenterItemUid: null,
    severity: null,
    categoriesData: [],
  },
  mapIn: (source) => {
    // The cast checks nothing at run time. Partial makes each field possibly undefined, so the
    // compiler asks for a fallback such as the empty list.
    const payload = source as Partial<SearchAlertPayload>;
    return {
      ...readAlertFields<SearchAlertRecord>(source),
      createdAt: readAlertTime(payload.created_at),
      modifiedAt: readAlertTime(payload.modified_at),
      syncTimestamp: readAlertTime(payload.sync_timestamp),
      categories: payload.categories ?? [],
      categoriesData: readAlertCategories(payload.categories_data),
    };
  },
  recordDependencies: [{ field: 'device', dependencyRecordOperations: SearchAlertDeviceRecord }],
});
