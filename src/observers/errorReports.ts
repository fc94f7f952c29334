/*
 * Installs the reporter behind `reportError`: the crash reporter, loaded after the first paint, or
 * a silent one at once when there is no key or outside tracking is not allowed.
 */
import { tenant } from '~/config/tenant';
import { installReporter, reportError, type Reporter } from '~/platform/report';
import { afterFirstPaint } from './afterFirstPaint';
import { isOutsideTrackingAllowed } from './trackingGates';

const SILENT_REPORTER: Reporter = { reportError: () => {}, addBreadcrumb: () => {} };

export function captureSchoolOnboardingError(error: unknown): void {
  reportError(error, { level: 'log', tags: { schoolOnboarding: true } });
}

async function loadReporter(): Promise<Reporter> {
  await afterFirstPaint();
  const { startCrashReporter } = await import('./crashReporter');
  return startCrashReporter();
}

/** Until the crash reporter is loaded the first reports wait; without one they are dropped. */
export function initErrorReporting(): void {
  if (!tenant.tenant.parents_app.sentry.dsn || !isOutsideTrackingAllowed()) {
    installReporter(SILENT_REPORTER);
    return;
  }
  // If loading fails, the silent reporter is installed instead, so that waiting reports do not
  // wait for ever.
  loadReporter()
    .catch(() => SILENT_REPORTER)
    .then(installReporter, () => {});
}
