import { afterEach, describe, expect, it, vi } from 'vitest';
import { NOW_CARD_CASES } from '~sandbox/nowCard/nowCardCases';
import { NOW_CARD_SLICES, selectUnifiedNowCardProps } from './nowCardSelectors';
import {
  createSituationState,
  EMMA_ID,
  getSituationTime,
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
    if (refreshAt) expect(card.refreshAt).toBe(toInstant(refreshAt));
  });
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
