import type { PageEntry, RouteHook, RouteNode } from '~/shell/router/routeTypes';
import { pages } from './pages';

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
      { path: '/modal/:modal', page },
      ...flyovers,
    ],
  };
}

/** A child's rules, within the routes of the child. */
export const rulesRoutes: RouteNode = {
  path: '/rules',
  hooks: [redirect(pages.rules)],
  children: [
    { path: '', page: pages.rules, hooks: [load(pages.rules)] },
    { path: '/modal/:modal', page: pages.rules },
    ruleRoute('/youtube-rules', pages.youtubeRules, [
      { path: '/modal/:modal/toggleOn/:toggleOn', page: pages.youtubeRules },
      flyover('/addDeviceFlyover', pages.youtubeAddDevice),
    ]),
    ruleRoute('/dailyTimeLimit/devices/:deviceId', pages.dailyTimeLimits, []),
    {
      path: '/restrictedTimes/devices/:deviceId(/modal/:modal)',
      page: pages.restrictedTimes,
      hooks: [load(pages.restrictedTimes)],
    },
    {
      path: '/webFilters(/modal/:modal)',
      page: pages.webFilters,
      hooks: [load(pages.webFilters)],
    },
    {
      path: '/appRules',
      hooks: [load(pages.appRules)],
      children: [
        { path: '', page: pages.appRules, hooks: [redirect(pages.appRules)] },
        { path: '/modal/:modal(/:appKey)', page: pages.appRules },
        flyover('/addDeviceFlyover', pages.appRulesAddDevice),
      ],
    },
    ruleRoute('/locationRules', pages.locationRules, [
      flyover('/mobileFlyover', pages.locationRulesMobile),
      flyover('/addDeviceFlyover', pages.locationRulesAddDevice),
    ]),
    ruleRoute('/callsSMSRules', pages.callsSmsRules, [
      flyover('/connectDeviceFlyover', pages.callsSmsConnectDevice),
      flyover('/addDeviceFlyover', pages.callsSmsAddDevice),
    ]),
    ruleRoute('/panicButtonRules', pages.panicButtonRules, [
      flyover('/connectDeviceFlyover', pages.panicButtonConnectDevice),
      flyover('/addDeviceFlyover', pages.panicButtonAddDevice),
    ]),
    ruleRoute('/socialMonitoringRules', pages.smartAlertsRules, [
      flyover('/addDeviceFlyover', pages.smartAlertsAddDevice),
    ]),
    flyover('/add-device-school-flyover', pages.schoolOnlyAddDevice),
  ],
};
