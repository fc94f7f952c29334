/*
 * Sends the events for opening the app or the web version, both with the same facts about device
 * and screen.
 */
import { getUserAgentInfo } from '~/platform/userAgent';
import { EventNames } from '~/observers/names/events';
import { trackEvent } from '~/observers/track';

/**
 * Read anew at each call, since the window may have another size after a return.
 */
function getDeviceProperties() {
  const { screen, innerWidth, innerHeight } = window;
  return {
    device_info: getUserAgentInfo(),
    screen_resolution: { width: screen.width, height: screen.height },
    window_resolution: { width: innerWidth, height: innerHeight },
  };
}

/** In the apps, at each start and each return to them. */
export function trackApplicationOpened({ fromBackground = false } = {}): void {
  // Called without arguments, it counts as a fresh start.
  trackEvent(EventNames.ApplicationOpened, {
    from_background: fromBackground,
    ...getDeviceProperties(),
  });
}

export function trackOpenedParWeb(): void {
  trackEvent(EventNames.OpenedDEZWeb, getDeviceProperties());
}
