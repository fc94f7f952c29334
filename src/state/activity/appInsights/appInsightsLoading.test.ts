/*
 * Checks where the insights of an app come from and how the store deals with answers that are
 * late, empty or outdated. The first test calls the choosing function alone; the others dispatch
 * the thunks against a test service and read the outcome through the selectors. Timing matters in
 * them: a request is left open on purpose while another action changes what the state is about.
 */
import { expect, it } from 'vitest';
import { json } from '~/api/testService';
import { createTestStore } from '~/state/core/testStore';
import { openDrawer } from '~/state/navigation/drawerSlice';
import {
  findSearchedAppInsights,
  getAppInsightsForApp,
  getAppInsightsStatus,
} from './appInsightsSelectors';
import { chooseAppInsightsSource } from './appInsightsSource';
import { fetchAppInsights, fetchSearchAppInsights } from './appInsightsThunks';

const INSIGHTS = 'GET v2/installed-apps/accounts/own/profiles/emma/app-insights';

/**
 * An app with one identifier and a search not yet begun, which by itself leads to the search. Each
 * row of the table overrides only the facts it names.
 */
const known = {
  appIdentifiers: ['com.game'],
  hasReview: undefined,
  searchStatus: 'idle',
  hasSearchResult: false,
} as const;

it.each([
  [{ packageName: 'com.game', signatureId: '1' }, 'appInsights'],
  [{ signatureId: '1' }, 'searchAppInsights'],
  [{ searchStatus: 'success', hasSearchResult: true }, 'searchAppInsights'],
  [{ searchStatus: 'success', signatureId: '1' }, 'openSignatureDrawer'],
  [{ searchStatus: 'error', signatureId: '1', hasReview: true }, 'openSignatureDrawer'],
  [{ searchStatus: 'success', signatureId: '1', hasReview: false }, 'closeDrawer'],
  [{ searchStatus: 'error' }, 'closeDrawer'],
  [{ appIdentifiers: [], signatureId: '1' }, 'openSignatureDrawer'],
] as const)('with %j, insights come from: %s', (facts, source) => {
  expect(chooseAppInsightsSource({ ...known, ...facts })).toBe(source);
});

it('lets a late answer about one app say nothing about the next', async () => {
  // Holds the resolvers of the open requests in order of arrival, so that the test decides when
  // each is answered.
  const answers: ((response: Response) => void)[] = [];
  const { store } = createTestStore({
    [INSIGHTS]: () => new Promise<Response>((resolve) => void answers.push(resolve)),
  });
  const open = (packageName: string) =>
    store.dispatch(fetchAppInsights({ profileUid: 'emma', packageName, platform: '2' }));
  const loadings = [open('com.chat'), open('com.game')];
  // Both requests have to reach the service before either is answered; otherwise answers[1] might
  // not exist yet.
  await expect.poll(() => answers.length).toBe(2);

  // The failure concerns com.chat, while com.game is what was asked for last. The status must stay
  // 'loading' and not turn to 'error'.
  answers[0]?.(json({ error: 'gone' }, 404));
  await loadings[0];
  expect(getAppInsightsStatus(store.getState())).toBe('loading');

  answers[1]?.(json({ pretty_name: 'Game' }));
  await loadings[1];
  expect(getAppInsightsStatus(store.getState())).toBe('success');
  // The answer names no package, yet the record is found under the one that was requested.
  expect(getAppInsightsForApp(store.getState(), 'emma', 'com.game')?.prettyName).toBe('Game');
});

it('does not take an empty answer for an app without features', async () => {
  // Handed out one per request: first the empty answer, then a real one. The second opening shows
  // that the error doesn't stop a new attempt for the same app.
  const answers = [{}, { pretty_name: 'Game' }];
  const { store } = createTestStore({ [INSIGHTS]: () => json(answers.shift()) });
  const open = () =>
    store.dispatch(
      fetchAppInsights({ profileUid: 'emma', packageName: 'com.game', platform: '2' }),
    );
  await open();
  expect(getAppInsightsStatus(store.getState())).toBe('error');
  await open();
  expect(getAppInsightsStatus(store.getState())).toBe('success');
});

it('searches anew with every opening, and keeps the name that the page showed', async () => {
  const { store } = createTestStore({
    [`${INSIGHTS}/search`]: {
      app_insights: [{ package_name: 'com.game', pretty_name: 'Game', file_icon_url: 'own.svg' }],
    },
  });
  // The service calls the app 'Game' but the page showed 'Game at school', and the latter has to
  // survive the answer.
  const search = () =>
    store.dispatch(
      fetchSearchAppInsights({
        profileUid: 'emma',
        prettyName: 'Game at school',
        appIdentifiers: ['com.none', 'com.game'],
      }),
    );
  // The service knows nothing of com.none, so the lookup has to go on to com.game.
  const find = () =>
    findSearchedAppInsights(store.getState(), 'emma', ['com.none', 'com.game'])?.prettyName;

  // Not awaited yet: the drawer opens while this search is under way and resets its state. The
  // answer that follows may neither change the status nor leave a record.
  const outdated = search();
  store.dispatch(openDrawer({ drawer: 'AppInsights' }));
  await outdated;
  expect([store.getState().searchAppInsights.status, find()]).toEqual(['idle', undefined]);

  await search();
  expect([store.getState().searchAppInsights.status, find()]).toEqual([
    'success',
    'Game at school',
  ]);
});
