/*
 * Puts the screen time chart on a summary card and titles it by the selected range, by hour or by
 * day. The load hook supplies the card's loading props, and placeholder bars are handed over for
 * the time before the chart can be shown.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { SummaryCard } from '~/features/dashboard/summary/SummaryCard';
import { getSummaryEffectiveDateRange, showsHours } from '~/state/activity/summarySelectors';
import { BarsPlaceholder } from './ScreenTimePlaceholders';
import { ScreenTimeSummaryChart } from './ScreenTimeSummaryChart';
import { useScreenTimeLoad } from './useScreenTimeLoad';

interface ScreenTimeChartCardProps {
  readonly profileId: number;
}

export function ScreenTimeChartCard({ profileId }: ScreenTimeChartCardProps) {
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
