/*
 * Declares the addresses of the app as a tree of nodes, each with a path, a page or a fixed
 * redirect, hooks and children. Branches are built first as constants and joined at the end, where
 * the top nodes set the layout and whether boot is needed. An address collects hooks from the
 * outer node inwards, so shared loading sits on a parent and page-specific work on the child.
 * Order matters throughout, since several patterns can fit one address and the earlier one wins.
 */
import { isWebSsoAllowed } from '~/config/authorization';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { DIAGNOSTICS_PATH } from '~/config/screens/support';
import type { HookSource, PageEntry, RouteHook, RouteNode } from '~/shell/router/routeTypes';
import { RenderWhenProvider } from '~/shell/screen/RenderWhenProvider';
import { MainLayout } from './MainLayout';
import { page } from './page';
import { rulesRoutes } from './rulesRoutes';

/**
 * Options that are not given stay absent from the hook instead of being set to false.
 */
type HookOptions = Pick<RouteHook, 'isForced' | 'isEnabled'>;

/**
 * Inside this function page is the argument and hides the imported page(). The argument may be any
 * hook source, so a hook can come from a module other than the page shown.
 */
function load(page: HookSource, options: HookOptions = {}): RouteHook {
  return { kind: 'load', page, ...options };
}

/**
 * Carries no target address, unlike redirectTo on a node, which names a fixed one. The hook only
 * points to the module it belongs to.
 */
function redirect(page: HookSource, options: HookOptions = {}): RouteHook {
  return { kind: 'redirect', page, ...options };
}

/**
 * Shared by the hooks of the signed-out pages. load and redirect spread it into a new object, so
 * no hook holds this one.
 */
const isForced = { isForced: true };

/** Most parents arrive here, so it comes with the start of the app. */
const myFamily: PageEntry = {
  name: 'MyFamily',
  // Goes straight to the page's module. An entry made by page() would first import ./pages and
  // only then the page itself.
  import: () => import('~/features/family/home/MyFamilyPage'),
};

/**
 * The modal address is a node of its own without hooks, so /modal/ScreenTimeModal shows MyFamily
 * without the load that / has. /share keeps its hooks with or without a modal, the redirect before
 * the load.
 */
const myFamilyRoutes: readonly RouteNode[] = [
  { path: '/', page: myFamily, hooks: [load(myFamily)] },
  { path: '/modal/:modal', page: myFamily },
  {
    path: '/share(/modal/:modal)',
    page: myFamily,
    hooks: [
      redirect(myFamily),
      load(myFamily, {
        // Wrapped in a function so that the flag is read when the hook is considered. A direct
        // call would fix its value at the moment this table is built.
        isEnabled: () => FEATURE_FLAG_REGISTRY.tmpReferralProgram.isEnabled(),
      }),
    ],
  },
];

/**
 * The summary gives its modal a separate child, so the redirect applies only without one. The
 * timeline keeps the modal in its own path, and its redirect also applies to the details below it:
 * /school/timeline/details/ev1 gets the redirect of SchoolTimeline, then that of
 * SchoolEventDetails.
 */
const schoolRoutes: readonly RouteNode[] = [
  {
    path: '/school/summary',
    children: [
      { path: '', page: page('ProfileDashboard'), hooks: [redirect(page('ProfileDashboard'))] },
      { path: '/modal/:modal', page: page('ProfileDashboard') },
    ],
  },
  {
    path: '/school/timeline(/modal/:modal)',
    page: page('SchoolTimeline'),
    hooks: [redirect(page('SchoolTimeline'))],
    children: [
      {
        path: '/details/:eventKey(/modal/:modal)',
        page: page('SchoolEventDetails'),
        hooks: [redirect(page('SchoolEventDetails'))],
      },
    ],
  },
];

/**
 * The load on the parent covers all addresses below, and the redirect only the bare one. A filter
 * adds a second load of the same page, so /filter/threat_alerts lists ActivityTimeline twice after
 * the child's data.
 */
