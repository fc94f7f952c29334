import { MINUTES_PER_DAY, MS_PER_SECOND, SECONDS_PER_MINUTE } from '~/config/dates/units';
import { getAccountAgeInDays, getAccountToday } from '~/state/account/accountTimeSelectors';
import type { RootState } from '~/state/core/rootState';
import { createSelector } from '~/state/core/selectorTools';

const MS_PER_DAY = MINUTES_PER_DAY * SECONDS_PER_MINUTE * MS_PER_SECOND;

/** As long as the service keeps what a child did, today included. */
const DAYS_KEPT = 30;

function countDays(state: RootState): number {
  return Math.min(DAYS_KEPT, Math.max(0, getAccountAgeInDays(state)) + 1);
}

/** The days that can be looked at one by one, up to the family's today. */
export const getPastDates = createSelector(
  [getAccountToday, countDays],
  (today, count): readonly string[] => {
    const last = Date.parse(today);
    return Array.from({ length: count }, (_, index) =>
      new Date(last - (count - 1 - index) * MS_PER_DAY).toISOString().slice(0, 10),
    );
  },
);
