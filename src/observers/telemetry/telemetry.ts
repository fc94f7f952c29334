/*
 * Counts failures under a few fixed counter names and sends them through an outlet that loads its
 * meter late. The outlet opens only when there is a key, an address and permission; counts made
 * before that are lost. All counters meet in countTelemetryEvent, which checks the permission
 * again and redacts. For failed requests the endpoint is first reduced to a label without ids, so
 * that calls of one kind are counted together.
 */
import { getAppVersion, getEnvironment } from '~/config/build';
import { tenant } from '~/config/tenant';
import { createOutlet } from '~/observers/outlet';
import { isTelemetryEnabled } from '~/observers/trackingGates';
import { isMobileApp, getPlatform, isBrowser } from '~/platform/platformId';
import { redact } from '~/platform/redact';
import { getUserAgentInfo } from '~/platform/userAgent';

export const TELEMETRY_METER_NAME = 'daduvazuza';
export const TELEMETRY_COUNTER_API_CLIENT_ERROR = 'daduvazuza.api_client.error';
export const TELEMETRY_COUNTER_FEATURE_FLAGS_ERRORS = 'daduvazuza.feature_flags_client.errors';
export const TELEMETRY_COUNTER_LIVE_ACTIVITY_ERRORS = 'daduvazuza.live_activity_widget.errors';

type CounterName =
  | typeof TELEMETRY_COUNTER_API_CLIENT_ERROR
  | typeof TELEMETRY_COUNTER_FEATURE_FLAGS_ERRORS
  | typeof TELEMETRY_COUNTER_LIVE_ACTIVITY_ERRORS;

type Attributes = Readonly<Record<string, string>>;

const UNKNOWN_ENDPOINT = '/unknown';
const UUID = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i;

function getSettings(): { key: string; url: string } {
  const { web, mobile } = tenant.tenant.parents_app;
  return (isMobileApp() ? mobile : web).open_telemetry;
}

export function getTelemetryServiceName(): string {
  return isBrowser() ? 'ZureradiVAZEro' : 'ZodoradoZidodazUre';
}

/**
 * Outside the mobile apps, a system that is neither Mac nor Windows, such as Linux, is told as
 * 'browser'.
 */
export function getTelemetryOs(): string {
  if (isMobileApp()) return getPlatform();
  const system = getUserAgentInfo().os.name;
  if (system === 'Mac OS') return 'mac';
  return system === 'Windows' ? 'windows' : 'browser';
}

const outlet = createOutlet(async () => {
  const { createMeter } = await import('./telemetryMeter');
  const { key, url } = getSettings();
  return createMeter({
    name: TELEMETRY_METER_NAME,
    url: `${url}/v1/metrics`,
    key,
    resource: {
      'service.name': getTelemetryServiceName(),
      'service.version': getAppVersion(),
      'deployment.environment': getEnvironment(),
      'service.os': getTelemetryOs(),
    },
  });
});

export function initTelemetry(): void {
  const { key, url } = getSettings();
  if (key && url && isTelemetryEnabled()) outlet.open();
}

export function countTelemetryEvent(name: CounterName, attributes: Attributes): void {
  if (!isTelemetryEnabled()) return;
  // Redacted before it is queued, so what waits in the outlet holds no raw attributes.
  const safe = redact(attributes) as Attributes;
  outlet.send((meter) => meter.count(name, safe));
}

function getPath(address: string): string {
  try {
    // The base serves only to make relative addresses parse; its host never shows, as just the
    // path is taken. "v2/accounts/12?x=1" gives "/v2/accounts/12".
    return new URL(address, 'https://endpoint.invalid').pathname;
  } catch {
    // What can't be parsed is cut at its first question mark or hash; the s flag lets the cut run
    // across line breaks.
    return address.replace(/[?#].*$/s, '');
  }
}

/**
 * An id is all digits, a UUID, or at least 16 hex digits once dashes are removed. A version such
 * as "v2" is none of these and stays in the label.
 */
function isId(segment: string): boolean {
  return (
    /^\d+$/.test(segment) ||
    UUID.test(segment) ||
    /^[\da-f]{16,}$/i.test(segment.replaceAll('-', ''))
  );
}

/** The same label for all calls of one kind: "v2/accounts/12/" gives "/v2/accounts/:id". */
export function getTelemetryEndpointLabel(address: string | undefined): string {
  if (!address) return UNKNOWN_ENDPOINT;
  // Dropping the empty parts makes doubled and trailing slashes meaningless: "///" gives "/".
  const segments = getPath(address).split('/').filter(Boolean);
  return `/${segments.map((part) => (isId(part.trim()) ? ':id' : part.trim())).join('/')}`;
}

interface FailedRequest {
  readonly endpoint: string;
}

/**
 * Fixes the type once, so callers pass just the failed request, of which nothing but the endpoint
 * is read.
 */
function createApiErrorCounter(type: string): (request: FailedRequest) => void {
  return ({ endpoint }) =>
    countTelemetryEvent(TELEMETRY_COUNTER_API_CLIENT_ERROR, {
      type,
      endpoint: getTelemetryEndpointLabel(endpoint),
    });
}

export const countApiTimeout = createApiErrorCounter('timeout_request_error');
export const countApiNetworkError = createApiErrorCounter('network_request_error');
export const countApiAbort = createApiErrorCounter('abort_request_error');
export const countMissingAuthTokens = createApiErrorCounter('missing_auth_tokens');

/**
 * The message text goes along as an attribute, after the redaction in countTelemetryEvent.
 */
export function countFeatureFlagsError({ errorMessage }: { errorMessage: string }): void {
  countTelemetryEvent(TELEMETRY_COUNTER_FEATURE_FLAGS_ERRORS, { error_message: errorMessage });
}
