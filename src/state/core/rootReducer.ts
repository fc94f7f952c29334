import { combineReducers, createAction } from '@reduxjs/toolkit';
import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import { accountReducer } from '~/state/account/accountSlice';
import { appRateReducer } from '~/state/account/appRatingSlice';
import { topbarCampaignsReducer } from '~/state/account/campaignsSlice';
import { featuresReducer } from '~/state/account/featuresSlice';
import { experimentsReducer, featureFlagsReducer } from '~/state/account/flagsSlice';
import { invitationsReducer } from '~/state/account/invitationsSlice';
import { sharedAccountOptionsReducer } from '~/state/account/sharedOptionsSlice';
import { security2FAReducer } from '~/state/account/verificationSlice';
import { appInsightsReducer, searchAppInsightsReducer } from '~/state/activity/appInsightsSlice';
import { socialActivityReducer } from '~/state/activity/contactsAndSearchesSlice';
import { eventsReducer } from '~/state/activity/eventsSlice';
import { summaryReducer } from '~/state/activity/summarySlice';
import { timelineUnreadReducer } from '~/state/activity/unreadSlice';
import { urlDetailsReducer } from '~/state/activity/urlDetailsSlice';
import { youtubeSummaryReducer } from '~/state/activity/videoSummarySlice';
import { messageAlertsReducer, searchAlertsReducer } from '~/state/alerts/alertDetailsSlice';
import { notificationCenterReducer } from '~/state/alerts/notificationsSlice';
import { notificationsReducer } from '~/state/devices/customNotificationSlice';
import { devicesReducer } from '~/state/devices/devicesSlice';
import { parentDeviceReducer, parentDevicesReducer } from '~/state/devices/parentDeviceSlice';
import { pushServiceReducer } from '~/state/devices/pushSlice';
import { drawerReducer } from '~/state/navigation/drawerSlice';
import { layoutReducer } from '~/state/navigation/layoutSlice';
import { routingReducer } from '~/state/navigation/routingSlice';
import { scrollHistoryReducer } from '~/state/navigation/scrollHistorySlice';
import { toastReducer } from '~/state/navigation/toastSlice';
import { uiReducer } from '~/state/navigation/uiSlice';
import { extraTimeRequestReducer } from '~/state/now/extraTimeRequestSlice';
import { extraTimeReducer } from '~/state/now/extraTimeSlice';
import { nowCardReducer } from '~/state/now/nowCardSlice';
import { calendarRestrictionPauseReducer } from '~/state/now/pauseSlice';
import { placesReducer } from '~/state/places/placesSlice';
import { profilePicturesReducer } from '~/state/profiles/picturesSlice';
import { profileOptionsReducer } from '~/state/profiles/profileOptionsSlice';
import { profileStatusReducer } from '~/state/profiles/profileStatusSlice';
import { profilesReducer } from '~/state/profiles/profilesSlice';
import { routinesReducer } from '~/state/routines/routinesSlice';
import { appCategoriesReducer } from '~/state/rules/appCategoriesSlice';
import { contactsReducer } from '~/state/rules/contactsSlice';
import { profileRulesReducer } from '~/state/rules/profileRulesSlice';
import { safeNetworksSettingsReducer } from '~/state/rules/safeNetworksSlice';
import { corvadelEventsReducer } from '~/state/school/eventsSlice';
import { studentPoliciesReducer } from '~/state/school/policiesSlice';
import { schoolInfoReducer } from '~/state/school/schoolInfoSlice';
import { signatureDetailsReducer } from '~/state/school/signatureDetailsSlice';
import { studentsReducer } from '~/state/school/studentsSlice';
import { studentSummaryReducer } from '~/state/school/summarySlice';
import { appReducer } from '~/state/session/appSlice';
import { attributionReducer } from '~/state/session/storage/attributionSlice';
import { autologinReducer } from '~/state/session/signOn/autologinSlice';
import { timesReducer } from '~/state/session/clockSlice';
import { persistentStorageReducer } from '~/state/session/storage/persistedKeysSlice';
import { formReducer } from './formSlice';
import { prevStateReducer } from './prevStateSlice';
import { recordsReducer } from './recordStore';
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
