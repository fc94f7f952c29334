/*
 * Shows the enabled routines of the store as blocks in a week and turns presses on it into edits
 * and tracking. Routines, schedules and the time format are combined into slots, which the
 * calendar view draws along with the account's current time. A press on a slot comes back with the
 * uids it stands for, and the parent decides how a routine is edited.
 */
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import {
  buildCalendarSlots,
  type CalendarViewSlotData,
} from '~/features/routines/calendar/calendarSlots';
import { CalendarView } from '~/features/routines/calendar/CalendarView';
import { useWeekOrder } from '~/shell/time/useWeekOrder';
import { isMilitaryTimeFormat } from '~/state/account/accountSelectors';
import { getAccountCurrentTime } from '~/state/account/accountTimeSelectors';
import {
  getEnabledRoutinesList,
  getRoutinesSchedulesList,
} from '~/state/routines/routinesSelectors';
import type { RoutineWeekday } from '~/state/routines/scheduleRecord';
import { trackCalendarSlotClick } from './routinesTracking';

/** Whoever looks for the night finds it above. */
const OPENS_AT = 6 * 60;

/**
 * The empty list of uids is what marks the press as one beside the slots.
 */
function trackEmptySpot(weekday: RoutineWeekday): void {
  trackCalendarSlotClick([], weekday);
}

interface RoutinesCalendarProps {
  readonly isLoading: boolean;
  readonly onEditRoutine: (routineUid: string) => void;
  readonly testId: string;
}

export function RoutinesCalendar({ isLoading, onEditRoutine, testId }: RoutinesCalendarProps) {
  const routines = useSelector(getEnabledRoutinesList);
  const schedules = useSelector(getRoutinesSchedulesList);
  const isMilitaryTime = useSelector(isMilitaryTimeFormat);
  // Slots are rebuilt only when one of the three inputs changes. The current time is not among
  // them, so a new time draws the view again with the same slots array.
  const slots = useMemo(
    () => buildCalendarSlots(routines, schedules, isMilitaryTime),
    [routines, schedules, isMilitaryTime],
  );
  // Only a slot with exactly one routine opens the editor: ['a'] leaves no others and opens 'a',
  // while ['a', 'b'] leaves one and opens nothing, as it is unclear which is meant. The press is
  // tracked in both cases.
  const openSlot = ({ metadata: { routineUids }, weekday }: CalendarViewSlotData) => {
    const [routineUid, ...others] = routineUids;
    if (routineUid !== undefined && others.length === 0) onEditRoutine(routineUid);
    trackCalendarSlotClick(routineUids, weekday);
  };
  // Two hooks are called inside this JSX, so no early return may be put before it: React needs the
  // same hooks in the same order on each render. The view starts scrolled to 6 * 60 = 360 minutes,
  // six in the morning.
  return (
    <CalendarView
      slots={slots}
      isMilitaryTime={isMilitaryTime}
      currentTime={useSelector(getAccountCurrentTime)}
      weekOrder={useWeekOrder()}
      isLoading={isLoading}
      autoScrollMinutes={OPENS_AT}
      onClickSlot={openSlot}
      onClickLane={trackEmptySpot}
      testId={testId}
    />
  );
}
