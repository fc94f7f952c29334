// Every screen that an address leads to, for whatever has to hold on all of them. Those that need a
// step before them are left out, such as the questions of the routine editor and the rules wizard's
// steps; so are those that only the phone has.
import type { AccountKind } from '../sandbox/service/family/households';
import { uidOf } from '../sandbox/service/family/makeChildren';
import { DRAWER_NAMES, type DrawerName } from '../src/state/navigation/drawerNames';
import { MODAL_NAMES, type ModalName } from '../src/state/navigation/modalNames';

/**
 * One entry of SCREENS. A plain string in PAGES becomes an entry whose name and address are the
 * same; visit names the others after their modal or drawer.
 */
export interface Screen {
  name: string;
  address: string;
  /** The household to visit; the usual family unless named. */
  account?: AccountKind;
}

/**
 * Also the page below modals and drawers that name none, so another child here moves many entries.
 * The id is written out again in ABOUT_JONAS and in the routine uids, which have to change along
 * with it.
 */
const JONAS = '/profiles/302';
/** Her school protects her too. */
const CHARLOTTE = '/profiles/304';
/**
 * The rule pages of Jonas hang on this path. Charlotte's are written out in full, since they start
 * from her own page.
 */
const RULES = `${JONAS}/rules`;
/** As rules name it on an iPhone. */
const INSTAGRAM = 'com.burbn.instagram4';

/**
 * A string is enough where the usual family is visited. An object is needed for another account,
 * and its name then tells apart entries that share an address: '/' stands here for the usual
 * family, for 'empty' and for 'large'.
 */
const PAGES: readonly (string | Screen)[] = [
  '/',
  '/profiles-list',
  '/devices',
  '/account-settings',
  '/account-security',
  '/account-more',
  '/familyLocator/install-app',
  '/schools/choose-a-profile',
  '/parents-app-standalone-confirmation',
  '/parents-app-standalone-wrong-app',
  '/onboarding-schools/error',
  '/onboarding-schools/error-wrong-information',
  '/onboarding-schools/complete-students',
  '/onboarding-schools/add-coparent',
  JONAS,
  CHARLOTTE,
  `${CHARLOTTE}/school/summary`,
  `${CHARLOTTE}/school/timeline`,
  '/profiles/303/add-device',
  `${JONAS}/activity-timeline`,
  `${JONAS}/activity-timeline/filter/threat_alerts`,
  `${JONAS}/screen-time`,
  `${JONAS}/routines`,
  `${JONAS}/routines/edit/${uidOf(10, 302)}`,
  `${JONAS}/account-more`,
  RULES,
  `${RULES}/youtube-rules`,
  `${RULES}/dailyTimeLimit/devices/11020`,
  `${RULES}/restrictedTimes/devices/11020`,
  `${RULES}/webFilters`,
  `${RULES}/appRules`,
  `${RULES}/locationRules`,
  `${CHARLOTTE}/rules/callsSMSRules`,
  `${CHARLOTTE}/rules/panicButtonRules`,
  `${RULES}/socialMonitoringRules`,
  `${RULES}/add-device-school-flyover`,
  `${RULES}/youtube-rules/addDeviceFlyover`,
  `${RULES}/appRules/addDeviceFlyover`,
  `${RULES}/locationRules/addDeviceFlyover`,
  `${RULES}/locationRules/mobileFlyover`,
  `${RULES}/callsSMSRules/addDeviceFlyover`,
  `${RULES}/callsSMSRules/connectDeviceFlyover`,
  `${RULES}/panicButtonRules/addDeviceFlyover`,
  `${RULES}/panicButtonRules/connectDeviceFlyover`,
  `${RULES}/socialMonitoringRules/addDeviceFlyover`,
  { name: 'a family without children', address: '/', account: 'empty' },
  { name: 'a family with nine children', address: '/', account: 'large' },
  { name: 'a child whom only the school protects', address: '/profiles/301', account: 'school' },
];

