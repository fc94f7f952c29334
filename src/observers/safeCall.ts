import { reportError } from '~/platform/report';

/** The same function, but what it throws is reported and never reaches its caller. */
export function safeCall<Args extends readonly unknown[], Result>(
  run: (...args: Args) => Result,
): (...args: Args) => Result | undefined {
  return (...args) => {
    try {
      return run(...args);
    } catch (error) {
      reportSafely(error);
      return undefined;
    }
  };
}

function reportSafely(error: unknown): void {
  try {
    reportError(error);
  } catch (failure) {
    // eslint-disable-next-line no-console -- nobody else is left to tell
    console.error(failure);
  }
}
