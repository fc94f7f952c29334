/*
 * Checks which hooks run for a series of addresses, and in what order. Fake pages write a line to
 * a shared list when a hook starts and another when it ends, and a small route table gives them
 * loads and redirects. Each test opens addresses through one runner, because what runs depends on
 * what the addresses before have left behind.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { createAppStore } from '~/state/core/createAppStore';
import { setItems } from '~/state/session/storage/persistedKeysSlice';
import { createRouteMatcher } from './matchRoute';
import type { PageLoads } from './pageLoads';
import type { PageEntry, PageModule, RouteHook, RouteNode } from './routeTypes';
import { createHookRunner } from './runHooks';

let told: string[] = [];
let loads: PageLoads;

function makePage(name: string, work: () => Promise<void> = async () => {}): PageEntry {
  // The three calls are the kind of hook, the hook with its parameters, and the thunk. A hook
  // whose work fails leaves its first line but no "done".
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

let isServiceDown = false;
let answer = Promise.resolve();
/**
 * Both variables are read when the hook runs, so a test can hold back or fail this load after the
 * table is built.
 */
const child = makePage('child', async () => {
  await answer;
  if (isServiceDown) throw new Error('no answer');
});
const rules = makePage('rules');
const login = makePage('login');
/**
 * The redirect of "rules" stands before its load on purpose: the runner, not the table, has to put
 * loads first.
 */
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

/**
 * Store and runner are made once and shared by all addresses that the returned function opens; a
 * new runner would know of no earlier runs.
 */
function openApp({ isSignedIn }: { isSignedIn: boolean }) {
  const store = createAppStore();
  if (isSignedIn) store.dispatch(setItems({ accessToken: 'a', refreshToken: 'r' }));
  const matchRoute = createRouteMatcher(table);
  const runHooks = createHookRunner(store);
  return async (path: string) => {
    const match = matchRoute(path);
    if (!match) throw new Error(`No route for ${path}`);
    told = [];
    loads = runHooks(match);
    return tellWhatRan();
  };
}

/**
 * Waits for the hooks to get as far as they can, then gives only the starts. The "done" lines stay
 * in the list itself.
 */
async function tellWhatRan(): Promise<readonly string[]> {
  await new Promise((resolve) => setTimeout(resolve, 5));
  return told.filter((line) => !line.endsWith('done'));
}

beforeEach(() => {
  isServiceDown = false;
  answer = Promise.resolve();
  vi.stubGlobal('appShell', { platformId: 'android', plugins: {}, isReady: true });
  vi.stubGlobal('window', {});
});

it('loads from the outside in and redirects last', async () => {
  const open = openApp({ isSignedIn: true });
  await open('/profiles/5/rules');
  // The "done" lines matter here: they show that each hook ends before the next one starts.
  expect(told).toEqual([
    'load child',
    'load child done',
    'load rules',
    'load rules done',
    'redirect rules',
    'redirect rules done',
  ]);
});

it('leaves a parent alone who has gone on before a page could lead elsewhere', async () => {
  const open = openApp({ isSignedIn: true });
  let bringAnswer = () => {};
  answer = new Promise((resolve) => (bringAnswer = resolve));
  expect(await open('/profiles/5/rules')).toEqual(['load child']);
  await open('/login');
  bringAnswer();
  // The load of "rules" was already queued behind the child's and still runs. Its redirect
  // doesn't, since the runs of "/login" have replaced those it belonged to.
  expect(await tellWhatRan()).toEqual(['load login', 'load rules']);
});

it('runs again what failed and what had to do without it, for the next address or on request', async () => {
  const open = openApp({ isSignedIn: true });
  const all = ['load child', 'load rules', 'redirect rules'];
  isServiceDown = true;
  expect(await open('/profiles/5/rules')).toEqual(all);
  // The modal changes no hook's key, so these run again only because the child's load failed and
  // the other two came after it.
  expect(await open('/profiles/5/rules/modal/Help')).toEqual(all);

  const listener = vi.fn();
  loads.subscribe(listener);
  expect(loads.hasFailed()).toBe(true);
  isServiceDown = false;
  told = [];
  loads.retry();
  // Checked before anything is awaited: new runs count as unbroken until they fail, and the retry
  // itself tells the listener once.
  expect([loads.hasFailed(), listener.mock.calls.length]).toEqual([false, 1]);
  expect(await tellWhatRan()).toEqual(all);
  expect(loads.hasFailed()).toBe(false);
  expect(await open('/profiles/5/rules')).toEqual([]);
});

it('runs only what an address adds to the one before', async () => {
  const open = openApp({ isSignedIn: true });
  await open('/profiles/5');
  expect(await open('/profiles/5/modal/Help')).toEqual([]);
  expect(await open('/profiles/5/rules')).toContain('load rules');
  expect(await open('/profiles/5/rules/modal/Help')).toEqual([]);
  // The key changes from "load|child|profileId=5" to "load|child|profileId=6", so the child's load
  // is new.
  expect(await open('/profiles/6')).toEqual(['load child']);
});

it('loads nothing for a parent who is signed out, but what signing in needs', async () => {
  const open = openApp({ isSignedIn: false });
  expect(await open('/profiles/5/rules')).toEqual([]);
  // This load is forced, which lets it through without tokens.
  expect(await open('/login')).toEqual(['load login']);
});
