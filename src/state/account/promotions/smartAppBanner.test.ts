/*
 * Checks when the invitation to install the app shows, by platform, by the days since the app was
 * last used, and after the parent has closed it.
 */
import { afterEach, expect, it, vi } from 'vitest';
import type { ParentDevicePayload } from '~/api/payloads/devices';
import { createAppStore } from '~/state/core/createAppStore';
import { receiveParentDevices } from '~/state/devices/parentDevice/parentDeviceSlice';
import { setItem } from '~/state/session/storage/persistedKeysSlice';
import { isSmartAppBannerVisible } from './smartAppBannerSelectors';

const PHONE = 'Mozilla/5.0 (Linux; Android 14; Pixel 8) Chrome/126.0.0.0 Mobile Safari/537.36';
const DESKTOP = 'Mozilla/5.0 (Windows NT 10.0; Win64; x64) Chrome/126.0.0.0 Safari/537.36';
const NOW = new Date('2026-06-30T12:00:00Z');

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

// May 31 to June 30 at noon is exactly 30 days, which is enough. In the last row June 1 is 29 days
// back, and the most recent phone decides, however old the other is.
it.each<[string, string, string[], boolean]>([
  ['shows on a phone without the app', PHONE, [], true],
  ['never shows on a desktop', DESKTOP, [], false],
  ['shows after 30 days without the app', PHONE, ['2026-05-31T12:00:00Z'], true],
  [
    'waits while one of two phones was used since',
    PHONE,
    ['2026-01-01', '2026-06-01T12:00:00Z'],
    false,
  ],
])('the invitation to the app %s', (_when, userAgent, seen, isVisible) => {
  vi.useFakeTimers({ now: NOW });
  vi.stubGlobal('navigator', { userAgent, language: 'en' });
  const store = createAppStore();
  const devices = seen.map((lastseen, id) => ({ id, lastseen }) as ParentDevicePayload);
  // Dispatched for an empty list too: the banner waits until the devices have been received, and
  // no devices then counts as infinitely long ago.
  store.dispatch(receiveParentDevices(devices));
  expect(isSmartAppBannerVisible(store.getState())).toBe(isVisible);

  store.dispatch(setItem('userClosedSmartAppBanner', true));
  expect(isSmartAppBannerVisible(store.getState())).toBe(false);
});
