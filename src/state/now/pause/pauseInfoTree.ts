/*
 * Picks the one text code that fits a pause about to be made. Small tests on the context are
 * joined by decide into subtrees, and pauseInfoTree joins those: first whether a device is on a
 * safe network, then whether the child is linked to a school and delegated, and only then how the
 * pause lies against the school period. The order of the questions thus sets which notice wins
 * when several would fit.
 */
import { isBetween, isSameOrAfter, isSameOrBefore } from '~/config/dates/days';
import type { DateValue } from '~/config/dates/zones';
import { createDecider, type Way } from '~/config/decisionTree';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import type { ProfileRecord } from '~/state/profiles/profileRecord';

/** What a pause will not do, or not for long. */
type PauseInfo =
  | 'NO_TEXT'
  | 'SCHOOL_CAN_UNPAUSE'
  | 'SCHOOL_INSIDE_CANT_PAUSE'
  | 'SCHOOL_OUTSIDE_PAUSE'
  | 'SAFE_NETWORK_SINGLE_DEVICE'
  | 'SAFE_NETWORK_MULTIPLE_DEVICES'
  | 'SAFE_NETWORK_SCHOOL_INSIDE_SINGLE_DEVICE'
  | 'SAFE_NETWORK_SCHOOL_INSIDE_MULTIPLE_DEVICES'
  | 'STUDENT_DELEGATED_TO_OTHER_GUARDIAN';

/**
 * The pause's times are passed in with the rest, so the tests read neither state nor clock.
 */
export interface PauseInfoContext {
  readonly profile: Pick<ProfileRecord, 'isCorvadelstudentLinked'>;
  readonly studentPause247Enabled: boolean;
  /**
   * If either end of the school period is undefined, both period tests are false.
   */
  readonly schoolStartDatetime: DateValue | undefined;
  readonly schoolEndDatetime: DateValue | undefined;
  readonly deviceInSafeNetwork: boolean;
  readonly devicesWithSafeNetworkActive: readonly DeviceRecord[];
  readonly pauseStart: DateValue;
  readonly pauseEnd: DateValue;
  readonly isStudentDelegatedToAnotherAccount: boolean;
}

type Test = (context: PauseInfoContext) => boolean;

const decide = createDecider<PauseInfoContext, PauseInfo>();

const isLinkedToSchool: Test = ({ profile }) => profile.isCorvadelstudentLinked;
const isDelegatedElsewhere: Test = (context) => context.isStudentDelegatedToAnotherAccount;
/**
 * An empty list would give the single-device text too, so the list has to agree with
 * deviceInSafeNetwork.
 */
const hasSeveralOnSafeNetwork: Test = (context) => context.devicesWithSafeNetworkActive.length > 1;

/**
 * Both bounds count: with school from 08:00 to 14:00, a pause of just those hours is inside, one
 * until 14:01 is not.
 */
const isPauseInsideSchoolPeriod: Test = ({
  pauseStart,
  pauseEnd,
  schoolStartDatetime: schoolStart,
  schoolEndDatetime: schoolEnd,
}) =>
  schoolStart !== undefined &&
  schoolEnd !== undefined &&
  isSameOrAfter(pauseStart, schoolStart) &&
  isSameOrBefore(pauseEnd, schoolEnd);

/** Periods that only touch don't overlap. */
const overlapsSchoolPeriod: Test = ({
  pauseStart,
  pauseEnd,
  schoolStartDatetime: schoolStart,
  schoolEndDatetime: schoolEnd,
}) =>
  schoolStart !== undefined &&
  schoolEnd !== undefined &&
  (isBetween(pauseStart, schoolStart, schoolEnd) ||
    isBetween(pauseEnd, schoolStart, schoolEnd) ||
    isBetween(schoolStart, pauseStart, pauseEnd) ||
    isBetween(schoolEnd, pauseStart, pauseEnd));

const safeNetwork = decide(
  'multiple devices in Safe network?',
  hasSeveralOnSafeNetwork,
  'SAFE_NETWORK_MULTIPLE_DEVICES',
  'SAFE_NETWORK_SINGLE_DEVICE',
);

/**
 * A pause that merely overlaps school falls back to the plain safe network texts, and the
 * around-the-clock setting isn't asked here.
 */
const safeNetworkAndSchool = decide(
  'is the pause inside the school period?',
  isPauseInsideSchoolPeriod,
  decide(
    'multiple devices in Safe network?',
    hasSeveralOnSafeNetwork,
    'SAFE_NETWORK_SCHOOL_INSIDE_MULTIPLE_DEVICES',
    'SAFE_NETWORK_SCHOOL_INSIDE_SINGLE_DEVICE',
  ),
  safeNetwork,
);

/**
 * The inside test must come before the overlap test, since a pause within school hours can overlap
 * them as well and would otherwise get SCHOOL_OUTSIDE_PAUSE.
 */
const school = decide(
  'does the school pause hold around the clock?',
  (context) => context.studentPause247Enabled,
  'SCHOOL_CAN_UNPAUSE',
  decide(
    'is the pause inside the school period?',
    isPauseInsideSchoolPeriod,
    'SCHOOL_INSIDE_CANT_PAUSE',
    decide(
      'does the pause overlap the school period?',
      overlapsSchoolPeriod,
      'SCHOOL_OUTSIDE_PAUSE',
      'NO_TEXT',
    ),
  ),
);

/**
 * Delegation is asked only once the child is known to be linked, so an unlinked child goes to
 * others whatever its delegation flag says.
 */
function ofLinkedChild(
  linked: Way<PauseInfoContext, PauseInfo>,
  others: Way<PauseInfoContext, PauseInfo>,
) {
  return decide(
    'is linked to a school?',
    isLinkedToSchool,
    decide(
      'is delegated to another guardian?',
      isDelegatedElsewhere,
      'STUDENT_DELEGATED_TO_OTHER_GUARDIAN',
      linked,
    ),
    others,
  );
}

/** What to tell a parent who is about to pause a child. */
export const pauseInfoTree = decide(
  'is in safe network',
  (context) => context.deviceInSafeNetwork,
  ofLinkedChild(safeNetworkAndSchool, safeNetwork),
  ofLinkedChild(school, 'NO_TEXT'),
);
