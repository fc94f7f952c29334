import { getAppVersion } from '~/config/build';
import { getPlatform, PLATFORM_ID } from '~/platform/platformId';

export type Headers = Readonly<Record<string, string>>;

const LAST_SEEN_KEY = 'lastUpdateLastSeen';
const DAY_MS = 86_400_000;

/** Local time to the second with its offset, as in 2024-05-01T10:20:30+02:00. */
function formatLocalTime(time: Date): string {
  const offset = -time.getTimezoneOffset();
  const pad = (value: number): string => String(value).padStart(2, '0');
  const local = new Date(time.getTime() + offset * 60_000).toISOString().slice(0, 19);
  const distance = Math.abs(offset);
  const sign = offset < 0 ? '-' : '+';
  return `${local}${sign}${pad(Math.floor(distance / 60))}:${pad(distance % 60)}`;
}

function readLastSeen(): Date {
  try {
    const stored = localStorage.getItem(LAST_SEEN_KEY);
    if (stored) return new Date(stored);
  } catch {
    // Without storage, each start counts as a new day.
  }
  return new Date(Date.now() - DAY_MS);
}

function storeLastSeen(time: Date): void {
  try {
    localStorage.setItem(LAST_SEEN_KEY, formatLocalTime(time));
  } catch {
    // The mark in memory still holds until the app is closed.
  }
}

function getBrevantaClientHeader(): Headers {
  const platform = getPlatform();
  const isApp = platform === PLATFORM_ID.ios || platform === PLATFORM_ID.android;
  const name = isApp ? 'ZodoradoZidodazUre' : 'ZureradiVAZEro';
  return { 'Brevanta-Client': `${name}/${getAppVersion()} (p:${isApp ? platform : 'browser'})` };
}

function getUserAgentHeader(): Headers {
  const platform = getPlatform();
  if (platform !== PLATFORM_ID.android) return {};
  return { 'User-Agent': `DaduvazUza ${getAppVersion()} ${platform}` };
}

/** The headers that tell the service which app asks, and from which of the parent's devices. */
export class ClientHeaders {
  /** No header is sent while this is empty. */
  parentDeviceId = 'unknown';
  #lastSeen = readLastSeen();

  getClientHeaders(): Headers {
    return {
      ...getUserAgentHeader(),
      ...(this.parentDeviceId ? { 'Parent-Device-Id': this.parentDeviceId } : {}),
      ...this.#getActionHeader(),
      ...getBrevantaClientHeader(),
    };
  }

  /** A sign-in empties the storage, which knew that the service was told today. */
  keepLastSeen(): void {
    if (this.#isSeenOn(new Date())) storeLastSeen(this.#lastSeen);
  }

  #isSeenOn(day: Date): boolean {
    return this.#lastSeen.toDateString() === day.toDateString();
  }

  /** The first request of a day tells the service that the parent is still there. */
  #getActionHeader(): Headers {
    const now = new Date();
    if (this.#isSeenOn(now)) return {};
    this.#lastSeen = now;
    storeLastSeen(now);
    return { 'Parent-Device-Action': 'update-last-seen' };
  }
}
