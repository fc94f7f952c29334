/*
 * Derives the status and end of a family pause from the children's records in the store. Each
 * child's two possible ends are first reduced to one, which findFamilyPauseStatus compares across
 * the family. The end for the whole family is looked up separately, among the paused children
 * alone.
 */
import type { DateValue } from '~/config/dates/zones';
import type { RootState } from '~/state/core/rootState';
import { getProfileIds, getProfiles } from '~/state/profiles/profileSelectors';
import { getProfileStatusRecord } from '~/state/profiles/profileStatusSelectors';
import { getProfileStudentPauseEnd } from '~/state/school/schoolTimeSelectors';
import {
  type FamilyPauseStatus,
  findFamilyPauseStatus,
  isPausedOnAnySide,
} from './familyPauseStatus';
import { getCalendarRestrictionPauseEnd } from './pauseSelectors';

/** Nothing for a child whose two sides end at different times. */
function getCommonPauseEnd(state: RootState, profileId: number): number | undefined {
  // Milliseconds can be compared with ===, which on two date objects would compare identity.
  const family = getCalendarRestrictionPauseEnd(state, profileId)?.toMillis();
  const school = getProfileStudentPauseEnd(state, profileId)?.toMillis();
  switch (getProfileStatusRecord(state, profileId)?.type) {
    case 'family':
      return family;
    case 'school':
      return school;
    case 'combined':
      // Family unknown and school 1000 give 1000; family 1000 and school unknown or 2000 give
      // undefined.
      return family === undefined || family === school ? school : undefined;
    default:
      return undefined;
  }
}

export function getFamilyPauseStatus(state: RootState): FamilyPauseStatus | undefined {
  return findFamilyPauseStatus(
    getProfileIds(state).map((profileId) => ({
      status: getProfileStatusRecord(state, profileId),
      pauseEnd: getCommonPauseEnd(state, profileId),
    })),
  );
}

/** When the internet comes back to the family, by the first paused child that tells. */
export function getFamilyPauseEnd(state: RootState): DateValue | undefined {
  for (const { id } of getProfiles(state)) {
    const status = getProfileStatusRecord(state, id);
    if (!status || !isPausedOnAnySide(status)) continue;
    // A child of type 'school' has no family side, so a family pause still in the store is
    // ignored.
    const family = status.type === 'school' ? undefined : getCalendarRestrictionPauseEnd(state, id);
    const end = family ?? getProfileStudentPauseEnd(state, id);
    // A paused child without a known end is passed over, and the next one may tell.
    if (end) return end;
  }
  return undefined;
}

export function isFamilyPauseLoading(state: RootState): boolean {
  return state.familyPause.isLoading;
}
