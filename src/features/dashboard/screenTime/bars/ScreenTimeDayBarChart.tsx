/*
 * Draws one stacked bar per day, with the daily limits, the average and a legend. Slots and total
 * minutes come from the shared screen time numbers, and limits are looked up per slot by weekday
 * and matched to bars by index.
 */
import { useSelector } from 'react-redux';
import { getWeekdayShortLabels } from '~/config/dates/dateTexts';
import { formatPattern, MONTH_DAY_FORMAT } from '~/config/dates/patterns';
import { parseIsoDate } from '~/config/dates/zones';
import { translate } from '~/config/translate';
import { StackedBarChart } from '~/features/dashboard/screenTime/charts/StackedBarChart';
import {
  getDailyLimit,
  getScreenTimeNumbers,
  toWeekday,
} from '~/features/dashboard/screenTime/screenTimeSelectors';
import { getAccountToday } from '~/state/account/accountTimeSelectors';
import type { RootState } from '~/state/core/rootState';
import { RulesLegend } from './RulesLegend';
import { useBars } from './useBars';

const DAYS_A_WEEK = 7;

export function ScreenTimeDayBarChart({ profileId }: { readonly profileId: number }) {
  const { slots, minutes } = useSelector(getScreenTimeNumbers);
  const today = useSelector(getAccountToday);
  // The selector builds a new array on each run, so comparing by reference would rerender on every
  // store change. Joined text compares the contents instead.
  const limits = useSelector(
    (state: RootState) => slots.map(({ key }) => getDailyLimit(state, profileId, toWeekday(key))),
    (one, other) => one.join() === other.join(),
  );

  const weekdays = getWeekdayShortLabels();
  // Up to seven days are labelled by weekday, longer ranges by day of the month: 2024-03-05 gives
  // 05, then 5.
  const bars = useBars(slots, (date, index) => ({
    tick:
      slots.length <= DAYS_A_WEEK ? weekdays[toWeekday(date)] : String(Number(date.slice(8, 10))),
    isCurrent: date === today,
    subtitle: formatPattern(parseIsoDate(date), MONTH_DAY_FORMAT),
    limit: limits[index] ?? null,
  }));
  // With a longest bar of 100 minutes, a limit of 150 still counts and one of 160 does not. The
  // top of the chart and the legend entry depend on the limits that pass.
  const longest = Math.max(...bars.map((bar) => bar.amount));
  // A limit far above what was used would leave the bars too low to compare.
  const shownLimits = limits.filter((limit) => limit !== null && limit <= 1.5 * longest);

  return (
    <>
      <StackedBarChart
        name={translate('Screen time by day')}
        type="day"
        bars={bars}
        top={Math.max(longest, ...shownLimits.map(Number))}
        average={minutes / slots.length}
        firstInSight={bars.length - 1}
        testId="par-screen-time-by-day-bar-chart"
      />
      <RulesLegend hasLimit={shownLimits.length > 0} />
    </>
  );
}
