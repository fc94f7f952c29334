import { invitationsReducer } from '~/state/account/invitations/invitationsSlice';
import { appRateReducer } from '~/state/account/rating/appRatingSlice';
import { security2FAReducer } from '~/state/account/verification/verificationSlice';
import {
  appInsightsReducer,
  searchAppInsightsReducer,
} from '~/state/activity/appInsights/appInsightsSlice';
import { socialActivityReducer } from '~/state/activity/summary/contactsAndSearchesSlice';
import { summaryReducer } from '~/state/activity/summary/summarySlice';
import { eventsReducer } from '~/state/activity/timeline/eventsSlice';
import { timelineUnreadReducer } from '~/state/activity/unread/unreadSlice';
import { urlDetailsReducer } from '~/state/activity/urlDetails/urlDetailsSlice';
import { youtubeSummaryReducer } from '~/state/activity/videos/videoSummarySlice';
import { messageAlertsReducer, searchAlertsReducer } from '~/state/alerts/alertDetailsSlice';
import { formReducer } from '~/state/core/form/formSlice';
import { prevStateReducer } from '~/state/core/saving/prevStateSlice';
import { notificationsReducer } from '~/state/devices/push/customNotificationSlice';
import { layoutReducer } from '~/state/navigation/layoutSlice';
import { nowCardReducer } from '~/state/now/card/nowCardSlice';
import { extraTimeRequestReducer } from '~/state/now/extraTime/extraTimeRequestSlice';
import { extraTimeReducer } from '~/state/now/extraTime/extraTimeSlice';
import { calendarRestrictionPauseReducer } from '~/state/now/pause/pauseSlice';
import { placesReducer } from '~/state/places/placesSlice';
import { profilePicturesReducer } from '~/state/profiles/picturesSlice';
import { routinesReducer } from '~/state/routines/routinesSlice';
import { appCategoriesReducer } from '~/state/rules/apps/appCategoriesSlice';
import { contactsReducer } from '~/state/rules/contacts/contactsSlice';
import { profileRulesReducer } from '~/state/rules/profileRulesSlice';
import { safeNetworksSettingsReducer } from '~/state/rules/safeNetworks/safeNetworksSlice';
import { schoolInfoReducer } from '~/state/school/schoolInfoSlice';
import { studentsReducer } from '~/state/school/studentsSlice';
import { signatureDetailsReducer } from '~/state/school/summary/signatureDetailsSlice';
import { studentSummaryReducer } from '~/state/school/summary/summarySlice';
import { corvadelEventsReducer } from '~/state/school/timeline/eventsSlice';

/** The slices that the first screen does without. */
export const restReducers = {
  appCategories: appCategoriesReducer,
  appInsights: appInsightsReducer,
  appRate: appRateReducer,
  calendarRestrictionPause: calendarRestrictionPauseReducer,
  contacts: contactsReducer,
  corvadelEvents: corvadelEventsReducer,
  events: eventsReducer,
  extraTime: extraTimeReducer,
  extraTimeRequest: extraTimeRequestReducer,
  form: formReducer,
  invitations: invitationsReducer,
  layout: layoutReducer,
  messageAlerts: messageAlertsReducer,
  notifications: notificationsReducer,
  places: placesReducer,
  prevState: prevStateReducer,
  profilePictures: profilePicturesReducer,
  profileRules: profileRulesReducer,
  routines: routinesReducer,
  safeNetworksSettings: safeNetworksSettingsReducer,
  schoolInfo: schoolInfoReducer,
  searchAlerts: searchAlertsReducer,
  searchAppInsights: searchAppInsightsReducer,
  security2FA: security2FAReducer,
  signatureDetails: signatureDetailsReducer,
  socialActivity: socialActivityReducer,
  studentSummary: studentSummaryReducer,
  students: studentsReducer,
  summary: summaryReducer,
  timelineUnread: timelineUnreadReducer,
  unifiedNowCard: nowCardReducer,
  urlDetails: urlDetailsReducer,
  youtubeSummary: youtubeSummaryReducer,
};
