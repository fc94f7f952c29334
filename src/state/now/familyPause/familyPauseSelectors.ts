import type { DateValue } from '~/config/dates/zones';
import type { RootState } from '~/state/core/rootState';
import { getCalendarRestrictionPauseEnd } from '~/state/now/pause/pauseSelectors';
import { getProfileIds, getProfiles } from '~/state/profiles/profileSelectors';
import { getProfileStatusRecord } from '~/state/profiles/profileStatusSelectors';
import { getProfileStudentPauseEnd } from '~/state/school/policies/schoolTimeSelectors';
import {
  type FamilyPauseStatus,
  findFamilyPauseStatus,
  hasDevice,
  isPausedOnAnySide,
} from './familyPauseStatus';

/** Nothing for a child whose two sides end at different times. */
function getCommonPauseEnd(state: RootState, profileId: number): number | undefined {
  const family = getCalendarRestrictionPauseEnd(state, profileId)?.toMillis();
  const school = getProfileStudentPauseEnd(state, profileId)?.toMillis();
  switch (getProfileStatusRecord(state, profileId)?.type) {
    case 'family':
      return family;
    case 'school':
      return school;
    case 'combined':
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

export type LockedDevices = 'all' | 'some' | 'none';

/** What is not locked may refuse a pause too, as the school's devices do in class. */
export function getLockedDevices(state: RootState): LockedDevices {
  const children = getProfileIds(state)
    .flatMap((id) => getProfileStatusRecord(state, id) ?? [])
    .filter(hasDevice);
  if (!children.some((child) => child.isFamilyBlocked && child.type !== 'school')) return 'none';
  return children.every((child) => child.isFamilyBlocked && child.type === 'family')
    ? 'all'
    : 'some';
}

interface PausedChild {
  readonly id: number;
  readonly name: string;
  /** As far as it is known. */
  readonly end: DateValue | undefined;
}

/** Whom the service says to be paused, on whichever side. */
export function getPausedChildren(state: RootState): readonly PausedChild[] {
  return getProfiles(state).flatMap(({ id, name }) => {
    const status = getProfileStatusRecord(state, id);
    if (!status || !isPausedOnAnySide(status)) return [];
    const family = status.isFamilyPaused ? getCalendarRestrictionPauseEnd(state, id) : undefined;
    return { id, name, end: family ?? getProfileStudentPauseEnd(state, id) };
  });
}

/** When the internet comes back to the family, by the first paused child that tells. */
export function getFamilyPauseEnd(state: RootState): DateValue | undefined {
  return getPausedChildren(state).find(({ end }) => end)?.end;
}
