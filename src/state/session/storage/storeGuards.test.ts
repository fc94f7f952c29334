/*
 * Runs real stores against a storage held in a map and a stubbed app shell, to pin down two guards
 * on the session. The first group checks that the persisted keys and local storage stay in step
 * through writing, clearing, adopting and failure. The second checks when the app lock holds, when
 * it falls due and what it keeps from happening. Each test dispatches actions and then looks at
 * the state, the map or both.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { installReporter } from '~/platform/report';
import { installTestStorage } from '~/platform/testStorage';
import { createAppStore } from '~/state/core/createAppStore';
import { clearState } from '~/state/core/clearState';
import { getDrawerHistory, openDrawer } from '~/state/navigation/drawerSlice';
import { routerLocationChanged } from '~/state/navigation/history';
import type { RouterLocation } from '~/state/navigation/history';
import { getLocationPathname, getLoginRedirectLocation } from '~/state/navigation/routingSelectors';
import { appLockGuardMiddleware } from '~/state/session/lock/appLockGuard';
import { markAppLocked } from '~/state/session/lock/appLockThunks';
import { checkBiometricLogin } from '~/state/session/lock/unlockThunks';
import { isAppLocked, shouldLockApp } from '~/state/session/appSelectors';
import {
  clearPersistedKeys,
  getPersistentStorageItem,
  loadPersistedKeys,
  persistedKeysMiddleware,
  removeItem,
  setItem,
  setItemsIfNotExist,
} from './persistedKeysSlice';
import { adoptEarlyKeys } from './persistedKeysStorage';

let stored: Map<string, string>;

beforeEach(() => {
  stored = installTestStorage();
});

// A stubbed shell or storage, or a clock standing still, would otherwise carry over into the next
// test.
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

describe('the persisted keys', () => {
  const openStore = () => createAppStore({ middleware: [persistedKeysMiddleware] });

  // Loading alone leaves the map empty. The first write then puts down the blank keys too, which
  // is why track is '' at the end although nobody set it, while the removed token has no entry at
  // all. The number 5 comes back as the text "5".
  it('are written through, tokens only while there are any', () => {
    const { dispatch, getState } = openStore();
    dispatch(loadPersistedKeys());
    expect(stored.size).toBe(0);
    dispatch(setItem('accessToken', 'one'));
    dispatch(setItemsIfNotExist({ accessToken: 'two', refreshToken: 'r' }));
    dispatch(setItem('parentDeviceId', 5));
    expect(getPersistentStorageItem(getState(), 'accessToken')).toBe('one');
    expect([stored.get('refreshToken'), stored.get('parentDeviceId')]).toEqual(['r', '5']);
    dispatch(removeItem('accessToken'));
    expect([stored.has('accessToken'), stored.get('track')]).toEqual([false, '']);
  });

  // Both clearing actions must behave alike, each with a new store over the same map. The foreign
  // key shows that the storage is emptied as a whole, beyond the keys known here.
  it('leave only the pending sign-on and the closed banner behind when cleared', () => {
    for (const clear of [clearPersistedKeys(), clearState({})]) {
      const { dispatch } = openStore();
      stored.set('foreign', 'x');
      dispatch(setItem('accessToken', 'one'));
      dispatch(setItem('state', 'pending'));
      dispatch(setItem('userClosedSmartAppBanner', 'true'));
      dispatch(clear);
      expect([...stored]).toEqual([
        ['state', 'pending'],
        ['userClosedSmartAppBanner', 'true'],
      ]);
    }
  });

  // access_token is copied because its new key is missing; refresh_token is passed over because
  // refreshToken already holds "kept".
  it('take over what an early version stored, and never replace anything', () => {
    stored.set('access_token', 'early').set('refresh_token', 'early').set('refreshToken', 'kept');
    adoptEarlyKeys();
    expect([stored.get('accessToken'), stored.get('refreshToken')]).toEqual(['early', 'kept']);
  });

  it('stay in memory when storage fails', () => {
    // Any call on the undefined storage throws inside the storage wrapper, which catches it. The
    // write is lost, the later load has no payload, and "beta" stays in the state.
    vi.stubGlobal('localStorage', undefined);
    const { dispatch, getState } = openStore();
    dispatch(setItem('track', 'beta'));
    dispatch(loadPersistedKeys());
    expect(getPersistentStorageItem(getState(), 'track')).toBe('beta');
  });
});

describe('a locked app', () => {
  const locationAt = (pathname: string): RouterLocation => ({
    pathname,
    search: '',
    query: {},
    key: pathname,
    action: 'PUSH',
  });

  // Locks the app, enters the lock screen, and then tries to leave it by a route and by a drawer.
  // The returned state shows which of the two got through.
  function openLocked(platformId: string) {
    vi.stubGlobal('appShell', { platformId, plugins: {}, isReady: true });
    const store = createAppStore({ middleware: [appLockGuardMiddleware] });
    // Persisted values are plain texts, so the lock travels as JSON.
    store.dispatch(setItem('lockState', JSON.stringify({ state: 'locked', timestamp: 1 })));
    store.dispatch(routerLocationChanged(locationAt('/lockScreen')));
    store.dispatch(routerLocationChanged(locationAt('/profiles/12')));
    store.dispatch(openDrawer({ drawer: 'EditProfile' }));
    return store.getState();
  }

  // The refused route is kept as the place to go to after unlocking, whereas the refused drawer
  // leaves no trace in the history.
  it('stays on its lock screen and remembers the way', () => {
    const state = openLocked('android');
    expect(getLocationPathname(state)).toBe('/lockScreen');
    expect(getLoginRedirectLocation(state)?.pathname).toBe('/profiles/12');
    expect(getDrawerHistory(state)).toEqual([]);
  });

  it('asks again after more than 30 whole seconds, and when the clock was set back', () => {
    vi.stubGlobal('appShell', { platformId: 'ios', plugins: {}, isReady: true });
    // With the clock standing still, the age of each timestamp is exact to the millisecond.
    vi.useFakeTimers({ now: Date.UTC(2026, 0, 31) });
    const isDueAfter = (ms: number) => {
      const { dispatch, getState } = createAppStore();
      const lockState = { state: 'unlocked', timestamp: Date.now() - ms };
      dispatch(setItem('lockState', JSON.stringify(lockState)));
      return shouldLockApp(getState());
    };
    // 30,999 ms are 30 whole seconds and not yet more than 30, while 31,000 ms make 31. An age of
    // -60,000 puts the timestamp a minute into the future, as after setting the clock back.
    expect([0, 30_999, 31_000, -60_000].map(isDueAfter)).toEqual([false, false, true, true]);
  });

  // Only -108 equals the plugin's dismissedCode, so the two rows cover a dismissal and another
  // failure.
  it.each([
    ['is dismissed', -108],
    ['knows nobody', -102],
  ])('stays locked when the question for a finger %s', async (_what, code) => {
    installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() });
    const prompt = vi.fn().mockRejectedValue({ code });
    const Biometrics = { dismissedCode: -108, isAvailable: async () => true, prompt };
    vi.stubGlobal('appShell', { platformId: 'ios', plugins: { Biometrics }, isReady: true });
    const { dispatch, getState } = createAppStore();
    dispatch(markAppLocked());
    await dispatch(checkBiometricLogin());
    // Without this the test would also pass if the question had never been asked.
    expect(prompt).toHaveBeenCalled();
    expect(isAppLocked(getState())).toBe(true);
  });

  // The same steps as on the phone, but here the route change goes through.
  it('is no such thing in a browser', () => {
    expect(getLocationPathname(openLocked('browser'))).toBe('/profiles/12');
  });
});
