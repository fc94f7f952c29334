import { combineReducers, createAction } from '@reduxjs/toolkit';
import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import { accountReducer } from '~/state/account/accountSlice';
import { featuresReducer } from '~/state/account/features/featuresSlice';
import { experimentsReducer, featureFlagsReducer } from '~/state/account/features/flagsSlice';
import { invitationsReducer } from '~/state/account/invitations/invitationsSlice';
import { sharedAccountOptionsReducer } from '~/state/account/options/sharedOptionsSlice';
import { topbarCampaignsReducer } from '~/state/account/promotions/campaignsSlice';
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
import { notificationCenterReducer } from '~/state/alerts/notifications/notificationsSlice';
import { formReducer } from '~/state/core/form/formSlice';
import { recordsReducer } from '~/state/core/records/recordStore';
import { prevStateReducer } from '~/state/core/saving/prevStateSlice';
import { devicesReducer } from '~/state/devices/devicesSlice';
import {
  parentDeviceReducer,
  parentDevicesReducer,
} from '~/state/devices/parentDevice/parentDeviceSlice';
import { notificationsReducer } from '~/state/devices/push/customNotificationSlice';
import { pushServiceReducer } from '~/state/devices/push/pushSlice';
import { drawerReducer } from '~/state/navigation/drawerSlice';
import { layoutReducer } from '~/state/navigation/layoutSlice';
import { routingReducer } from '~/state/navigation/routingSlice';
import { scrollHistoryReducer } from '~/state/navigation/scrollHistorySlice';
import { toastReducer } from '~/state/navigation/toasts/toastSlice';
import { uiReducer } from '~/state/navigation/uiSlice';
import { nowCardReducer } from '~/state/now/card/nowCardSlice';
import { extraTimeRequestReducer } from '~/state/now/extraTime/extraTimeRequestSlice';
import { extraTimeReducer } from '~/state/now/extraTime/extraTimeSlice';
import { calendarRestrictionPauseReducer } from '~/state/now/pause/pauseSlice';
import { placesReducer } from '~/state/places/placesSlice';
import { profilePicturesReducer } from '~/state/profiles/picturesSlice';
import { profileOptionsReducer } from '~/state/profiles/profileOptionsSlice';
import { profilesReducer } from '~/state/profiles/profilesSlice';
import { profileStatusReducer } from '~/state/profiles/profileStatusSlice';
import { routinesReducer } from '~/state/routines/routinesSlice';
import { appCategoriesReducer } from '~/state/rules/apps/appCategoriesSlice';
import { contactsReducer } from '~/state/rules/contacts/contactsSlice';
import { profileRulesReducer } from '~/state/rules/profileRulesSlice';
import { safeNetworksSettingsReducer } from '~/state/rules/safeNetworks/safeNetworksSlice';
import { studentPoliciesReducer } from '~/state/school/policies/policiesSlice';
import { schoolInfoReducer } from '~/state/school/schoolInfoSlice';
import { studentsReducer } from '~/state/school/studentsSlice';
import { signatureDetailsReducer } from '~/state/school/summary/signatureDetailsSlice';
import { studentSummaryReducer } from '~/state/school/summary/summarySlice';
import { corvadelEventsReducer } from '~/state/school/timeline/eventsSlice';
import { appReducer } from '~/state/session/appSlice';
import { timesReducer } from '~/state/session/clockSlice';
import { autologinReducer } from '~/state/session/signOn/autologinSlice';
import { attributionReducer } from '~/state/session/storage/attributionSlice';
import { persistentStorageReducer } from '~/state/session/storage/persistedKeysSlice';
import type { RootState } from './rootState';

const reducers: { readonly [Name in keyof RootState]: Reducer<RootState[Name]> } = {
  account: accountReducer,
  app: appReducer,
  appCategories: appCategoriesReducer,
  appInsights: appInsightsReducer,
  appRate: appRateReducer,
  attribution: attributionReducer,
  autologin: autologinReducer,
  calendarRestrictionPause: calendarRestrictionPauseReducer,
  contacts: contactsReducer,
  corvadelEvents: corvadelEventsReducer,
  devices: devicesReducer,
  drawer: drawerReducer,
  events: eventsReducer,
  experiments: experimentsReducer,
  extraTime: extraTimeReducer,
  extraTimeRequest: extraTimeRequestReducer,
  featureFlags: featureFlagsReducer,
  features: featuresReducer,
  form: formReducer,
  invitations: invitationsReducer,
  layout: layoutReducer,
  messageAlerts: messageAlertsReducer,
  notificationCenter: notificationCenterReducer,
  notifications: notificationsReducer,
  parentDevice: parentDeviceReducer,
  parentDevices: parentDevicesReducer,
  persistentStorage: persistentStorageReducer,
  places: placesReducer,
  prevState: prevStateReducer,
  profileOptions: profileOptionsReducer,
  profilePictures: profilePicturesReducer,
  profileRules: profileRulesReducer,
  profileStatus: profileStatusReducer,
  profiles: profilesReducer,
  pushService: pushServiceReducer,
  records: recordsReducer,
  routines: routinesReducer,
  routing: routingReducer,
  safeNetworksSettings: safeNetworksSettingsReducer,
  schoolInfo: schoolInfoReducer,
  scrollHistory: scrollHistoryReducer,
  searchAlerts: searchAlertsReducer,
  searchAppInsights: searchAppInsightsReducer,
  security2FA: security2FAReducer,
  sharedAccountOptions: sharedAccountOptionsReducer,
  signatureDetails: signatureDetailsReducer,
  socialActivity: socialActivityReducer,
  studentPolicies: studentPoliciesReducer,
  studentSummary: studentSummaryReducer,
  students: studentsReducer,
  summary: summaryReducer,
  timelineUnread: timelineUnreadReducer,
  times: timesReducer,
  toast: toastReducer,
  topbarCampaigns: topbarCampaignsReducer,
  ui: uiReducer,
  unifiedNowCard: nowCardReducer,
  urlDetails: urlDetailsReducer,
  youtubeSummary: youtubeSummaryReducer,
};

const reduceSlices = combineReducers(reducers);

/** Replaces the whole state. Slices that the payload lacks start anew. */
export const clearState = createAction<Partial<RootState>>('CLEAR');

export function rootReducer(state: RootState | undefined, action: UnknownAction): RootState {
  return reduceSlices(clearState.match(action) ? action.payload : state, action);
}
