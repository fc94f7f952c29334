import { expect, it } from 'vitest';
import { api } from '~/api/client';
import { installTestService, json } from '~/api/testService';
import { EVENT_TYPE } from '~/config/codes/events';
import { EventRecord } from '~/state/activity/timeline/eventRecord';
import { createAppStore } from '~/state/core/createAppStore';
import {
  getUrlDetailsByEventKey,
  hasUrlDetailsFailed,
  isUrlDetailsFetching,
} from './urlDetailsSlice';
import { fetchUrlDetails } from './urlDetailsThunks';

const EVENTS = {
  web: EventRecord.create({ key: 'web', type: EVENT_TYPE.Web, pages: 3 }),
  videos: EventRecord.create({ key: 'videos', type: EVENT_TYPE.Youtube, pages: 2 }),
  uncounted: EventRecord.create({ key: 'uncounted', type: EVENT_TYPE.Web }),
  blocked: EventRecord.create({ key: 'blocked', type: EVENT_TYPE.Web, pages: 0 }),
  network: EventRecord.create({ key: 'network', type: EVENT_TYPE.SafeNetworkEnablingProtection }),
};

function createStore() {
  const answers: ((response: Response) => void)[] = [];
  const requests = installTestService(
    () => new Promise<Response>((resolve) => void answers.push(resolve)),
  );
  api.clearCache();
  api.setAccountId(7);
  api.setGlobals({
    tokens: { accessToken: 'access', refreshToken: 'refresh' },
    clientCredentials: { client_id: 'id', client_secret: 'secret' },
  });
  const store = createAppStore();
  store.dispatch({ type: 'EVENTS', payload: { records: { events: EVENTS } } });
  return {
    store,
    answers,
    requests,
    load: (key: string) => store.dispatch(fetchUrlDetails(1, key)),
  };
}

it('asks for videos only where the child watched videos, and never about a safe network', async () => {
  const { answers, requests, load } = createStore();
  void load('web');
  void load('videos');
  await load('network');
  await expect(load('gone')).rejects.toThrow('Event with key gone not present in state');
  await expect.poll(() => answers.length).toBe(2);
  expect(requests.map(({ url }) => Object.fromEntries(new URL(url).searchParams))).toEqual([
    { key: 'web', limit: '3' },
    { key: 'videos', limit: '2', beta: 'true', search_engine: 'youtube' },
  ]);
});

it.each(['uncounted', 'blocked'])('sets no limit for a visit without pages: %s', async (key) => {
  const { requests, load } = createStore();
  void load(key);
  await expect.poll(() => requests.map(({ url }) => new URL(url).search)).toEqual([`?key=${key}`]);
});

it('keeps the details of two events apart, however late they come', async () => {
  const { store, answers, load } = createStore();
  const first = load('web');
  const second = load('videos');
  await expect.poll(() => answers.length).toBe(2);

  answers[0]?.(json({ key: null, screenshot: 'web.png' }));
  await first;
  expect(isUrlDetailsFetching(store.getState())).toBe(true);
  expect(getUrlDetailsByEventKey(store.getState(), 'web')?.screenshot).toBe('web.png');

  answers[1]?.(json({}, 500));
  await expect(second).rejects.toThrow();
  const hasFailed = (key: string) => hasUrlDetailsFailed(store.getState(), key);
  expect([hasFailed('videos'), hasFailed('web')]).toEqual([true, false]);
});
