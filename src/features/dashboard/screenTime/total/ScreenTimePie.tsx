/*
 * Prepares what the ring of screen time draws: a coloured segment per rule, the size of the whole
 * ring and the points that explain it. The minutes come from the store, while the limit and the
 * extra time come from the parent, which decides whether a limit applies. With a limit of 60, 15
 * extra, 70 minutes used and 50 of them counted, 25 remain and the ring stands for 95.
 */
import { useSelector } from 'react-redux';
import { DATE_RANGE } from '~/config/codes/events';
import { formatDurationShort } from '~/config/dates/durationTexts';
import { translate } from '~/config/translate';
import { getChartColor } from '~/features/dashboard/screenTime/charts/chartColor';
import { ScreenTimePieChart } from '~/features/dashboard/screenTime/charts/ScreenTimePieChart';
import { getScreenTimeNumbers } from '~/features/dashboard/screenTime/screenTimeSelectors';
import { getRuleName } from '~/features/dashboard/screenTime/screenTimeTexts';
import { getSummaryEffectiveDateRange } from '~/state/activity/summary/summarySelectors';
import { getRoutinesRecords, hasAnyRoutine } from '~/state/routines/routinesSelectors';
import { getScreenTimePieData } from './screenTimePieData';

interface ScreenTimePieProps {
  /** Under the total. */
  readonly label: string;
  /** Today's, in minutes; null when there is none or another day is shown. */
  readonly dailyLimit: number | null;
  /**
   * Minutes granted on top of dailyLimit; without effect while that is null.
   */
  readonly extraTime: number;
}

export function ScreenTimePie({ label, dailyLimit, extraTime }: ScreenTimePieProps) {
  const range = useSelector(getSummaryEffectiveDateRange);
  const routines = useSelector(getRoutinesRecords);
  const hasRoutines = useSelector(hasAnyRoutine);
  const { minutes, countedMinutes, rules } = useSelector(getScreenTimeNumbers);
  // Whether a routine took any of this time, not whether the child has routines. It keeps the
  // segments visible once the limit is used up, where the ring would otherwise shrink to 0.
  const hasRoutineTime = rules.some(({ uid }) => routines[uid]);
  const { availableScreenTime, remainingScreenTime } = getScreenTimePieData({
    range,
    screenTime: minutes,
    countedTime: countedMinutes,
    dailyLimit,
    extraTime,
    hasRoutines: hasRoutineTime,
  });

  // A child without routines has nothing to tell apart, so the time is called "Time spent" and not
  // "Default rules".
  const segments = rules.map((rule) => ({
    ...rule,
    name: hasRoutines ? getRuleName(rule.uid, routines) : translate('Time spent'),
    color: getChartColor(rule.uid, routines),
  }));
  const points = segments.map(({ uid, name, minutes: spent }) => ({
    key: uid,
    title: formatDurationShort(spent),
    subtitle: name,
  }));
  // Only a limit leaves time that can be told.
  if (dailyLimit !== null && remainingScreenTime > 0 && minutes > 0) {
    points.push({
      key: 'remaining',
      title: formatDurationShort(remainingScreenTime),
      subtitle: translate('Time remaining'),
    });
  }
  // Strictly over: with 60 and 15 extra, 75 counted minutes keep the usual caption and 76 change
  // it.
  const isOverLimit = dailyLimit !== null && dailyLimit + extraTime < countedMinutes;

  return (
    <ScreenTimePieChart
      name={translate('Total screen time')}
      title={formatDurationShort(minutes)}
      caption={range === DATE_RANGE.Today && isOverLimit ? translate("Time's up!") : label}
      segments={segments}
      totalMinutes={availableScreenTime}
      isUsedUp={dailyLimit !== null && availableScreenTime === 0}
      points={points}
    />
  );
}
