/*
 * Sends push messages through a test store with the rating flow and checks that the right one
 * opens the app store and saves the date.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { getRatingPopupLastDate } from '~/state/account/accountSelectors';
import { createTestStore } from '~/state/core/testStore';
import { receivePushNotification } from '~/state/devices/push/pushSlice';
import { askAppRatingOnPushEpic } from './ratingFlows';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('asks for a rating when the service wants one, and remembers when', async () => {
  // Only Date is faked: waitFor below needs timers that really run.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2026-12-19T15:45:04Z') });
  const AppRate = { preferences: {}, setPreferences: vi.fn(), navigateToAppStore: vi.fn() };
  vi.stubGlobal('appShell', { platformId: 'android', plugins: { AppRate }, isReady: true });
  const { store, asked } = createTestStore({}, [askAppRatingOnPushEpic]);

  // A message of another type must do nothing; the single call and the single request expected
  // below would show it otherwise.
  store.dispatch(receivePushNotification({ additionalData: { pn_type: 'news' } }));
  store.dispatch(
    receivePushNotification({ additionalData: { foreground: true, pn_type: 'ask_app_rating' } }),
  );
  await vi.waitFor(() => expect(AppRate.navigateToAppStore).toHaveBeenCalledTimes(1));

  const date = getRatingPopupLastDate(store.getState());
  // The hour and the offset depend on the machine's time zone, so the pattern leaves them open.
  expect(date).toMatch(/^Sat Dec 19 2026 \d\d:45:04 GMT[+-]\d{4}$/);
  expect(asked.map(({ body }) => body)).toEqual([{ rating_popup_last_date: date }]);
});
