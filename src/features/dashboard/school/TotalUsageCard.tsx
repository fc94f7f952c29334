/*
 * Charts how many hits the school counted for a child on each of up to seven days. TotalUsageCard
 * reads the load status and the days from the store and hands SummaryCard the status, the retry
 * and, where the hits add up to nothing, an empty text; TotalUsageChart turns the days into bars.
 * The date range chosen for the summary does not change which days are drawn, only which of them
 * stand out.
 */
import { useSelector } from 'react-redux';
import { DATE_RANGE } from '~/config/codes/events';
import { getWeekdayShortLabels } from '~/config/dates/dateTexts';
import { formatPattern, MONTH_DAY_FORMAT } from '~/config/dates/patterns';
import { parseIsoDate } from '~/config/dates/zones';
import { translate } from '~/config/translate';
import { StackedBarChart } from '~/features/dashboard/screenTime/charts/StackedBarChart';
import { BarsPlaceholder } from '~/features/dashboard/screenTime/ScreenTimePlaceholders';
import { toWeekday } from '~/features/dashboard/screenTime/screenTimeSelectors';
import { SummaryCard } from '~/features/dashboard/summary/SummaryCard';
import { retry } from '~/features/dashboard/summary/summaryCardThunks';
import { theme } from '~/kit/base/theme';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { toLoadStatus } from '~/shell/widgets/loading/loadStatus';
import { getAccountToday } from '~/state/account/accountTimeSelectors';
import { getSummaryActiveDateRange } from '~/state/activity/summary/summarySelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openModal, toModalPath } from '~/state/navigation/openers/modals';
import { getStudentTotalUsage } from '~/state/school/summary/studentSummarySelectors';
import { fetchStudentTotalUsage } from '~/state/school/summary/summaryThunks';
import type { DailyUsageRecord } from '~/state/school/summary/usageRecords';
import './TotalUsageCard.css';

const SHOWN_DAYS = 7;

/**
 * No days at all and days without a hit both give 0, so the card treats them alike.
 */
function countHits(days: readonly DailyUsageRecord[]): number {
  return days.reduce((total, { hits }) => total + hits, 0);
}

/**
 * Expects at least one day: Math.max of nothing is -Infinity, and the index of the last bar would
 * be -1.
 */
function TotalUsageChart({ days }: { readonly days: readonly DailyUsageRecord[] }) {
  const today = useSelector(getAccountToday);
  // With the range on today, the other bars turn to the lighter colour; with any other range, all
  // keep the full one.
  const isOnlyToday = useSelector(getSummaryActiveDateRange) === DATE_RANGE.Today;

  const weekdays = getWeekdayShortLabels();
  // Dates are compared with today as strings, so both must be written in the same form. Three hits
  // today give the tick "Today", the label "3" and the text "Today: 3 hits". An earlier day has
  // its short weekday as tick, its month and day in the text, and no label.
  const bars = days.map(({ date, hits }) => {
    const day = parseIsoDate(date);
    const isShown = !isOnlyToday || date === today;
    const title = hits === 1 ? translate('1 hit') : translate('{{pages}} hits', { pages: hits });
    const subtitle = date === today ? translate('Today') : formatPattern(day, MONTH_DAY_FORMAT);
    return {
      key: date,
      tick: date === today ? subtitle : weekdays[toWeekday(date)],
      isCurrent: isShown,
      label: date === today ? String(hits) : undefined,
      amount: hits,
      parts: [
        {
          uid: 'hits',
          amount: hits,
          color: isShown ? theme.palette.secondary : theme.palette.secondaryLight,
        },
      ],
      title,
      subtitle,
      text: `${subtitle}: ${title}`,
    };
  });
  // The highest day sets the top of the scale. Of seven bars, index 6 is passed as the first in
  // sight, which is the end of the list.
  return (
    <StackedBarChart
      name={translate('Total daily usage')}
      type="day"
      bars={bars}
      top={Math.max(...days.map(({ hits }) => hits))}
      firstInSight={bars.length - 1}
      testId="student-total-usage-chart"
    />
  );
}

/** How much the school saw of a child on each of the last days. */
export function TotalUsageCard({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const status = useSelector(({ studentSummary }: RootState) =>
    toLoadStatus({
      isFetching: studentSummary.isFetchingTotalUsage,
      hasError: studentSummary.summaryFetchError !== undefined,
    }),
  );
  // Takes the end of the list, so the records must run from old to new for these to be the latest
  // days; a shorter list stays whole. Slicing outside the selector matters, as a new array from
  // within it would draw the card again on each change of the store.
  const days = useSelector(getStudentTotalUsage).slice(-SHOWN_DAYS);

  return (
    <SummaryCard
      title={translate('Total daily usage')}
      onInfo={() =>
        dispatch(openModal(toModalPath('SchoolSummaryInfoModal', { type: 'TotalDailyUsage' })))
      }
      infoTestId="student-total-usage-card-info"
      status={status}
      placeholder={<BarsPlaceholder />}
      onRetry={() => void dispatch(retry(fetchStudentTotalUsage, profileId))}
      empty={
        countHits(days) === 0
          ? {
              icon: (
                <Icon type={IconType.chartColumn} size={IconSize.x4} color={IconColor.grayLight} />
              ),
              text: translate('No app or website activity detected in the last 7 days.'),
            }
          : undefined
      }
      testId="student-total-usage-card"
    >
      <div className="par-total-usage">
        <TotalUsageChart days={days} />
      </div>
    </SummaryCard>
  );
}