/**
 * What visit hands to the address writers in SCREENS, where absent fields get their defaults.
 * Given params replace the default and are not added to it, so a drawer that needs the child as
 * well as something else has to repeat ABOUT_JONAS.
 */
interface Opener {
  /** The page below; Jonas's dashboard unless named. */
  page?: string;
  /** What the address says beyond the name. */
  params?: string;
  account?: AccountKind;
}

/** What a modal needs to show; null where no address is enough. */
const MODALS: Partial<Record<ModalName, Opener | null>> = {
  AvatarSelectionModal: null,
  CustomNotification: null,
  RemovePlaceModal: null,
  RemoveInvitationModal: null,
  EditEmailConfirmationModal: null,
  DeleteTimeSlotModal: null,
  DeleteRoutineModal: null,
  CantEnableTimeSlotsModal: null,
  ChangeContentFilterRulesModal: null,
  SetContentFilterRulesModal: null,
  LeaveWithoutSavingModal: null,
  RemoveAllExceptionsModal: null,
  Security2FASuccessModal: null,
  AdditionalParentWelcomeModal: { page: '', account: 'additional-parent' },
  CloseAdditionalParentAccountModal: { page: '/account-settings', account: 'additional-parent' },
  RemoveDeviceModal: { page: '/devices', params: '/11020' },
  SchoolSummaryInfoModal: { page: CHARLOTTE, params: '?type=TotalDailyUsage' },
  schoolPause: { page: CHARLOTTE },
  schoolPauseInfo: { page: CHARLOTTE },
  DelegationOptOut: { page: CHARLOTTE },
  DeviceInfo: { page: '/profiles/303', params: '?id=11030&status=offline', account: 'devices' },
  appDailyTimeLimit: { page: `${RULES}/appRules`, params: `/${INSTAGRAM}` },
  NonBlockableAppModal: { page: `${RULES}/appRules`, params: `/${INSTAGRAM}` },
  NonTimeRestrictableAppModal: { page: `${RULES}/appRules`, params: `/${INSTAGRAM}` },
  ExternalUrlNavigationModal: { params: '?url=https://shop.example' },
  UnifiedNowCardInfoModal: { params: '?state=BREVANTA_NO_ACTIVITY_ALL' },
  PlatformAvailabilityInfoModal: { params: '?service=instagram&platform=PLATFORM_ANDROID' },
  ServiceNotInstalledModal: { params: '?service=instagram' },
  SmartAlertsCategoryInfo: { params: '?category=self_harm' },
  WebCategoryBlockedBySchoolModal: { page: CHARLOTTE, params: '?categoryId=8' },
  UnsupportedBrowsersBlockedModal: {
    page: `${RULES}/appRules`,
    params: '?appKey=com.sandbox.fox4',
  },
};

/**
 * Starts with & because the drawer's name has already opened the query. A drawer without params of
 * its own gets this one.
 */
const ABOUT_JONAS = `&drw_profileId=302&drw_profileUid=${uidOf(1, 302)}`;
/**
 * The page below doesn't settle whom a drawer is about. Without these params the default would put
 * the ids of Jonas on Charlotte's page.
 */
const ABOUT_CHARLOTTE = `&drw_profileId=304&drw_profileUid=${uidOf(1, 304)}`;
/**
 * Holds no child. TimeLimitSettings needs both and joins it to ABOUT_JONAS, while DeviceDetails
 * and EditDevice go without the child.
 */
const ABOUT_PHONE = '&drw_deviceId=11020';

