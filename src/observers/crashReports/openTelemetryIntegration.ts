/*
 * Decides for each event whether it is sent, by returning it, or dropped, by returning null.
 * Ignored texts are sorted out first, then failed downloads of the feature flags, then API errors,
 * where two flags choose between counting, dropping and sending. Texts are read from the event,
 * API errors from the error object.
 */
import type { Event, EventHint } from '@sentry/browser';
import { APIError } from '~/api/errors';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import {
  countApiAbort,
  countApiNetworkError,
  countApiTimeout,
  countFeatureFlagsError,
  countMissingAuthTokens,
} from '~/observers/telemetry/telemetry';
import {
  ERROR_IGNORE_RULES,
  getFirstExceptionText,
  matchesExceptionText,
} from './errorIgnoreRules';

const isFeatureFlagError = matchesExceptionText((text) =>
  text.includes('error download feature flags'),
);

/** Sorts what the crash reporter is about to send: some failures are only counted, some dropped. */
export class OpenTelemetryIntegration {
  readonly name = 'OpenTelemetryIntegration';

  processEvent(event: Event, hint: EventHint): Event | null {
    // Comes first, so a text that fits an ignore rule is dropped without being counted.
    if (this.isIgnoredError(event)) return null;
    if (isFeatureFlagError(event)) return this.routeFeatureFlagError(event);
    return this.processApiErrorOrForward(event, hint);
  }

  isIgnoredError(event: Event): boolean {
    return Object.values(ERROR_IGNORE_RULES).some((rule) =>
      matchesExceptionText((text) => rule.test(text))(event),
    );
  }

  routeFeatureFlagError(event: Event): null {
    const errorMessage = getFirstExceptionText(event);
    if (errorMessage) countFeatureFlagsError({ errorMessage });
    return null;
  }

  /**
   * With the telemetry flag on, a timeout is counted and dropped; with it off, it is sent. A
   * status of 500 is sent only if the trace flag is on. Anything that is not an API error is sent.
   */
  processApiErrorOrForward(event: Event, hint: EventHint): Event | null {
    // An error that the caller put into `extra` goes before the one that was captured.
    const error = event.extra?.['error'] ?? hint.originalException;
    if (FEATURE_FLAG_REGISTRY.useOpenTelemetrySource.isEnabled()) {
      if (this.routeApiErrorToTelemetry(error)) return null;
    } else if (isConnectionError(error)) return event;
    if (!APIError.is(error)) return event;
    return FEATURE_FLAG_REGISTRY.useSentryAPIErrorTraceability.isEnabled() ? event : null;
  }

  /** Whether the error was one of the connection or the session, which needs no crash report. */
  routeApiErrorToTelemetry(error: unknown): boolean {
    // Session timeouts and refused authorizations have no branch of their own here, yet the return
    // value still drops them.
    if (APIError.isTimeout(error)) countApiTimeout(error);
    else if (APIError.isNetworkError(error)) countApiNetworkError(error);
    else if (APIError.isAbort(error)) countApiAbort(error);
    else if (APIError.isMissingAuthTokens(error)) countMissingAuthTokens(error);
    return isConnectionError(error);
  }
}

/**
 * Read in two opposite ways: with telemetry on these errors are dropped, with it off they are
 * sent.
 */
function isConnectionError(error: unknown): boolean {
  return (
    APIError.isSessionTimeout(error) ||
    APIError.isUnauthorizedAuthorization(error) ||
    APIError.isMissingAuthTokens(error) ||
    APIError.isTimeout(error) ||
    APIError.isNetworkError(error) ||
    APIError.isAbort(error)
  );
}
