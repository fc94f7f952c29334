import { serviceNow } from '~/config/dates/serviceClock';

/**
 * A missing or unreadable time never counts as idle, and neither does a session without a limit. One far
 * ahead does: it would keep the session until then.
 */
export function isIdleTooLong(limitMs: number | undefined, lastInteraction: string): boolean {
  return limitMs !== undefined && Math.abs(serviceNow() - Date.parse(lastInteraction)) > limitMs;
}
