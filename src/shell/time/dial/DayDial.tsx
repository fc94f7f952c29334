/*
 * Lets a parent edit a daily time quota for each weekday: day buttons choose the day, and a dial
 * or quick actions set its minutes. The quotas and the selected day both belong to the parent, so
 * a press or a turn shows here once new props arrive. The dial works in hours but reports minutes,
 * as the quick actions do.
 */
import { Fragment, type MouseEvent, useRef } from 'react';
import { FULL_DAY_QUOTA_MINUTES } from '~/config/codes/rules';
import { getWeekdayPluralLabel } from '~/config/dates/dateTexts';
import { MINUTES_PER_HOUR } from '~/config/dates/units';
import type { Weekday } from '~/config/dates/weekTime';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import type { ByWeekday } from '~/state/rules/timeRestrictionsRecord';
import { DayButtons } from '~/shell/time/DayButtons';
import { HourLimitSlider } from './HourLimitSlider';
import { spellOutDuration } from '~/shell/time/timeTexts';
import './DayDial.css';

interface DayDialProps {
  /** Minutes for each day of the week. */
  readonly dayQuotaMap: ByWeekday<number> | undefined;
  readonly selectedDay: Weekday;
  readonly onSelectDay: (day: Weekday) => void;
  /** Gets the minutes of the selected day. */
  readonly onChangeQuota: (minutes: number) => void;
  readonly shouldRenderQuotaActionButtons?: boolean;
}

type QuotaActionsProps = Pick<DayDialProps, 'onChangeQuota'> & { readonly quota: number };

/**
 * The name ends a CSS class and the text is read out as the day's state. Zero and a full day are
 * matched exactly; any other quota is spelled out as a duration.
 */
function describeQuota(quota: number) {
  if (quota === 0) return { name: 'blocked', text: translate('Blocked') };
  if (quota === FULL_DAY_QUOTA_MINUTES) return { name: 'noTimeLimit', text: translate('Allowed') };
  return { name: 'timeLimitSet', text: spellOutDuration(quota) };
}

interface QuotaActionProps {
  readonly label: string;
  readonly icon: IconType;
  readonly isBlocking?: boolean;
  readonly disabled?: boolean;
  /**
   * Takes the event itself, because QuotaActions needs its timeStamp to tell a double tap.
   */
  readonly onClick: (event: MouseEvent) => void;
}

function QuotaAction({ label, icon, isBlocking, disabled, onClick }: QuotaActionProps) {
  return (
    <TransparentButton
      className={kitClassNames('DayDial__Action', isBlocking && 'DayDial__Action--block')}
      disabled={disabled}
      onClick={onClick}
    >
      <Icon type={icon} size={IconSize.lg} className="DayDial__ActionIcon" />
      <span>{label}</span>
    </TransparentButton>
  );
}

/** "Unblock" comes where "Block" was, under a thumb that may tap twice. */
const DOUBLE_TAP_MS = 500;

/**
 * Offers "Allow" beside one place that holds "Block" while some quota is left and "Unblock" at
 * zero. Unblocking restores the full day, not the quota from before the block.
 */
function QuotaActions({ quota, onChangeQuota }: QuotaActionsProps) {
  // Kept here rather than in the buttons, so it outlasts the switch from "Block" to "Unblock" and
  // covers all the actions. Minus infinity makes the first tap count, however early it comes.
  const lastTap = useRef(-Infinity);
  const set = (minutes: number) => (event: MouseEvent) => {
    const isSecondTap = event.timeStamp - lastTap.current < DOUBLE_TAP_MS;
    // Ignored taps move the time on as well. Of taps at 1000, 1300 and 1700 ms just the first
    // counts: the last comes 700 ms after it, but only 400 ms after the one before.
    lastTap.current = event.timeStamp;
    if (!isSecondTap) onChangeQuota(minutes);
  };

  return (
    <div className="DayDial__Actions">
      <QuotaAction
        label={translate('Allow')}
        icon={IconType.clock}
        disabled={quota === FULL_DAY_QUOTA_MINUTES}
        onClick={set(FULL_DAY_QUOTA_MINUTES)}
      />
      {quota > 0 ? (
        <QuotaAction
          label={translate('Block /device/')}
          icon={IconType.lock}
          isBlocking
          onClick={set(0)}
        />
      ) : (
        <QuotaAction
          label={translate('Unblock /device/')}
          icon={IconType.unlock}
          isBlocking
          onClick={set(FULL_DAY_QUOTA_MINUTES)}
        />
      )}
    </div>
  );
}

/** Sets how long something may be used on each day of the week. */
export function DayDial({
  dayQuotaMap,
  selectedDay,
  onSelectDay,
  onChangeQuota,
  shouldRenderQuotaActionButtons = true,
}: DayDialProps) {
  // Without a map nothing is drawn; a map that lacks a day is fine, as that day then counts as a
  // full one.
  if (!dayQuotaMap) return null;
  const quotaOf = (day: Weekday) => dayQuotaMap[day] ?? FULL_DAY_QUOTA_MINUTES;
  const quota = quotaOf(selectedDay);

  // The selected look replaces the one for the quota, except that a blocked day keeps a selected
  // look of its own. The quota's text goes along as state, so it is still read out for a selected
  // day.
  const getLook = (day: Weekday) => {
    const { name, text } = describeQuota(quotaOf(day));
    const isPressed = day === selectedDay;
    const selected = name === 'blocked' ? 'selectedBlocked' : 'selected';
    return {
      className: `DayDial__DayButton--${isPressed ? selected : name}`,
      isPressed,
      state: text,
    };
  };

  // The key builds the dial and the actions anew for each day, which also clears the time of the
  // last tap: a quick tap after a change of day counts.
  return (
    <div className="DayDial">
      <DayButtons
        className="DayDial__Days"
        testIdPrefix="DayDial__day-button-"
        getLook={getLook}
        onSelectDay={onSelectDay}
      />
      {/* A turn or a double tap that another day interrupts is over. */}
      <Fragment key={selectedDay}>
        <HourLimitSlider
          value={quota / MINUTES_PER_HOUR}
          dayLabel={getWeekdayPluralLabel(selectedDay)}
          onChange={onChangeQuota}
        />
        {shouldRenderQuotaActionButtons && (
          <QuotaActions quota={quota} onChangeQuota={onChangeQuota} />
        )}
      </Fragment>
    </div>
  );
}
