/*
 * Drives the sandbox service and the app's real store together, to prove that each scene leads the
 * app's decision tree to the state it is named after. For every state it posts the scene, fetches
 * the card's data again and records the state shown, along with the blocked and paused flags that
 * the service reports.
 */
import { expect, it } from 'vitest';
import { api } from '~/api/client';
import { resetSummary } from '~/state/activity/summary/summarySlice';
import { getNowCardContext } from '~/state/now/card/nowCardContextSelectors';
import { NOW_CARD_STATES } from '~/state/now/card/nowCardStates';
import { fetchNowCardData } from '~/state/now/card/nowCardThunks';
import { nowCardDecisionTree } from '~/state/now/card/nowCardTree';
import type { ProfileStatusPayload } from '~/api/payloads/profiles';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { createSandboxStore } from '../testing';

/**
 * States listed here must be reported as paused and those in LOCKED as blocked; for all others
 * both flags must be false, so SCHOOL_PAUSED counts as neither.
 */
const FAMILY_PAUSED = [
  'INTERNET_PAUSED_SINGLE_DEVICE',
  'INTERNET_PAUSED_MULTIPLE_DEVICES',
  'SCHOOL_ACTIVE_INSIDE_DELEGATED_PAUSED',
];
const LOCKED = ['RESTRICTED_TIME', 'TIME_LIMIT_REACHED_LOCK', 'ROUTINE_BLOCK_TYPE'];

it.each([
  { when: 'during homework', now: '2026-03-18T15:20:00Z', id: 302 },
  { when: 'just after midnight', now: '2026-03-18T23:10:00Z', id: 304 },
  { when: 'on a Saturday morning', now: '2026-03-21T06:30:00Z', id: 303 },
])('puts a child into every state that the app tells apart, $when', async ({ now, id }) => {
  const { store, service } = await createSandboxStore({ now });
  await store.dispatch(loadInitialData());
  store.dispatch(resetSummary({ profileUid: getProfileOrEmpty(store.getState(), id).uid }));
  const shown: Record<string, unknown> = {};
  // All states run in turn on one child and one store, so a scene that leaves traces of the one
  // before it can fail here.
  for (const state of NOW_CARD_STATES) {
    await service.post('sandbox/now', { profile: id, state });
    // Without this, the fetch could be answered from what was cached for the previous state.
    api.clearCache();
    await store.dispatch(fetchNowCardData(id));
    const statuses = await service.get<ProfileStatusPayload[]>('v2/~/profiles-statuses');
    const status = statuses.find((candidate) => candidate.id === id);
    shown[state] = {
      state: nowCardDecisionTree(getNowCardContext(store.getState(), id)),
      isLocked: status?.is_family_blocked,
      isPaused: status?.is_family_paused,
    };
  }
  // Compared once at the end, so a failure shows all the wrong states together. A missing status
  // also fails, since undefined is not false.
  expect(shown).toEqual(
    Object.fromEntries(
      NOW_CARD_STATES.map((state) => [
        state,
        { state, isLocked: LOCKED.includes(state), isPaused: FAMILY_PAUSED.includes(state) },
      ]),
    ),
  );
});
