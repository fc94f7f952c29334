/*
 * Counts live activity trouble on one shared counter, where the type attribute tells the kinds
 * apart.
 */
import { TELEMETRY_COUNTER_LIVE_ACTIVITY_ERRORS, countTelemetryEvent } from './telemetry';

export function countLiveActivityError({ type }: { type: string }): void {
  countTelemetryEvent(TELEMETRY_COUNTER_LIVE_ACTIVITY_ERRORS, { type });
}

export function countOnboardingStartFailed({ reason }: { reason: string }): void {
  countTelemetryEvent(TELEMETRY_COUNTER_LIVE_ACTIVITY_ERRORS, {
    type: 'onboarding_start_failed',
    reason,
  });
}

/**
 * The status is not examined here: each call counts, whatever status it brings.
 */
export function countOnboardingBackgroundTaskStatus({ status }: { status: string }): void {
  countTelemetryEvent(TELEMETRY_COUNTER_LIVE_ACTIVITY_ERRORS, {
    type: 'onboarding_bg_task_status',
    status,
  });
}
