import {
  FEATURE_ROUTINES_BLOCK,
  type Feature,
  isAnyFeatureAvailable,
} from '~/state/account/features/featureRecord';
import { getFeature } from '~/state/account/features/featuresSelectors';
import type { RootState } from '~/state/core/rootState';
import type { RoutineRecord } from './routineRecord';
import type { RoutineScheduleRecord } from './scheduleRecord';

/** Which kinds of routine the account may work with. */
export const ROUTINE_ACCESS_LEVEL = {
  full: 'full',
  /** Only those that cut the internet or lock the device. */
  routineBlocking: 'routineBlocking',
  /** None of those; the ones that filter apps and websites. */
  none: 'none',
  guest: 'guest',
} as const;
export type RoutineAccessLevel = (typeof ROUTINE_ACCESS_LEVEL)[keyof typeof ROUTINE_ACCESS_LEVEL];

type MaybeFeature = Feature | undefined;

export function getRoutinesAccessLevel(
  contentFiltering: MaybeFeature,
  blocking: MaybeFeature,
): RoutineAccessLevel {
  const filters = isAnyFeatureAvailable([contentFiltering]);
  if (!isAnyFeatureAvailable([blocking])) return filters ? 'none' : 'guest';
  return filters ? 'full' : 'routineBlocking';
}

export function hasRoutinesAccess(level: RoutineAccessLevel): boolean {
  return level === 'full' || level === 'routineBlocking';
}

/** A plan may hold only one of the two kinds of routine. */
export function canAddRoutine(level: RoutineAccessLevel, kind: 'blocking' | 'filtering'): boolean {
  return kind === 'blocking' ? hasRoutinesAccess(level) : level === 'full' || level === 'none';
}

export function getRoutineContentFilteringFeature(state: RootState): MaybeFeature {
  return getFeature(state, 'routine_content_filtering');
}

export function selectRoutinesAccessLevel(state: RootState): RoutineAccessLevel {
  return getRoutinesAccessLevel(
    getRoutineContentFilteringFeature(state),
    getFeature(state, FEATURE_ROUTINES_BLOCK),
  );
}

interface RoutinesWithSchedules {
  readonly routinesList: readonly RoutineRecord[];
  readonly routinesSchedules: readonly RoutineScheduleRecord[];
}

/** Without the feature, routines that filter apps and websites don't run. */
export function filterRoutinesByContentFilteringFeature(
  routinesList: readonly RoutineRecord[],
  routinesSchedules: readonly RoutineScheduleRecord[],
  contentFiltering: MaybeFeature,
): RoutinesWithSchedules {
  if (isAnyFeatureAvailable([contentFiltering])) return { routinesList, routinesSchedules };
  const blocking = routinesList.filter(({ type }) => type === 'ROUTINE_TYPE_BLOCKED');
  const uids = new Set(blocking.map(({ uid }) => uid));
  return {
    routinesList: blocking,
    routinesSchedules: routinesSchedules.filter(({ routineUid }) => uids.has(routineUid)),
  };
}
