/*
 * Runs errors through the integration's filter with telemetry mocked, and checks which are
 * dropped, counted or passed on to the crash reporter. The list for the reporter's own
 * `ignoreErrors` option is tested apart, as it does not go through `processEvent`.
 */
import type { Event } from '@sentry/browser';
import { beforeEach, expect, it, vi } from 'vitest';
import {
  APIError,
  APINetworkRequestError,
  APITimeoutRequestError,
  MissingAuthTokensError,
  SessionTimeoutError,
} from '~/api/errors';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import * as telemetry from '~/observers/telemetry/telemetry';
import { getErrorIgnoreList } from './errorIgnoreRules';
import { OpenTelemetryIntegration } from './openTelemetryIntegration';

vi.mock('~/observers/telemetry/telemetry');

const integration = new OpenTelemetryIntegration();
const { useOpenTelemetrySource, useSentryAPIErrorTraceability } = FEATURE_FLAG_REGISTRY;

/**
 * The error goes in twice: its text for the ignore rules, the object itself for the API checks.
 */
function process(error: Error): Event | null {
  const event = { exception: { values: [{ type: error.name, value: error.message }] } };
  return integration.processEvent(event, { originalException: error });
}

// The telemetry mocks are shared, so old calls would spoil the checks for exactly one call.
beforeEach(() => {
  vi.clearAllMocks();
});

const timeout = new APITimeoutRequestError('late', 'profiles', 'GET');
const network = new APINetworkRequestError('gone', 'profiles', 'GET');
const noTokens = new MissingAuthTokensError('profiles', 'GET');

it.each([
  [timeout, telemetry.countApiTimeout],
  [network, telemetry.countApiNetworkError],
  [noTokens, telemetry.countMissingAuthTokens],
])('counts %s, and reports it only when counts are off', (error, count) => {
  expect(process(error)).toBeNull();
  expect(count).toHaveBeenCalledExactlyOnceWith(error);

  vi.spyOn(useOpenTelemetrySource, 'isEnabled').mockReturnValue(false);
  // With the flag off the event returns before any counting, so the count stays at the one call
  // made above.
  expect(process(error)).not.toBeNull();
  expect(count).toHaveBeenCalledOnce();
});

// A status of 500 is no connection failure, so the trace flag alone decides. It has to be off
// until the spy turns it on.
it('reports what the service refused only when its traces are wanted', () => {
  const refused = new APIError({ status: 500, statusText: 'Oh' }, 'profiles', 'GET');
  expect(process(refused)).toBeNull();
  vi.spyOn(useSentryAPIErrorTraceability, 'isEnabled').mockReturnValue(true);
  expect(process(refused)).not.toBeNull();
});

it('counts a failed download of the flags with its message', () => {
  // Only the middle of this text is matched, but the whole of it is counted, with the 404 at its
  // end.
  const message = 'The internet connection is available, error download feature flags: 404';
  expect(process(new Error(message))).toBeNull();
  expect(telemetry.countFeatureFlagsError).toHaveBeenCalledWith({ errorMessage: message });
});

// The session timeout is dropped by its class, the next three by their texts. The last is neither
// an API error nor on a list, so it is sent.
it.each([
  ['a session that rested too long', new SessionTimeoutError(), false],
  [
    'a refused permission',
    new Error('Permission to post notifications was denied by the user'),
    false,
  ],
  ['a refused fingerprint', new Error('BiometricError 13'), false],
  ['an event as an error', new Error('Event `Event` (type=error) captured as exception'), false],
  ['a fault of our own', new Error('x is undefined'), true],
])('sorts out %s', (_name, error, isSent) => {
  expect(process(error) !== null).toBe(isSent);
});

it('ignores a refused password', () => {
  const isIgnored = (message: string) => getErrorIgnoreList().some((rule) => rule.test(message));
  expect(isIgnored('BApi Error in request: PUT password 400 Bad Request')).toBe(true);
  // This rule is in the list only when `isBrowser()` holds, so the test has to run as a browser.
  expect(isIgnored('No access/refresh tokens for request /me')).toBe(true);
  expect(isIgnored('BApi Error in request: PUT account 400 Bad Request')).toBe(false);
});
