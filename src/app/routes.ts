import { isWebSsoAllowed } from '~/config/authorization';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { DIAGNOSTICS_PATH } from '~/config/screens/support';
import type { HookSource, PageEntry, RouteHook, RouteNode } from '~/shell/router/routeTypes';
import { RenderWhenProvider } from '~/shell/screen/RenderWhenProvider';
import { MainLayout } from './MainLayout';
import { pages } from './pages';
import { rulesRoutes } from './rulesRoutes';

type HookOptions = Pick<RouteHook, 'isForced' | 'isEnabled'>;

function load(page: HookSource, options: HookOptions = {}): RouteHook {
  return { kind: 'load', page, ...options };
}

function redirect(page: HookSource, options: HookOptions = {}): RouteHook {
  return { kind: 'redirect', page, ...options };
}

const isForced = { isForced: true };

const myFamilyRoutes: readonly RouteNode[] = [
  { path: '/', page: pages.myFamily, hooks: [load(pages.myFamily)] },
  { path: '/modal/:modal', page: pages.myFamily },
  {
    path: '/share(/modal/:modal)',
    page: pages.myFamily,
    hooks: [
      redirect(pages.myFamily),
      load(pages.myFamily, {
        isEnabled: () => FEATURE_FLAG_REGISTRY.tmpReferralProgram.isEnabled(),
      }),
    ],
  },
];

const schoolRoutes: readonly RouteNode[] = [
  {
    path: '/school/summary',
    children: [
      { path: '', page: pages.profileDashboard, hooks: [redirect(pages.profileDashboard)] },
      { path: '/modal/:modal', page: pages.profileDashboard },
    ],
  },
  {
    path: '/school/timeline(/modal/:modal)',
    page: pages.schoolTimeline,
    hooks: [redirect(pages.schoolTimeline)],
    children: [
      {
        path: '/details/:eventKey(/modal/:modal)',
        page: pages.schoolEventDetails,
        hooks: [redirect(pages.schoolEventDetails)],
      },
    ],
  },
];

const timelineRoutes: RouteNode = {
  path: '/activity-timeline',
  hooks: [load(pages.activityTimeline)],
  children: [
    { path: '', page: pages.activityTimeline, hooks: [redirect(pages.activityTimeline)] },
    { path: '/modal/:modal(/:appKey)', page: pages.activityTimeline },
    {
      path: '/filter/:filter',
      page: pages.activityTimeline,
      hooks: [load(pages.activityTimeline)],
      children: [{ path: '/modal/:modal(/:appKey)', page: pages.activityTimeline }],
    },
  ],
};

/** What all pages of a child show, without the code of any of them. */
const childData: HookSource = {
  name: 'ChildData',
  import: () => import('~/state/childPages/loadChildThunks'),
};

const profileRoutes: RouteNode = {
  path: '/profiles/:profileId',
  hooks: [load(childData)],
  children: [
    { path: '', page: pages.profileDashboard, hooks: [redirect(pages.profileDashboard)] },
    { path: '/modal/:modal', page: pages.profileDashboard },
    { path: '/add-device(/modal/:modal)', page: pages.protectADevice },
    {
      path: '/family-and-school(/modal/:modal)',
      page: pages.profileDashboard,
      hooks: [redirect(pages.profileDashboard)],
    },
    ...schoolRoutes,
    timelineRoutes,
    { path: '/screen-time(/modal/:modal)', page: pages.screenTime },
    rulesRoutes,
    {
      path: '/routines(/edit/:editRoutineUid)(/modal/:modal)',
      page: pages.routines,
      hooks: [load(pages.routines), redirect(pages.routines)],
    },
    { path: '/account-more(/modal/:modal)', page: pages.profileAccountMore },
  ],
};

const accountRoutes: readonly RouteNode[] = [
  {
    path: '/profiles-list(/modal/:modal)',
    page: pages.profilesList,
    hooks: [redirect(pages.profilesList)],
  },
  { path: '/devices', page: pages.devices, hooks: [load(pages.devices)] },
  {
    path: '/devices/modal/:modal(/:deviceId)',
    page: pages.devices,
    hooks: [load(pages.devices)],
  },
  {
    path: '/account-settings(/modal/:modal)',
    page: pages.accountSettings,
    hooks: [load(pages.accountSettings)],
  },
  {
    path: '/account-security(/modal/:modal)',
    page: pages.accountSecurity,
    hooks: [redirect(pages.accountSecurity)],
  },
  {
    path: '/logout/modal/:modal',
    page: pages.accountSettings,
    hooks: [
      load({ name: 'LogoutModal', import: () => import('~/features/account/signIn/LogoutModal') }),
    ],
  },
];

