// Every screen that an address leads to, for whatever has to hold on all of them.
import type { AccountKind } from '../sandbox/service/family/households';
import { DRAWER_NAMES, type DrawerName } from '../src/state/navigation/drawerNames';
import { MODAL_NAMES, type ModalName } from '../src/state/navigation/modalNames';

export interface Screen {
  name: string;
  address: string;
  /** The household to visit; the usual family unless named. */
  account?: AccountKind;
}

const JONAS = '/profiles/302';
/** Her school protects her too. */
const CHARLOTTE = '/profiles/304';
const RULES = `${JONAS}/rules`;

const PAGES: readonly (string | Screen)[] = [
  '/',
  '/profiles-list',
  '/devices',
  '/account-settings',
  '/account-security',
  '/account-more',
  '/familyLocator',
  '/familyLocator/302/locations',
  '/familyLocator/places',
  '/familyLocator/places/resolve-address',
  '/familyLocator/places/action/add',
  '/familyLocator/install-app',
  '/schools/choose-a-profile',
  '/parents-app-standalone-confirmation',
  '/parents-app-standalone-wrong-app',
  '/onboarding-schools/link-students',
  '/onboarding-schools/error',
  '/onboarding-schools/error-wrong-information',
  '/onboarding-schools/complete-students',
  '/onboarding-schools/add-coparent',
  JONAS,
  CHARLOTTE,
  `${CHARLOTTE}/school/summary`,
  `${CHARLOTTE}/school/timeline`,
  '/profiles/303',
  '/profiles/303/add-device',
  `${JONAS}/activity-timeline`,
  `${JONAS}/activity-timeline/filter/threat_alerts`,
  `${JONAS}/screen-time`,
  `${JONAS}/routines`,
  `${JONAS}/account-more`,
  RULES,
  `${RULES}/youtube-rules`,
  `${RULES}/dailyTimeLimit/devices/11020`,
  `${RULES}/restrictedTimes/devices/11020`,
  `${RULES}/webFilters`,
  `${RULES}/appRules`,
  `${RULES}/locationRules`,
  `${RULES}/callsSMSRules`,
  `${CHARLOTTE}/rules/callsSMSRules`,
  `${RULES}/panicButtonRules`,
  `${CHARLOTTE}/rules/panicButtonRules`,
  `${RULES}/socialMonitoringRules`,
  `${RULES}/add-device-school-flyover`,
  ...['youtube-rules', 'appRules', 'locationRules', 'callsSMSRules', 'panicButtonRules'].map(
    (rule) => `/profiles/303/rules/${rule}/addDeviceFlyover`,
  ),
  '/profiles/303/rules/socialMonitoringRules/addDeviceFlyover',
  '/profiles/303/rules/locationRules/mobileFlyover',
  '/profiles/303/rules/callsSMSRules/connectDeviceFlyover',
  '/profiles/303/rules/panicButtonRules/connectDeviceFlyover',
  { name: 'a family without children', address: '/', account: 'empty' },
  { name: 'a family with nine children', address: '/', account: 'large' },
];

const MODAL_PARAMS: Partial<Record<ModalName, string>> = {};
const DRAWER_PARAMS: Partial<Record<DrawerName, string>> = {};

export const SCREENS: readonly Screen[] = [
  ...PAGES.map((page) => (typeof page === 'string' ? { name: page, address: page } : page)),
  ...MODAL_NAMES.map((modal) => ({
    name: modal,
    address: `${JONAS}/modal/${modal}${MODAL_PARAMS[modal] ?? ''}`,
  })),
  ...DRAWER_NAMES.map((drawer) => ({
    name: drawer,
    address: `${JONAS}?drawer=${drawer}&drw_profileId=302&drw_deviceId=11020${DRAWER_PARAMS[drawer] ?? ''}`,
  })),
];
