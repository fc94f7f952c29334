import { afterEach, expect, it, vi } from 'vitest';
import {
  BrowserKind,
  getBrowserKind,
  getDevicePlatformFromUserAgent,
  getMobileOS,
  MobileOS,
  parseUserAgent,
} from './userAgent';

const WEBKIT = 'AppleWebKit/537.36 (KHTML, like Gecko)';

afterEach(() => vi.unstubAllGlobals());

it.each([
  [
    `Mozilla/5.0 (Linux; Android 10; K) ${WEBKIT} Chrome/124.0.0.0 Mobile Safari/537.36`,
    ['Chrome', 'Blink', 'Android', 'PLATFORM_ANDROID', MobileOS.Android],
  ],
  [
    `Mozilla/5.0 (Linux; Android 9; SM-A1; wv) ${WEBKIT} Version/4.0 Chrome/99.0.1 Mobile Safari/537.36`,
    ['Chrome WebView', 'Blink', 'Android', 'PLATFORM_ANDROID', MobileOS.Android],
  ],
  [
    'Mozilla/5.0 (iPhone; CPU iPhone OS 17_4 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) CriOS/124.0.1 Mobile/15E148 Safari/604.1',
    ['Chrome', 'WebKit', 'iOS', 'PLATFORM_IOS', MobileOS.IOS],
  ],
  [
    'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.4 Safari/605.1.15',
    ['Safari', 'WebKit', 'Mac OS', 'PLATFORM_MAC', MobileOS.Unknown],
  ],
  [
    `Mozilla/5.0 (Windows NT 10.0; Win64; x64) ${WEBKIT} Chrome/124.0.0.0 Safari/537.36 Edg/124.0.0.0`,
    ['Edge', 'Blink', 'Windows', 'PLATFORM_WINDOWS', MobileOS.Unknown],
  ],
  [
    'Mozilla/5.0 (X11; Linux x86_64; rv:125.0) Gecko/20100101 Firefox/125.0',
    ['Firefox', 'Gecko', 'Linux', 'PLATFORM_UNKNOWN', MobileOS.Unknown],
  ],
])('knows where it runs from %s', (userAgent, expected) => {
  vi.stubGlobal('navigator', { userAgent });
  const { browser, engine, os } = parseUserAgent(userAgent);
  expect([
    browser.name,
    engine.name,
    os.name,
    getDevicePlatformFromUserAgent(),
    getMobileOS(),
  ]).toEqual(expected);
  expect(getBrowserKind() === BrowserKind.Chrome).toBe(browser.name === 'Chrome');
});
