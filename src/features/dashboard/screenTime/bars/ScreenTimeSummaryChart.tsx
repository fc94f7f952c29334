/*
 * Chooses what to show for the summary's date range: a note that there was no activity, or a chart
 * by hour or by day with the dates beside it. Range, dates and minutes come from the store, so the
 * parent passes no more than the profile and the layout. The same selector feeds the hour chart,
 * so the check for emptiness and its bars rest on the same numbers.
 */
import { useSelector } from 'react-redux';
import { DATE_RANGE } from '~/config/codes/events';
import { translate } from '~/config/translate';
import { NoScreenTime } from '~/features/dashboard/screenTime/NoScreenTime';
import { getScreenTimeNumbers } from '~/features/dashboard/screenTime/screenTimeSelectors';
import { formatDay } from '~/features/dashboard/screenTime/screenTimeTexts';
import { ColorType } from '~/kit/base/colorType';
import { Tag } from '~/kit/icons/Tag';
import {
  getSummaryDateInterval,
  getSummaryEffectiveDateRange,
  showsHours,
} from '~/state/activity/summary/summarySelectors';
import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { ScreenTimeDayBarChart } from './ScreenTimeDayBarChart';
import { ScreenTimeHourBarChart } from './ScreenTimeHourBarChart';
import './ScreenTimeSummaryChart.css';

interface ScreenTimeSummaryChartProps {
  /**
   * Serves for the name in the empty note and is handed to the day chart; the hour chart takes no
   * props.
   */
  readonly profileId: number;
  /** Among other charts on a phone, the bars stand first. */
  readonly isMobileView?: boolean;
}

/** When a child used its devices: by hour of one day, or by day of several. */
export function ScreenTimeSummaryChart({
  profileId,
  isMobileView = false,
}: ScreenTimeSummaryChartProps) {
  const range = useSelector(getSummaryEffectiveDateRange);
  const { minDate, maxDate } = useSelector(getSummaryDateInterval);
  // Begun minutes are rounded up, so a single measured second already gives 1, and 0 means that
  // nothing was measured.
  const { minutes } = useSelector(getScreenTimeNumbers);
  const { name } = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));

  // Stands after all the hooks, since React needs them called in the same order on every render.
  if (minutes === 0) {
    return (
      <NoScreenTime>
        {translate('No activity for {{name}} during the specified period', { name })}
      </NoScreenTime>
    );
  }
  // A single past day needs one date; other ranges name both ends.
  const dates =
    range === DATE_RANGE.CustomPastDay
      ? formatDay(minDate)
      : translate('{{firstDay}} to {{lastDay}}', {
          firstDay: formatDay(minDate),
          lastDay: formatDay(maxDate),
        });
  // False for today, which React renders as nothing, so both places below can hold it unchecked.
  const info = range !== DATE_RANGE.Today && <Tag type={ColorType.gray} text={dates} />;

  return (
    <div className="par-screen-summary-chart" data-testid="par-screen-summary-chart">
      {!isMobileView && info}
      {showsHours(range) ? (
        <ScreenTimeHourBarChart />
      ) : (
        <ScreenTimeDayBarChart profileId={profileId} />
      )}
      {isMobileView && info}
    </div>
  );
}
