import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { LoadingStatus } from '~/shell/widgets/loading/LoadingStatus';
import { PlaceholderRows, Placeholders } from '~/shell/widgets/loading/Placeholders';
import { AlertNavigationFooter } from './AlertNavigationFooter';
import { getNotificationItemUid, type AlertParams } from './alertParams';
import './AlertDetailsFrame.css';

interface AlertDetailsFrameProps extends Pick<
  DrawerProps<AlertParams>,
  'params' | 'onDrawerClose' | 'onDrawerGoBack'
> {
  /** What the alert itself says of its notification, once it has come. */
  readonly notificationItemUid: string | null | undefined;
  /** Nothing while the alert loads. */
  readonly children: ReactNode;
}

function AlertPlaceholders() {
  return (
    <Placeholders className="par-alert-details__placeholders">
      <PlaceholderRows count={1} discSize={40} />
      <span className="par-alert-details__bubble" />
      <span className="par-alert-details__bubble par-alert-details__bubble--outgoing" />
      <span className="par-alert-details__bubble" />
    </Placeholders>
  );
}

/** The drawer around the details of any alert. */
export function AlertDetailsFrame({
  params,
  notificationItemUid,
  onDrawerClose,
  onDrawerGoBack,
  children,
}: AlertDetailsFrameProps) {
  const currentUid = notificationItemUid || getNotificationItemUid(params);
  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader title={translate('Alerts')} onGoBack={onDrawerGoBack} onClose={onDrawerClose} />
      <DrawerBody>
        <LoadingStatus isWaiting={!children} />
        {children || <AlertPlaceholders />}
      </DrawerBody>
      {currentUid && params.navigationScope && (
        <AlertNavigationFooter
          currentUid={currentUid}
          scope={params.navigationScope}
          profileUid={params.profileUid ?? ''}
          arrivedBy={params.arrivedBy}
        />
      )}
    </DrawerContainer>
  );
}
