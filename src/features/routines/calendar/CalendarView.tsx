/*
 * Draws a week as a scrolling calendar, with a column of hours, a lane for each day in weekOrder
 * and a line at the current time. Slots are split into lanes first, and the resulting lane and
 * index numbers then tie together the drawing, the focus handling of useSlotFocus and the slots
 * themselves. toCalendarHeight turns minutes of the day into a height, for the scroll position and
 * the time line alike. A slot keeps its click to itself, so just a press on free space reaches the
 * lane.
 */
import { memo, useLayoutEffect, useMemo, useRef } from 'react';
import { getWeekdayShortLabels, getWeekdayShortNames } from '~/config/dates/dateTexts';
import { formatHourShort, toClock } from '~/config/dates/durationTexts';
import { MINUTES_PER_HOUR } from '~/config/dates/units';
import type { Weekday } from '~/config/dates/weekTime';
import type { DateValue } from '~/config/dates/zones';
import { kitClassNames } from '~/kit/base/classNames';
import { useScrollTabStop } from '~/kit/overlay/useScrollTabStop';
import { usePointerType } from '~/shell/screen/usePointerType';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { LoadingStatus } from '~/shell/widgets/loading/LoadingStatus';
import { ROUTINE_WEEKDAYS, type RoutineWeekday } from '~/state/routines/scheduleRecord';
import { toCalendarHeight } from './calendarPosition';
import type { CalendarViewSlotData } from './calendarSlots';
import { CalendarViewSlot } from './CalendarViewSlot';
import { useSlotFocus } from './useSlotFocus';
import '~/shell/icons/RoutineIcon.css';
import './CalendarView.css';

/**
 * The start of each hour, so hour 13 is made from 13 * 60 = 780 minutes. Labels appear at even
 * hours from 2 on, but the others keep an empty span that holds their place.
 */
const HOURS = Array.from({ length: 24 }, (_, hour) => toClock(hour * MINUTES_PER_HOUR));

interface CalendarViewProps {
  /**
   * Filtered by day but not sorted here: within a lane they keep the order in which they are
   * passed in.
   */
  readonly slots: readonly CalendarViewSlotData[];
  readonly isMilitaryTime: boolean;
  /** As the family's clocks show it. */
  readonly currentTime: DateValue;
  /**
   * Its entries count from 0, as they index both ROUTINE_WEEKDAYS and the day names.
   */
  readonly weekOrder: readonly Weekday[];
  readonly isLoading?: boolean;
  /** The minute of the day at which the calendar opens. */
  readonly autoScrollMinutes: number;
  readonly onClickSlot: (slot: CalendarViewSlotData) => void;
  /** For a press where nothing is planned. */
  readonly onClickLane: (weekday: RoutineWeekday) => void;
  readonly testId?: string;
}

/** The routines of a week. */
export const CalendarView = memo(function CalendarView({
  slots,
  isMilitaryTime,
  currentTime,
  weekOrder,
  isLoading = false,
  autoScrollMinutes,
  onClickSlot,
  onClickLane,
  testId = 'CalendarView',
}: CalendarViewProps) {
  const { isMobile } = useScreenSize();
  // Depends on the pointer and not on the screen, so a narrow window used with a mouse is mobile
  // but not touched.
  const isTouched = usePointerType() !== 'mouse';
  const area = useRef<HTMLDivElement>(null);
  useScrollTabStop(area);
  // A layout effect runs before the browser paints, so the calendar does not show its top first
  // and then jump. New slots or a new current time do not scroll it again; that takes a change of
  // autoScrollMinutes.
  useLayoutEffect(() => {
    area.current?.scrollTo({ top: toCalendarHeight(autoScrollMinutes), behavior: 'instant' });
  }, [autoScrollMinutes]);

  // Lane 0 belongs to the first entry of weekOrder: if that is 6, it holds the slots of
  // ROUTINE_WEEKDAYS[6]. A day without slots keeps an empty lane, as the numbers of the later ones
  // would shift otherwise.
  const lanes = useMemo(
    () => weekOrder.map((day) => slots.filter(({ weekday }) => weekday === ROUTINE_WEEKDAYS[day])),
    [slots, weekOrder],
  );
  const { handlers, isTabStop } = useSlotFocus(lanes);
  // currentTime counts its weekdays from 1 and weekOrder from 0, so weekday 1 becomes day 0.
  const today = currentTime.weekday - 1;
  // At 13:30 this is the height for 13 * 60 + 30 = 810 minutes.
  const now = toCalendarHeight(currentTime.hour * MINUTES_PER_HOUR + currentTime.minute);
  const dayNames = isMobile ? getWeekdayShortLabels() : getWeekdayShortNames();

  return (
    <div
      ref={area}
      className={kitClassNames('par-calendar-view', isMobile && 'par-calendar-view--mobile')}
      data-testid={testId}
    >
      <div className="par-calendar-view__header" aria-hidden>
        {weekOrder.map((day) => (
          <span
            key={day}
            className={kitClassNames(
              'par-calendar-view__day',
              day === today && 'par-calendar-view__day--today',
            )}
          >
            {dayNames[day]}
          </span>
        ))}
        {isLoading && <span className="par-calendar-view__loading-bar" />}
      </div>
      <LoadingStatus isWaiting={isLoading} />
      <div className="par-calendar-view__body">
        <div className="par-calendar-view__hours" aria-hidden>
          {HOURS.map((time, hour) => (
            <span key={time}>
              {hour > 0 && hour % 2 === 0 && (isMilitaryTime ? time : formatHourShort(time))}
            </span>
          ))}
        </div>
        <div className="par-calendar-view__lanes" {...handlers}>
          {weekOrder.map((day, lane) => (
            <div
              key={day}
              role="presentation"
              className="par-calendar-view__lane"
              data-testid={`${testId}--${ROUTINE_WEEKDAYS[day]}`}
              onClick={() => onClickLane(ROUTINE_WEEKDAYS[day])}
            >
              {lanes[lane]?.map((slot, index) => (
                <CalendarViewSlot
                  key={`${slot.uid}-${slot.time}`}
                  {...{ slot, lane, index, isMobile, isTouched }}
                  isTabStop={isTabStop(lane, index)}
                  onClick={onClickSlot}
                />
              ))}
              {day === today && (
                <span className="par-calendar-view__now" style={{ top: now }} aria-hidden />
              )}
            </div>
          ))}
        </div>
      </div>
    </div>
  );
});
