/*
 * Checks what the card says against a table of situations. Each test sets the clock, builds a
 * store state from a situation, runs the real selector and then getNowCardDisplay, so the
 * calculation of the state and its wording are tested together. A second, smaller table covers
 * endings after midnight.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { NOW_CARD_CASES, type NowCardLook } from '~sandbox/nowCard/nowCardCases';
import { selectUnifiedNowCardProps } from '~/state/now/card/nowCardSelectors';
import {
  createSituationState,
  EMMA_ID,
  getSituationTime,
  type NowCardSituation,
} from '~sandbox/nowCard/nowCardSituation';
import { NON_CALCULATED } from '~/state/now/card/nowCardStates';
import { getNowCardDisplay, type NowCardDisplay } from './nowCardDisplay';

/**
 * Translates the button names into the wording of the cases.
 */
const BUTTONS = { pause: 'Pause', resume: 'Resume', addTime: 'Add time' } as const;

/** As the cases tell it. */
function describeLook(display: NowCardDisplay): NowCardLook {
  // Parts that are missing from the display are left out of the result. The note joins subtitle
  // and remaining time with a space and becomes undefined when both are missing.
  const { title, subtitle, timeUse, button, info, quickActions } = display;
  return {
    title,
    subtitle,
    ...(timeUse && {
      bar: {
        spent: timeUse.screenTime,
        percent: timeUse.usedScreenTimePercentage,
        note:
          [timeUse.subtitle, timeUse.remainingTimeFormatted].filter(Boolean).join(' ') || undefined,
      },
    }),
    ...(button && { button: BUTTONS[button] }),
    ...(info && { hasInfo: true }),
    ...(quickActions && { quickActions }),
  };
}

// Gives the real clock back, so that one test's time does not reach the next.
afterEach(() => void vi.useRealTimers());

/**
 * Cases without an expected look, or with a state still to be calculated, have no display to
 * compare.
 */
const CASES = NOW_CARD_CASES.filter(({ state, look }) => look && state !== NON_CALCULATED);

it.each(CASES)('$state: $name', ({ situation, look }) => {
  // The clock must be set before the state is built and selected, since texts depend on the time.
  vi.useFakeTimers({ now: getSituationTime(situation) });
  const { nowCardState, unifiedNowCardConfigData } = selectUnifiedNowCardProps(
    createSituationState(situation),
    { profileId: EMMA_ID },
  );
  // Fails with a clear message and also narrows the type, as getNowCardDisplay takes only
  // calculated states.
  if (nowCardState === NON_CALCULATED) throw new Error('The card is not there');
  expect(describeLook(getNowCardDisplay(nowCardState, unifiedNowCardConfigData))).toEqual(look);
});

/**
 * Begins late in the evening and ends at seven the next morning.
 */
const NIGHT = ['23:00', '2026-05-05T07:00'] as const;

it.each<[NowCardSituation, string]>([
  [{ pause: NIGHT }, 'Until 7:00 AM tomorrow'],
  [{ pause: NIGHT, devices: [{}, {}] }, 'On all devices until 7:00 AM tomorrow'],
  [{ routine: { runs: NIGHT } }, 'Until 7:00 AM tomorrow · Only learning apps'],
])('what ends after midnight says so: %o', (holds, subtitle) => {
  // Ten minutes into the night, so the pause or routine is running while its end lies on the next
  // day.
  const situation = { ...holds, at: '23:10' };
  vi.useFakeTimers({ now: getSituationTime(situation) });
  const { nowCardState, unifiedNowCardConfigData } = selectUnifiedNowCardProps(
    createSituationState(situation),
    { profileId: EMMA_ID },
  );
  if (nowCardState === NON_CALCULATED) throw new Error('The card is not there');
  expect(getNowCardDisplay(nowCardState, unifiedNowCardConfigData).subtitle).toBe(subtitle);
});
