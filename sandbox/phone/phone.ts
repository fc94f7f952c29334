/*
 * Plays the phone around an app that runs in a page: it keeps one state, hands the app its plugins
 * and passes on what the phone's user does. The state is replaced only in change, which also saves
 * the settings and tells the subscribers. Each run begins with start, which forgets the old page,
 * and the new page joins when it calls install. Until then there is no window to send shell events
 * to, so they are left out. Questions and browser pages stay in the state until they are answered
 * or closed.
 */
import type { InAppBrowser, ShellPlugins } from '~/platform/plugins';
import { setServiceClock } from './appClock';
import { eraseAppStorage } from './appStorage';
import { fireShellEvent, installAppShell } from './createAppShell';
import { createNativeMaps } from './maps/nativeMaps';
import {
  readSettings,
  writeSettings,
  type PhonePlatform,
  type PhonePrompt,
  type PhoneState,
} from './phoneState';
import { createBrowserWindow, type BrowserWindow } from './plugins/browserWindow';
import {
  createLiveActivity,
  type BackgroundRefresh,
  type LiveActivityAnswer,
  type LiveActivityOfPhone,
} from './plugins/liveActivity';
import { createPush, type PushMessage } from './plugins/push';
import { createQuestions } from './plugins/questions';
import { createSilentPlugins } from './plugins/silentPlugins';

const LOG_LENGTH = 60;

/** The names of the frames, by which a page inside the phone is known. */
export const FRAME = { app: 'phone-app', browser: 'phone-browser' } as const;

export type Phone = ReturnType<typeof createPhone>;

export interface PhoneProps {
  readonly phone: Phone;
}

export interface PhoneViewProps extends PhoneProps {
  readonly state: PhoneState;
}

interface AppWindow extends Window {
  handleOpenURL?: (link: string) => void;
}

