import type { ShellPlugins } from '~/platform/plugins';

type SilentName =
  | 'AppRate'
  | 'InAppMessaging'
  | 'InstallAttribution'
  | 'Keyboard'
  | 'PushAnalytics'
  | 'StatusBar';

/**
 * The query and the request both resolve to this value, so requesting authorization changes
 * nothing.
 */
const TRACKING_AUTHORIZED = 3;

/** Plugins whose work is not seen inside the app: the phone's log tells what they were asked. */
export function createSilentPlugins(
  log: (plugin: string, text: string) => void,
): Pick<ShellPlugins, SilentName> {
  let ratePreferences: Readonly<Record<string, unknown>> = {};

  return {
    AppRate: {
      // A getter reads the variable at each access; a plain property would keep showing the empty
      // object from creation.
      get preferences() {
        return ratePreferences;
      },
      // Replaces the whole object without merging, so earlier preferences that are not passed
      // again are gone.
      setPreferences: (preferences) => void (ratePreferences = preferences),
      navigateToAppStore: () => log('App rating', 'open the store'),
    },
    InAppMessaging: {
      startSessionTracking: () => log('In-app messages', 'start a session'),
      enable: () => log('In-app messages', 'enable'),
      disable: () => log('In-app messages', 'disable'),
      setUser: (uid) => log('In-app messages', `this is ${uid}`),
      wipeData: () => log('In-app messages', 'forget everything'),
    },
    InstallAttribution: {
      start: ({ environment }) => log('Install attribution', `start for ${environment}`),
      trackEvent: (token) => log('Install attribution', `event ${token}`),
      getTrackingAuthorization: () => Promise.resolve(TRACKING_AUTHORIZED),
      requestTrackingAuthorization: () => Promise.resolve(TRACKING_AUTHORIZED),
    },
    Keyboard: { close: () => {}, hideAccessoryBar: () => {}, on: () => () => {} },
    PushAnalytics: {
      logEvent: (name) => log('Push statistics', name),
      crash: () => log('Push statistics', 'crash'),
    },
    StatusBar: { overlaysWebView: () => {}, styleDefault: () => {}, setBackgroundColor: () => {} },
  };
}
