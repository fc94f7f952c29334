import type {
  BackgroundRefresh,
  LiveActivityAnswer,
  LiveActivityContent,
} from './plugins/liveActivity';
import type { PushMessage } from './plugins/push';

export type PhonePlatform = 'android' | 'ios';

/** What lasts while the tab is open, also when the page is loaded again. */
export interface PhoneSettings {
  readonly platform: PhonePlatform;
  readonly hasBiometrics: boolean;
  readonly allowsNotifications: boolean;
  /** How far the phone's clock is ahead of the computer's. */
  readonly clockOffsetMs: number;
}

/** Something that the phone itself asks over the app. */
export type PhonePrompt =
  | {
      readonly kind: 'dialog';
      readonly title: string;
      readonly message: string;
      readonly buttons: readonly string[];
      /** Counted from 1; 0 when the dialog was dismissed. */
      readonly answer: (pressed: number) => void;
    }
  | {
      readonly kind: 'biometrics';
      readonly title: string;
      readonly cancelButton: string;
      readonly answer: (outcome: 'recognised' | 'unknown' | 'dismissed') => void;
    }
  | {
      readonly kind: 'date';
      readonly title: string;
      readonly mode: 'time' | 'date' | 'datetime';
      readonly date: Date;
      readonly okText: string;
      readonly cancelText: string;
      readonly answer: (date: Date | null) => void;
    };

/** A page that the app shows over itself. */
interface BrowserPage {
  readonly url: string;
  readonly isShown: boolean;
}

interface LogEntry {
  readonly id: number;
  readonly plugin: string;
  readonly text: string;
}

export interface PhoneState extends PhoneSettings {
  /** Another number is another start of the app. */
  readonly run: number;
  readonly isAppInFront: boolean;
  readonly isAppClosed: boolean;
  /** The picture that the phone shows until the app asks it to go. */
  readonly hasSplashScreen: boolean;
  readonly prompt: PhonePrompt | null;
  readonly browserPage: BrowserPage | null;
  /** What waits on the home screen. */
  readonly notifications: readonly PushMessage[];
  readonly log: readonly LogEntry[];
  /** What the app shows on the lock screen. */
  readonly liveActivity: LiveActivityContent | null;
  readonly liveActivityAnswer: LiveActivityAnswer;
  readonly backgroundRefresh: BackgroundRefresh;
}

const SETTINGS_KEY = 'phone-settings';

const DEFAULT_SETTINGS: PhoneSettings = {
  platform: 'android',
  hasBiometrics: false,
  allowsNotifications: true,
  clockOffsetMs: 0,
};

export function readSettings(): PhoneSettings {
  const stored = JSON.parse(sessionStorage.getItem(SETTINGS_KEY) ?? '{}') as Partial<PhoneSettings>;
  return { ...DEFAULT_SETTINGS, ...stored };
}

export function writeSettings(state: PhoneSettings): void {
  const { platform, hasBiometrics, allowsNotifications, clockOffsetMs } = state;
  const settings: PhoneSettings = { platform, hasBiometrics, allowsNotifications, clockOffsetMs };
  sessionStorage.setItem(SETTINGS_KEY, JSON.stringify(settings));
}
