import { accountFlows } from '~/state/account/accountFlows';
import { featuresEpic } from '~/state/account/featuresFlows';
import { askAppRatingOnPushEpic } from '~/state/account/ratingFlows';
import { summaryFlows } from '~/state/activity/summaryFlows';
import { timelineUnreadFlows } from '~/state/activity/unreadFlows';
import { alertDetailsFlows } from '~/state/alerts/alertDetailsFlows';
import { notificationFlows } from '~/state/alerts/notificationFlows';
import { combineFlows } from '~/state/core/flow';
import { devicesFlows } from '~/state/devices/devicesFlows';
import { onboardingLiveActivityEpic } from '~/state/devices/liveActivityFlows';
import { deepLinkFlows } from '~/state/navigation/deepLinkFlows';
import { pageViewFlows } from '~/state/navigation/pageViewFlows';
import { profilePageLoadTrackingEpic } from '~/state/navigation/profilePageLoadFlows';
import { extraTimeRequestFlows } from '~/state/now/extraTimeRequestFlows';
import { nowCardFlows } from '~/state/now/nowCardFlows';
import { picturesFlows } from '~/state/profiles/picturesFlows';
import { statusFlows } from '~/state/profiles/statusFlows';
import { routinesFlows } from '~/state/routines/routinesFlows';
import { schoolEventsFlows } from '~/state/school/eventsFlows';
import { schoolUnlinkedEpic } from '~/state/school/unlinkedFlows';
import { sessionFlows } from '~/state/session/sessionFlows';
import { observerFlows } from './observerFlows';

/** Every flow of the app. For one action, they are told in this order. */
export const rootFlow = combineFlows(
  ...accountFlows,
  ...sessionFlows,
  featuresEpic,
  ...alertDetailsFlows,
  ...extraTimeRequestFlows,
  ...nowCardFlows,
  ...deepLinkFlows,
  ...pageViewFlows,
  profilePageLoadTrackingEpic,
  ...notificationFlows,
  ...timelineUnreadFlows,
  ...summaryFlows,
  ...picturesFlows,
  ...statusFlows,
  ...devicesFlows,
  askAppRatingOnPushEpic,
  onboardingLiveActivityEpic,
  ...routinesFlows,
  ...schoolEventsFlows,
  schoolUnlinkedEpic,
  ...observerFlows,
);