const timelineRoutes: RouteNode = {
  path: '/activity-timeline',
  hooks: [load(page('ActivityTimeline'))],
  children: [
    { path: '', page: page('ActivityTimeline'), hooks: [redirect(page('ActivityTimeline'))] },
    { path: '/modal/:modal(/:appKey)', page: page('ActivityTimeline') },
    {
      path: '/filter/:filter',
      page: page('ActivityTimeline'),
      hooks: [load(page('ActivityTimeline'))],
      children: [{ path: '/modal/:modal(/:appKey)', page: page('ActivityTimeline') }],
    },
  ],
};

/** What all pages of a child show, without the code of any of them. */
const childData: HookSource = {
  name: 'ChildData',
  import: () => import('~/state/childPages/loadChildThunks'),
};

/**
 * The load of childData stands on the parent and so comes before the hooks of any page below. The
 * parent has no page itself; the child with the empty path answers /profiles/5.
 */
const profileRoutes: RouteNode = {
  path: '/profiles/:profileId',
  hooks: [load(childData)],
  children: [
    { path: '', page: page('ProfileDashboard'), hooks: [redirect(page('ProfileDashboard'))] },
    { path: '/modal/:modal', page: page('ProfileDashboard') },
    { path: '/add-device(/modal/:modal)', page: page('ProtectADevice') },
    {
      path: '/family-and-school(/modal/:modal)',
      page: page('ProfileDashboard'),
      hooks: [redirect(page('ProfileDashboard'))],
    },
    ...schoolRoutes,
    timelineRoutes,
    { path: '/screen-time(/modal/:modal)', page: page('ScreenTime') },
    rulesRoutes,
    {
      path: '/routines(/edit/:editRoutineUid)(/modal/:modal)',
      page: page('Routines'),
      hooks: [load(page('Routines')), redirect(page('Routines'))],
    },
    { path: '/account-more(/modal/:modal)', page: page('ProfileAccountMore') },
  ],
};

/**
 * The logout modal belongs here, under the main layout, because it opens over AccountSettings.
 * This group has to stay ahead of signedOutRoutes, whose logout patterns also fit
 * /logout/modal/LogoutModal and would show Logout instead.
 */
const accountRoutes: readonly RouteNode[] = [
  {
    path: '/profiles-list(/modal/:modal)',
    page: page('ProfilesList'),
    hooks: [redirect(page('ProfilesList'))],
  },
  { path: '/devices', page: page('Devices'), hooks: [load(page('Devices'))] },
  {
    path: '/devices/modal/:modal(/:deviceId)',
    page: page('Devices'),
    hooks: [load(page('Devices'))],
  },
  {
    path: '/account-settings(/modal/:modal)',
    page: page('AccountSettings'),
    hooks: [load(page('AccountSettings'))],
  },
  {
    path: '/account-security(/modal/:modal)',
    page: page('AccountSecurity'),
    hooks: [redirect(page('AccountSecurity'))],
  },
  {
    path: '/logout/modal/:modal',
    page: page('AccountSettings'),
    hooks: [
      load({ name: 'LogoutModal', import: () => import('~/features/account/signIn/LogoutModal') }),
      load(page('AccountSettings')),
    ],
  },
];

/**
 * The parent adds no hooks, so each child lists all it needs. The first path is optional as a
 * whole and therefore answers the bare /familyLocator. Several children show the same page and
 * differ only in their hooks: a place by its id has none, while adding a place loads
 * FamilyLocator.
 */
