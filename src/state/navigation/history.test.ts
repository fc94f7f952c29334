/*
 * Tests the route from a dispatched navigation request through the middleware and the history
 * library to the location in the store, and the selectors that read it. Most cases run on a memory
 * history, which needs no browser and moves at once, so each expectation can follow its dispatch
 * directly. One case leaves the store unbound to see the fallbacks.
 */
import { createMemoryHistory } from 'history';
import { expect, it } from 'vitest';
import { createAppStore } from '~/state/core/createAppStore';
import {
  bindHistoryToStore,
  createRouterMiddleware,
  goRoute,
  pushRoute,
  replaceRoute,
} from './history';
import { goBack } from './historyThunks';
import {
  getActiveNavSection,
  getCurrentLocation,
  getHistoryEntries,
  getHistoryKeys,
  getLastLocationPathname,
  getLocationPathname,
  getMenuLabelForPath,
  getPathnameWithoutModal,
  getProfileSectionForPath,
  getQueryParam,
} from './routingSelectors';

/**
 * The middleware and the binding must share one base history: the first performs the requests on
 * it, the second reports its changes to the store.
 */
function openApp() {
  const base = createMemoryHistory();
  const store = createAppStore({ middleware: [createRouterMiddleware(base)] });
  return { store, history: bindHistoryToStore(base, store) };
}

it('performs navigation requests and keeps the app’s own history', () => {
  const { store, history } = openApp();
  const seen: string[] = [];
  // Binding has already stored the first location "/", so this listener doesn't hear of it.
  history.listen(({ pathname }) => seen.push(pathname));
  const paths = () => getHistoryEntries(store.getState()).map(({ pathname }) => pathname);

  store.dispatch(pushRoute('/devices'));
  // The missing slash is added on the way to the history, and the space in the filter has to
  // survive encoding and parsing.
  store.dispatch(pushRoute({ pathname: 'profiles/12', query: { filter: 'a b', page: undefined } }));
  expect(paths()).toEqual(['/', '/devices', '/profiles/12']);
  expect(getQueryParam(store.getState(), 'filter')).toBe('a b');
  expect(getLastLocationPathname(store.getState())).toBe('/devices');

  // A replacement keeps the number of entries, so the page before is still "/devices". An empty
  // parameter reads as null.
  store.dispatch(replaceRoute('/profiles/12?filter='));
  expect(getQueryParam(store.getState(), 'filter')).toBeNull();
  expect(getLastLocationPathname(store.getState())).toBe('/devices');

  // Going back takes the later entry out of the store's list; going forward puts it in again.
  store.dispatch(goRoute(-1));
  expect(paths()).toEqual(['/', '/devices']);
  store.dispatch(goRoute(1));
  expect(paths()).toEqual(['/', '/devices', '/profiles/12']);
  expect(getHistoryKeys(store.getState())).toHaveLength(3);
  // Two pushes, one replacement, one step back and one forward make five calls. The replacement is
  // heard although only its query differs.
  expect(seen).toEqual(['/devices', '/profiles/12', '/profiles/12', '/devices', '/profiles/12']);
});

it('goes back to the page before, also where a modal was replaced by its page', () => {
  const { store } = openApp();
  const answerRequest = () => {
    store.dispatch(pushRoute('/profiles/12/modal/ExtraTimeModal'));
    store.dispatch(replaceRoute('/profiles/12'));
  };
  store.dispatch(pushRoute('/devices'));
  store.dispatch(pushRoute('/profiles/12'));
  answerRequest();
  answerRequest();
  // The paths are now "/", "/devices" and three times "/profiles/12". The last different one is at
  // index 1, so goBack moves by 1 + 1 - 5 = -3 entries.
  store.dispatch(goBack());
  expect(getLocationPathname(store.getState())).toBe('/devices');
});

it('reads "/" before there is a location', () => {
  const state = createAppStore().getState();
  expect(getCurrentLocation(state)).toEqual({ pathname: '/', key: null, query: {} });
  // Plain objects inherit "constructor", so a bare lookup in the empty query would find a function
  // instead of null.
  expect([getQueryParam(state, 'constructor'), getActiveNavSection(state)]).toEqual([
    null,
    'dashboard',
  ]);
});

// Each row holds a path, then its profile section, menu label and navigation section.
it.each([
  ['/', null, 'Your Family', 'dashboard'],
  ['/profiles/12', 'summary', 'Your Family', 'dashboard'],
  ['/profiles/12/modal/Help', 'summary', 'Your Family', 'dashboard'],
  ['/profiles/12/rules', 'rules', 'Your Family', 'rules'],
  ['/profiles/12/rules/locationRules', null, 'Your Family', 'rules'],
  ['/profiles/-1/rules', null, 'Your Family', 'rules'],
  ['/profiles/12/activity-timeline/modal/Help', 'activityTimeline', 'Your Family', 'timeline'],
  ['/profiles/12/school/timeline', 'studentActivityTimeline', 'Your Family', 'timeline'],
  ['/profiles/12/family-and-school', 'familyAndSchoolSummary', 'Your Family', 'dashboard'],
  ['/family-locator/5', null, 'Family Locator', 'dashboard'],
  ['/familyLocator/5/locations', null, 'Family Locator', 'dashboard'],
  ['/modal/LogoutModal', null, 'Help Center', 'dashboard'],
])('knows where %s belongs', (path, section, label, navSection) => {
  const { store } = openApp();
  // For "/" the app is already there, so the middleware replaces the entry instead of adding one.
  store.dispatch(pushRoute(path));
  const state = store.getState();
  expect(getLocationPathname(state)).toBe(path);
  expect(getProfileSectionForPath(state)).toBe(section);
  expect(getMenuLabelForPath(state)).toBe(label);
  expect(getActiveNavSection(state)).toBe(navSection);
  expect(getPathnameWithoutModal(state)).not.toContain('/modal');
});
