/*
 * Turns measured slots into the bars that StackedBarChart draws, joining the numbers and colours
 * found here with the wording the caller supplies. Order and count of the slots are kept, so an
 * index means the same place in both lists.
 */
import { useSelector } from 'react-redux';
import { formatDurationShort } from '~/config/dates/durationTexts';
import { getChartColor } from '~/features/dashboard/screenTime/charts/chartColor';
import type { StackedBar } from '~/features/dashboard/screenTime/charts/StackedBarChart';
import type { ScreenTimeSlot } from '~/features/dashboard/screenTime/screenTimeNumbers';
import { getRuleName } from '~/features/dashboard/screenTime/screenTimeTexts';
import { getRoutinesRecords } from '~/state/routines/routinesSelectors';

/**
 * The fields that depend on whether a bar is an hour or a day; the rest is worked out below.
 */
type Description = Pick<StackedBar, 'tick' | 'isCurrent' | 'subtitle' | 'limit'>;

/** The hours or days as bars, which the caller describes by their keys. */
export function useBars(
  slots: readonly ScreenTimeSlot[],
  describe: (key: string, index: number) => Description,
): readonly StackedBar[] {
  const routines = useSelector(getRoutinesRecords);
  return slots.map(({ key, minutes, parts }, index) => {
    const description = describe(key, index);
    const title = formatDurationShort(minutes);
    const shares = parts.map(
      (part) => `${getRuleName(part.uid, routines)} ${formatDurationShort(part.minutes)}`,
    );
    // One part would only repeat the total. Two parts of 20 and 10 minutes are listed in brackets
    // after the 30.
    const details = shares.length > 1 ? ` (${shares.join(', ')})` : '';
    return {
      key,
      amount: minutes,
      title,
      text: `${description.subtitle}: ${title}${details}`,
      parts: parts.map((part) => ({
        uid: part.uid,
        amount: part.minutes,
        color: getChartColor(part.uid, routines),
      })),
      ...description,
    };
  });
}
