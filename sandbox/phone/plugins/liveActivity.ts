/*
 * Plays the phone's side of two plugins, one for the lock screen and one for waking the app in the
 * background. The app calls the plugins, while the phone calls discard and fetch, which reach the
 * app through the listener and the function it has left here. There is room for one of each, and a
 * later one replaces the earlier. The host is asked for its answer at each call, so a changed
 * setting counts from the next call on.
 */
import type { BackgroundFetch, LiveActivity } from '~/platform/plugins';

export type LiveActivityContent = Parameters<LiveActivity['update']>[0];

/** What the phone answers when the app wants to show something on the lock screen. */
export const LIVE_ACTIVITY_ANSWERS = [
  'shown',
  'START_FAILED',
  'START_FAILED_VISIBILITY',
  'START_FAILED_DENIED',
  'START_FAILED_UNENTITLED',
  'START_FAILED_UNSUPPORTED',
  'UNSUPPORTED',
] as const;
export type LiveActivityAnswer = (typeof LIVE_ACTIVITY_ANSWERS)[number];

/** By the number that the phone gives for them. */
export const BACKGROUND_REFRESH = ['restricted', 'denied', 'available'] as const;
export type BackgroundRefresh = (typeof BACKGROUND_REFRESH)[number];

interface LiveActivityHost {
  readonly getAnswer: () => LiveActivityAnswer;
  readonly getBackgroundRefresh: () => BackgroundRefresh;
  readonly show: (content: LiveActivityContent | null) => void;
  readonly log: (plugin: string, text: string) => void;
}

/** What an iPhone shows on its lock screen for the app, and how it wakes the app for it. */
export function createLiveActivity(host: LiveActivityHost) {
  const { log } = host;
  let tellAction: Parameters<NonNullable<LiveActivity['addEventListener']>>[0] = () => {};
  let wakeApp: ((taskId: string) => void) | null = null;
  let tasks = 0;

  const BrevantaLiveActivityOnboarding: LiveActivity = {
    update(content) {
      const answer = host.getAnswer();
      // Logged before the answer is acted on, so refused updates show up in the log too.
      log('Live activity', `${content.title}: ${content.subtitle} (${answer})`);
      // The phone fails with a bare code.
      if (answer !== 'shown') return Promise.reject(answer);
      host.show(content);
      return Promise.resolve('updated');
    },
    end() {
      log('Live activity', 'end');
      host.show(null);
      return Promise.resolve('ended');
    },
    addEventListener: (listener) => void (tellAction = listener),
  };

  // The status is the place in the list: restricted is 0, denied 1 and available 2. Changing the
  // order of BACKGROUND_REFRESH would change what the app is told.
  const readStatus = () => BACKGROUND_REFRESH.indexOf(host.getBackgroundRefresh());
  const BackgroundFetch: BackgroundFetch = {
    statusRestricted: BACKGROUND_REFRESH.indexOf('restricted'),
    statusDenied: BACKGROUND_REFRESH.indexOf('denied'),
    configure({ minimumFetchInterval }, onFetch) {
      log('Background', `wake the app every ${minimumFetchInterval} minutes`);
      // A refusal rejects with 0 or 1 and leaves a function from an earlier configure in place.
      if (host.getBackgroundRefresh() !== 'available') return Promise.reject(readStatus());
      wakeApp = onFetch;
      return Promise.resolve(readStatus());
    },
    finish: (taskId) => log('Background', `${taskId} is done`),
    stop() {
      wakeApp = null;
      log('Background', 'no longer wake the app');
      return Promise.resolve();
    },
    status: () => Promise.resolve(readStatus()),
  };

  return {
    plugins: { BrevantaLiveActivityOnboarding, BackgroundFetch },
    discard(): void {
      // Empties the lock screen without going through end, so the app learns of it only by the
      // event that follows.
      host.show(null);
      tellAction({ type: 'discard' });
    },
    fetch(): void {
      // Counts even when nobody is woken: if the first fetch finds no function, the next one that
      // does hands over "task 2".
      tasks += 1;
      if (wakeApp) wakeApp(`task ${tasks}`);
      else log('Background', 'the app has not asked to be woken');
    },
  };
}

export type LiveActivityOfPhone = ReturnType<typeof createLiveActivity>;
