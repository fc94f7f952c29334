import { serviceNow } from '~/config/dates/serviceClock';
import { toError } from '~/config/values';
import { delayedCall } from './timers';

/** How long what failed has to rest before it asks again by itself: longer where the service says so. */
export function getRetryDelay(error: unknown, usualMs: number): number {
  const text = (error as { retryAfter?: string | null } | null)?.retryAfter || '0';
  const askedMs = /^\d+$/.test(text) ? Number(text) * 1000 : Date.parse(text) - serviceNow();
  return askedMs > usualMs ? askedMs : usualMs;
}

interface RetryOptions {
  /** How many times to try again after the first. */
  retries: number;
  /** Milliseconds between two tries, unless the failure asks for more. */
  delay: number;
  action: () => unknown;
  condition: () => boolean;
  /** What to wait for when the condition does not hold. */
  awaitTo: () => unknown;
  onError: (error: Error) => void;
}

/** Tries until the action succeeds or no tries are left. The last failure goes to `onError`. */
export async function retryWhileOnline(options: RetryOptions): Promise<void> {
  const { retries, delay, action, condition, awaitTo, onError } = options;
  try {
    if (!condition()) await awaitTo();
    await action();
  } catch (error) {
    if (retries <= 0) onError(toError(error));
    else {
      const tryAgain = () => retryWhileOnline({ ...options, retries: retries - 1 });
      await delayedCall(getRetryDelay(error, delay), tryAgain);
    }
  }
}
