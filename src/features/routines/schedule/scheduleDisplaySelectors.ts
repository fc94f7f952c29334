/*
 * Computes the schedule of a child from the store: the segments of the family's routines and base
 * rules, made into display rows, with the school in front where it goes first. The clock, the
 * running schedule and the enabled routines go in together, and the segment code splits them into
 * current and upcoming. The result is memoized by value, so a change elsewhere in the store that
 * leaves the rows equal hands back the earlier object.
 */
import { lruMemoize } from 'reselect';
import { formatMinuteOfWeekRange } from '~/config/dates/durationTexts';
import { isMilitaryTimeFormat } from '~/state/account/accountSelectors';
import { getAccountCurrentTime } from '~/state/account/accountTimeSelectors';
import type { RootState } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import { isInSchoolHours } from '~/state/devices/timeRulesNowSelectors';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import { getEnabledRoutinesList } from '~/state/routines/routinesSelectors';
import {
  getRoutinesScheduleSegments,
  type ScheduleSegment,
} from '~/state/routines/schedule/scheduleSegments';
import {
  getRunningRoutines,
  getRunningSchedule,
} from '~/state/routines/schedule/whatsNextSelectors';
import { isSchoolProfileWithDevices } from '~/state/school/policies/policySelectors';

/** What holds for some time, as a row says it. */
export type ScheduleSegmentDisplay =
  | {
      readonly type: 'routine';
      /**
       * The whole record, because the row reads its icon, colour, name, description and uid.
       */
      readonly routine: RoutineRecord;
      readonly formattedTimeRange: string;
    }
  | { readonly type: 'baseRules'; readonly formattedTimeRange: string }
  | { readonly type: 'schoolInSession' };

interface ScheduleDisplay {
  readonly currentSegment: ScheduleSegmentDisplay;
  /**
   * While the school is shown as current, this starts with the family segment that holds at the
   * same time.
   */
  readonly upcomingSegments: readonly ScheduleSegmentDisplay[];
  /** Whether the school's rules go before those of the family now. */
  readonly showSchoolDisclaimer: boolean;
}

/**
 * Whatever is not a routine becomes base rules. The school never comes out of here;
 * computeSchedule adds it.
 */
function toScheduleSegmentDisplay(
  segment: ScheduleSegment,
  use24Hours: boolean,
): ScheduleSegmentDisplay {
  const { startMinutesOfWeek: start, endMinutesOfWeek: end } = segment;
  const formattedTimeRange = formatMinuteOfWeekRange(start, end, use24Hours);
  return segment.type === 'routine'
    ? { type: 'routine', routine: segment.routine, formattedTimeRange }
    : { type: 'baseRules', formattedTimeRange };
}

function computeSchedule(state: RootState, profileId: string): ScheduleDisplay {
  // The running and enabled routines are read without a profile id, so they are those the store
  // holds at the moment. A caller must see to it that they belong to this child.
  const { current, upcoming } = getRoutinesScheduleSegments({
    now: getAccountCurrentTime(state),
    activeSchedule: getRunningSchedule(state, profileId),
    ...getRunningRoutines(state),
    allRoutinesList: getEnabledRoutinesList(state),
  });
  // The list starts with current and so is never empty. The cast tells TypeScript that, and family
  // needs no check for undefined.
  const [family, ...next] = [current, ...upcoming].map((segment) =>
    toScheduleSegmentDisplay(segment, isMilitaryTimeFormat(state)),
  ) as [ScheduleSegmentDisplay, ...ScheduleSegmentDisplay[]];

  // Also returned when the school gets no row, so the disclaimer can show above a schedule that
  // begins with the family's rules.
  const showSchoolDisclaimer = isInSchoolHours(state, profileId);
  // A device of the family follows its rules during school hours too.
  const isSchoolShown = showSchoolDisclaimer && !isSchoolProfileWithDevices(state, profileId);
  // The family's current segment is moved, not dropped. From A now and B next, school hours make
  // School now with A and B upcoming; otherwise A stays current and B upcoming.
  return isSchoolShown
    ? {
        currentSegment: { type: 'schoolInSession' },
        upcomingSegments: [family, ...next],
        showSchoolDisclaimer,
      }
    : { currentSegment: family, upcomingSegments: next, showSchoolDisclaimer };
}

/** What holds for a child now and within the next 24 hours. The store has to hold its routines. */
export const getScheduleDisplay = lruMemoize(computeSchedule, { resultEqualityCheck: sameValue });
