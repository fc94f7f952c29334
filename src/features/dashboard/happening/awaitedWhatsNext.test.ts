/*
 * Checks isWhatsNextAwaited on a sandbox store at two fixed times, one with a routine coming next
 * and one on a calm day. Each case loads the data and the routines, checks whether the strip has
 * to wait, and then opens the now card.
 */
import { expect, it, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { resetSummary } from '~/state/activity/summary/summarySlice';
import { openNowCard } from '~/state/now/card/keepChildThunks';
import { nowCardFlows } from '~/state/now/card/nowCardFlows';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { fetchRoutines } from '~/state/routines/routinesThunks';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { isWhatsNextAwaited } from './awaitedWhatsNext';

const JONAS = 302;

it.each([
  { next: 'a routine', now: '2026-05-04T12:00:00Z', waitsForCard: false },
  { next: 'a calm day', now: '2026-05-09T12:00:00Z', waitsForCard: true },
])('waits for the card before it announces $next: $waitsForCard', async ({ now, waitsForCard }) => {
  const { dispatch, getState } = (await createSandboxStore({ now, flows: nowCardFlows })).store;
  await dispatch(loadInitialData());
  const profileUid = getProfileOrEmpty(getState(), JONAS).uid;
  await dispatch(fetchRoutines({ profileUid }));
  expect(isWhatsNextAwaited(getState(), JONAS)).toBe(waitsForCard);

  // Whatever the first check gave, the wait must be over within 5000 ms of opening the card, even
  // though the summary was just reset.
  dispatch(resetSummary({ profileUid }));
  dispatch(openNowCard(JONAS));
  await vi.waitFor(() => expect(isWhatsNextAwaited(getState(), JONAS)).toBe(false), 5_000);
});
