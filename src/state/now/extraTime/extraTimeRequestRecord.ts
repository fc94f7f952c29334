import { createRecord } from '~/state/core/records/createRecord';

/** The reason that a request can't be granted twice. */
export const ALREADY_RESOLVED = 'already_resolved';

/** Whether a parent can still grant the extra time that a child asked for. */
export interface ExtraTimeRequestStatusRecord {
  readonly canResolve: boolean;
  /** Why not, in the service's words. */
  readonly reason: string | null;
}

export const ExtraTimeRequestStatusRecord = createRecord<ExtraTimeRequestStatusRecord>({
  defaultFields: { canResolve: false, reason: null },
});
