/*
 * Draws two tappable tiles with unread counts, one for alerts and one for requests. mapState turns
 * the status of the unread count into either numbers or undefined plus a failure flag, and
 * WidgetItem shows that as a number, a loader or a retry icon. A tap normally tracks the click and
 * opens a modal or the notification centre; after a failed count, both tiles fetch the count again
 * instead. Nothing here fetches on mount, so the first request for the count has to come from the
 * page around it.
 */
import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { trackMyFamilyAlerts, trackMyFamilyRequests } from '~/observers/helpers/menus';
import { useBinding } from '~/shell/chrome/useBinding';
import { ParLoader } from '~/shell/widgets/loading/ParLoader';
import { isAnyFeatureAvailable } from '~/state/account/features/featureRecord';
import { getAccountUid } from '~/state/account/accountSelectors';
import { getFeature } from '~/state/account/features/featuresSelectors';
import {
  getNotificationCenterStatus,
  getUnreadCountByFilter,
  getUnreadCountStatus,
} from '~/state/alerts/notifications/notificationsSelectors';
import { fetchUnreadCount } from '~/state/alerts/notifications/notificationsSlice';
import type { AppDispatch, RootState } from '~/state/core/rootState';
import { openNotificationsCenter } from '~/state/navigation/openers/alerts';
import { openModal } from '~/state/navigation/openers/modals';
import './AlertsAndRequests.css';

/**
 * The records of these features decide together whether the alerts tile is drawn. The requests
 * tile does not depend on them.
 */
const ALERT_FEATURES = ['social_monitoring', 'threat_alerts_search', 'threat_alerts_chat'];

interface WidgetItemProps {
  readonly title: string;
  /** Nothing until the service has told. */
  readonly count: number | undefined;
  /** Says that something is unread. */
  readonly color: 'warning' | 'blue';
  /**
   * Left out, it counts as false. The alerts tile does not pass it, so that tile never shows the
   * loader.
   */
  readonly isLoading?: boolean;
  /** The service could not tell: a tap asks again. */
  readonly hasFailed: boolean;
  readonly onClick: () => void;
}

function WidgetItem(props: WidgetItemProps) {
  const { title, count, color, isLoading = false, hasFailed, onClick } = props;
  // Zero and undefined are both falsy, so a tile with nothing unread, one whose count is unknown
  // and one that is loading are all grey. Three unread alerts give the warning colour.
  const circleColor = count && !isLoading ? color : 'grey';
  // The last assignment wins: loading covers a failure, and a failure covers the number. With
  // neither, an undefined count leaves the circle empty, while a count of 0 is drawn as 0.
  let content: ReactNode = count;
  if (hasFailed) content = <Icon type={IconType.rotate} size={IconSize.sm} />;
  if (isLoading) content = <ParLoader size="xxs" />;
  return (
    <TransparentButton className="par-my-family-alerts-widget-item" onClick={onClick}>
      <span
        className={kitClassNames(
          'par-my-family-big-circle',
          `par-my-family-big-circle--${circleColor}`,
        )}
      >
        {content}
      </span>
      <span className="par-my-family-alerts-widget-item__words">
        <Text variant="body-2-semibold" renderAs="span" color="neutral-500">
          {title}
        </Text>
        {hasFailed && (
          <Text variant="caption-1-regular" className="par-my-family-alerts-widget-item__retry">
            {translate('Try again')}
          </Text>
        )}
      </span>
      {!isLoading && !hasFailed && (
        <Icon type={IconType.chevronRight} size={IconSize.sm} color={IconColor.secondary} />
      )}
    </TransparentButton>
  );
}

function mapState(state: RootState) {
  const { alerts, requests } = getUnreadCountByFilter(state);
  const status = getUnreadCountStatus(state);
  // The numbers are handed on only under this status, so whatever the store holds before an answer
  // or after a failure is not shown as a real count.
  const isKnown = status === 'known';
  return {
    alertsCount: isKnown ? alerts : undefined,
    requestsCount: isKnown ? requests : undefined,
    accountUid: getAccountUid(state),
    hasFailed: status === 'failed',
    isLoadingRequests: getNotificationCenterStatus(state) === 'loading',
    hasAlerts: isAnyFeatureAvailable(ALERT_FEATURES.map((code) => getFeature(state, code))),
  };
}

function mapDispatch(dispatch: AppDispatch) {
  return {
    onRetry: (accountUid: string) => dispatch(fetchUnreadCount({ accountUid })),
    // The default turns an unknown count into 0. Such a tap is still tracked, but the modal opens
    // only when there is something to list.
    onAlertsWidgetClick: (numOfAlerts = 0) => {
      trackMyFamilyAlerts({ numOfAlerts });
      if (numOfAlerts > 0) dispatch(openModal('modal/AlertsProfilesList'));
    },
    // Unlike alerts, this opens the notification centre even with a count of 0.
    onRequestsWidgetClick: (numOfRequests = 0) => {
      trackMyFamilyRequests({ numOfRequests });
      dispatch(openNotificationsCenter({ initialFilter: 'requests' }));
    },
  };
}

/** What waits for the parent. */
export function AlertsAndRequests() {
  const { alertsCount, requestsCount, accountUid, hasFailed, ...rest } = useBinding(
    mapState,
    mapDispatch,
  );
  const { isLoadingRequests, hasAlerts, onRetry } = rest;
  // While the count has failed, a tile's own action is replaced as a whole, tracking included. One
  // fetch brings both counts, so a retry from either tile serves the other too.
  const orRetry = (open: () => void) => (hasFailed ? () => onRetry(accountUid) : open);
  return (
    <div className="par-my-family-alerts-widgets">
      {hasAlerts && (
        <WidgetItem
          title={translate('Alerts')}
          count={alertsCount}
          color="warning"
          hasFailed={hasFailed}
          onClick={orRetry(() => rest.onAlertsWidgetClick(alertsCount))}
        />
      )}
      <WidgetItem
        title={translate('Requests')}
        count={requestsCount}
        color="blue"
        hasFailed={hasFailed}
        isLoading={isLoadingRequests}
        onClick={orRetry(() => rest.onRequestsWidgetClick(requestsCount))}
      />
    </div>
  );
}
