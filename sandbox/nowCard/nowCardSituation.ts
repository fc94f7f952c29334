/*
 * Turns a short description of a family moment into a filled app state for one child's card. The
 * description is a plain object whose left-out fields fall back to defaults, and its times are
 * wall-clock texts that are converted to instants in the family's time zone. Small builders make
 * the device, rule, routine and school data, and the entry point dispatches them to a new store:
 * account and clock first, then the child's records, the times, the school, and last the card's
 * own status. Everything is dated by the situation's clock and not by the machine's, so the same
 * description gives the same times on any day.
 */
import { EVENT_TYPE } from '~/config/codes/events';
import { formatDate } from '~/config/dates/patterns';
import { DAYS_OF_WEEK } from '~/config/dates/weekTime';
import { toTimezone } from '~/config/dates/zones';
import { receiveAccount } from '~/state/account/accountSlice';
import { ScreenTimeHourRecord } from '~/state/activity/summary/summaryRecords';
import { receiveTodaySummaryPerHours, resetSummary } from '~/state/activity/summary/summarySlice';
import { createAppStore } from '~/state/core/createAppStore';
import type { AppStore } from '~/state/core/growingStore';
import type { RootState } from '~/state/core/rootState';
import { DeviceRecord, DeviceUserRecord } from '~/state/devices/deviceRecord';
import { DeviceAlertsRecord } from '~/state/devices/deviceSettingsRecord';
import { PROFILE_STATUS, ProfileRecord } from '~/state/profiles/profileRecord';
import { ProfileStatusRecord } from '~/state/profiles/profileStatusRecord';
import { claimRoutines, setRoutinesStatus } from '~/state/routines/routinesSlice';
import { RoutinePolicyRecord, RoutineRecord } from '~/state/routines/routineRecord';
import { RoutineScheduleRecord } from '~/state/routines/scheduleRecord';
import { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { TimeRestrictionsRecord } from '~/state/rules/timeRestrictionsRecord';
import { receiveStudentPolicies } from '~/state/school/policies/policiesSlice';
import { updateCurrentTime } from '~/state/session/clockSlice';
import { receiveExtraTime, requestExtraTime } from '~/state/now/extraTime/extraTimeSlice';
import {
  type NowCardStatus,
  requestNowCard,
  updateNowCardStatus,
} from '~/state/now/card/nowCardSlice';
import { CalendarRestrictionPauseRecord } from '~/state/now/pause/pauseRecord';
import { receiveCalendarRestrictionPause } from '~/state/now/pause/pauseSlice';

/** By the family's clocks: "16:10" is on a Monday, other days are written as "2026-05-05T00:30". */
export type FamilyTime = string;
/**
 * Either end may lack a date and then falls on Monday, so a period past midnight must write out
 * the date of its end.
 */
type Period = readonly [from: FamilyTime, until: FamilyTime];

interface DeviceSituation {
  readonly name?: string;
  readonly isTampered?: boolean;
  readonly isDisabled?: boolean;
  readonly isOnSafeNetwork?: boolean;
  /**
   * Leaves the device in the child's list and count but with an empty user list. isDisabled and
   * isOnSafeNetwork then have no effect, as both are stored on the user entry.
   */
  readonly hasNoUsers?: boolean;
  /** Null for a device that never gave a sign. */
  readonly silentHours?: number | null;
  /** Minutes a day, where each device has rules of its own. */
  readonly ownLimit?: number;
  /** By those rules; else as for the other devices. */
  readonly whenTimeIsUp?: NowCardSituation['whenTimeIsUp'];
  /**
   * Takes the place of the child's hours for this device and isn't added to them. Without an
   * ownLimit on some device, the child's own rules stay filled in as well.
   */
  readonly restrictedHours?: NowCardSituation['restrictedHours'];
}

interface RoutineSituation {
  /**
   * The start is also used verbatim as the schedule's start time, and the schedule repeats on
   * Mondays, so give it as a bare time such as "16:00".
   */
  readonly runs: Period;
  readonly isLocking?: boolean;
  readonly isUncounted?: boolean;
  /** A parent switched to it by hand. */
  readonly isSwitched?: boolean;
}

interface SchoolSituation {
  /**
   * Left out, pausing is disabled; 'afterSchool' enables the plain pause, and 'always' enables the
   * round-the-clock one on top of it.
   */
  readonly allowsPause?: 'afterSchool' | 'always';
  /** Of the school's own pause. */
  readonly pausedUntil?: FamilyTime;
  /**
   * Either value marks the delegation as enabled and opted in; they differ in whether this account
   * is the one that did so.
   */
  readonly delegatedTo?: 'thisParent' | 'otherParent';
}

/** What holds for Emma. Without anything: one phone, protected, without limits, after school. */
export interface NowCardSituation {
  readonly at?: FamilyTime;
  readonly load?: NowCardStatus;
  /**
   * Left out, this means one default device; an empty list means a child without devices, which
   * also changes the profile's status.
   */
  readonly devices?: readonly DeviceSituation[];
  readonly pause?: Period;
  /** What happens when time is up. The devices lock if nothing is said. */
  readonly whenTimeIsUp?: 'lock' | 'alert' | 'nothing';
  /** Counted from the midnight before Monday: 24 is the first hour of Tuesday. */
  readonly restrictedHours?: readonly number[];
  /**
   * Clears the daily limit flag alone: the quota, the restricted hours and the lock or alert
   * choice are still written to the rules.
   */
  readonly areRestrictionsOff?: boolean;
  /** Minutes, on Monday. */
  readonly limit?: number;
  readonly spent?: number;
  /** Of these, under the routine. */
  readonly spentInRoutine?: number;
  /** When the service gave them, which is just now; null where it gives none. */
  readonly spentAsOf?: FamilyTime | null;
  /** When it was asked for newer ones and gave none. */
  readonly refusedAt?: FamilyTime;
  /** The service says that the devices are locked. */
  readonly isBlocked?: boolean;
  /** When it said so, if not just now. */
  readonly blockedAsOf?: FamilyTime;
  /**
   * Minutes. Zero still creates an item, of 0 seconds, while leaving it out gives no item.
   */
  readonly extra?: number;
  readonly routine?: RoutineSituation;
  readonly hasNoRoutinesFeature?: boolean;
  /** The service gives no routines, but for the one that runs. */
  readonly areRoutinesMissing?: boolean;
  /** Linked to a school, which is in session from 8:00 to 14:00. */
  readonly school?: SchoolSituation;
  /** A brother's school data came last: in session, and paused. */
  readonly hasBrotherAtSchool?: boolean;
}

export const EMMA_ID = 12;
const EMMA_UID = 'emma';
const BROTHER_ID = 13;
const MONDAY = 0;
const FAMILY_TIMEZONE = 'America/New_York';
/**
 * Minutes in a whole day, 24 × 60, so a quota of this size can't be exceeded within one day.
 */
const NO_LIMIT = 1440;

/** Milliseconds since 1970. */
export function toInstant(time: FamilyTime): number {
  // "16:10" becomes "2026-05-04T16:10", a Monday, which in New York is 20:10 UTC. The fixed date
  // keeps weekday-dependent rules stable.
  const text = time.includes('T') ? time : `2026-05-04T${time}`;
  return toTimezone(text, { timezone: FAMILY_TIMEZONE, fromSameTimezone: true }).toMillis();
}

/** The clock at which the situation holds; the selectors read the real one, which must be set. */
export function getSituationTime({ at = '16:10' }: NowCardSituation): number {
  return toInstant(at);
}

function toService(time: FamilyTime): string {
  return new Date(toInstant(time)).toISOString();
}

function createDevice(situation: DeviceSituation, id: number, now: number): DeviceRecord {
  const { name = 'Emma’s phone', silentHours = 0, hasNoUsers = false } = situation;
  const status = {
    disableProtection: { status: situation.isDisabled ?? false },
    safeNetwork: {
      status: situation.isOnSafeNetwork ? EVENT_TYPE.SafeNetworkDisablingProtection : null,
    },
  };
  // The last sign is counted back from the situation's clock: 3 silent hours at 16:10 give 13:10
  // family time. Tampering is kept in the device's alerts, so it holds even without users.
  return DeviceRecord.create({
    id,
    name,
    users: hasNoUsers ? [] : [DeviceUserRecord.create({ profileId: EMMA_ID, status })],
    lastseen: silentHours === null ? '' : new Date(now - silentHours * 3_600_000).toISOString(),
    alerts: DeviceAlertsRecord.create({ unauthorizedRemove: situation.isTampered ?? false }),
  });
}

const HOURS_PER_DAY = 24;

/**
 * Packs the week's hours into one bit mask per weekday, with bit 0 for the hour after midnight.
 * For [22, 24, 25] Monday gets 1 << 22 and Tuesday gets 1 | 2 = 3. Repeated hours change nothing,
 * because the bits are joined with OR.
 */
function toTimeRanges(hours: readonly number[]): TimeRestrictionsRecord['timeRanges'] {
  const maskOf = (weekday: number) =>
    hours
      .filter((hour) => Math.floor(hour / HOURS_PER_DAY) === weekday)
      .reduce((mask, hour) => mask | (1 << (hour % HOURS_PER_DAY)), 0);
  // Each weekday gets an entry, with a mask of 0 where no hour is restricted.
  return Object.fromEntries(DAYS_OF_WEEK.map((weekday) => [weekday, maskOf(weekday)]));
}

/**
 * Used for the child's rules and for each device's. With 'nothing', both the lock and the alert
 * flag are false. The quota is set for Monday alone, so a limit says nothing about a situation on
 * another day.
 */
function createTimeRules(situation: NowCardSituation): Partial<TimeRestrictionsRecord> {
  const { whenTimeIsUp = 'lock', restrictedHours = [], limit = NO_LIMIT } = situation;
  return {
    isDailyLimit: !situation.areRestrictionsOff,
    isLockNavigation: whenTimeIsUp === 'lock',
    isReportAlerts: whenTimeIsUp === 'alert',
    timeRanges: toTimeRanges(restrictedHours),
    quotas: { [MONDAY]: limit },
  };
}

/** Where devices have rules of their own, the child's say nothing. */
function createRules(situation: NowCardSituation): ProfileRulesRecord {
  // One device with an ownLimit is enough, even a limit of 0, since the test is against undefined.
  // Restricted hours or whenTimeIsUp on a device don't switch the mode by themselves.
  const isMultiDevices = situation.devices?.some(({ ownLimit }) => ownLimit !== undefined) ?? false;
  return ProfileRulesRecord.create({
    timeRestrictions: TimeRestrictionsRecord.create(
      isMultiDevices ? { isMultiDevices } : createTimeRules(situation),
    ),
  });
}

function createRoutine({ runs, isLocking, isUncounted, isSwitched }: RoutineSituation) {
  // Instants are needed for the length: "16:00" to "18:30" gives 150 minutes, and so does "22:00"
  // to "2026-05-05T00:30".
  const [from, until] = runs.map(toInstant) as [number, number];
  return {
    routines: {
      homework: RoutineRecord.create({
        uid: 'homework',
        name: 'Homework',
        description: 'Only learning apps',
        color: 'green',
        icon: 'books',
        type: isLocking ? 'ROUTINE_TYPE_BLOCKED' : 'ROUTINE_TYPE_MANAGEMENT',
        policy: RoutinePolicyRecord.create({ countsTowardsDailyTimeQuota: !isUncounted }),
      }),
    },
    routinesSchedules: {
      monday: RoutineScheduleRecord.create({
        uid: 'monday',
        routineUid: 'homework',
        weekdays: ['MO'],
        startTime: runs[0],
        durationMinutes: (until - from) / 60_000,
        overrides: isSwitched ?? false,
      }),
    },
  };
}

function receiveSchool(
  profileId: number,
  { allowsPause, pausedUntil, delegatedTo }: SchoolSituation,
) {
  // An active pause follows from pausedUntil alone, so a pause can be running where allowsPause is
  // left out.
  return receiveStudentPolicies(profileId, {
    pause: {
      enabled: allowsPause !== undefined,
      active: pausedUntil !== undefined,
      end_datetime: pausedUntil ? toService(pausedUntil) : null,
    },
    pause_24_7: { enabled: allowsPause === 'always' },
    delegation: {
      enabled: delegatedTo !== undefined,
      opted_in: delegatedTo !== undefined,
      opted_in_by_this_account: delegatedTo === 'thisParent',
    },
    school_times: {
      current_start_datetime: toService('08:00'),
      current_end_datetime: toService('14:00'),
      next_start_datetime: toService('2026-05-05T08:00'),
      next_end_datetime: toService('2026-05-05T14:00'),
    },
  });
}

function receiveTimes({ dispatch }: AppStore, situation: NowCardSituation): void {
  const { pause, extra, spent = 0, spentInRoutine = 0, spentAsOf, refusedAt } = situation;
  dispatch(resetSummary({ profileUid: EMMA_UID }));
  const routineScreenTime = spentInRoutine ? [{ uid: 'homework', minutes: spentInRoutine }] : [];
  const hours = [ScreenTimeHourRecord.create({ minutes: spent, routineScreenTime })];
  // Both null and a left-out spentAsOf fall back to the situation's clock; null differs in the
  // next step, where it sends no hours.
  const time = spentAsOf ? toInstant(spentAsOf) : getSituationTime(situation);
  // The spread replaces the action's meta, so the answer carries the chosen time.
  dispatch({ ...receiveTodaySummaryPerHours(spentAsOf === null ? null : hours), meta: { time } });
  // Must follow the first answer: it stands for a later attempt that brought nothing after minutes
  // had already been received.
  if (refusedAt) {
    dispatch({ ...receiveTodaySummaryPerHours(null), meta: { time: toInstant(refusedAt) } });
  }
  dispatch(requestExtraTime({ profileUid: EMMA_UID }));
  const item = extra === undefined ? null : { uid: 'extra', seconds: extra * 60 };
  dispatch(receiveExtraTime({ profileUid: EMMA_UID, item }));
  if (!pause) return;
  // The pause is written as local time without a zone, so "17:30" becomes 20260504T173000.
  // Converting to the family's zone first keeps the machine's zone out of it.
  const [rruleDtstart, rruleUntil] = pause.map((time) =>
    toTimezone(toInstant(time), { timezone: FAMILY_TIMEZONE }).toFormat("yyyyMMdd'T'HHmmss"),
  );
  const items = [CalendarRestrictionPauseRecord.create({ uid: 'pause', rruleDtstart, rruleUntil })];
  dispatch(receiveCalendarRestrictionPause({ profileId: EMMA_ID, items }));
}

function receiveChild({ dispatch }: AppStore, situation: NowCardSituation): void {
  const { devices = [{}], routine, school } = situation;
  const now = getSituationTime(situation);
  // The ids are fixed once here, from 30 upwards, because the profile's device list, the device
  // records and the per-device rules must agree on them.
  const numbered = devices.map((device, index) => [30 + index, device] as const);
  const { PROFILE_STATUS_ACTIVE, PROFILE_STATUS_NO_DEVICE } = PROFILE_STATUS;
  // Later formatted in the family's zone: 22:00 on Monday is already Tuesday in UTC and would
  // otherwise get the wrong date.
  const blockedAt = situation.blockedAsOf ? toInstant(situation.blockedAsOf) : now;
  const emma = ProfileRecord.create({
    id: EMMA_ID,
    uid: EMMA_UID,
    name: 'Emma',
    status: devices.length > 0 ? PROFILE_STATUS_ACTIVE : PROFILE_STATUS_NO_DEVICE,
    deviceCount: devices.length,
    deviceIds: numbered.map(([id]) => id),
    isCorvadelstudentLinked: school !== undefined,
    activeRoutine: routine ? 'homework' : null,
  });
  // A device's own settings override the child's, but the limit is never inherited. With a child's
  // limit of 60 and devices [{ ownLimit: 30 }, {}], the quotas are 30 and 1440.
  const ownLimits = numbered.map(([id, { ownLimit: limit = NO_LIMIT, ...own }]) => [
    id,
    TimeRestrictionsRecord.create(createTimeRules({ ...situation, ...own, limit })),
  ]);
  // Profile, devices, rules and routine go out in one payload, so no state exists in which the
  // profile points to devices that haven't arrived.
  const records = {
    profiles: { [EMMA_ID]: emma },
    devices: Object.fromEntries(
      numbered.map(([id, device]) => [id, createDevice(device, id, now)]),
    ),
    profileRules: { [EMMA_ID]: createRules(situation) },
    timeRestrictions: Object.fromEntries(ownLimits),
    profileStatus: {
      [EMMA_ID]: ProfileStatusRecord.create({
        isFamilyBlocked: situation.isBlocked ?? false,
        received: { familyDate: formatDate(toTimezone(blockedAt, { timezone: FAMILY_TIMEZONE })) },
      }),
    },
    ...(routine && createRoutine(routine)),
  };
  dispatch({ type: 'RECEIVE_PROFILES', payload: { result: [EMMA_ID], records } });
}

/** The store in that situation, as far as Emma's card has loaded. */
export function createSituationState(situation: NowCardSituation): RootState {
  // A new store for each call, so nothing carries over from one situation to the next.
  const store = createAppStore();
  const { dispatch } = store;
  const { school, hasBrotherAtSchool, load = 'LOADED' } = situation;
  const account = { id: 7, timezone: FAMILY_TIMEZONE, country: 'US', locale: 'en' };

  dispatch(receiveAccount({ ...account, routines: !situation.hasNoRoutinesFeature }));
  dispatch(updateCurrentTime(getSituationTime(situation)));
  dispatch(claimRoutines({ profileUid: EMMA_UID }));
  // Marks the reading of routines as failed, while a routine in the situation still arrives with
  // the child's records.
  if (situation.areRoutinesMissing) dispatch(setRoutinesStatus('read', 'error'));
  receiveChild(store, situation);
  receiveTimes(store, situation);
  if (school) dispatch(receiveSchool(EMMA_ID, school));
  // Has to come after Emma's own school data, since the case depends on the brother's being the
  // latest received.
  if (hasBrotherAtSchool) {
    dispatch(receiveSchool(BROTHER_ID, { allowsPause: 'always', pausedUntil: '17:00' }));
  }
  dispatch(requestNowCard({ profileId: EMMA_ID }));
  // 'LOADING' keeps whatever status the request has just set. The other data is in the store by
  // then in either case.
  if (load !== 'LOADING') dispatch(updateNowCardStatus({ profileId: EMMA_ID, status: load }));
  return store.getState();
}
