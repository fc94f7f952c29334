/*
 * Describes, as types alone, the native abilities that a shell can offer to the page. ShellPlugins
 * gathers them under the names by which getPlugin is asked, and the other interfaces give the
 * shape of each. Results come back in three ways: as promises, through listeners that return an
 * Unsubscribe, or through callbacks in the options.
 */
import type { NativeMaps } from './nativeMaps';

/** Ends a subscription. */
export type Unsubscribe = () => void;

/**
 * The message comes before the title here, the other way round from the helpers in dialogs.ts. The
 * browser's version ignores the button words and gives 1 or 2, never 0.
 */
export interface Dialogs {
  alert: (message: string, title: string, button: string) => Promise<void>;
  /** Gives the number of the pressed button, counted from 1, or 0 when the dialog was dismissed. */
  confirm: (message: string, title: string, buttons: readonly string[]) => Promise<number>;
}

/**
 * Maps each event name to what its listener receives, so that "on" can type the listener by the
 * name: for "loaderror" it gets a code and a message, for "exit" an object with no known fields.
 */
export interface InAppBrowserEvents {
  loadstart: { url: string };
  loadstop: { url: string };
  loaderror: { url: string; code: number; message: string };
  message: { data: Readonly<Record<string, unknown>> };
  exit: object;
}

export interface InAppBrowserWindow {
  show: () => void;
  close: () => void;
  on: <Name extends keyof InAppBrowserEvents>(
    event: Name,
    listener: (event: InAppBrowserEvents[Name]) => void,
  ) => Unsubscribe;
}

export interface InAppBrowser {
  /** Options are written "name=value", joined by commas. */
  open: (url: string, target: string, options?: string) => InAppBrowserWindow;
}

export interface DeviceInfo {
  readonly platform: string;
  readonly version: string;
  readonly manufacturer: string;
  readonly model: string;
}

/**
 * Any other field may be read by name, but its value can be text, a number or a boolean and has to
 * be narrowed first.
 */
export interface BuildInfo {
  readonly packageName: string;
  readonly [field: string]: string | number | boolean;
}

export interface StatusBar {
  overlaysWebView: (isOverlaid: boolean) => void;
  styleDefault: () => void;
  setBackgroundColor: (color: string) => void;
}

export interface Keyboard {
  close: () => void;
  hideAccessoryBar: (isHidden: boolean) => void;
  on: (event: 'native.keyboardshow' | 'native.keyboardhide', listener: () => void) => Unsubscribe;
}

/**
 * The outcome does not come as a return value: show gives nothing back, and a choice, a failure
 * and a cancellation each have a callback of their own.
 */
export interface DateTimePicker {
  show: (options: {
    mode: 'time' | 'date' | 'datetime';
    titleText: string;
    date: Date;
    okText: string;
    cancelText: string;
    allowOldDates?: boolean;
    android?: { is24HourView: boolean; theme: number };
    success: (date: Date) => void;
    error: (message: string) => void;
    cancel: () => void;
  }) => void;
  hide: () => void;
}

/**
 * The prompt resolves without a value, so its fulfilment is the sign of success, and a refusal has
 * to be caught.
 */
export interface Biometrics {
  isAvailable: (options: { allowDeviceCode: boolean }) => Promise<boolean>;
  /** Fails with an object of `code` and `message`. */
  prompt: (options: {
    title: string;
    description: string;
    fallbackButton: string;
    cancelButton: string;
    allowDeviceCode: boolean;
  }) => Promise<void>;
  readonly dismissedCode: number;
}

export interface PushRegistration {
  registrationId: string;
  pushPlatform?: string;
  registrationType?: string;
}

/** Push messages on Android. */
export interface AndroidPush {
  createChannel: (channel: {
    id: string;
    description: string;
    importance: number;
    visibility: number;
    vibration: boolean;
  }) => void;
  /**
   * The listeners hang on the object that start returns, so there is nothing to subscribe to
   * before it was called.
   */
  start: (options: { icon: string }) => {
    onRegistration: (listener: (registration: PushRegistration) => void) => Unsubscribe;
    onNotification: (listener: (notification: object) => void) => Unsubscribe;
    onError: (listener: (error: Error) => void) => Unsubscribe;
  };
  /**
   * The answer is wrapped in an object, which is truthy even when isEnabled is false; test the
   * field, not the result. On iOS the same method gives a bare boolean.
   */
  hasPermission: () => Promise<{ isEnabled: boolean }>;
  /** Asks the parent to allow notifications, without a dialog of reasons before. */
  requestPermission: () => Promise<'granted' | 'denied' | 'error'>;
}

