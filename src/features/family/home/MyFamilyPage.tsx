import { useSelector } from 'react-redux';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { trackBurgerMenuClick } from '~/observers/helpers/menus';
import { PageNames } from '~/observers/names/pages';
import { reportError } from '~/platform/report';
import { useLoaded } from '~/shell/hosts/useLoaded';
import { AccountLevelLayout } from '~/shell/layouts/AccountLevelLayout';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { TrackablePage } from '~/shell/widgets/TrackablePage';
import { getAccount, getAccountUid } from '~/state/account/accountSelectors';
import { requestFeatures } from '~/state/account/featuresSlice';
import { getUnreadCountByFilter } from '~/state/alerts/notificationsSelectors';
import { fetchUnreadCount } from '~/state/alerts/notificationsSlice';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { showApiErrorToast } from '~/state/navigation/apiErrorToastThunks';
import { navigate } from '~/state/navigation/navigate';
import { navigateHome } from '~/state/navigation/openers/home';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
import { shouldShowStartWizardModal } from '~/state/navigation/uiSelectors';
import { hasAnyProfileWithDevice } from '~/state/profiles/profileSelectors';
import { fetchProfilesStatuses } from '~/state/profiles/profileStatusSlice';
import { isAppReloading } from '~/state/session/appSelectors';
import { reloadAppData } from '~/state/session/boot/reloadThunks';
import { AlertsAndRequests } from './AlertsAndRequests';
import { getFamilyGreeting, getTimeOfDay } from './familyGreeting';
import { FamilyOverview } from './FamilyOverview';
import { Shortcuts } from './Shortcuts';
import './MyFamilyPage.css';

const loadStartWizard = async () => (await import('./StartRulesWizardModal')).StartRulesWizardModal;
const loadReferralShare = async () => (await import('./ReferralShareHost')).ReferralShareHost;

const { tmpReferralProgram } = FEATURE_FLAG_REGISTRY;

function isSharing(state: RootState): boolean {
  return `${getLocationPathname(state)}/`.startsWith('/share/');
}

function useGreeting(): string {
  const { name } = useSelector(getAccount);
  const timeOfDay = useSelector(({ times }: RootState) => getTimeOfDay(times.currentTime));
  const { isDesktop } = useScreenSize();
  return getFamilyGreeting(timeOfDay, name, !isDesktop || !name);
}

function refresh(): AppThunk<Promise<void>> {
  return async (dispatch) => {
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
  const isShareShown = useSelector(isSharing) && tmpReferralProgram.isEnabled();
  const { value: StartRulesWizardModal } = useLoaded(
    isWizardOffered ? loadStartWizard : undefined,
    reportError,
  );
  const { value: ReferralShareHost } = useLoaded(
    isShareShown ? loadReferralShare : undefined,
    reportError,
  );

  const openMenu = () => {
    trackBurgerMenuClick('top_bar_navigation');
    dispatch(navigate()({ type: 'inner', src: '/account-more' }));
  };

  return (
    <>
      <AccountLevelLayout
        className="par-my-family-page"
        title={useGreeting()}
        pullToRefresh={{ isFetching: isReloading, onRefresh: () => void dispatch(refresh()) }}
        leftAction={{
          icon: <Icon type={IconType.bars} size={IconSize.sm} color={IconColor.black} />,
          label: translate('More'),
          onClick: openMenu,
        }}
      >
        <div className="par-my-family">
          <FamilyOverview />
          {hasProtectedProfile && <AlertsAndRequests />}
          <Shortcuts />
        </div>
      </AccountLevelLayout>
      {StartRulesWizardModal && <StartRulesWizardModal />}
      {ReferralShareHost && <ReferralShareHost />}
    </>
  );
}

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
    dispatch(fetchProfilesStatuses());
    dispatch(requestFeatures());
    const accountUid = getAccountUid(getState());
    if (accountUid) dispatch(fetchUnreadCount({ accountUid }));
  };
}

export function redirect(): AppThunk {
  return (dispatch, getState) => {
    if (isSharing(getState()) && !tmpReferralProgram.isEnabled()) {
      dispatch(navigateHome('inner:replace'));
    }
  };
}
