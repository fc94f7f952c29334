import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  ApiCache,
  CACHE_TTL_0,
  CACHE_TTL_3S,
  CACHE_TTL_60S,
  cacheForever,
  keepFreshUntil,
} from './cache';

let answers = 0;
const get = vi.fn((_params?: object): Promise<number> => Promise.resolve((answers += 1)));

beforeEach(() => {
  vi.useFakeTimers();
  answers = 0;
  get.mockClear();
});

afterEach(() => {
  vi.useRealTimers();
});

test('calls with the same arguments share an answer for as long as it is fresh', async () => {
  const { profiles } = new ApiCache().decorate({ profiles: { get } });
  const cached = profiles.withCache(CACHE_TTL_3S);

  expect(await Promise.all([cached.get({ id: 1 }), cached.get({ id: 1 })])).toEqual([1, 1]);
  expect(await cached.get({ id: 2 })).toBe(2);
  vi.advanceTimersByTime(2_999);
  expect(await cached.get({ id: 1 })).toBe(1);
  vi.advanceTimersByTime(1);
  expect(await cached.get({ id: 1 })).toBe(3);

  const atOnce = profiles.withCache(CACHE_TTL_0);
  expect(await Promise.all([atOnce.get(), atOnce.get()])).toEqual([4, 4]);
  vi.advanceTimersByTime(0);
  expect(await atOnce.get()).toBe(5);
});

test('an answer of the last seconds will do for who takes older ones, not the other way round', async () => {
  const { profiles } = new ApiCache().decorate({ profiles: { get } });

  expect(await profiles.withCache(CACHE_TTL_3S).get()).toBe(1);
  expect(await profiles.withCache(CACHE_TTL_60S).get()).toBe(1);
  vi.advanceTimersByTime(3_000);
  expect(await profiles.withCache(CACHE_TTL_3S).get()).toBe(2);
});

test('what comes while the app starts is still fresh when its page opens', async () => {
  const { profiles } = new ApiCache().decorate({ profiles: { get } });
  const cached = profiles.withCache(CACHE_TTL_3S);
  keepFreshUntil(new Promise((resolve) => setTimeout(resolve, 8_000)));

  await cached.get();
  await vi.advanceTimersByTimeAsync(10_999);
  expect(await cached.get()).toBe(1);
  await vi.advanceTimersByTimeAsync(1);
  expect(await cached.get()).toBe(2);
});

test('an answer can be dropped: by call, by endpoint, and all of them for another account', async () => {
  const cache = new ApiCache();
  const { items, other } = cache.decorate({ items: { get }, other: { get } });
  const { get: getItems } = items.withCache(CACHE_TTL_3S);
  const { get: getOther } = other.withCache();

  await getItems();
  await getOther();
  expect(await items.withCache(CACHE_TTL_3S, { removeWhen: () => true }).get()).toBe(3);
  vi.advanceTimersByTime(3_000);
  expect(await getItems()).toBe(4);
  items.removeCache();
  expect(await getItems()).toBe(5);
  expect(await getOther()).toBe(2);
  cache.clear();
  expect(await getItems()).toBe(6);
  expect(await getOther()).toBe(7);
});

test('a failure reaches those who wait for it, and nobody after', async () => {
  const { profiles } = new ApiCache().decorate({ profiles: { get } });
  const cached = profiles.withCache(cacheForever);
  get.mockImplementationOnce(() => Promise.reject(new Error('offline')));

  const failures = await Promise.allSettled([cached.get(), cached.get()]);

  expect(failures.map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  expect(get).toHaveBeenCalledTimes(1);
  await expect(cached.get()).resolves.toBe(1);
});