/** The same for drawers. */
const DRAWERS: Partial<Record<DrawerName, Opener | null>> = {
  FastSetupRulesWizard: null,
  SleepRoutineRulesWizard: null,
  StudyRoutineRulesWizard: null,
  DailyTimeLimitRulesWizard: null,
  BlockedAppsRulesWizard: null,
  AddAppsRulesWizard: null,
  AppInsightsRulesWizard: null,
  BlockedWebCategoriesRulesWizard: null,
  AddWebCategoriesRulesWizard: null,
  ContentAlertsRulesWizard: null,
  SchoolHoursRulesWizard: null,
  LocationPlaceAlertsRulesWizard: null,
  WizardCompletedRulesWizard: null,
  EventUrlDetails: null,
  DebugAlertResources: null,
  SimplifiedWizardEntryRulesWizard: null,
  DeviceDetails: { params: ABOUT_PHONE },
  EditDevice: { params: ABOUT_PHONE },
  TimeLimitSettings: { params: `${ABOUT_JONAS}${ABOUT_PHONE}` },
  AppExceptionToCategoryRules: { params: `${ABOUT_JONAS}&drw_categoryId=Games` },
  EditAppTimeLimit: { params: `${ABOUT_JONAS}&drw_appKey=${INSTAGRAM}` },
  AppInsights: {
    params: `${ABOUT_JONAS}&drw_packageName=com.burbn.instagram&drw_platform=4`,
  },
  SignaturesActivityFullSummary: { page: CHARLOTTE, params: ABOUT_CHARLOTTE },
  CategoriesActivityFullSummary: { page: CHARLOTTE, params: ABOUT_CHARLOTTE },
  SchoolSignaturesActivity: { page: CHARLOTTE, params: ABOUT_CHARLOTTE },
  SignatureDetails: { page: CHARLOTTE, params: '&drw_signatureId=75' },
  ProfileRoutineEdit: { params: `${ABOUT_JONAS}&drw_routineUid=${uidOf(10, 302)}` },
  MessageAlertDetails: { params: `${ABOUT_JONAS}&drw_conversationMessageId=${uidOf(7, 2)}` },
  SearchAlertDetails: {
    params: `&drw_profileUid=${uidOf(1, 301)}&drw_searchAlertKey=${uidOf(8, 1)}`,
  },
  AlertResource: { params: '&drw_category=bullying' },
  AlertResourceTranscription: { params: '&drw_category=drugs&drw_audioId=drugs_audio' },
  AlertResourceExercise: { params: '&drw_category=drugs&drw_exerciseId=drugs_exercise' },
};

/**
 * Makes the screens of one kind. It goes through the names and not through the keys of openers, so
 * a name that is new in the app is visited with the defaults until it gets an entry, and has to be
 * set to null if no address can show it.
 */
function visit<Name extends string>(
  names: readonly Name[],
  openers: Partial<Record<Name, Opener | null>>,
  writeAddress: (name: Name, opener: Opener) => string,
): Screen[] {
  return names.flatMap((name) => {
    // Missing and null mean different things: a missing entry becomes {} and takes the defaults,
    // while null stays null and is dropped by the next line. Writing ?? {} here would turn null
    // into {} too and visit what can't be shown.
    const opener = openers[name] === undefined ? {} : openers[name];
    if (!opener) return [];
    const { account } = opener;
    // Spreading undefined adds nothing, so a screen of the usual family has no account key at all,
    // rather than one that holds undefined.
    return [{ name, address: writeAddress(name, opener), ...(account && { account }) }];
  });
}

/**
 * Pages come first, then modals, then drawers. A modal lengthens the path, so its params begin
 * with / or ?, as in /devices/modal/RemoveDeviceModal/11020. A drawer is part of the query, so its
 * params begin with &, as in /profiles/302?drawer=EditDevice&drw_deviceId=11020. For the same
 * reason the page below a drawer must not bring a query of its own.
 */
export const SCREENS: readonly Screen[] = [
  ...PAGES.map((page) => (typeof page === 'string' ? { name: page, address: page } : page)),
  ...visit(
    MODAL_NAMES,
    MODALS,
    (name, { page = JONAS, params = '' }) => `${page}/modal/${name}${params}`,
  ),
  ...visit(
    DRAWER_NAMES,
    DRAWERS,
    (name, { page = JONAS, params = ABOUT_JONAS }) => `${page}?drawer=${name}${params}`,
  ),
];
