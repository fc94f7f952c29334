import { NOTIFICATION_TYPE } from '~/config/codes/alerts';
import { trackPaginationNavigation } from '~/observers/helpers/menus';
import { GenericPageNames } from '~/observers/names/pages';
import { getAccountUid } from '~/state/account/accountSelectors';
import {
  getNotificationFilter,
  NotificationFilter,
} from '~/state/alerts/notifications/notificationFilters';
import type { NotificationCenterItemRecord } from '~/state/alerts/notifications/notificationRecord';
import {
  getAdjacentNotificationUids,
  getAlertDetailsTarget,
  type NavigationScope,
} from '~/state/alerts/notifications/notificationTarget';
import {
  getAlertNotifications,
  getNotificationCenterStatus,
  getProfileAlertNotifications,
} from '~/state/alerts/notifications/notificationsSelectors';
import { requestNotifications } from '~/state/alerts/notifications/notificationsSlice';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { drawerGoBack, openDrawer } from '~/state/navigation/drawerSlice';
import { getProfileByUid } from '~/state/profiles/profileSelectors';
import type { AlertStep } from './alertParams';

/** The alert on screen, and among which others it stands. */
export interface AlertPlace {
  readonly currentUid: string;
  readonly scope: NavigationScope;
  readonly profileUid: string;
}

const ALERT_TYPES = Object.values(NOTIFICATION_TYPE).filter(
  (type) => getNotificationFilter(type) === NotificationFilter.Alerts,
);
const PAGE_SIZE = 20;

function getAlerts(state: RootState, { scope, profileUid }: AlertPlace) {
  return scope === 'profile'
    ? getProfileAlertNotifications(state, profileUid)
    : getAlertNotifications(state);
}

/** One that leads nowhere would be the end of the way. */
function canOpen(state: RootState, item: NotificationCenterItemRecord): boolean {
  return Boolean(getAlertDetailsTarget(item) && getProfileByUid(state, item.profileUid));
}

function getNeighbours(state: RootState, place: AlertPlace) {
  const alerts = getAlerts(state, place).filter(
    (item) => item.uid === place.currentUid || canOpen(state, item),
  );
  return getAdjacentNotificationUids(alerts, place.currentUid);
}

export function getAlertNavigation(state: RootState, place: AlertPlace) {
  const alerts = getAlerts(state, place);
  const status = getNotificationCenterStatus(state);
  const isListed = alerts.some(({ uid }) => uid === place.currentUid);
  return {
    ...getNeighbours(state, place),
    isListed,
    isFetching: status === 'loading',
    isLoading: !isListed && (status === 'loading' || status === 'idle'),
    newest: alerts[0]?.createdAt,
    oldest: alerts.at(-1)?.createdAt,
  };
}

/** Without a bound, the newest ones come. */
export function fetchMoreAlerts(
  { scope, profileUid }: AlertPlace,
  bound: { readonly createdAtLt?: string | undefined; readonly createdAtGt?: string },
): AppThunk {
  return (dispatch, getState) => {
    const accountUid = getAccountUid(getState());
    if (!accountUid) return;
    dispatch(
      requestNotifications({
        accountUid,
        limit: PAGE_SIZE,
        notificationTypeIn: ALERT_TYPES,
        ...bound,
        ...(scope === 'profile' && { profileUid }),
      }),
    );
  };
}

/** The neighbour takes the place of the alert on screen: back leads to what lay below. */
export function stepToAlert(place: AlertPlace, step: AlertStep): AppThunk {
  return (dispatch, getState) => {
    const { NotificationCenter, Timeline } = GenericPageNames;
    trackPaginationNavigation(place.scope === 'account' ? NotificationCenter : Timeline, {
      location: 'Conversation Details',
      navigateTo: step,
    });
    const state = getState();
    const uid = getNeighbours(state, place)[`${step}Uid`];
    const item = getAlerts(state, place).find((alert) => alert.uid === uid);
    const target = item && getAlertDetailsTarget(item, place.scope);
    if (!target) return;
    dispatch(drawerGoBack());
    dispatch(openDrawer({ drawer: target.drawer, params: { ...target.params, arrivedBy: step } }));
  };
}
