/*
 * Defines the three kinds of usage entry that the summary stores, and how each is made from a
 * payload of the school's service. An interface and a record factory share each name, so one
 * import serves as both type and value. The mapIn functions fill in for missing values, so that
 * the reducers and views get complete fields.
 */
import type { CategoryUsagePayload, SignatureUsagePayload } from '~/api/payloads/school';
import { readNumber, readSubject, readText } from '~/state/activity/readEntries';
import { createRecord, payloadToFields } from '~/state/core/records/createRecord';
import {
  type AppIdentifierRecord,
  readAppIdentifiers,
} from '~/state/school/timeline/studentEventRecord';

export interface DailyUsageRecord {
  readonly date: string;
  readonly hits: number;
}

export interface CategoryUsageRecord {
  readonly hits: number;
  readonly parentCategoryIcon: string;
  readonly parentCategoryName: string;
  readonly categoryName: string;
  /**
   * A whole number, rounded when the payload is read, so the percentages of a list need not add up
   * to exactly 100.
   */
  readonly usagePercentage: number;
}

export interface SignatureUsageRecord {
  readonly id: string;
  readonly name: string;
  readonly categoryName: string;
  readonly iconUrl: string;
  readonly usagePercentage: number;
  readonly recommendation: string;
  readonly hasReview: boolean;
  readonly appIdentifiers: readonly AppIdentifierRecord[];
}

export const DailyUsageRecord = createRecord<DailyUsageRecord>({
  defaultFields: { date: '', hits: 0 },
  // A missing or null hits counts as 0, while the date has no such fallback here and goes to
  // readSubject as it is.
  mapIn: ({ date, hits }: Partial<DailyUsageRecord>) => ({
    date: readSubject(date),
    hits: readNumber(hits ?? 0),
  }),
});

export const CategoryUsageRecord = createRecord<CategoryUsageRecord>({
  defaultFields: {
    hits: 0,
    parentCategoryIcon: '',
    parentCategoryName: '',
    categoryName: '',
    usagePercentage: 0,
  },
  // The order matters: the fields named after the spread replace what payloadToFields gave for
  // them. A usage_percentage of 12.5 becomes 13, and a missing one becomes 0.
  mapIn: (payload) => ({
    ...payloadToFields<CategoryUsageRecord>(payload),
    categoryName: readSubject((payload as Partial<CategoryUsagePayload>).category_name),
    usagePercentage: Math.round((payload as Partial<CategoryUsagePayload>).usage_percentage ?? 0),
  }),
});

export const SignatureUsageRecord = createRecord<SignatureUsageRecord>({
  defaultFields: {
    id: '',
    name: '',
    categoryName: '',
    iconUrl: '',
    usagePercentage: 0,
    recommendation: 'NOT_RATED',
    hasReview: false,
    appIdentifiers: [],
  },
  mapIn: (payload) => {
    // Partial makes the compiler treat every field as possibly absent, which is why the numbers
    // and flags below carry a fallback.
    const usage = payload as Partial<SignatureUsagePayload>;
    return {
      ...payloadToFields<SignatureUsageRecord>(payload),
      id: readSubject(usage.id),
      name: readSubject(usage.name),
      categoryName: readText(usage.category_name),
      usagePercentage: Math.round(usage.usage_percentage ?? 0),
      hasReview: usage.has_review ?? false,
      appIdentifiers: readAppIdentifiers(usage.app_identifiers),
    };
  },
});