const locatorRoutes: RouteNode = {
  path: '/familyLocator',
  children: [
    {
      path: '(/modal/:modal)',
      page: page('FamilyLocator'),
      hooks: [redirect(page('FamilyLocatorProfiles'))],
    },
    {
      path: '/:profileId/locations(/modal/:modal)',
      page: page('FamilyLocator'),
      hooks: [load(page('LocationHistory'))],
    },
    {
      path: '/places/place/:placeUid(/action/:action)(/modal/:modal)',
      page: page('FamilyLocator'),
    },
    {
      path: '/places/action/:action(/modal/:modal)',
      page: page('FamilyLocator'),
      hooks: [load(page('FamilyLocator'))],
    },
    {
      path: '/places/resolve-address(/modal/:modal)',
      page: page('AddressSearch'),
      hooks: [load(page('AddressSearch'))],
    },
    {
      path: '/:profileId/location/:eventKey(/action/:action)(/modal/:modal)',
      page: page('FamilyLocator'),
      hooks: [load(page('FamilyLocator'))],
    },
    {
      path: '/places(/modal/:modal)',
      page: page('PlacesList'),
      hooks: [load(page('PlacesList'))],
    },
    {
      path: '/install-app(/modal/:modal)',
      page: page('InstallApp'),
      hooks: [load(page('InstallApp'))],
    },
  ],
};

/**
 * Uses one entry both as the page shown and as the source of its load. '/error' becomes
 * '/error(/modal/:modal)', which does not capture /error-wrong-information, since a segment has to
 * match in full.
 */
function onboardingStep(path: string, page: PageEntry): RouteNode {
  return { path: `${path}(/modal/:modal)`, page, hooks: [load(page)] };
}

/**
 * Stands beside the '/' node and not below it, so it has to set the layout and needsBoot for
 * itself.
 */
const onboardingRoutes: RouteNode = {
  path: '/onboarding-schools',
  layout: MainLayout,
  needsBoot: true,
  children: [
    onboardingStep('/link-students', page('LinkStudents')),
    onboardingStep('/error', page('OnboardingError')),
    onboardingStep('/error-wrong-information', page('WrongInformation')),
    onboardingStep('/complete-students', page('CompleteStudents')),
    onboardingStep('/add-coparent', page('AddCoparent')),
  ],
};

/** Where the service's own pages sign parents in, the app's form has no address. */
function loginRoute(path: string): RouteNode {
  // Decided once, while the table is built: a later change of the setting leaves these routes as
  // they are.
  return isWebSsoAllowed()
    ? { path, redirectTo: '/' }
    : { path, page: page('Login'), hooks: [load(page('Login'), isForced)] };
}

/**
 * Called with two patterns because the first has no place for an error. /logout/family fits the
 * first, while /logout/family/fail needs the second and yields license 'family' and error 'fail'.
 */
function logoutRoute(path: string): RouteNode {
  return { path, page: page('Logout'), hooks: [load(page('Logout'), isForced)] };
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
      page: page('LockScreen'),
      hooks: [redirect(page('LockScreen'), isForced)],
    },
    {
      path: '/initial(/modal/:modal)',
      page: page('Welcome'),
      hooks: [redirect(page('Welcome'), isForced)],
    },
    { path: '/embedded/error', page: page('EmbeddedError') },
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
        page: page('StandaloneConfirmation'),
        hooks: [load(page('StandaloneConfirmation'))],
      },
      {
        path: '/parents-app-standalone-wrong-app(/modal/:modal)',
        page: page('WrongApp'),
        hooks: [load(page('WrongApp'))],
      },
      { path: '/unifiedNowCard/:profileId(/modal/:modal)', page: page('NowCard') },
      { path: '/profiles', redirectTo: '/profiles-list' },
      profileRoutes,
      ...accountRoutes,
      locatorRoutes,
      { path: `${DIAGNOSTICS_PATH}/:profileId(/modal/:modal)`, page: page('Diagnostics') },
      {
        path: '/schools/choose-a-profile(/modal/:modal)',
        page: page('ChooseAProfile'),
        hooks: [load(page('ChooseAProfile'))],
      },
      { path: '/account-more(/modal/:modal)', page: page('AccountMore') },
    ],
  },
  onboardingRoutes,
  signedOutRoutes,
  { path: '*', redirectTo: '/' },
];
