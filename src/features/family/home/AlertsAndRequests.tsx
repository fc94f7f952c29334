import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { trackMyFamilyAlerts, trackMyFamilyRequests } from '~/observers/helpers/menus';
import { useBinding } from '~/shell/chrome/useBinding';
import { ParLoader } from '~/shell/widgets/ParLoader';
import { isAnyFeatureAvailable } from '~/state/account/featureRecord';
import { getFeature } from '~/state/account/featuresSelectors';
import {
  getNotificationCenterStatus,
  getUnreadCountByFilter,
  isUnreadCountKnown,
} from '~/state/alerts/notificationsSelectors';
import type { AppDispatch, RootState } from '~/state/core/rootState';
import { openNotificationsCenter } from '~/state/navigation/openers/alerts';
import { openModal } from '~/state/navigation/openers/modals';
import './AlertsAndRequests.css';

const ALERT_FEATURES = ['social_monitoring', 'threat_alerts_search', 'threat_alerts_chat'];

interface WidgetItemProps {
  readonly title: string;
  /** Nothing until the service has told. */
  readonly count: number | undefined;
  /** Says that something is unread. */
  readonly color: 'warning' | 'blue';
  readonly isLoading?: boolean;
  readonly onClick: () => void;
}

function WidgetItem({ title, count, color, isLoading = false, onClick }: WidgetItemProps) {
  const circleColor = count && !isLoading ? color : 'grey';
  const content: ReactNode = isLoading ? <ParLoader size="xxs" /> : count;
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
      <Text variant="body-2-semibold" renderAs="span" color="neutral-500" noWrap>
        {title}
      </Text>
      {!isLoading && (
        <Icon type={IconType.chevronRight} size={IconSize.sm} color={IconColor.secondary} />
      )}
    </TransparentButton>
  );
}

function mapState(state: RootState) {
  const { alerts, requests } = getUnreadCountByFilter(state);
  const isKnown = isUnreadCountKnown(state);
  return {
    alertsCount: isKnown ? alerts : undefined,
    requestsCount: isKnown ? requests : undefined,
    isLoadingRequests: getNotificationCenterStatus(state) === 'loading',
    hasAlerts: isAnyFeatureAvailable(ALERT_FEATURES.map((code) => getFeature(state, code))),
  };
}

function mapDispatch(dispatch: AppDispatch) {
  return {
    onAlertsWidgetClick: (numOfAlerts = 0) => {
      trackMyFamilyAlerts({ numOfAlerts });
      if (numOfAlerts > 0) dispatch(openModal('modal/AlertsProfilesList'));
    },
    onRequestsWidgetClick: (numOfRequests = 0) => {
      trackMyFamilyRequests({ numOfRequests });
      dispatch(openNotificationsCenter({ initialFilter: 'requests' }));
    },
  };
}

/** What waits for the parent. */
export function AlertsAndRequests() {
  const { alertsCount, requestsCount, isLoadingRequests, hasAlerts, ...handlers } = useBinding(
    mapState,
    mapDispatch,
  );
  return (
    <div className="par-my-family-alerts-widgets">
      {hasAlerts && (
        <WidgetItem
          title={translate('Alerts')}
          count={alertsCount}
          color="warning"
          onClick={() => handlers.onAlertsWidgetClick(alertsCount)}
        />
      )}
      <WidgetItem
        title={translate('Requests')}
        count={requestsCount}
        color="blue"
        isLoading={isLoadingRequests}
        onClick={() => handlers.onRequestsWidgetClick(requestsCount)}
      />
    </div>
  );
}
