import { toError } from '~/config/values';
import { delayedCall } from './timers';

interface RetryOptions {
  /** How many times to try again after the first. */
  retries: number;
  /** Milliseconds between two tries. */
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
    else await delayedCall(delay, () => retryWhileOnline({ ...options, retries: retries - 1 }));
  }
}
