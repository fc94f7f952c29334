/*
 * Tracks what happens to the live activity widget, as one event whose `action` tells the cases
 * apart.
 */
import { EventNames } from '~/observers/names/events';
import { format, trackEvent } from '~/observers/track';

/**
 * `Tap` is sent as `Live Activity Widget Tap`, so changing the prefix or the short words changes
 * the tracked names.
 */
function trackWidgetAction(action: string, options: object): void {
  trackEvent(EventNames.LiveActivityWidgetAction, {
    action: `Live Activity Widget ${action}`,
    name: 'Protect Kid Device',
    ...format({ options }),
  });
}

export function trackLiveActivityShown(profileId: number, triggeredFrom = 'parents_app'): void {
  trackWidgetAction('Shown', { profileId, triggeredFrom });
}

export function trackLiveActivityTapped(profileId: number): void {
  trackWidgetAction('Tap', { profileId });
}

export function trackLiveActivityDiscarded(profileId: number): void {
  trackWidgetAction('Discard', { profileId });
}
