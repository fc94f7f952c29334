/*
 * Checks both ways of loading features against a fake service: the thunk that a session start
 * awaits, and the epic that answers `requestFeatures`. Both end in the same reducer, whose merging
 * and status are read back through the selectors.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { Subject } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { api } from '~/api/client';
import { json } from '~/api/testService';
import type { EpicDependencies, StateStream } from '~/state/core/flow';
import { createTestStore } from '~/state/core/testStore';
import {
  areSocialMonitoringFeaturesNotAvailable,
  isAnyFeatureAvailable,
  SMART_ALERTS_FEATURES,
} from './featureRecord';
import { featuresEpic } from './featuresFlows';
import { canShowAppInsights, getFeature, getFeatures } from './featuresSelectors';
import { requestFeatures } from './featuresSlice';
import { loadFeatures } from './featuresThunks';

const FEATURES = 'GET v2/accounts/own/features';

function answer(statuses: Readonly<Record<string, string>>): Response {
  const features = Object.entries(statuses).map(([code, status]) => ({ uid: code, code, status }));
  return json({ features });
}

it('the account’s features load one by one over those that are known', async () => {
  // The handler reads this variable at each call, so assigning it anew changes what the service
  // answers next.
  let statuses: Record<string, string> = { app_insights: 'available', routines_block: 'available' };
  const { store, callsMade } = createTestStore({ [FEATURES]: () => answer(statuses) });
  expect(canShowAppInsights(store.getState())).toBe(false);

  await store.dispatch(loadFeatures());
  // Leaves out `routines_block` on purpose. The second answer must overwrite `app_insights` and
  // keep the other feature from the first.
  statuses = { app_insights: 'not_available' };
  await store.dispatch(loadFeatures());
  expect(callsMade()).toEqual([FEATURES, FEATURES]);
  expect(canShowAppInsights(store.getState())).toBe(false);
  expect(getFeature(store.getState(), 'routines_block')?.status).toBe('available');

  const features = getFeatures(store.getState());
  // The service never sent `social_monitoring`, and a missing feature counts as not available.
  expect(areSocialMonitoringFeaturesNotAvailable(features)).toBe(true);
  expect(isAnyFeatureAvailable(SMART_ALERTS_FEATURES.map((code) => features[code]))).toBe(false);
});

it('a screen that asks for fresh features is answered, and waits for nothing after a failure', async () => {
  // Wrapped in `() => respond()` below, so that the later assignment takes effect in a store that
  // already exists.
  let respond = () => json({}, 500);
  const { store } = createTestStore({ [FEATURES]: () => respond() });
  const action$ = new Subject<UnknownAction>();
  const dependencies = { api } as EpicDependencies;
  // The epic is run by hand here: the subject feeds it actions, and what it emits is dispatched to
  // the store.
  featuresEpic(action$, {} as StateStream, dependencies).subscribe((action) =>
    store.dispatch(action as UnknownAction),
  );
  // `dispatch` returns the action, so the reducer has handled it before the epic sees it, the
  // order that redux-observable keeps too.
  const request = () => action$.next(store.dispatch(requestFeatures()));

  request();
  expect(store.getState().features.status).toBe('LOADING');
  // After the 500 the status falls back to IDLE and the epic must still be listening. An error let
  // out of the inner stream would end it, and the second request would get no answer.
  await vi.waitFor(() => expect(store.getState().features.status).toBe('IDLE'));

  respond = () => answer({ ai_chatbot: 'available' });
  request();
  await vi.waitFor(() => expect(getFeature(store.getState(), 'ai_chatbot')).toBeDefined());
});
