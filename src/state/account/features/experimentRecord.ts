import { createRecord } from '~/state/core/records/createRecord';

/** The variant of an experiment that the account was given. */
export interface ExperimentRecord {
  readonly name: string;
  readonly result: string;
  readonly startDate: string;
}

export const ExperimentRecord = createRecord<ExperimentRecord>({
  defaultFields: { name: '', result: '', startDate: '' },
});
