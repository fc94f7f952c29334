import { MINUTES_PER_DAY } from '~/config/dates/units';
import { DATE_RANGE, type DateRange } from '~/config/codes/events';
import { showsHours } from '~/state/activity/summary/summarySelectors';

interface ScreenTimePieContext {
  readonly range: DateRange;
  /** Minutes, as all that follow. */
  readonly screenTime: number;
  /** Those that use up the daily limit. */
  readonly countedTime: number;
  /** Null when there is none. */
  readonly dailyLimit: number | null;
  readonly extraTime: number;
  readonly hasRoutines: boolean;
}

export interface ScreenTimePieData {
  /** What the whole ring stands for; 0 when time is up and the ring says only that. */
  readonly availableScreenTime: number;
  readonly remainingScreenTime: number;
}

/** How much of the ring is used, and how much is still to come. */
export function getScreenTimePieData({
  range,
  screenTime,
  countedTime,
  dailyLimit,
  extraTime,
  hasRoutines,
}: ScreenTimePieContext): ScreenTimePieData {
  const isWhole = !showsHours(range) || (range === DATE_RANGE.CustomPastDay && hasRoutines);
  if (isWhole) return { availableScreenTime: screenTime, remainingScreenTime: 0 };

  // Without a limit, the ring is the day, of which several devices can use more than there is.
  const limit = range === DATE_RANGE.Today ? dailyLimit : null;
  const allowed = limit === null ? MINUTES_PER_DAY : limit + extraTime;
  const remaining = Math.max(0, allowed - countedTime);
  const isUsedUp = limit !== null && remaining === 0 && !hasRoutines;
  return {
    availableScreenTime: isUsedUp ? 0 : screenTime + remaining,
    remainingScreenTime: remaining,
  };
}
