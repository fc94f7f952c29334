import type { PageEntry, RouteHook, RouteNode } from '~/shell/router/routeTypes';
import { page } from './page';

function load(page: PageEntry): RouteHook {
  return { kind: 'load', page };
}

function redirect(page: PageEntry): RouteHook {
  return { kind: 'redirect', page };
}

/** A page that takes the place of the rule's own while the child lacks what the rule needs. */
function flyover(path: string, page: PageEntry): RouteNode {
  return { path: `${path}(/modal/:modal)`, page };
}

function ruleRoute(path: string, page: PageEntry, flyovers: readonly RouteNode[]): RouteNode {
  return {
    path,
    hooks: [load(page)],
    children: [
      { path: '', page, hooks: [redirect(page)] },
      ...flyovers,
      { path: '/modal/:modal', page },
    ],
  };
}

/** A child's rules, within the routes of the child. */
export const rulesRoutes: RouteNode = {
  path: '/rules',
  hooks: [redirect(page('Rules'))],
  children: [
    { path: '', page: page('Rules'), hooks: [load(page('Rules'))] },
    { path: '/modal/:modal', page: page('Rules') },
    ruleRoute('/youtube-rules', page('YoutubeRules'), [
      { path: '/modal/:modal/toggleOn/:toggleOn', page: page('YoutubeRules') },
      flyover('/addDeviceFlyover', page('YoutubeAddDevice')),
    ]),
    ruleRoute('/dailyTimeLimit/devices/:deviceId', page('DailyTimeLimits'), []),
    {
      path: '/restrictedTimes/devices/:deviceId(/modal/:modal)',
      page: page('RestrictedTimes'),
      hooks: [load(page('RestrictedTimes'))],
    },
    {
      path: '/webFilters(/modal/:modal)',
      page: page('WebFilters'),
      hooks: [load(page('WebFilters'))],
    },
    {
      path: '/appRules',
      hooks: [load(page('AppRules'))],
      children: [
        { path: '', page: page('AppRules'), hooks: [redirect(page('AppRules'))] },
        { path: '/modal/:modal(/:appKey)', page: page('AppRules') },
        flyover('/addDeviceFlyover', page('AppRulesAddDevice')),
      ],
    },
    ruleRoute('/locationRules', page('LocationRules'), [
      flyover('/mobileFlyover', page('LocationRulesMobile')),
      flyover('/addDeviceFlyover', page('LocationRulesAddDevice')),
    ]),
    ruleRoute('/callsSMSRules', page('CallsSmsRules'), [
      flyover('/connectDeviceFlyover', page('CallsSmsConnectDevice')),
      flyover('/addDeviceFlyover', page('CallsSmsAddDevice')),
    ]),
    ruleRoute('/panicButtonRules', page('PanicButtonRules'), [
      // A notice can open before the page has loaded, and the setup still has to take its place.
      {
        path: '/modal/:modal',
        page: page('PanicButtonRules'),
        hooks: [redirect(page('PanicButtonRules'))],
      },
      flyover('/connectDeviceFlyover', page('PanicButtonConnectDevice')),
      flyover('/addDeviceFlyover', page('PanicButtonAddDevice')),
    ]),
    ruleRoute('/socialMonitoringRules', page('SmartAlertsRules'), [
      flyover('/addDeviceFlyover', page('SmartAlertsAddDevice')),
    ]),
    flyover('/add-device-school-flyover', page('SchoolOnlyAddDevice')),
  ],
};
