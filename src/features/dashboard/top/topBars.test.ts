/*
 * Checks the order of urgency of the top bars in two ways. A table runs both choosers on handmade
 * facts, then a sandbox store feeds the real selector to see how tampering is told for each
 * profile of one account.
 */
import { expect, it, vi } from 'vitest';
import { installReporter } from '~/platform/report';
import { receiveUnreadCount } from '~/state/alerts/notifications/notificationsSlice';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { fetchProfileOptions } from '~/state/profiles/profileOptionsThunks';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { createSandboxStore } from '~sandbox/service/testing';
import { chooseProfileTopBar, getTopBarAnalyticsReason } from './chooseProfileTopBar';
import { getTopBarFacts } from './topBarSelectors';

/**
 * The base for each row: no condition holds, so no bar shows.
 */
const CALM = {
  isLoading: false,
  alertsCount: 0,
  tamperedDevices: [],
  doesNowCardTellTampering: false,
  hasIosKeyboardMonitoringOff: false,
  isKeyboardTamperingTopbarDismissed: false,
  isDelegationEnabledForTheProfile: false,
  isDelegated: false,
  hasBeenInSafeNetwork: false,
  isEligibleForOptInCampaign: false,
};
/**
 * Each of these sets adds a more urgent condition to the one before, so a row shows that the new
 * one wins over all below it.
 */
const NETWORK = { hasBeenInSafeNetwork: true, isEligibleForOptInCampaign: true };
const SCHOOL = { ...NETWORK, isDelegationEnabledForTheProfile: true };
const KEYBOARD = { ...SCHOOL, hasIosKeyboardMonitoringOff: true };
const TAMPERED = { ...KEYBOARD, tamperedDevices: ['phone'] };

// Columns are the change to the calm facts, the bar shown and the reason reported. They differ
// where delegation wins: the report skips it and falls to 'safeNetwork'. The last row shows that
// loading silences even a pending alert.
it.each([
  [{}, undefined, undefined],
  [NETWORK, 'safeNetwork', 'safeNetwork'],
  [SCHOOL, 'delegation', 'safeNetwork'],
  [KEYBOARD, 'keyboardMonitoringOff', 'keyboardMonitoringOff'],
  [{ ...KEYBOARD, isKeyboardTamperingTopbarDismissed: true }, 'delegation', 'safeNetwork'],
  [TAMPERED, 'tampering', 'tampering'],
  [{ ...TAMPERED, alertsCount: 1 }, 'unreadAlerts', 'unreadAlerts'],
  [{ ...TAMPERED, isLoading: true }, undefined, undefined],
])('of %o shows %s and tells of %s', (change, bar, reason) => {
  const facts = { ...CALM, ...change };
  expect([chooseProfileTopBar(facts), getTopBarAnalyticsReason(facts)]).toEqual([bar, reason]);
});

it('tells of tampering unless the card does, which counts the school’s device as sound', async () => {
  installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() });
  const { store } = await createSandboxStore({ account: 'troubled' });
  await store.dispatch(loadInitialData());
  await store.dispatch(fetchDevices());
  // Unread alerts outrank tampering, so they are cleared here; otherwise they could hide the bar
  // under test.
  store.dispatch(
    receiveUnreadCount({
      unreadCountByFilter: { all: 0, alerts: 0, requests: 0, other: 0 },
      unreadAlertsByProfile: {},
    }),
  );
  const bars = getProfiles(store.getState()).map(async ({ id, uid, name }) => {
    // Options come first, because the keyboard bar counts as dismissed until they are known. The
    // state is read again after the wait to include them.
    await store.dispatch(fetchProfileOptions(uid));
    return [name, chooseProfileTopBar(getTopBarFacts(store.getState(), id))];
  });
  expect(Object.fromEntries(await Promise.all(bars))).toEqual({
    Mila: undefined,
    Jonas: undefined,
    'Charlotte-Sophie': 'tampering',
  });
});
