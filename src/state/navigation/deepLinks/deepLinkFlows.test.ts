import { createEpicMiddleware } from 'redux-observable';
import { createMemoryHistory } from 'history';
import { beforeEach, expect, it, vi } from 'vitest';
import { tenant } from '~/config/tenant';
import { createAppStore } from '~/state/core/createAppStore';
import { combineFlows, type EpicDependencies } from '~/state/core/flow';
import { clearState } from '~/state/core/clearState';
import type { RootState } from '~/state/core/rootState';
import { closeDrawer, getDrawerHistory } from '~/state/navigation/drawerSlice';
import {
  bindHistoryToStore,
  createRouterMiddleware,
  pushRoute,
  replaceRoute,
} from '~/state/navigation/history';
import { getCurrentLocation } from '~/state/navigation/routingSelectors';
import { initialDataLoadFinished, initialDataLoadStarted } from '~/state/session/appSlice';
import { setItem, setItems } from '~/state/session/storage/persistedKeysSlice';
import { deepLinkReceived } from './deepLink';
import { deepLinkFlows } from './deepLinkFlows';

const SHORT_LINK = `${tenant.tenant.common.dashboard.short_url}/x?redirect_url=`;
const OWN_PAGE = `${tenant.tenant.parents_app.parents_app_link}/#`;
const SIGNED_IN = { accessToken: 'a', refreshToken: 'r' };
const open = vi.fn();

function toShortLink(target: string): string {
  return SHORT_LINK + encodeURIComponent(encodeURIComponent(target));
}

function openApp() {
  const history = createMemoryHistory();
  const flows = createEpicMiddleware<unknown, unknown, RootState, EpicDependencies>({
    dependencies: {} as EpicDependencies,
  });
  const store = createAppStore({ middleware: [createRouterMiddleware(history), flows] });
  bindHistoryToStore(history, store);
  flows.run(combineFlows(...deepLinkFlows) as unknown as Parameters<typeof flows.run>[0]);
  store.dispatch(setItems({ ...SIGNED_IN, parentAppStandaloneConfirmed: 'true' }));
  const settle = () => new Promise((resolve) => setTimeout(resolve, 5));
  return {
    store,
    getPath: async () => {
      await settle();
      return getCurrentLocation(store.getState()).pathname;
    },
    getDrawers: () => getDrawerHistory(store.getState()),
  };
}

beforeEach(() => {
  open.mockClear();
  const plugins = { InAppBrowser: { open } };
  vi.stubGlobal('appShell', { platformId: 'android', plugins, isReady: true });
});

it.each([
  ['family://profiles/5/rules', '/profiles/5/rules', undefined],
  ['https://app.example/#/profiles/5', '/profiles/5', undefined],
  [toShortLink(`${OWN_PAGE}/devices`), '/devices', undefined],
  [toShortLink('https://news.example/'), '/', 'https://news.example/'],
  [toShortLink('javascript:alert(1)'), '/', undefined],
  [`https://evil.example/?x=${SHORT_LINK}https://evil.example#/devices`, '/devices', undefined],
  ['family://x?flow=school-onboarding', '/onboarding-schools/link-students', undefined],
  ['no link at all', '/', undefined],
])('leads from %s to %s', async (link, path, outside) => {
  const { store, getPath } = openApp();
  store.dispatch(initialDataLoadFinished());
  store.dispatch(deepLinkReceived(link));
  expect(await getPath()).toBe(path);
  expect(open.mock.calls[0]?.[0]).toBe(outside);
});

it('keeps a link until the data is there, and follows it once', async () => {
  const { store, getPath } = openApp();
  store.dispatch(deepLinkReceived('family://devices'));
  store.dispatch(deepLinkReceived('family://profiles/5'));
  expect(await getPath()).toBe('/');
  store.dispatch(initialDataLoadFinished());
  expect(await getPath()).toBe('/profiles/5');

  store.dispatch(replaceRoute('/'));
  store.dispatch(initialDataLoadFinished());
  expect(await getPath()).toBe('/');
});

it('keeps a link for who signs in, until they have said that the phone is theirs', async () => {
  const { store, getPath } = openApp();
  store.dispatch(clearState({}));
  store.dispatch(initialDataLoadFinished());
  store.dispatch(deepLinkReceived('family://profiles/5'));
  expect(await getPath()).toBe('/');
  store.dispatch(setItems(SIGNED_IN));
  store.dispatch(initialDataLoadFinished());
  expect(await getPath()).toBe('/');
  store.dispatch(setItem('parentAppStandaloneConfirmed', true));
  expect(await getPath()).toBe('/profiles/5');
});

it('forgets the link of a parent who has signed out', async () => {
  const { store, getPath } = openApp();
  store.dispatch(deepLinkReceived('family://profiles/5'));
  store.dispatch(clearState({}));
  store.dispatch(setItems({ accessToken: 'b', refreshToken: 'r' }));
  store.dispatch(initialDataLoadFinished());
  expect(await getPath()).toBe('/');
});

it('opens the drawer that an address names, without its parameters in the address', () => {
  const { store, getDrawers } = openApp();
  store.dispatch(initialDataLoadFinished());
  store.dispatch(
    pushRoute(
      '/devices?drawer=EditProfile&profileId=5&drw_origin=push&accessToken=secret&drw_name=Call&iconUrl=x',
    ),
  );
  expect(getDrawers()).toEqual([
    { drawer: 'EditProfile', params: { profileId: '5', origin: 'push' }, showBackButton: true },
  ]);
  expect(getCurrentLocation(store.getState())).toMatchObject({ pathname: '/devices', query: {} });

  store.dispatch(closeDrawer());
  store.dispatch(initialDataLoadStarted());
  store.dispatch(pushRoute('/?drawer=AddProfile'));
  store.dispatch(pushRoute('/?drawer=MessageAlertDetails'));
  expect(getDrawers()).toEqual([]);
  store.dispatch(initialDataLoadFinished());
  expect(getDrawers().map(({ drawer }) => drawer)).toEqual([
    'NotificationsCenter',
    'MessageAlertDetails',
  ]);
});

it.each(['constructor', 'AccountSecurityEmailAuthentication', 'DebugAlertResources', ''])(
  'opens nothing for the drawer "%s"',
  (name) => {
    const { store, getDrawers } = openApp();
    store.dispatch(initialDataLoadFinished());
    store.dispatch(pushRoute(`/?drawer=${name}`));
    expect(getDrawers()).toEqual([]);
  },
);
