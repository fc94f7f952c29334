import { tenant } from '~/config/tenant';
import { createOutlet } from '~/observers/outlet';
import { isOutsideTrackingAllowed } from '~/observers/trackingGates';
import { installReporter, reportError, type Reporter } from '~/platform/report';

const outlet = createOutlet(async () => {
  const { startCrashReporter } = await import('./crashReporter');
  return startCrashReporter();
});

function send(deliver: (reporter: Reporter) => void): void {
  outlet.send((reporter) => {
    try {
      deliver(reporter);
    } catch {
      // A report about the reporter would fail in the same way, for ever.
    }
  });
}

export function captureSchoolOnboardingError(error: unknown): void {
  reportError(error, { level: 'log', tags: { schoolOnboarding: true } });
}

/** Takes over the first reports too. Without a key, or for staff, they end here. */
export function initErrorReporting(): void {
  if (tenant.tenant.parents_app.sentry.dsn && isOutsideTrackingAllowed()) outlet.open();
  installReporter({
    reportError: (error, context) => send((reporter) => reporter.reportError(error, context)),
    addBreadcrumb(breadcrumb) {
      const timed = { ...breadcrumb, timestamp: Date.now() / 1000 };
      send((reporter) => reporter.addBreadcrumb(timed));
    },
  });
}
