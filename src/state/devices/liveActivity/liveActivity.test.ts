import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { ProfilePayload } from '~/api/payloads/profiles';
import { trackLiveActivityShown } from '~/observers/helpers/liveActivity';
import {
  countOnboardingBackgroundTaskStatus,
  countOnboardingStartFailed,
} from '~/observers/telemetry/liveActivityErrors';
import { installReporter } from '~/platform/report';
import { receiveAccount } from '~/state/account/accountSlice';
import { createStoreWithFlows } from '~/state/core/testStore';
import { receiveProfiles } from '~/state/profiles/profilesSlice';
import {
  initialDataLoadFinished,
  setIsLoggingOut,
  setOpenedFromBackground,
  setSentToBackground,
} from '~/state/session/appSlice';
import { onboardingLiveActivityEpic } from './liveActivityFlows';
import { getOnboardingLiveActivityLastUpdateAt } from './liveActivitySelectors';

vi.mock('~/observers/helpers/liveActivity', () => ({ trackLiveActivityShown: vi.fn() }));
vi.mock('~/observers/telemetry/liveActivityErrors', () => ({
  countLiveActivityError: vi.fn(),
  countOnboardingBackgroundTaskStatus: vi.fn(),
  countOnboardingStartFailed: vi.fn(),
}));

const HOUR = 60 * 60 * 1000;
const START = Date.parse('2026-12-25T10:00:00Z');

const activity = { update: vi.fn(), end: vi.fn() };
const fetcher = {
  configure: vi.fn(),
  stop: vi.fn(),
  finish: vi.fn(),
  status: vi.fn(),
  statusRestricted: 0,
  statusDenied: 1,
};
const reportError = vi.fn();

function child(id: number, name: string, device_ids: number[] = []): ProfilePayload {
  return { id, name, device_ids, device_count: device_ids.length } as unknown as ProfilePayload;
}

const NEW_FAMILY = [child(5, 'Zoe'), child(6, 'Ann')];
const settle = () => new Promise((resolve) => setTimeout(resolve, 10));

async function openApp(platformId = 'ios', children = NEW_FAMILY) {
  const plugins = { BrevantaLiveActivityOnboarding: activity, BackgroundFetch: fetcher };
  vi.stubGlobal('appShell', { platformId, plugins, isReady: true });
  const store = createStoreWithFlows([onboardingLiveActivityEpic]);
  store.dispatch(receiveAccount({ created: '2026-12-25 09:00:00' }));
  store.dispatch(receiveProfiles(children));
  store.dispatch(initialDataLoadFinished());
  await vi.dynamicImportSettled();
  await settle();
  return {
    store,
    getLastUpdate: () => getOnboardingLiveActivityLastUpdateAt(store.getState()),
    comeBack: async (hours: number) => {
      vi.setSystemTime(START + hours * HOUR);
      store.dispatch(setOpenedFromBackground(true));
      await settle();
    },
  };
}

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: START });
  vi.clearAllMocks();
  activity.update.mockResolvedValue('updated');
  activity.end.mockResolvedValue('ended');
  fetcher.configure.mockResolvedValue(2);
  fetcher.stop.mockResolvedValue(undefined);
  installReporter({ reportError, addBreadcrumb: () => {} });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('tells a new family what is missing, at most every six hours', async () => {
  const { store, getLastUpdate, comeBack } = await openApp();
  expect(activity.update).toHaveBeenCalledExactlyOnceWith({
    title: '💛 One more step to finish',
    subtitle: "Install the Kids app on Zoe's device",
    progress: 0.77,
  });
  expect(trackLiveActivityShown).toHaveBeenLastCalledWith(5, 'parents_app');
  expect(getLastUpdate()).toBe(START);

  store.dispatch(setSentToBackground(true));
  await comeBack(6);
  expect(activity.update).toHaveBeenCalledTimes(1);

  vi.setSystemTime(START + 7 * HOUR);
  fetcher.configure.mock.lastCall?.[1]('task');
  await settle();
  expect(trackLiveActivityShown).toHaveBeenLastCalledWith(5, 'background_task');
  expect(fetcher.finish).toHaveBeenCalledExactlyOnceWith('task');
  expect(getLastUpdate()).toBe(START + 7 * HOUR);
});

it.each([
  ['on Android', 'android', NEW_FAMILY, 0],
  ['once a device is protected', 'ios', [...NEW_FAMILY, child(7, 'Ben', [30])], 1],
])('shows nothing %s', async (_when, platformId, children, stops) => {
  await openApp(platformId, children);
  expect(activity.update).not.toHaveBeenCalled();
  expect(activity.end).not.toHaveBeenCalled();
  expect(fetcher.configure).not.toHaveBeenCalled();
  expect(fetcher.stop).toHaveBeenCalledTimes(stops);
});

it('counts a refusal of the phone, reports it to nobody, and tries again', async () => {
  activity.update.mockRejectedValueOnce('START_FAILED_DENIED');
  fetcher.configure.mockRejectedValueOnce(1);
  const { getLastUpdate, comeBack } = await openApp();
  expect(countOnboardingStartFailed).toHaveBeenCalledExactlyOnceWith({ reason: 'denied' });
  expect(countOnboardingBackgroundTaskStatus).toHaveBeenCalledExactlyOnceWith({ status: 'denied' });
  expect(reportError).not.toHaveBeenCalled();
  expect(getLastUpdate()).toBeNull();

  await comeBack(0);
  expect(getLastUpdate()).toBe(START);
});

it('ends after three days, tries again when that fails, and lets the phone sleep', async () => {
  const { getLastUpdate, comeBack } = await openApp();
  activity.end.mockRejectedValueOnce('no answer');
  await comeBack(72);
  expect(reportError).toHaveBeenCalledTimes(1);
  expect(getLastUpdate()).toBe(START);

  fetcher.configure.mock.lastCall?.[1]('task');
  await settle();
  expect(activity.end).toHaveBeenCalledTimes(2);
  expect(getLastUpdate()).toBeNull();
  expect(fetcher.stop).toHaveBeenCalledTimes(1);
  expect(fetcher.finish).toHaveBeenCalledExactlyOnceWith('task');
});

it("takes the child's name off the lock screen when the parent signs out", async () => {
  const { store } = await openApp();
  store.dispatch(setIsLoggingOut());
  await settle();
  expect(activity.end).toHaveBeenCalledTimes(1);
});
