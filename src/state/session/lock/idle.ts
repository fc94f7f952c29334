import { serviceNow } from '~/config/dates/serviceClock';

/** A missing or unreadable time never counts as idle, and neither does a session without a limit. */
export function isIdleTooLong(limitMs: number | undefined, lastInteraction: string): boolean {
  const time = Date.parse(lastInteraction);
  return limitMs !== undefined && !Number.isNaN(time) && serviceNow() - time > limitMs;
}