export function createPhone() {
  const listeners = new Set<() => void>();
  let app: AppWindow | null = null;
  let browser: BrowserWindow | null = null;
  let liveActivity: LiveActivityOfPhone | null = null;
  let entries = 0;
  let state: PhoneState = {
    ...readSettings(),
    run: 1,
    isAppInFront: true,
    isAppClosed: false,
    hasSplashScreen: true,
    prompt: null,
    browserPage: null,
    notifications: [],
    log: [],
    liveActivity: null,
    liveActivityAnswer: 'shown',
    backgroundRefresh: 'available',
  };

  // Makes a new object instead of editing the old one, so a subscriber can tell a change by
  // comparing the two. Listeners run before change returns, and getState already gives them the
  // new state.
  function change(next: Partial<PhoneState>): void {
    state = { ...state, ...next };
    writeSettings(state);
    for (const listener of listeners) listener();
  }

  function log(plugin: string, text: string): void {
    // The count goes on when old entries are cut off or the log is emptied, so an id is not used
    // twice for this phone.
    entries += 1;
    change({ log: [{ id: entries, plugin, text }, ...state.log].slice(0, LOG_LENGTH) });
  }

  const startPush = () => createPush({ isAllowed: () => state.allowsNotifications, log });
  let push = startPush();

  const InAppBrowser: InAppBrowser = {
    open(url, target) {
      const opened = createBrowserWindow({
        // With no page open, browserPage stays null, so a late call of show does not bring a
        // closed page back.
        onShow: () => change({ browserPage: state.browserPage && { url, isShown: true } }),
        onClose: () => {
          // A window from an earlier run may still be closed after a restart. It must not clear
          // the page of the current run.
          if (browser !== opened) return;
          browser = null;
          change({ browserPage: null });
        },
      });
      // Such an address opens outside the app, so the window does not become the phone's browser
      // and an open page stays as it is.
      if (target === '_system') {
        log('Leaves the app', url);
        return opened;
      }
      // The old window has to close while browser still points to it, or its onClose would return
      // early.
      browser?.close();
      browser = opened;
      change({ browserPage: { url, isShown: false } });
      return opened;
    },
  };

  function createPlugins(platform: PhonePlatform): Partial<ShellPlugins> {
    const isAndroid = platform === 'android';
    // Made anew at each install, so discard and fetch reach what the current page has left there
    // and not a listener of an earlier run.
    liveActivity = createLiveActivity({
      getAnswer: () => state.liveActivityAnswer,
      getBackgroundRefresh: () => state.backgroundRefresh,
      show: (content) => change({ liveActivity: content }),
      log,
    });
    // Where names coincide, later entries replace earlier ones, so the silent plugins have to come
    // first.
    return {
      ...createSilentPlugins(log),
      ...createQuestions({
        ask: (prompt) => change({ prompt }),
        stopAsking: () => change({ prompt: null }),
        hasBiometrics: () => state.hasBiometrics,
      }),
      ...(isAndroid
        ? { AndroidPush: push.AndroidPush }
        : { IosPush: push.IosPush, ...liveActivity.plugins }),
      BrevantaPlugin: { enableUniversalLinks: () => {} },
      BuildInfo: {
        packageName: 'invalid.brevanta.parents',
        displayName: 'Brevanta',
        version: '182.42.0',
        versionCode: 1824200,
        debug: false,
        buildType: 'release',
        buildDate: '2026-12-01T09:00:00.000Z',
      },
      Device: isAndroid
        ? { platform: 'Android', version: '15', manufacturer: 'Sandbox', model: 'Phone' }
        : { platform: 'iOS', version: '18.3', manufacturer: 'Sandbox', model: 'Phone' },
      InAppBrowser,
      NativeMaps: createNativeMaps(),
      SplashScreen: { hide: () => change({ hasSplashScreen: false }) },
    };
  }

  // What neither next nor the list below names lives on into the new run, such as notifications
  // and the log. As next is spread first, the fixed values win over it.
  function start(next: Partial<PhoneState> = {}): void {
    app = null;
    browser = null;
    push = startPush();
    change({
      ...next,
      run: state.run + 1,
      isAppInFront: true,
      isAppClosed: false,
      hasSplashScreen: true,
      prompt: null,
      browserPage: null,
    });
  }

  function leave(): void {
    // Keeps pause from being sent twice, for instance when closeApp is called while the app is
    // already in the back.
    if (!state.isAppInFront) return;
    if (app) fireShellEvent(app, 'pause');
    change({ isAppInFront: false });
  }

  function enter(): void {
    if (state.isAppInFront) return;
    // A closed app has no page left that could resume, so it begins a new run instead.
    if (state.isAppClosed) {
      start();
      return;
    }
    change({ isAppInFront: true });
    if (app) fireShellEvent(app, 'resume');
  }

  /** The app is gone from the phone's memory: whatever leads to it starts it anew. */
  function closeApp(): void {
    // Has to come before app is cleared, as pause is sent to that window.
    leave();
    app = null;
    browser?.close();
    change({ isAppClosed: true, prompt: null });
  }

  async function passTime(ms: number): Promise<void> {
    // Offsets add up: two calls with 60000 put the clock 120000 ms further ahead. The state
    // changes first, so the next line hands on the new sum.
    change({ clockOffsetMs: state.clockOffsetMs + ms });
    await setServiceClock(state.clockOffsetMs);
  }

  function answerPrompt(give: (prompt: PhonePrompt) => void): void {
    const { prompt } = state;
    if (!prompt) return;
    // Cleared before the answer is given, because the app may ask its next question in reply.
    // Clearing afterwards would wipe that one out.
    change({ prompt: null });
    give(prompt);
  }

  function dismissPrompt(): void {
    answerPrompt((prompt) => {
      if (prompt.kind === 'dialog') prompt.answer(0);
      else if (prompt.kind === 'biometrics') prompt.answer('dismissed');
      else prompt.answer(null);
    });
  }

  /** Called by each page inside the phone before its own scripts run. */
  function install(page: Window): void {
    // Pages are told apart by the name of their window, and one with neither name is left alone.
    if (page.name === FRAME.browser) browser?.start(page.location.href);
    if (page.name !== FRAME.app) return;
    app = page;
    installAppShell(page, {
      platform: state.platform,
      plugins: createPlugins(state.platform),
      // Handed over as a function, so that time passed after the install counts too.
      getClockOffset: () => state.clockOffsetMs,
    });
  }

  async function stayAway(ms: number): Promise<void> {
    leave();
    // Awaited before the return, so that the app comes back only once the clock has been set.
    await passTime(ms);
    enter();
  }

  function pressBack(): void {
    // One press closes only what lies on top: first a question, then the browser page, and only
    // then does the app hear of it.
    if (state.prompt) dismissPrompt();
    else if (browser) browser.close();
    else if (state.isAppInFront && app) fireShellEvent(app, 'backbutton');
  }

  function receive(message: PushMessage): void {
    // In front, the message goes straight to the app. Otherwise it waits with the newest first,
    // also while the app is closed.
    if (state.isAppInFront) push.deliver(message, true);
    else change({ notifications: [message, ...state.notifications] });
  }

  function openNotification(message: PushMessage): void {
    // Messages are compared as objects, so of two with the same content only the opened one goes.
    change({ notifications: state.notifications.filter((other) => other !== message) });
    enter();
    // Comes after enter, which may start a new run and with it a new push. Delivering earlier
    // would reach the old one.
    push.deliver(message, false);
  }

  function openLink(link: string): void {
    enter();
    app?.handleOpenURL?.(link);
  }

  function reinstall(): void {
    // Erased before start raises the run number, so the new run does not begin with the old data.
    // The platform and the other settings stay.
    eraseAppStorage(state.platform);
    start({ notifications: [], log: [], liveActivity: null });
  }

  function subscribe(listener: () => void): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }

  return {
    // A function, since a state handed out once would be out of date after the next change.
    getState: () => state,
    subscribe,
    install,
    finishBrowserPage: (url: string) => browser?.stop(url),
    setPlatform: (platform: PhonePlatform) => start({ platform }),
    setBiometrics: (hasBiometrics: boolean) => change({ hasBiometrics }),
    setNotifications: (allowsNotifications: boolean) => change({ allowsNotifications }),
    restart: () => start(),
    reinstall,
    leave,
    enter,
    closeApp,
    passTime,
    stayAway,
    pressBack,
    answerPrompt,
    dismissPrompt,
    receive,
    openNotification,
    openLink,
    setLiveActivityAnswer: (liveActivityAnswer: LiveActivityAnswer) =>
      change({ liveActivityAnswer }),
    setBackgroundRefresh: (backgroundRefresh: BackgroundRefresh) => change({ backgroundRefresh }),
    discardLiveActivity: () => liveActivity?.discard(),
    fetchInBackground: () => liveActivity?.fetch(),
  };
}
