import { tenant } from '~/config/tenant';
import { initErrorReporting } from '~/observers/crashReports/errorReports';
import { initTelemetry } from '~/observers/telemetry/telemetry';
import { initProductAnalytics } from './productAnalytics';
import { installSessionFacts, type SessionFacts } from './sessionFacts';
import { initWebAnalytics } from './webAnalytics';

/**
 * Lets reports, events and counts leave the app, each only where this deployment has a key for it.
 * To be called once, when the shell is ready. Nothing waits for the services behind it.
 */
export function startObservers(getSessionFacts: () => SessionFacts): void {
  installSessionFacts(getSessionFacts);
  initErrorReporting();
  initProductAnalytics();
  initTelemetry();
  initWebAnalytics(tenant);
}
