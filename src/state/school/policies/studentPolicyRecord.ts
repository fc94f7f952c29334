/*
 * Describes what a school allows and has set for a child, as records with defaults, so that
 * selectors can read nested fields without checking each group for absence. Each group has an
 * interface and a createRecord value of the same name, one used as a type and the other at run
 * time. StudentPolicyRecord joins the groups and names the payload field wherever it differs from
 * the record's own.
 */
import type { StudentPolicyPayload } from '~/api/payloads/school';
import { createRecord } from '~/state/core/records/createRecord';

/**
 * One list serves both the type and the check in mapIn, so a value added here is accepted by both.
 */
export const DATA_SHARING_TIMES = ['all', 'school_time', 'off_school', 'none'] as const;
export type DataSharingTime = (typeof DATA_SHARING_TIMES)[number];

export interface StudentPolicyPauseRecord {
  readonly enabled: boolean;
  /**
   * May still be true after endDatetime has passed, so isProfileStudentPauseActive also compares
   * the end with the service clock.
   */
  readonly active: boolean;
  readonly endDatetime: string | null;
}

/**
 * The three flags are read together: enabled and optedIn without optedInByThisAccount means that
 * another guardian sets the rules, which getSchoolRulesRefusal reports as 'otherGuardian'.
 */
export interface StudentPolicyDelegationRecord {
  readonly enabled: boolean;
  readonly optedIn: boolean;
  readonly optedInByThisAccount: boolean;
}

export interface SchoolTimesRecord {
  readonly currentStartDatetime: string | null;
  readonly currentEndDatetime: string | null;
  readonly nextStartDatetime: string | null;
  readonly nextEndDatetime: string | null;
}

export interface StudentPolicyActiveClassRecord {
  readonly status: boolean;
  readonly endDatetime: string | null;
}

export interface StudentPolicyPause247Record {
  readonly enabled: boolean;
}

export interface StudentPolicySchoolRecord {
  /** When the school lets the parent see what the child does. */
  readonly dataSharingTime: DataSharingTime | null;
}

/** What the school allows and has set for one linked child. */
export interface StudentPolicyRecord {
  readonly timezone: string | null;
  readonly pause: StudentPolicyPauseRecord;
  readonly delegation: StudentPolicyDelegationRecord;
  readonly schoolTimes: SchoolTimesRecord;
  /** A pause that also holds outside school hours. */
  readonly pause247: StudentPolicyPause247Record;
  readonly activeClass: StudentPolicyActiveClassRecord;
  readonly school: StudentPolicySchoolRecord;
}

export const StudentPolicyPauseRecord = createRecord<StudentPolicyPauseRecord>({
  defaultFields: { enabled: false, active: false, endDatetime: null },
});

/**
 * With these defaults a payload that says nothing of delegation gives no one the right to set
 * rules.
 */
export const StudentPolicyDelegationRecord = createRecord<StudentPolicyDelegationRecord>({
  defaultFields: { enabled: false, optedIn: false, optedInByThisAccount: false },
});

export const SchoolTimesRecord = createRecord<SchoolTimesRecord>({
  defaultFields: {
    currentStartDatetime: null,
    currentEndDatetime: null,
    nextStartDatetime: null,
    nextEndDatetime: null,
  },
});

export const StudentPolicyPause247Record = createRecord<StudentPolicyPause247Record>({
  defaultFields: { enabled: false },
});

export const StudentPolicyActiveClassRecord = createRecord<StudentPolicyActiveClassRecord>({
  defaultFields: { status: false, endDatetime: null },
});

export const StudentPolicySchoolRecord = createRecord<StudentPolicySchoolRecord>({
  defaultFields: { dataSharingTime: null },
  // A value outside the list, say 'weekends', is found nowhere and becomes null, so readers meet
  // just the listed values or null.
  mapIn: ({ data_sharing_time: time }) => ({
    dataSharingTime: DATA_SHARING_TIMES.find((known) => known === time) ?? null,
  }),
});

/**
 * Has to stand below the group records, because its defaults call their create while the module
 * loads.
 */
export const StudentPolicyRecord = createRecord<StudentPolicyRecord, StudentPolicyPayload>({
  defaultFields: {
    timezone: null,
    pause: StudentPolicyPauseRecord.create(),
    delegation: StudentPolicyDelegationRecord.create(),
    schoolTimes: SchoolTimesRecord.create(),
    pause247: StudentPolicyPause247Record.create(),
    activeClass: StudentPolicyActiveClassRecord.create(),
    school: StudentPolicySchoolRecord.create(),
  },
  recordDependencies: [
    { field: 'pause', dependencyRecordOperations: StudentPolicyPauseRecord },
    { field: 'delegation', dependencyRecordOperations: StudentPolicyDelegationRecord },
    {
      field: 'schoolTimes',
      payloadField: 'school_times',
      dependencyRecordOperations: SchoolTimesRecord,
    },
    {
      field: 'pause247',
      payloadField: 'pause_24_7',
      dependencyRecordOperations: StudentPolicyPause247Record,
    },
    {
      field: 'activeClass',
      payloadField: 'active_class',
      dependencyRecordOperations: StudentPolicyActiveClassRecord,
    },
    { field: 'school', dependencyRecordOperations: StudentPolicySchoolRecord },
  ],
});
