import { useSelector } from 'react-redux';
import { capitalize } from '~/config/text/texts';
import { translate } from '~/config/translate';
import { Conversation } from '~/kit/conversation/Conversation';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { getSearchAlertDetailsStatus } from '~/state/alerts/alertDetailsSelectors';
import { requestSearchAlertDetails } from '~/state/alerts/alertDetailsSlice';
import type { SearchAlertRecord } from '~/state/alerts/searchAlertRecord';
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
import { describeFlaggedActivity } from './messageAlertView';
import { useAlertLoad } from './useAlertLoad';
import { useAlertTime } from './useAlertTime';

interface SearchAlertParams extends AlertParams {
  readonly searchAlertKey: string;
}

interface AlertMessageBoxProps {
  readonly message: string;
  readonly date: string;
}

/** What was searched, drawn like a flagged message. */
function AlertMessageBox({ message, date }: AlertMessageBoxProps) {
  const entry = {
    id: 'search',
    contactId: '',
    outgoing: false,
    contentType: 'text',
    content: message,
    highlight: 'warning',
  } as const;
  return (
    <Conversation
      contacts={[]}
      conversation={[{ date, messages: [entry] }]}
      testId="alert-message-box"
    />
  );
}

interface SearchAlertProps {
  readonly alert: SearchAlertRecord;
  readonly profileUid: string;
}

function SearchAlert({ alert, profileUid }: SearchAlertProps) {
  const childName = useSelector((state: RootState) => getProfileByUid(state, profileUid)?.name);
  const formatTime = useAlertTime();
  const { searchEngine, searchTerm, createdAt, device } = alert;
  const summary = getAlertCategorySummary(alert);
  return (
    <>
      <AlertHead
        picture={
          <Icon type={IconType.search} size={IconSize.lg} color={IconColor.warning} square />
        }
        title={
          searchEngine
            ? translate('{{searchEngineName}} search', {
                searchEngineName: capitalize(searchEngine),
              })
            : translate('Search alert')
        }
        subtitle={describeFlaggedActivity(childName ?? '')}
        summary={summary.names && summary}
      />
      <AlertMessageBox message={searchTerm} date={formatTime(createdAt)} />
      <AlertFacts profileUid={profileUid} deviceName={device.name} />
      <AlertGuidance category={summary.highest.category} profileUid={profileUid} />
    </>
  );
}

/** A search for something worrying. */
export function SearchAlertDrawer(props: DrawerProps<SearchAlertParams>) {
  const { params, onDrawerGoBack } = props;
  const { profileUid } = params;
  const searchAlertKey = readAlertKey(params.searchAlertKey);
  const alert = useSelector(({ records }: RootState) =>
    searchAlertKey ? records.searchAlerts[searchAlertKey] : undefined,
  );
  useAlertLoad({
    createRequest: () =>
      profileUid && searchAlertKey
        ? requestSearchAlertDetails({
            profileUid,
            searchAlertKey,
            timelineAlertKey: getTimelineAlertOrigin(params)?.timelineAlertKey,
            notificationItemUid: getNotificationItemUid(params),
          })
        : undefined,
    status: useSelector(getSearchAlertDetailsStatus).read,
    isKnown: alert !== undefined,
    onFailure: onDrawerGoBack,
  });
  return (
    <AlertDetailsFrame {...props} notificationItemUid={alert?.notificationCenterItemUid}>
      {alert && profileUid && <SearchAlert alert={alert} profileUid={profileUid} />}
    </AlertDetailsFrame>
  );
}
