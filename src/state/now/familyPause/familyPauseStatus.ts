/*
 * Boils down what is known of the children to one status for a pause of the whole family. Small
 * tests on a single child's flags are joined by onEachSide into tests that respect which sides the
 * child has. findFamilyPauseStatus then applies them across the family from top to bottom. Several
 * conditions can hold at once, so the order of its checks is part of the result.
 */
import type { ProfileStatusRecord } from '~/state/profiles/profileStatusRecord';

/** What a pause of the whole family would do now. */
export type FamilyPauseStatus =
  | 'pause_all_profiles'
  | 'all_profiles_blocked'
  | 'profiles_are_paused_for_the_same_time'
  | 'pause_affects_school_time'
  | 'some_or_all_profiles_are_paused_for_different_times'
  | 'some_profiles_blocked'
  | 'some_profiles_have_no_device'
  | 'some_profiles_are_not_pausable_for_mixed_reasons';

interface ChildPause {
  readonly status: ProfileStatusRecord | undefined;
  /** In milliseconds since 1970. */
  readonly pauseEnd: number | undefined;
}

type Test = (status: ProfileStatusRecord) => boolean;

/**
 * A missing isFamilyPausable counts as not pausable.
 */
const isFamilySidePausable: Test = ({ isFamilyBlocked, isFamilyPausable }) =>
  !isFamilyBlocked && Boolean(isFamilyPausable);
export const isSchoolSidePausable: Test = ({ isCorvadelPausable }) => Boolean(isCorvadelPausable);
export const isPausedOnAnySide: Test = ({ isFamilyPaused, isCorvadelPaused }) =>
  Boolean(isFamilyPaused || isCorvadelPaused);

const isPausable: Test = (status) => isFamilySidePausable(status) || isSchoolSidePausable(status);
/**
 * Wider than isFamilySidePausable: a blocked side passes if it is pausable, and an unblocked one
 * passes even if it is not.
 */
const isFamilySideOpen: Test = ({ isFamilyBlocked, isFamilyPausable }) =>
  !isFamilyBlocked || Boolean(isFamilyPausable);
const isFamilySideLocked: Test = ({ isFamilyBlocked }) => Boolean(isFamilyBlocked);
/**
 * Missing device stats count as no device, but a child of type 'school' passes without a look at
 * them.
 */
export const hasDevice: Test = ({ type, devicesStats }) =>
  type === 'school' || (devicesStats?.total ?? 0) > 0;

/** Asks the sides that the child has. A child without any side passes nothing. */
function onEachSide(family: Test, school: Test): Test {
  return (status) => {
    if (status.type === 'none') return false;
    // A side that the child lacks counts as fine, so a combined child has to pass both tests.
    const isFamilyFine = status.type === 'school' || family(status);
    return isFamilyFine && (status.type === 'family' || school(status));
  };
}

const isEligible = onEachSide(isFamilySideOpen, isSchoolSidePausable);
const isFullyPausable = onEachSide(isFamilySidePausable, isSchoolSidePausable);
/**
 * Negated side by side, not as a whole: a combined child with one pausable side is neither fully
 * pausable nor fully blocked.
 */
const isFullyBlocked = onEachSide(
  (status) => !isFamilySidePausable(status),
  (status) => !isSchoolSidePausable(status),
);

const isPauseLeftToSchool: Test = (status) =>
  !isSchoolSidePausable(status) &&
  (status.type === 'school' || (status.type === 'combined' && isFamilySidePausable(status)));
/** A side that says nothing doesn't count. */
const isPartlyBlocked: Test = ({ isFamilyPausable, isFamilyBlocked, isCorvadelPausable }) =>
  isFamilyPausable === false || isFamilyBlocked === true || isCorvadelPausable === false;

/** Gives nothing while no child's status is known. The first status that holds decides. */
export function findFamilyPauseStatus(
  children: readonly ChildPause[],
): FamilyPauseStatus | undefined {
  const statuses = children.map(({ status }) => status);
  // Holds for an empty family too, so the checks below have at least one child with a side.
  if (statuses.every((status) => !status || status.type === 'none')) return undefined;

  // A child of unknown status fails this, so one unknown child rules out every status that needs
  // the whole family.
  const every = (test: Test) => statuses.every((status) => status !== undefined && test(status));
  const some = (test: Test) => statuses.some((status) => status !== undefined && test(status));
  const endsOf = (group: readonly ChildPause[]) => group.map(({ pauseEnd }) => pauseEnd);
  // An unknown first end or an empty list gives false; a single known end gives true.
  const isSameEnd = ([first, ...others]: readonly (number | undefined)[]) =>
    first !== undefined && others.every((end) => end === first);

  const isAnyPaused = some(isPausedOnAnySide);
  const paused = children.filter(({ status }) => status && isPausedOnAnySide(status));
  // Taken from all children, unlike the ends of `paused`: one child paused until 1000 and one
  // without an end give [1000, undefined], which is no common end.
  const ends = endsOf(children);

  if (!isAnyPaused && every(isFullyPausable) && every(hasDevice)) {
    return 'pause_all_profiles';
  }
  if (every(isFullyBlocked)) return 'all_profiles_blocked';
  // Children who can't be paused don't count as left, so they don't keep the others from being
  // paused for the same time.
  const isAnyLeft = some((status) => isPausable(status) && !isPausedOnAnySide(status));
  // A single child passes even while its end is unknown.
  if (isAnyPaused && !isAnyLeft && (children.length === 1 || isSameEnd(endsOf(paused)))) {
    return 'profiles_are_paused_for_the_same_time';
  }
  const isAnyPausable = some(isPausable);
  if (isAnyPausable && some(isPauseLeftToSchool) && every(hasDevice)) {
    return 'pause_affects_school_time';
  }
  const isOnlyOneEnding = ends.filter((end) => end !== undefined).length === 1;
  if (isAnyPaused && every(isFullyPausable) && (isOnlyOneEnding || !isSameEnd(ends))) {
    return 'some_or_all_profiles_are_paused_for_different_times';
  }
  if (some(isPartlyBlocked) && isAnyPausable && every(hasDevice)) return 'some_profiles_blocked';
  // Every child must be eligible here; otherwise the reasons are mixed and the last status
  // applies.
  if (some((status) => !hasDevice(status)) && isAnyPausable && every(isEligible)) {
    // That devices are locked says more than that a child has none.
    return some(isFamilySideLocked) ? 'some_profiles_blocked' : 'some_profiles_have_no_device';
  }
  return 'some_profiles_are_not_pausable_for_mixed_reasons';
}
