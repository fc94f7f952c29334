/*
 * Draws one slot of the calendar as a button inside a tooltip that lists the names in its
 * description. Time and duration give the position, and lane and index are written to the button
 * as data attributes. A click on a grouped slot first holds the tooltip open through useNamesHeld
 * and then goes on to the caller, as it does for a single routine.
 */
import { memo, useEffect, useState } from 'react';
import { MINUTES_PER_HOUR } from '~/config/dates/units';
import { kitClassNames } from '~/kit/base/classNames';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize } from '~/kit/icons/iconType';
import { Tooltip } from '~/kit/overlay/tooltip/Tooltip';
import { getCalendarSlotPosition } from './calendarPosition';
import type { CalendarViewSlotData } from './calendarSlots';

/** Of several routines only the names are there to see: after a tap they stay until the next one. */
function useNamesHeld() {
  const [isHeld, setIsHeld] = useState(false);
  useEffect(() => {
    // The document gets a listener only while names are held, not one for every slot at rest.
    if (!isHeld) return undefined;
    const release = () => setIsHeld(false);
    // A pointerdown comes before its click, so the tap that holds the names is over before this
    // listens and does not release them. A second tap on the same slot releases them, and its
    // click holds them again.
    document.addEventListener('pointerdown', release);
    return () => document.removeEventListener('pointerdown', release);
  }, [isHeld]);
  return { isHeld, hold: () => setIsHeld(true) };
}

interface CalendarViewSlotProps {
  readonly slot: CalendarViewSlotData;
  /** The place in the week, counted from the first day and from the morning on. */
  readonly lane: number;
  readonly index: number;
  /**
   * Puts this slot in the Tab order. The others get -1 and are left out of it, though they can
   * still be focused by script.
   */
  readonly isTabStop: boolean;
  readonly isMobile: boolean;
  /**
   * Goes to the tooltip as its isMobile, while the slot's own isMobile picks the label and the
   * icon.
   */
  readonly isTouched: boolean;
  readonly onClick: (slot: CalendarViewSlotData) => void;
}

export const CalendarViewSlot = memo(function CalendarViewSlot({
  slot,
  lane,
  index,
  isTabStop,
  isMobile,
  isTouched,
  onClick,
}: CalendarViewSlotProps) {
  // A duration of 45 counts as short and gets the smaller icon on mobile; one of 60 no longer
  // does.
  const { time, duration, isGrouped, bgBolor, icon, description } = slot;
  // The tooltip gets isOpen only while the names are held; at other times the prop is left out and
  // not set to false, which leaves the opening to the tooltip.
  const { isHeld, hold } = useNamesHeld();
  // If the chosen label is empty no text is drawn, but the button still has fullLabel as its
  // accessible name.
  const text = isMobile ? slot.shortLabel : slot.label;

  return (
    <Tooltip
      placement="bottom"
      shouldWrapTrigger={false}
      isMobile={isTouched}
      {...(isHeld && { isOpen: true })}
      className={kitClassNames(bgBolor === 'marine' && 'par-calendar-view__tooltip-light')}
      label={description.map((name) => (
        <div key={name}>{name}</div>
      ))}
    >
      <button
        type="button"
        aria-label={slot.fullLabel}
        className={kitClassNames(
          'par-calendar-view__slot',
          duration < MINUTES_PER_HOUR && 'par-calendar-view__slot--short',
          slot.isFromDayBefore && 'par-calendar-view__slot--from-day-before',
          slot.isIntoNextDay && 'par-calendar-view__slot--into-next-day',
          isGrouped && 'par-calendar-view__slot--color-grouped',
          // Gives the colours of the routine's icon.
          bgBolor && `par-calendar-view__slot--colored par-routine-icon--color-${bgBolor}`,
        )}
        style={getCalendarSlotPosition(time, duration)}
        tabIndex={isTabStop ? 0 : -1}
        data-lane={lane}
        data-index={index}
        onClick={(event) => {
          // The lane around the slot has its own click handler for free space, and without this
          // one click would set off both.
          event.stopPropagation();
          if (isGrouped) hold();
          onClick(slot);
        }}
      >
        {text && <span className="par-calendar-view__slot-text">{text}</span>}
        {isMobile && icon && (
          <Icon
            type={icon}
            size={duration < MINUTES_PER_HOUR ? IconSize.xs : IconSize.sm}
            family={IconFamily.solid}
            className="par-calendar-view__slot-icon"
          />
        )}
      </button>
    </Tooltip>
  );
});
