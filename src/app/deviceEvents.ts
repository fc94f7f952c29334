/*
 * Connects the phone's events to the store: pause, resume, the back button, a corrected clock and
 * the long-press menu. Pausing notes the time and resuming measures the absence against it, which
 * decides how much is fetched again. Both also keep the app lock and the sign-in state right.
 * installDeviceEvents hooks everything up, then sets the bars, asks for the permission to notify
 * and installs the link handler.
 */
import '~/state/restOfStore';
import { APIError } from '~/api/errors';
import { onTimeCorrected, serviceNow } from '~/config/dates/serviceClock';
import { BASE_ROUTE } from '~/config/screens/paths';
import { BRIEF_ABSENCE_MS } from '~/config/screens/timings';
import { closeTopLayer } from '~/kit/overlay/openLayers';
import { trackApplicationOpened } from '~/observers/helpers/appOpened';
import { isIos } from '~/platform/platformId';
import { reportError } from '~/platform/report';
import { getPlugin, onShellEvent } from '~/platform/shell';
import { fetchAccount } from '~/state/account/accountThunks';
import { refreshFeatureFlags } from '~/state/account/features/flagsThunks';
import { commitWaitingChanges } from '~/state/core/saving/saveQueue';
import type { AppStore } from '~/state/core/growingStore';
import type { AppThunk } from '~/state/core/rootState';
import { fetchDevices } from '~/state/devices/devicesThunks';
import {
  introduceParentDevice,
  isParentDeviceRegistered,
} from '~/state/devices/parentDevice/thisPhoneThunks';
import { isAndroidPushInitializing } from '~/state/devices/push/pushSlice';
import type { DrawerName } from '~/state/navigation/drawerNames';
import { getDrawerHistory } from '~/state/navigation/drawerSlice';
import { goBack } from '~/state/navigation/historyThunks';
import {
  getLocationPathname,
  isDaduvazUzaStandalonePath,
} from '~/state/navigation/routingSelectors';
import { getCurrentProfile } from '~/state/profiles/profileSelectors';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { fetchProfileRules } from '~/state/rules/loadRulesThunks';
import { updateCurrentTime } from '~/state/session/clockSlice';
import { lockAfterHiddenTime, lockApp, refreshLockState } from '~/state/session/lock/appLockThunks';
import { askForTheTime } from '~/state/session/lock/inactivityThunks';
import {
  hasAuthTokens,
  isAppLockEnabled,
  isParentAppStandaloneConfirmed,
  shouldLockApp,
} from '~/state/session/appSelectors';
import { setOpenedFromBackground, setSentToBackground } from '~/state/session/appSlice';
import { logout } from '~/state/session/logoutThunks';
import { installLinkHandler } from './deviceLinks';

/**
 * Service time of the last pause. Before any pause the absence comes out as Infinity, so a resume
 * without one counts as long.
 */
let leftAt = -Infinity;

function onPause(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Noted before the early return below, so that a resume after the permission dialog is
    // measured too.
    leftAt = serviceNow();
    dispatch(setSentToBackground(true));
    // Started before a possible sign-out below, and not awaited, so the lock state is refreshed
    // without waiting for the network.
    void commitWaitingChanges();
    // Asking for the permission to notify pauses the app as well: the parent has not left it.
    if (isAndroidPushInitializing(getState())) return;
    if (isAppLockEnabled(getState())) dispatch(refreshLockState());
    const isUnconfirmed =
      isDaduvazUzaStandalonePath(getState()) && !isParentAppStandaloneConfirmed(getState());
    if (isUnconfirmed) await dispatch(logout());
  };
}

/**
 * Drawers during which the rules must not be fetched anew, as a fresh answer would replace what
 * the step works on.
 */
const STEPS_THAT_HOLD_RULES: readonly DrawerName[] = [
  'SleepRoutineRulesWizard',
  'StudyRoutineRulesWizard',
];

function refreshShownRules(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const profile = getCurrentProfile(getState());
    // Looks through the whole history, not only its last entry: a routine step with another drawer
    // opened over it still counts.
    const holdsRules = getDrawerHistory(getState()).some(({ drawer }) =>
      STEPS_THAT_HOLD_RULES.includes(drawer),
    );
    if (profile && !holdsRules) await dispatch(fetchProfileRules(profile.id, profile.deviceIds));
  };
}

