/*
 * Defines the record of a pause and its conversion from and to the service's payload. The shared
 * helpers convert the fields, and the restriction type is then set apart, as a word in the app and
 * as a number for the service.
 */
import type { CalendarRestrictionPayload } from '~/api/payloads/rules';
import { createRecord, payloadToFields, recordToPayload } from '~/state/core/records/createRecord';

/** The service's code of a pause. */
const PAUSE = 3;

/** A pause of the internet for one child. */
export interface CalendarRestrictionPauseRecord {
  readonly uid: string | null;
  readonly accountUid: string | null;
  readonly profileUid: string | null;
  readonly deviceUid: string | null;
  readonly restrictionType: 'PAUSE';
  readonly usageType: number;
  readonly duration: number;
  readonly rrule: string | null;
  /**
   * The pause selectors read this and rruleUntil as wall times in the account's timezone, and use
   * createdAt to settle an end that comes twice.
   */
  readonly rruleDtstart: string | null;
  readonly rruleUntil: string | null;
  readonly createdAt: string | null;
  readonly updatedAt: string | null;
}

export const CalendarRestrictionPauseRecord = createRecord<
  CalendarRestrictionPauseRecord,
  CalendarRestrictionPayload
>({
  defaultFields: {
    uid: null,
    accountUid: null,
    profileUid: null,
    deviceUid: null,
    restrictionType: 'PAUSE',
    usageType: 0,
    duration: 0,
    rrule: null,
    rruleDtstart: null,
    rruleUntil: null,
    createdAt: null,
    updatedAt: null,
  },
  // The word is set after the spread, so the payload's own value can't replace it.
  mapIn: (payload) => ({
    ...payloadToFields<CalendarRestrictionPauseRecord>(payload),
    restrictionType: 'PAUSE',
  }),
  mapOut: (record) => ({
    ...recordToPayload<CalendarRestrictionPayload>(record),
    restriction_type: PAUSE,
  }),
});
