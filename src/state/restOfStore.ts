import { askAppRatingOnPushEpic } from '~/state/account/rating/ratingFlows';
import { summaryFlows } from '~/state/activity/summary/summaryFlows';
import { timelineUnreadFlows } from '~/state/activity/unread/unreadFlows';
import { alertDetailsFlows } from '~/state/alerts/alertDetailsFlows';
import { notificationFlows } from '~/state/alerts/notifications/notificationFlows';
import type { Flow } from '~/state/core/flow';
import { joinStore } from '~/state/core/growingStore';
import { restReducers } from '~/state/core/restReducers';
import { devicesFlows } from '~/state/devices/devicesFlows';
import { onboardingLiveActivityEpic } from '~/state/devices/liveActivity/liveActivityFlows';
import { deepLinkFlows } from '~/state/navigation/deepLinks/deepLinkFlows';
import { pageViewFlows } from '~/state/navigation/pageViews/pageViewFlows';
import { profilePageLoadTrackingEpic } from '~/state/navigation/pageViews/profilePageLoadFlows';
import { nowCardFlows } from '~/state/now/card/nowCardFlows';
import { extraTimeRequestFlows } from '~/state/now/extraTime/extraTimeRequestFlows';
import { picturesFlows } from '~/state/profiles/picturesFlows';
import { statusFlows } from '~/state/profiles/statusFlows';
import { routinesFlows } from '~/state/routines/routinesFlows';
import { schoolUnlinkedEpic } from '~/state/school/summary/unlinkedFlows';
import { schoolEventsFlows } from '~/state/school/timeline/eventsFlows';

/** What the first screen needs no answers of. For one action, they are told in this order. */
export const restFlows: readonly Flow[] = [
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
];

/**
 * What the first screen does without of the store would make up a tenth of its code. Whatever reads
 * one of these slices and may load before any other page imports this module, which adds them.
 */
joinStore({ reducers: restReducers, flows: restFlows });