const locatorRoutes: RouteNode = {
  path: '/familyLocator',
  children: [
    {
      path: '(/modal/:modal)',
      page: pages.familyLocator,
      hooks: [redirect(pages.familyLocatorProfiles)],
    },
    {
      path: '/:profileId/locations(/modal/:modal)',
      page: pages.familyLocator,
      hooks: [load(pages.locationHistory)],
    },
    {
      path: '/places/place/:placeUid(/action/:action)(/modal/:modal)',
      page: pages.familyLocator,
    },
    {
      path: '/places/action/:action(/modal/:modal)',
      page: pages.familyLocator,
      hooks: [load(pages.familyLocator)],
    },
    {
      path: '/places/resolve-address(/modal/:modal)',
      page: pages.addressSearch,
      hooks: [load(pages.addressSearch)],
    },
    {
      path: '/:profileId/location/:eventKey(/action/:action)(/modal/:modal)',
      page: pages.familyLocator,
      hooks: [load(pages.familyLocator)],
    },
    {
      path: '/places(/modal/:modal)',
      page: pages.placesList,
      hooks: [load(pages.placesList)],
    },
    {
      path: '/install-app(/modal/:modal)',
      page: pages.installApp,
      hooks: [load(pages.installApp)],
    },
  ],
};

function onboardingStep(path: string, page: PageEntry): RouteNode {
  return { path: `${path}(/modal/:modal)`, page, hooks: [load(page)] };
}

const onboardingRoutes: RouteNode = {
  path: '/onboarding-schools',
  layout: MainLayout,
  needsBoot: true,
  children: [
    onboardingStep('/link-students', pages.linkStudents),
    onboardingStep('/error', pages.onboardingError),
    onboardingStep('/error-wrong-information', pages.wrongInformation),
    onboardingStep('/complete-students', pages.completeStudents),
    onboardingStep('/add-coparent', pages.addCoparent),
  ],
};

/** Where the service's own pages sign parents in, the app's form has no address. */
function loginRoute(path: string): RouteNode {
  return isWebSsoAllowed()
    ? { path, redirectTo: '/' }
    : { path, page: pages.login, hooks: [load(pages.login, isForced)] };
}

function logoutRoute(path: string): RouteNode {
  return { path, page: pages.logout, hooks: [load(pages.logout, isForced)] };
}

/** For parents without a session: no drawer and no modal opens here. */
const signedOutRoutes: RouteNode = {
  path: '',
  layout: RenderWhenProvider,
  children: [
    loginRoute('/login(/modal/:modal)'),
    loginRoute('/login/:license(/modal/:modal)'),
    {
      path: '/lockScreen(/modal/:modal)',
      page: pages.lockScreen,
      hooks: [redirect(pages.lockScreen, isForced)],
    },
    {
      path: '/initial(/modal/:modal)',
      page: pages.welcome,
      hooks: [redirect(pages.welcome, isForced)],
    },
    { path: '/embedded/error', page: pages.embeddedError },
    logoutRoute('/logout(/:license)(/modal/:modal)'),
    logoutRoute('/logout/:license(/:error)(/modal/:modal)'),
  ],
};

/** Every address of the app, in the order in which they are tried. */
export const routes: readonly RouteNode[] = [
  {
    path: '/',
    layout: MainLayout,
    needsBoot: true,
    children: [
      ...myFamilyRoutes,
      {
        path: '/parents-app-standalone-confirmation(/modal/:modal)',
        page: pages.standaloneConfirmation,
        hooks: [load(pages.standaloneConfirmation)],
      },
      {
        path: '/parents-app-standalone-wrong-app(/modal/:modal)',
        page: pages.wrongApp,
        hooks: [load(pages.wrongApp)],
      },
      { path: '/unifiedNowCard/:profileId(/modal/:modal)', page: pages.nowCard },
      { path: '/profiles', redirectTo: '/profiles-list' },
      profileRoutes,
      ...accountRoutes,
      locatorRoutes,
      { path: `${DIAGNOSTICS_PATH}/:profileId(/modal/:modal)`, page: pages.diagnostics },
      {
        path: '/schools/choose-a-profile(/modal/:modal)',
        page: pages.chooseAProfile,
        hooks: [load(pages.chooseAProfile)],
      },
      { path: '/account-more(/modal/:modal)', page: pages.accountMore },
    ],
  },
  onboardingRoutes,
  signedOutRoutes,
  { path: '*', redirectTo: '/' },
];
