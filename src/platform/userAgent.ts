import { getPlatform, PLATFORM_ID } from './platformId';

interface NamedVersion {
  readonly name?: string;
  readonly version?: string;
}

interface UserAgentInfo {
  readonly ua: string;
  readonly browser: NamedVersion;
  readonly engine: NamedVersion;
  readonly os: NamedVersion;
  readonly device: { readonly type?: 'mobile' | 'tablet'; readonly model?: string };
  readonly cpu: { readonly architecture?: string };
}

export const MobileOS = { Unknown: 0, Android: 1, IOS: 2 } as const;
export type MobileOS = (typeof MobileOS)[keyof typeof MobileOS];

export const BrowserKind = { Chrome: 0, Other: 1 } as const;
export type BrowserKind = (typeof BrowserKind)[keyof typeof BrowserKind];

type Rules = readonly (readonly [name: string, pattern: RegExp])[];

// Most browsers also name those that they descend from, so the younger ones stand first.
const BROWSERS: Rules = [
  ['Edge', /\bEdg(?:e|A|iOS)?\/([\d.]+)/],
  ['Opera', /\b(?:OPR|Opera|OPT)\/([\d.]+)/],
  ['Samsung Internet', /\bSamsungBrowser\/([\d.]+)/],
  ['Firefox', /\b(?:Firefox|FxiOS)\/([\d.]+)/],
  ['Chrome WebView', /; wv\).*\bChrome\/([\d.]+)/],
  ['Chrome', /\b(?:Chrome|CriOS)\/([\d.]+)/],
  ['Safari', /\bVersion\/([\d.]+).*\bSafari\//],
];

const ENGINES: Rules = [
  ['Blink', /\bChrome\/([\d.]+)/],
  ['WebKit', /\bAppleWebKit\/([\d.]+)/],
  ['Gecko', /\brv:([\d.]+)\) Gecko\//],
];

const SYSTEMS: Rules = [
  ['Windows', /\bWindows NT ([\d.]+)/],
  ['iOS', /\b(?:iPhone|iPad|iPod).*\bOS ([\d_]+)/],
  ['Android', /\bAndroid(?: ([\d.]+))?/],
  ['Chrome OS', /\bCrOS \S+ ([\d.]+)/],
  ['Mac OS', /\bMac OS X ([\d_.]+)/],
  ['Linux', /\bLinux\b/],
];

type PlatformCode = `PLATFORM_${'MAC' | 'WINDOWS' | 'ANDROID' | 'IOS' | 'UNKNOWN'}`;

const DEVICE_PLATFORMS: Readonly<Record<string, PlatformCode>> = {
  'Mac OS': 'PLATFORM_MAC',
  Windows: 'PLATFORM_WINDOWS',
  Android: 'PLATFORM_ANDROID',
  iOS: 'PLATFORM_IOS',
};

function findNamed(rules: Rules, ua: string): NamedVersion {
  for (const [name, pattern] of rules) {
    const match = pattern.exec(ua);
    if (match) return match[1] ? { name, version: match[1].replace(/_/g, '.') } : { name };
  }
  return {};
}

function findDevice(ua: string): UserAgentInfo['device'] {
  const apple = /\b(iPhone|iPad|iPod)\b/.exec(ua)?.[1];
  if (apple) return { type: apple === 'iPad' ? 'tablet' : 'mobile', model: apple };
  const android = /\bAndroid [\d.]+; ([^;)]+)/.exec(ua)?.[1];
  if (!android) return {};
  return { type: /\bMobile\b/.test(ua) ? 'mobile' : 'tablet', model: android.trim() };
}

function findArchitecture(ua: string): UserAgentInfo['cpu'] {
  if (/\b(?:x86_64|x64|Win64|WOW64)\b/.test(ua)) return { architecture: 'amd64' };
  return /\b(?:aarch64|arm64|armv8\w*)\b/i.test(ua) ? { architecture: 'arm64' } : {};
}

export function parseUserAgent(ua: string): UserAgentInfo {
  return {
    ua,
    browser: findNamed(BROWSERS, ua),
    engine: findNamed(ENGINES, ua),
    os: findNamed(SYSTEMS, ua),
    device: findDevice(ua),
    cpu: findArchitecture(ua),
  };
}

/** What the browser says of itself and of the device that it runs on. */
export function getUserAgentInfo(): UserAgentInfo {
  return parseUserAgent(globalThis.navigator?.userAgent ?? '');
}

export function getDevicePlatformFromUserAgent(): PlatformCode {
  return DEVICE_PLATFORMS[getUserAgentInfo().os.name ?? ''] ?? 'PLATFORM_UNKNOWN';
}

/** The phone's system, in the apps as well as in the phone's browser. */
export function getMobileOS(): MobileOS {
  const platform = getPlatform();
  const system = getUserAgentInfo().os.name;
  if (platform === PLATFORM_ID.ios || system === 'iOS') return MobileOS.IOS;
  if (platform === PLATFORM_ID.android || system === 'Android') return MobileOS.Android;
  return MobileOS.Unknown;
}

export function isMobileOS(): boolean {
  return getMobileOS() !== MobileOS.Unknown;
}

export function getBrowserKind(): BrowserKind {
  return getUserAgentInfo().browser.name === 'Chrome' ? BrowserKind.Chrome : BrowserKind.Other;
}

/** The browser's language tag, in lower case. */
export function getBrowserLanguage(): string {
  return (globalThis.navigator?.language ?? '').toLowerCase();
}
