/*
 * Draws screen time by hour, with one stacked bar for each hour slot the store's numbers hold. For
 * today, the account's present hour ends the row: later slots are dropped before useBars turns the
 * rest into bars, and the chart opens at the last one. For another range the whole row stays, and
 * the chart opens just before the first hour with use.
 */
import { useSelector } from 'react-redux';
import { DATE_RANGE } from '~/config/codes/events';
import { formatHourShort } from '~/config/dates/durationTexts';
import { formatPattern } from '~/config/dates/patterns';
import { MINUTES_PER_HOUR } from '~/config/dates/units';
import { translate } from '~/config/translate';
import { StackedBarChart } from '~/features/dashboard/screenTime/charts/StackedBarChart';
import { getScreenTimeNumbers } from '~/features/dashboard/screenTime/screenTimeSelectors';
import { isMilitaryTimeFormat } from '~/state/account/accountSelectors';
import { getAccountCurrentTime } from '~/state/account/accountTimeSelectors';
import { getSummaryEffectiveDateRange } from '~/state/activity/summary/summarySelectors';
import type { RootState } from '~/state/core/rootState';
import { RulesLegend } from './RulesLegend';
import { useBars } from './useBars';

/**
 * In the same zero-padded form as the slot keys, because they are matched as text.
 */
const TICKS: readonly string[] = ['00:00', '06:00', '12:00', '18:00'];

export function ScreenTimeHourBarChart() {
  const { slots } = useSelector(getScreenTimeNumbers);
  const range = useSelector(getSummaryEffectiveDateRange);
  const is24Hours = useSelector(isMilitaryTimeFormat);
  // The selector returns a string, so a store update within the same hour causes no new render
  // here.
  const thisHour = useSelector((state: RootState) =>
    formatPattern(getAccountCurrentTime(state), 'HH:00'),
  );
  // Undefined outside today, which keeps every slot, marks no bar as current and leaves all the
  // ticks in place.
  const currentHour = range === DATE_RANGE.Today ? thisHour : undefined;
  const write = (hour: string) => (is24Hours ? hour : formatHourShort(hour));

  // A neighbour of the present hour would stand in its way.
  const hasRoom = (hour: string) =>
    !currentHour || Math.abs(Number.parseInt(hour, 10) - Number.parseInt(currentHour, 10)) !== 1;
  // Zero-padded hours sort as text in order of time. At 13:00 the bars run from 00:00 to 13:00,
  // with ticks at 00:00, 06:00 and 13:00; 12:00 is one hour away and goes without.
  const bars = useBars(
    slots.filter(({ key }) => !currentHour || key <= currentHour),
    (hour) => ({
      tick: hour === currentHour || (TICKS.includes(hour) && hasRoom(hour)) ? write(hour) : '',
      isCurrent: hour === currentHour,
      subtitle: write(hour),
    }),
  );
  // One empty hour leads in: first use at index 7 opens the chart at 6. With no use at all this is
  // -1, which the lower bound of 0 below catches.
  const firstUsed = bars.findIndex(({ amount }) => amount > 0);

  return (
    <>
      <StackedBarChart
        name={translate('Screen time by hour')}
        type="hour"
        bars={bars}
        // Several devices can run for more than an hour together.
        top={Math.max(MINUTES_PER_HOUR, ...bars.map(({ amount }) => amount))}
        firstInSight={currentHour ? bars.length - 1 : Math.max(0, firstUsed - 1)}
        testId="par-screen-time-by-hour-bar-chart"
      />
      <RulesLegend />
    </>
  );
}
