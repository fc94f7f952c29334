/*
 * Puts the family home together and exports the page, the loading of its data and a redirect. load
 * sends off the requests for profile statuses, features and the unread count without waiting for
 * them, and leaves the extras until after the first page. Pulling to refresh runs load again and
 * reloads the app data as well. The wizard, the sharing host and the top bar are imported only
 * when the state calls for them.
 */
import { useSelector } from 'react-redux';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { afterFirstPage } from '~/observers/afterFirstPage';
import { PageNames } from '~/observers/names/pages';
import { reportError } from '~/platform/report';
import { useLoaded } from '~/shell/hosts/useLoaded';
import { TrackablePage } from '~/shell/router/TrackablePage';
import { getAccountUid } from '~/state/account/accountSelectors';
import {
  getTopbarCampaignAction,
  hasAskedForTopbarCampaigns,
} from '~/state/account/promotions/campaignSelectors';
import { requestFeatures } from '~/state/account/features/featuresSlice';
import { getUnreadCountByFilter } from '~/state/alerts/notifications/notificationsSelectors';
import { fetchUnreadCount } from '~/state/alerts/notifications/notificationsSlice';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import { navigateHome } from '~/state/navigation/openers/home';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
import { shouldShowStartWizardModal } from '~/state/navigation/uiSelectors';
import { hasAnyProfileWithDevice } from '~/state/profiles/profileSelectors';
import { refreshProfileStatuses } from '~/state/profiles/profileStatusSlice';
import { isAppReloading } from '~/state/session/appSelectors';
import { reloadAppData } from '~/state/session/boot/reloadThunks';
import { AlertsAndRequests } from './AlertsAndRequests';
import { FamilyOverview } from './overview/FamilyOverview';
import { HomeLayout } from './HomeLayout';
import { Shortcuts } from './shortcuts/Shortcuts';

/**
 * These three loaders stand at module level, so each stays the same function from one render to
 * the next.
 */
const loadStartWizard = async () => (await import('./StartRulesWizardModal')).StartRulesWizardModal;
const loadReferralShare = async () => (await import('./ReferralShareHost')).ReferralShareHost;
const loadTopBar = async () => (await import('~/features/family/topBar/FamilyTopBar')).FamilyTopBar;

const { tmpDisplayReferralTopbar, tmpReferralProgram } = FEATURE_FLAG_REGISTRY;

function isSharing(state: RootState): boolean {
  // The added slash makes the match end at a whole path segment: '/share' becomes '/share/' and
  // matches, while '/shared' becomes '/shared/' and does not.
  return `${getLocationPathname(state)}/`.startsWith('/share/');
}

function hasTopBar(state: RootState): boolean {
  // A campaign action is enough for the top bar by itself. The referral offer needs both flags and
  // also waits until the campaigns have been asked for.
  const isReferralOffered = tmpReferralProgram.isEnabled() && tmpDisplayReferralTopbar.isEnabled();
  return (
    getTopbarCampaignAction(state) !== null ||
    (isReferralOffered && hasAskedForTopbarCampaigns(state))
  );
}

/** Nobody waits for these. */
function loadExtras(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    // Both the import and the requests of the extras come after this wait, so they do not compete
    // with the first page.
    await afterFirstPage();
    const { loadHomeExtras } = await import('./homeExtrasThunks');
    await dispatch(loadHomeExtras());
  };
}

function refresh(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    // load is not awaited, so the promise of a refresh follows reloadAppData alone. Its failure
    // ends in a toast, which lets the caller drop the promise.
    dispatch(load());
    try {
      await dispatch(reloadAppData());
    } catch (error) {
      dispatch(showApiErrorToast(error));
    }
  };
}

function MyFamily() {
  const dispatch = useAppDispatch();
  const hasProtectedProfile = useSelector(hasAnyProfileWithDevice);
  const isReloading = useSelector(isAppReloading);
  const isWizardOffered = useSelector(shouldShowStartWizardModal);
  // The hook stands before the && so that it runs on every render, whatever the flag says.
  const isShareShown = useSelector(isSharing) && tmpReferralProgram.isEnabled();
  // Passing undefined means that there is nothing to load. The component is drawn once its value
  // has arrived, and a failed import is reported while the rest of the home stays usable.
  const { value: StartRulesWizardModal } = useLoaded(
    isWizardOffered ? loadStartWizard : undefined,
    reportError,
  );
  const { value: ReferralShareHost } = useLoaded(
    isShareShown ? loadReferralShare : undefined,
    reportError,
  );
  const { value: FamilyTopBar } = useLoaded(
    useSelector(hasTopBar) ? loadTopBar : undefined,
    reportError,
  );

  return (
    <>
      <HomeLayout
        topBarSlot={FamilyTopBar && <FamilyTopBar />}
        pullToRefresh={{ isFetching: isReloading, onRefresh: () => void dispatch(refresh()) }}
      >
        <FamilyOverview />
        {hasProtectedProfile && <AlertsAndRequests />}
        <Shortcuts />
      </HomeLayout>
      {StartRulesWizardModal && <StartRulesWizardModal />}
      {ReferralShareHost && <ReferralShareHost />}
    </>
  );
}

/**
 * The last function makes the tracked numbers out of the page's props, which is why Page reads the
 * counts from the store and hands them in.
 */
const TrackedFamily = TrackablePage(
  MyFamily,
  PageNames.MyFamily,
  (_router, { unread }: { readonly unread: ReturnType<typeof getUnreadCountByFilter> }) => ({
    num_unread_notifications: unread.all,
    num_alerts: unread.alerts,
    num_requests: unread.requests,
  }),
);

export function Page() {
  return <TrackedFamily unread={useSelector(getUnreadCountByFilter)} />;
}

export function load(): AppThunk {
  return (dispatch, getState) => {
    dispatch(refreshProfileStatuses());
    dispatch(requestFeatures());
    const accountUid = getAccountUid(getState());
    // Without an account uid the count is not requested; the other requests go out all the same.
    if (accountUid) dispatch(fetchUnreadCount({ accountUid }));
    // Nobody awaits this promise, so without the catch a failed import would end as an unhandled
    // rejection.
    dispatch(loadExtras()).catch(reportError);
  };
}

/**
 * Leaves a sharing address when the referral program is off. With the flag on the address stays,
 * and MyFamily adds the sharing host to the home.
 */
export function redirect(): AppThunk {
  return (dispatch, getState) => {
    if (isSharing(getState()) && !tmpReferralProgram.isEnabled()) {
      dispatch(navigateHome('inner:replace'));
    }
  };
}
