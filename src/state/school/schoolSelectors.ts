import type { Table } from '~/state/core/records/recordStore';
import type { RootState } from '~/state/core/rootState';
import { createSelector } from '~/state/core/selectorTools';
import { getProfiles } from '~/state/profiles/profileSelectors';
import type { StudentRecord } from './studentRecord';

// The student's records are those of the child on screen. What is known of every linked child is in
// the policy selectors.

export const getSchoolLinkedProfiles = createSelector([getProfiles], (profiles) =>
  profiles.filter(({ isCorvadelstudentLinked }) => isCorvadelstudentLinked),
);

/** In the order in which the service sent them; undefined as long as none has come. */
export const getStudents = createSelector(
  [
    ({ students }: RootState) => students,
    ({ records }: RootState): Table<StudentRecord> => records.students,
  ],
  ({ lastUpdated, result }, students): readonly StudentRecord[] | undefined =>
    lastUpdated === undefined ? undefined : result.flatMap((id) => students[id] ?? []),
);

/** Those whom the parent has yet to connect. */
export const getPendingStudents = createSelector([getStudents], (students) =>
  students?.filter(({ status }) => status === 'pending'),
);

export function isLinkingPendingStudents(state: RootState): boolean {
  return state.students.callingLinkPendingStudents;
}

export function getStudentPause(state: RootState): RootState['records']['studentPause'] {
  return state.records.studentPause;
}

export function isStudentPauseEnabled(state: RootState): boolean {
  return getStudentPause(state)?.enabled ?? false;
}

export function isStudentPauseActive(state: RootState): boolean {
  return getStudentPause(state)?.active ?? false;
}

/** Whether the school's pause also holds outside school hours. */
export function isStudentPause247(state: RootState): boolean {
  return getStudentPause(state)?.pause247 ?? false;
}

export function getStudentDelegation(state: RootState): RootState['records']['studentDelegation'] {
  return state.records.studentDelegation;
}

/** Whether the school lets parents set rules for the devices that it gave out. */
export function isDelegationEnabled(state: RootState): boolean {
  return getStudentDelegation(state)?.enabled ?? false;
}

export function isDelegationOptedIn(state: RootState): boolean {
  return getStudentDelegation(state)?.optedIn ?? false;
}

/** Whether this parent's rules also hold on the devices that the school gave out. */
export function isDelegationOptedInByThisAccount(state: RootState): boolean {
  return getStudentDelegation(state)?.optedInByThisAccount ?? false;
}

type SchoolUid = string | null | undefined;

export function getSchoolName(state: RootState, schoolUid: SchoolUid): string | null {
  return state.records.schoolInfo[schoolUid ?? '']?.name ?? null;
}

export function getSchoolLogoImage(state: RootState, schoolUid: SchoolUid): string | null {
  return state.records.schoolInfo[schoolUid ?? '']?.logoImage ?? null;
}
