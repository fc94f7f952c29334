/*
 * Shows the screen time bars on a summary card, with a title that follows the selected date range.
 * The profile id goes to the load hook, whose result is spread into the card, and to the chart.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { BarsPlaceholder } from '~/features/dashboard/screenTime/ScreenTimePlaceholders';
import { useScreenTimeLoad } from '~/features/dashboard/screenTime/useScreenTimeLoad';
import { SummaryCard } from '~/features/dashboard/summary/SummaryCard';
import {
  getSummaryEffectiveDateRange,
  showsHours,
} from '~/state/activity/summary/summarySelectors';
import { ScreenTimeSummaryChart } from './ScreenTimeSummaryChart';

interface ScreenTimeChartCardProps {
  readonly profileId: number;
}

export function ScreenTimeChartCard({ profileId }: ScreenTimeChartCardProps) {
  // The range decides between hours and days. The chart gets only the profile id, so the title
  // here has to follow the same distinction as the bars.
  const isHourly = showsHours(useSelector(getSummaryEffectiveDateRange));
  return (
    <SummaryCard
      title={isHourly ? translate('Screen time by hour') : translate('Screen time by day')}
      {...useScreenTimeLoad(profileId)}
      placeholder={<BarsPlaceholder />}
      testId="par-screen-time-summary-card"
    >
      <ScreenTimeSummaryChart profileId={profileId} />
    </SummaryCard>
  );
}
