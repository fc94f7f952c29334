import { countOnboardingStartFailed } from '~/observers/telemetry/liveActivityErrors';
import type { LiveActivity } from '~/platform/plugins';
import { getPlugin } from '~/platform/shell';

type LiveActivityContent = Parameters<LiveActivity['update']>[0];

/** What the plugin fails with, and how it is told. */
const LIVE_ACTIVITY_FAILURE_REASONS: Readonly<Partial<Record<string, string>>> = {
  START_FAILED: 'unknown',
  START_FAILED_VISIBILITY: 'visibility',
  START_FAILED_DENIED: 'denied',
  START_FAILED_UNENTITLED: 'unentitled',
  START_FAILED_UNSUPPORTED: 'unsupported',
  UNSUPPORTED: 'unsupported',
};

/** The phone or its owner doesn't let the activity start. Nothing is wrong with the app. */
export class LiveActivityStartFailedError extends Error {
  override readonly name = 'LiveActivityStartFailedError';

  readonly reason: string;

  constructor(reason: string) {
    super(`Onboarding live activity could not start: ${reason}`);
    this.reason = reason;
  }
}

export function getLiveActivity(): LiveActivity {
  const plugin = getPlugin('BrevantaLiveActivityOnboarding');
  if (!plugin) throw new Error('BrevantaLiveActivityOnboarding plugin is not available');
  return plugin;
}

export async function updateOnboardingLiveActivity(content: LiveActivityContent): Promise<string> {
  try {
    return await getLiveActivity().update(content);
  } catch (error) {
    const reason = typeof error === 'string' && LIVE_ACTIVITY_FAILURE_REASONS[error];
    if (!reason) throw error;
    countOnboardingStartFailed({ reason });
    throw new LiveActivityStartFailedError(reason);
  }
}
