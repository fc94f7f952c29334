/*
 * Defines the record of a student, with the school nested as a record that has defaults of its
 * own, so its name can be read without a null check.
 */
import { createRecord } from '~/state/core/records/createRecord';

/** A child as the school knows it. */
export interface StudentRecord {
  readonly id: number;
  readonly uid: string;
  readonly firstName: string;
  readonly lastName: string;
  readonly school: { readonly name: string };
  readonly status: string;
}

const StudentSchoolRecord = createRecord<StudentRecord['school']>({ defaultFields: { name: '' } });

/**
 * With 'pending' as the default, a student without a status counts among those yet to connect.
 */
export const StudentRecord = createRecord<StudentRecord>({
  defaultFields: {
    id: -1,
    uid: '',
    firstName: '',
    lastName: '',
    school: StudentSchoolRecord.create(),
    status: 'pending',
  },
  recordDependencies: [{ field: 'school', dependencyRecordOperations: StudentSchoolRecord }],
});
