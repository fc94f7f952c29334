/*
 * Shows the total screen time as a ring, with tags for what is left today or, for several days,
 * for the average and the trend. The limit is worked out here once and handed to the ring, so that
 * the ring and the "Time left" tag start from the same numbers. It stays null for other days, for
 * unknown spending and where no single limit applies, and then nothing about remaining time
 * appears.
 */
import { useSelector } from 'react-redux';
import { DATE_RANGE } from '~/config/codes/events';
import { formatDurationShort } from '~/config/dates/durationTexts';
import { formatPercent } from '~/config/text/languageForms';
import { translate } from '~/config/translate';
import {
  getDailyLimit,
  getScreenTimeChange,
  getScreenTimeNumbers,
} from '~/features/dashboard/screenTime/screenTimeSelectors';
import { getTotalLabel } from '~/features/dashboard/screenTime/screenTimeTexts';
import { ColorType } from '~/kit/base/colorType';
import { Tag } from '~/kit/icons/Tag';
import { IconType } from '~/kit/icons/iconType';
import { getTodayWeekday } from '~/state/account/accountTimeSelectors';
import {
  getSummaryEffectiveDateRange,
  getSummarySelectedPastDate,
  showsHours,
} from '~/state/activity/summary/summarySelectors';
import type { RootState } from '~/state/core/rootState';
import { findChildDay, getChildDay } from '~/state/now/card/childDaySelectors';
import { ScreenTimePie } from './ScreenTimePie';
import './TotalScreenTime.css';

/**
 * The sign of change is told by the icon and the colour, so the text carries the bare percentage.
 * A change of 0 never arrives, as the selector turns it into null; what isn't more is therefore
 * less.
 */
function ChangeTag({ change, days }: { readonly change: number; readonly days: number }) {
  const value = formatPercent(Math.abs(change));
  const isMore = change > 0;
  return (
    <Tag
      type={isMore ? ColorType.marketing : ColorType.success}
      iconType={isMore ? IconType.circleArrowUp : IconType.circleArrowDown}
      iconProps={{
        ariaHidden: false,
        ariaLabel: isMore ? '+' : '−',
      }}
      text={
        days === DATE_RANGE.Days7
          ? translate('{{value}} from week before', { value })
          : translate('{{value}} from {{days}} days before', { value, days })
      }
    />
  );
}

/** Of several days: how much a day, and whether it becomes more. */
function RangeTags() {
  // The value of a range of several days is also its number of days, which the division below and
  // the text of ChangeTag rely on. For ranges shown by hours this must not be rendered.
  const range = useSelector(getSummaryEffectiveDateRange);
  const { minutes } = useSelector(getScreenTimeNumbers);
  const change = useSelector(getScreenTimeChange);
  // Rounded down to whole minutes: 100 minutes over 7 days give 14, and 6 minutes give 0, which
  // leaves the average out.
  const average = Math.floor(minutes / range);
  // Without this, an empty panel would stay in the layout.
  if (average === 0 && change === null) return null;
  return (
    <div className="par-total-screen-time__info-panel">
      {average > 0 && (
        <Tag
          type={ColorType.secondary}
          text={translate('Daily average: {{time}}', { time: formatDurationShort(average) })}
        />
      )}
      {change !== null && <ChangeTag change={change} days={range} />}
    </div>
  );
}

interface TotalScreenTimeProps {
  readonly profileId: number;
  /** Among other charts on a phone, the ring stands first. */
  readonly isMobileView?: boolean;
}

/** How long a child used its devices, and what is left of today's limit. */
export function TotalScreenTime({ profileId, isMobileView = false }: TotalScreenTimeProps) {
  const range = useSelector(getSummaryEffectiveDateRange);
  const selectedDate = useSelector(getSummarySelectedPastDate);
  const { countedMinutes } = useSelector(getScreenTimeNumbers);
  const isToday = range === DATE_RANGE.Today;
  // Where nobody knows which minutes count, the limit says nothing of them.
  const isComparable = useSelector(
    (state: RootState) => isToday && findChildDay(state, profileId)?.isSpentKnown,
  );
  // The weekday is today's for the account, and isComparable already holds only for today, so
  // limit and minutes belong to the same day.
  const dailyLimit = useSelector((state: RootState) =>
    isComparable ? getDailyLimit(state, profileId, getTodayWeekday(state)) : null,
  );
  const extraTime = useSelector((state: RootState) => getChildDay(state, profileId).extraMinutes);
  // Goes below zero once the limit is passed: 60 + 15 - 80 gives -5. The tag then changes colour
  // and shows zero, because the duration is cut off at 0. At exactly 0 the colour has changed
  // already.
  const remaining = dailyLimit === null ? null : dailyLimit + extraTime - countedMinutes;
  // False for ranges shown by hours, which React renders as nothing in either of the two places
  // below.
  const tags = !showsHours(range) && <RangeTags />;

  return (
    <div className="par-total-screen-time" data-testid="par-total-screen-time">
      {!isMobileView && tags}
      <div className="par-total-screen-time__ring">
        <ScreenTimePie
          label={getTotalLabel(range, selectedDate)}
          dailyLimit={dailyLimit}
          extraTime={extraTime}
        />
        {remaining !== null && (
          <Tag
            type={remaining > 0 ? ColorType.secondary : ColorType.marketing}
            iconType={IconType.hourglassHalf}
            text={`${translate('Time left:')} ${formatDurationShort(Math.max(0, remaining))}`}
          />
        )}
      </div>
      {isMobileView && tags}
    </div>
  );
}
