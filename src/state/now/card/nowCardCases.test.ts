import { afterEach, describe, expect, it, vi } from 'vitest';
import { NOW_CARD_CASES } from '~sandbox/nowCard/nowCardCases';
import { findRefreshTime } from './nowCardRefreshSelectors';
import { NOW_CARD_SLICES, selectUnifiedNowCardProps } from './nowCardSelectors';
import {
  createSituationState,
  EMMA_ID,
  getSituationTime,
  type NowCardSituation,
  toInstant,
} from '~sandbox/nowCard/nowCardSituation';
import { NOW_CARD_STATES } from './nowCardStates';

afterEach(() => void vi.useRealTimers());

// Parents travel; what holds for a child goes by the clocks at home.
describe.each(['America/New_York', 'Asia/Tokyo'])('a parent in %s is told', (deviceTimezone) => {
  it.each(NOW_CARD_CASES)('$state: $name', ({ situation, state, data = {}, refreshAt }) => {
    vi.stubEnv('TZ', deviceTimezone);
    vi.useFakeTimers({ now: getSituationTime(situation) });
    const card = selectUnifiedNowCardProps(createSituationState(situation), {
      profileId: EMMA_ID,
    });
    expect(card.nowCardState).toBe(state);
    expect(card.unifiedNowCardConfigData).toMatchObject(data);
    if (!refreshAt) return;
    // Only the end of a pause is the same second for all children.
    const late = (card.refreshAt ?? 0) - toInstant(refreshAt);
    expect(late).toBeGreaterThanOrEqual(0);
    expect(late).toBeLessThan(state.includes('PAUSED') ? 1 : 10_000);
  });
});

it.each<[string, NowCardSituation, string, string]>([
  ['a routine starts', { routine: { runs: ['16:00', '17:00'] } }, '15:59', '16:00'],
  ['a routine ends', { routine: { runs: ['16:00', '17:00'] } }, '16:59', '17:00'],
  ['a restricted time starts', { restrictedHours: [18] }, '17:59', '18:00'],
  ['school starts', { school: {} }, '07:59', '08:00'],
  ['a day ends', {}, '23:59', '2026-05-05T00:00'],
])('still has to load again when the clock ticks just after %s', (_what, situation, before, at) => {
  const read = (time: string) => {
    vi.useFakeTimers({ now: toInstant(time) });
    const state = createSituationState({ ...situation, at: time });
    return selectUnifiedNowCardProps(state, { profileId: EMMA_ID }).refreshAt;
  };
  const due = read(before);
  expect(read(`${at}:03`)).toBe(due);
  expect(read(`${at}:10`)).toBe(due);
  expect(read(`${at}:20`)).toBeGreaterThan(due ?? Infinity);
});

it('the cards of all families don’t load again in the same second', () => {
  vi.useFakeTimers({ now: getSituationTime({}) });
  const state = createSituationState({});
  const midnight = toInstant('2026-05-05T00:00');
  const seconds = Array.from({ length: 30 }, (_, index) =>
    Math.floor((findRefreshTime(state, 500 + index, 'ACTIVE_SINGLE_DEVICE') - midnight) / 1000),
  );
  expect(new Set(seconds)).toEqual(new Set([10, 11, 12, 13, 14, 15, 16, 17, 18, 19]));
});

it('every state has a case', () => {
  const covered = new Set(NOW_CARD_CASES.map(({ state }) => state));
  expect(NOW_CARD_STATES.filter((state) => !covered.has(state))).toEqual([]);
});

it('is made of the slices that are watched for it', () => {
  const read = new Set<PropertyKey>();
  for (const { situation } of NOW_CARD_CASES) {
    vi.useFakeTimers({ now: getSituationTime(situation) });
    const state = new Proxy(createSituationState(situation), {
      get: (slices, name) => {
        read.add(name);
        return Reflect.get(slices, name);
      },
    });
    selectUnifiedNowCardProps(state, { profileId: EMMA_ID });
  }
  expect(NOW_CARD_SLICES).toEqual(expect.arrayContaining([...read]));
});
