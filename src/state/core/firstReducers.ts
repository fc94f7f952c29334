import { accountReducer } from '~/state/account/accountSlice';
import { featuresReducer } from '~/state/account/features/featuresSlice';
import { experimentsReducer, featureFlagsReducer } from '~/state/account/features/flagsSlice';
import { sharedAccountOptionsReducer } from '~/state/account/options/sharedOptionsSlice';
import { topbarCampaignsReducer } from '~/state/account/promotions/campaignsSlice';
import { notificationCenterReducer } from '~/state/alerts/notifications/notificationsSlice';
import { recordsReducer } from '~/state/core/records/recordStore';
import { devicesReducer } from '~/state/devices/devicesSlice';
import {
  parentDeviceReducer,
  parentDevicesReducer,
} from '~/state/devices/parentDevice/parentDeviceSlice';
import { pushServiceReducer } from '~/state/devices/push/pushSlice';
import { drawerReducer } from '~/state/navigation/drawerSlice';
import { routingReducer } from '~/state/navigation/routingSlice';
import { scrollHistoryReducer } from '~/state/navigation/scrollHistorySlice';
import { toastReducer } from '~/state/navigation/toasts/toastSlice';
import { uiReducer } from '~/state/navigation/uiSlice';
import { profileOptionsReducer } from '~/state/profiles/profileOptionsSlice';
import { profileStatusReducer } from '~/state/profiles/profileStatusSlice';
import { profilesReducer } from '~/state/profiles/profilesSlice';
import { studentPoliciesReducer } from '~/state/school/policies/policiesSlice';
import { appReducer } from '~/state/session/appSlice';
import { timesReducer } from '~/state/session/clockSlice';
import { autologinReducer } from '~/state/session/signOn/autologinSlice';
import { attributionReducer } from '~/state/session/storage/attributionSlice';
import { persistentStorageReducer } from '~/state/session/storage/persistedKeysSlice';

/** The slices that the first screen reads. */
export const firstReducers = {
  account: accountReducer,
  app: appReducer,
  attribution: attributionReducer,
  autologin: autologinReducer,
  devices: devicesReducer,
  drawer: drawerReducer,
  experiments: experimentsReducer,
  featureFlags: featureFlagsReducer,
  features: featuresReducer,
  notificationCenter: notificationCenterReducer,
  parentDevice: parentDeviceReducer,
  parentDevices: parentDevicesReducer,
  persistentStorage: persistentStorageReducer,
  profileOptions: profileOptionsReducer,
  profiles: profilesReducer,
  profileStatus: profileStatusReducer,
  pushService: pushServiceReducer,
  records: recordsReducer,
  routing: routingReducer,
  scrollHistory: scrollHistoryReducer,
  sharedAccountOptions: sharedAccountOptionsReducer,
  studentPolicies: studentPoliciesReducer,
  times: timesReducer,
  toast: toastReducer,
  topbarCampaigns: topbarCampaignsReducer,
  ui: uiReducer,
};