/** Push messages on iOS. */
export interface IosPush {
  /**
   * Each subscription takes its own error listener, whereas Android has one onError for the whole
   * registration.
   */
  onToken: (listener: (token: string) => void, onError: (error: Error) => void) => Unsubscribe;
  onMessage: (listener: (message: object) => void, onError: (error: Error) => void) => Unsubscribe;
  hasPermission: () => Promise<boolean>;
  /**
   * Gives just yes or no, where Android's version tells a denial from an error.
   */
  requestPermission: () => Promise<boolean>;
}

/** The push platform's own statistics and crash test. */
export interface PushAnalytics {
  logEvent: (name: string, params: Readonly<Record<string, string>>) => void;
  crash: () => void;
}

export interface InAppMessaging {
  startSessionTracking: () => void;
  enable: () => void;
  disable: () => void;
  setUser: (uid: string) => void;
  wipeData: () => void;
}

export interface InstallAttribution {
  start: (options: {
    appToken: string;
    environment: 'production' | 'sandbox';
    logLevel: 'suppress' | 'verbose';
    socialAppId: string;
  }) => void;
  trackEvent: (token: string, params: Readonly<Record<string, string>>) => void;
  /**
   * Both authorization calls give a bare number, and only the second one is a request; the first
   * reads the present state.
   */
  getTrackingAuthorization: () => Promise<number>;
  requestTrackingAuthorization: () => Promise<number>;
}

export interface AppRate {
  preferences: Readonly<Record<string, unknown>>;
  setPreferences: (preferences: Readonly<Record<string, unknown>>) => void;
  navigateToAppStore: () => void;
}

export interface LiveActivity {
  /** Fails with a code that says why the activity could not start. */
  update: (content: { title: string; subtitle: string; progress: number }) => Promise<string>;
  end: () => Promise<string>;
  /**
   * This method may be missing even when the plugin is there, so check for it before calling. It
   * returns nothing by which to unsubscribe.
   */
  addEventListener?: (listener: (event: { type: string }) => void) => void;
}

export interface BackgroundFetch {
  /** Fails with a status, as when the parent has switched it off. */
  configure: (
    options: { minimumFetchInterval: number },
    onFetch: (taskId: string) => void,
    onTimeout: (taskId: string) => void,
  ) => Promise<number>;
  /**
   * Takes the id that onFetch or onTimeout was given, so both callbacks have to hold on to it
   * until their work is over.
   */
  finish: (taskId: string) => void;
  stop: () => Promise<void>;
  status: () => Promise<number>;
  /**
   * The plugin brings these two numbers itself, so a status can be compared with them instead of
   * with literals in the app.
   */
  readonly statusRestricted: number;
  readonly statusDenied: number;
}

/** What a shell may offer beyond the page's own means. Any of it can be missing. */
export interface ShellPlugins {
  /**
   * The keys are the very names passed to getPlugin, such as "Dialogs" or "BuildInfo", so renaming
   * one means changing the shells and the callers as well. The browser's shell fills in Dialogs
   * alone, which is why callers use optional chaining or test the plugin before use.
   */
  AndroidPush: AndroidPush;
  AppRate: AppRate;
  BackgroundFetch: BackgroundFetch;
  Biometrics: Biometrics;
  BrevantaLiveActivityOnboarding: LiveActivity;
  BrevantaPlugin: { enableUniversalLinks: () => void };
  BuildInfo: BuildInfo;
  DateTimePicker: DateTimePicker;
  Device: DeviceInfo;
  Dialogs: Dialogs;
  InAppBrowser: InAppBrowser;
  InAppMessaging: InAppMessaging;
  InstallAttribution: InstallAttribution;
  IosPush: IosPush;
  Keyboard: Keyboard;
  NativeMaps: NativeMaps;
  PushAnalytics: PushAnalytics;
  SplashScreen: { hide: () => void };
  StatusBar: StatusBar;
}
