import { FULL_DAY_QUOTA_MINUTES } from '~/config/codes/rules';
import { DAYS_OF_WEEK } from '~/config/dates/weekTime';
import type { ByWeekday } from '~/state/rules/timeRestrictionsRecord';

/** Minutes for each day of the week. */
export type DailyQuotas = ByWeekday<number>;

function everyDay(minutes: number): DailyQuotas {
  return Object.fromEntries(DAYS_OF_WEEK.map((day) => [day, minutes]));
}

const UNLIMITED_QUOTAS = everyDay(FULL_DAY_QUOTA_MINUTES);
const BLOCKED_QUOTAS = everyDay(0);

export function getUnlimitedQuotas(): DailyQuotas {
  return UNLIMITED_QUOTAS;
}

export function getBlockedQuotas(): DailyQuotas {
  return BLOCKED_QUOTAS;
}

/** Whether there is no limit on any day. A day without a value has none. */
export function areQuotasUnlimited(quotas: DailyQuotas): boolean {
  return DAYS_OF_WEEK.every(
    (day) => (quotas[day] ?? FULL_DAY_QUOTA_MINUTES) >= FULL_DAY_QUOTA_MINUTES,
  );
}

export function areQuotasBlocked(quotas: DailyQuotas): boolean {
  return DAYS_OF_WEEK.every((day) => quotas[day] === 0);
}
