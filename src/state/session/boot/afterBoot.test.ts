import { createMemoryHistory } from 'history';
import { beforeEach, expect, it, vi } from 'vitest';
import { parseLaunchQuery } from '~/config/launchQuery';
import { createAppStore } from '~/state/core/createAppStore';
import { bindHistoryToStore, createRouterMiddleware, pushRoute } from '~/state/navigation/history';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
import { setItem, setItems } from '~/state/session/storage/persistedKeysSlice';
import { askForStandaloneConfirmation, redirectAfterBoot } from './afterBootThunks';

const QUESTION = '/parents-app-standalone-confirmation';
const PLAIN_LAUNCH = parseLaunchQuery('');

function openPhone(path: string) {
  const history = createMemoryHistory();
  const store = createAppStore({ middleware: [createRouterMiddleware(history)] });
  bindHistoryToStore(history, store);
  store.dispatch(pushRoute(path));
  return { store, getPath: () => getLocationPathname(store.getState()) };
}

beforeEach(() => {
  vi.stubGlobal('appShell', { platformId: 'android', plugins: {}, isReady: true });
  vi.stubGlobal('window', { location: { search: '' } });
});

it('keeps a signed-in parent at the question whose phone it is, until it is answered', () => {
  const { store, getPath } = openPhone('/devices');
  store.dispatch(askForStandaloneConfirmation(PLAIN_LAUNCH));
  expect(getPath()).toBe('/devices');

  store.dispatch(setItems({ accessToken: 'a', refreshToken: 'r' }));
  store.dispatch(askForStandaloneConfirmation(PLAIN_LAUNCH));
  expect(getPath()).toBe(QUESTION);
  store.dispatch(pushRoute('/parents-app-standalone-wrong-app'));
  store.dispatch(askForStandaloneConfirmation(PLAIN_LAUNCH));
  expect(getPath()).toBe('/parents-app-standalone-wrong-app');

  store.dispatch(setItem('parentAppStandaloneConfirmed', true));
  store.dispatch(redirectAfterBoot(PLAIN_LAUNCH));
  expect(getPath()).toBe('/');
});

it('leads into the onboarding of a school before anything else', () => {
  const { store, getPath } = openPhone('/');
  store.dispatch(redirectAfterBoot(parseLaunchQuery('?flow=school-onboarding')));
  expect(getPath()).toBe('/onboarding-schools/link-students');
});
