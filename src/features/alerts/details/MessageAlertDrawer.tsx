import { useState } from 'react';
import { useSelector } from 'react-redux';
import { PLATFORM_IOS } from '~/config/codes/devices';
import { translate } from '~/config/translate';
import { Conversation } from '~/kit/conversation/Conversation';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { getMessageAlertDetailsStatus } from '~/state/alerts/alertDetailsSelectors';
import { requestMessageAlertDetails } from '~/state/alerts/alertDetailsSlice';
import type { MessageAlertRecord } from '~/state/alerts/messageAlertRecord';
import { getAlertCategorySummary } from '~/state/alerts/severity';
import type { RootState } from '~/state/core/rootState';
import { getProfileByUid } from '~/state/profiles/profileSelectors';
import { AlertDetailsFrame } from './AlertDetailsFrame';
import { AlertFacts } from './parts/AlertFacts';
import { AlertGuidance } from './parts/AlertGuidance';
import { AlertHead } from './parts/AlertHead';
import {
  getNotificationItemUid,
  getTimelineAlertOrigin,
  readAlertKey,
  type AlertParams,
} from './alertParams';
import { describeMessageAlert } from './messageAlertView';
import { useAlertLoad } from './useAlertLoad';
import { useAlertTime } from './useAlertTime';

interface MessageAlertParams extends AlertParams {
  readonly conversationMessageId: string;
}

/** The app's own picture, if it has one that can be shown. */
function ServicePicture({
  src,
  name,
}: {
  readonly src: string | undefined;
  readonly name: string;
}) {
  const [isBroken, setIsBroken] = useState(false);
  if (src && !isBroken) {
    return <img src={src} alt={name} width={40} height={40} onError={() => setIsBroken(true)} />;
  }
  return <Icon type={IconType.comment} size={IconSize.lg} color={IconColor.warning} square />;
}

interface MessageAlertProps {
  readonly alert: MessageAlertRecord;
  readonly profileUid: string;
}

function MessageAlert({ alert, profileUid }: MessageAlertProps) {
  const childName = useSelector((state: RootState) => getProfileByUid(state, profileUid)?.name);
  const formatTime = useAlertTime();
  const { picture, title, subtitle, contacts, messages } = describeMessageAlert(alert, {
    uid: profileUid,
    name: childName ?? '',
  });
  const summary = getAlertCategorySummary(alert);
  const { device, syncTimestamp } = alert;
  return (
    <>
      <AlertHead
        picture={<ServicePicture src={picture} name={title} />}
        title={title}
        subtitle={subtitle}
        summary={summary}
      />
      <Conversation
        contacts={contacts}
        conversation={[{ date: formatTime(alert.alertTimestamp), messages }]}
        translations={{ readMore: translate('Read more'), readLess: translate('Read less') }}
      />
      <AlertFacts
        profileUid={profileUid}
        deviceName={device.name}
        syncTime={device.platform === PLATFORM_IOS ? formatTime(syncTimestamp) : undefined}
      />
      <AlertGuidance category={summary.highest.category} profileUid={profileUid} />
    </>
  );
}

/** A conversation in which something worrying was found. */
export function MessageAlertDrawer(props: DrawerProps<MessageAlertParams>) {
  const { params, onDrawerGoBack } = props;
  const { profileUid } = params;
  const conversationMessageId = readAlertKey(params.conversationMessageId);
  const alert = useSelector(({ records }: RootState) =>
    conversationMessageId ? records.messageAlerts[conversationMessageId] : undefined,
  );
  useAlertLoad({
    createRequest: () =>
      profileUid && conversationMessageId
        ? requestMessageAlertDetails({
            profileUid,
            conversationMessageId,
            timelineAlertKey: getTimelineAlertOrigin(params)?.timelineAlertKey,
            notificationItemUid: getNotificationItemUid(params),
          })
        : undefined,
    status: useSelector(getMessageAlertDetailsStatus).read,
    isKnown: alert !== undefined,
    onFailure: onDrawerGoBack,
  });
  return (
    <AlertDetailsFrame {...props} notificationItemUid={alert?.notificationCenterItemUid}>
      {alert && profileUid && <MessageAlert alert={alert} profileUid={profileUid} />}
    </AlertDetailsFrame>
  );
}
