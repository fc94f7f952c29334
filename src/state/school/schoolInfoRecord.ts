/*
 * Pairs the shape of a school's display data with its defaults: empty strings for text, null for
 * an absent logo or link.
 */
import { createRecord } from '~/state/core/records/createRecord';

export interface SchoolInfoRecord {
  readonly uid: string;
  readonly name: string;
  readonly logoImage: string | null;
  readonly schoolSafetyHubLink: string | null;
}

export const SchoolInfoRecord = createRecord<SchoolInfoRecord>({
  defaultFields: { uid: '', name: '', logoImage: null, schoolSafetyHubLink: null },
});
