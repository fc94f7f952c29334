/*
 * Carries out what the top bars ask for: reporting which bar was chosen, loading the data behind
 * the safe network offer, and handling presses. Presses on the alerts bar are tracked before
 * anything else happens. Closing the keyboard bar is stored with the profile, while closing the
 * alerts bar only refreshes the count here.
 */
import { serviceNow } from '~/config/dates/serviceClock';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick } from '~/observers/track';
import { reportError } from '~/platform/report';
import { getAccountUid } from '~/state/account/accountSelectors';
import { fetchUnreadCount } from '~/state/alerts/notifications/notificationsSlice';
import type { AppThunk } from '~/state/core/rootState';
import { navigateToActivityTimeline } from '~/state/navigation/openers/timeline';
import { reportProfileNotificationTopBarState } from '~/state/navigation/pageViews/topBarSlice';
import { updateProfileOption } from '~/state/profiles/saveProfileOptionThunks';
import { getProfileById } from '~/state/profiles/profileSelectors';
import { fetchSafeNetworkSettingsIfNeeded } from '~/state/rules/safeNetworks/safeNetworksThunks';
import type { ProfileTopBar } from './chooseProfileTopBar';
import { KEYBOARD_BAR_DISMISSED } from './topBarSelectors';

function trackAlertsBar(button: ButtonNames, alertsCount: number): void {
  trackButtonClick(
    GenericPageNames.Profile,
    button,
    format({ options: { type: 'all', alertsCount } }),
  );
}

/** The page's own report tells which bar was there when it had loaded. */
export function reportTopBar(reason: ProfileTopBar | undefined, alertsCount: number) {
  // Alerts are reported as an object with their count; other reasons pass as they are, and
  // undefined stands for no bar.
  return reportProfileNotificationTopBarState(
    reason === 'unreadAlerts' ? { type: 'all_alerts', alertsCount } : reason,
  );
}

/** Only an offer depends on it: the page does without one that can't be had. */
export function loadSafeNetworkOffer(profileId: number): AppThunk<Promise<void>> {
  // The catch turns a failure into a report, so callers may drop the promise without an unhandled
  // rejection.
  return (dispatch) => dispatch(fetchSafeNetworkSettingsIfNeeded(profileId)).catch(reportError);
}

/**
 * Hiding the bar is up to the component; this asks for a fresh unread count, and skips that when
 * no account uid is known.
 */
export function closeAlertsBar(alertsCount: number): AppThunk {
  return (dispatch, getState) => {
    trackAlertsBar(ButtonNames.CloseSummaryAlertsBanner, alertsCount);
    const accountUid = getAccountUid(getState());
    if (accountUid) dispatch(fetchUnreadCount({ accountUid }));
  };
}

export function reviewAlerts(profileId: number, alertsCount: number): AppThunk {
  return (dispatch) => {
    trackAlertsBar(ButtonNames.ReviewAlertsBanner, alertsCount);
    // Opens the timeline for this child with the threat filter set.
    dispatch(navigateToActivityTimeline({ profileId, filter: 'threat_alerts' }));
  };
}

/**
 * Stores the time under the key that the selector reads; any truthy value there counts as
 * dismissed. An unknown profile is ignored.
 */
export function closeKeyboardMonitoringBar(profileId: number): AppThunk {
  return (dispatch, getState) => {
    const profile = getProfileById(getState(), profileId);
    if (!profile) return;
    void dispatch(
      updateProfileOption({
        profileUid: profile.uid,
        optionKey: KEYBOARD_BAR_DISMISSED,
        optionValue: serviceNow(),
      }),
    );
  };
}