/** The app may have slept for days: what it knew of the children is no longer true. */
function refreshFamily(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    try {
      await dispatch(fetchAccount());
    } catch (error) {
      // A 404 says that the account no longer exists, so the parent is signed out. After other
      // failures, such as a lost connection, the app keeps what it has and asks for nothing more.
      if (APIError.is(error) && error.status === 404) await dispatch(logout());
      return;
    }
    // One failed request doesn't hold up the others, and its error ends here.
    await Promise.allSettled([
      dispatch(fetchProfiles()),
      dispatch(fetchDevices()),
      dispatch(refreshShownRules()),
    ]);
  };
}

function onResume(): AppThunk {
  return (dispatch, getState) => {
    // The clock can have been corrected backwards meanwhile. If it reads an hour less than at the
    // pause, the difference is minus 3,600,000; without Math.abs that would pass for brief under
    // any limit.
    const isBrief = Math.abs(serviceNow() - leftAt) < BRIEF_ABSENCE_MS;
    dispatch(setOpenedFromBackground(true, { isBrief }));
    dispatch(setSentToBackground(false));
    // The next tick may be a minute away.
    dispatch(updateCurrentTime());
    if (!isBrief) void dispatch(refreshFeatureFlags());
    // What follows needs a signed-in parent. The flags above are refreshed for a signed-out one
    // too.
    if (!hasAuthTokens(getState())) return;
    if (shouldLockApp(getState())) dispatch(lockApp());
    // The time away may only seem short: the answer locks a phone whose clock was set back. Without a
    // network the phone's clock counts, as the password couldn't open the lock.
    else if (isAppLockEnabled(getState())) void askForTheTime();
    // A phone that the service doesn't know gets no messages, and its next start may be days away.
    if (!isParentDeviceRegistered(getState())) void dispatch(introduceParentDevice());
    if (!isBrief) void dispatch(refreshFamily());
    trackApplicationOpened({ fromBackground: true });
  };
}

/**
 * Going back from these would leave the app's start or get around the lock screen, so the button
 * does nothing there.
 */
const PAGES_WITHOUT_WAY_BACK: readonly string[] = [BASE_ROUTE.root, BASE_ROUTE.lockScreen];

function handleBackButton(): AppThunk {
  return (dispatch, getState) => {
    // An open layer takes the press for itself: the first press closes it, and only the next one
    // can leave the page.
    if (closeTopLayer()) return;
    if (!PAGES_WITHOUT_WAY_BACK.includes(getLocationPathname(getState()))) dispatch(goBack());
  };
}

function preventMenu(event: Event): void {
  event.preventDefault();
  event.stopPropagation();
}

/**
 * A plugin that the phone lacks gives undefined and passes. A refusal is no error either: only the
 * answer 'error' throws.
 */
async function askToNotify(): Promise<void> {
  await getPlugin('IosPush')?.requestPermission();
  const answer = await getPlugin('AndroidPush')?.requestPermission();
  if (answer === 'error') throw new Error('Failed to obtain notification permissions');
}

function dressPhone(): void {
  getPlugin('Keyboard')?.hideAccessoryBar(false);
  const statusBar = isIos() ? getPlugin('StatusBar') : undefined;
  statusBar?.overlaysWebView(false);
  statusBar?.styleDefault();
  statusBar?.setBackgroundColor('#FFFFFF');
}

/** What a phone does to the app around it: sends it away, brings it back, leads into it. */
export function installDeviceEvents({ dispatch }: AppStore): void {
  onShellEvent('pause', () => void dispatch(onPause()));
  onShellEvent('resume', () => dispatch(onResume()));
  onTimeCorrected((byMs, isFirst) => {
    // The first correction locks nothing; each later one hands its shift to the lock, which may
    // find that more time has passed than it seemed.
    if (!isFirst) dispatch(lockAfterHiddenTime(byMs));
  });
  onShellEvent('backbutton', () => dispatch(handleBackButton()));
  window.addEventListener('contextmenu', preventMenu);
  dressPhone();
  askToNotify().catch(reportError);
  installLinkHandler({ dispatch });
}
