import { beforeEach, expect, it, vi } from 'vitest';
import { createAppStore } from '~/state/core/createAppStore';
import { setItems } from '~/state/session/storage/persistedKeysSlice';
import { createRouteMatcher } from './matchRoute';
import type { PageEntry, PageModule, RouteHook, RouteNode } from './routeTypes';
import { createHookRunner } from './runHooks';

let told: string[] = [];

function makePage(name: string, work: () => Promise<void> = async () => {}): PageEntry {
  const tell = (kind: string) => () => async () => {
    told.push(`${kind} ${name}`);
    await work();
    told.push(`${kind} ${name} done`);
  };
  const module: PageModule = { Page: () => null, load: tell('load'), redirect: tell('redirect') };
  return { name, import: async () => module };
}

const load = (page: PageEntry, isForced = false): RouteHook => ({ kind: 'load', page, isForced });
const redirect = (page: PageEntry): RouteHook => ({ kind: 'redirect', page });

const child = makePage('child', () => Promise.reject(new Error('no answer')));
const rules = makePage('rules');
const login = makePage('login');
const table: readonly RouteNode[] = [
  {
    path: '/profiles/:profileId',
    hooks: [load(child)],
    children: [
      { path: '(/modal/:modal)', page: child },
      { path: '/rules(/modal/:modal)', page: rules, hooks: [redirect(rules), load(rules)] },
    ],
  },
  { path: '/login', page: login, hooks: [load(login, true)] },
];

function openApp({ isSignedIn }: { isSignedIn: boolean }) {
  const store = createAppStore();
  if (isSignedIn) store.dispatch(setItems({ accessToken: 'a', refreshToken: 'r' }));
  const matchRoute = createRouteMatcher(table);
  const runHooks = createHookRunner(store);
  return async (path: string) => {
    told = [];
    const match = matchRoute(path);
    if (match) runHooks(match);
    await new Promise((resolve) => setTimeout(resolve, 5));
    return told;
  };
}

beforeEach(() => {
  vi.stubGlobal('appShell', { platformId: 'android', plugins: {}, isReady: true });
  vi.stubGlobal('window', {});
});

it('loads from the outside in and redirects last, also when a load fails', async () => {
  const open = openApp({ isSignedIn: true });
  expect(await open('/profiles/5/rules')).toEqual([
    'load child',
    'load rules',
    'load rules done',
    'redirect rules',
    'redirect rules done',
  ]);
});

it('runs only what an address adds to the one before', async () => {
  const open = openApp({ isSignedIn: true });
  await open('/profiles/5');
  expect(await open('/profiles/5/modal/Help')).toEqual([]);
  expect(await open('/profiles/5/rules')).toContain('load rules');
  expect(await open('/profiles/5/rules/modal/Help')).toEqual([]);
  expect(await open('/profiles/6')).toEqual(['load child']);
});

it('loads nothing for a parent who is signed out, but what signing in needs', async () => {
  const open = openApp({ isSignedIn: false });
  expect(await open('/profiles/5/rules')).toEqual([]);
  expect(await open('/login')).toEqual(['load login', 'load login done']);
});
