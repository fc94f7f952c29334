import { translate } from '~/config/translate';
import type { TimelineFilterOption } from '~/shell/timeline/TimelineFilterDropdown';
import { TIMELINE_FILTER, type TimelineFilter } from '~/state/activity/timeline/eventsSlice';

export function getTimelineFilterOptions(): readonly TimelineFilterOption<TimelineFilter>[] {
  return [
    { filter: TIMELINE_FILTER.All, label: translate('All activity') },
    { filter: TIMELINE_FILTER.Web, label: translate('Web activity') },
    { filter: TIMELINE_FILTER.Apps, label: translate('App activity') },
    { filter: TIMELINE_FILTER.Searches, label: translate('Searches') },
    { filter: TIMELINE_FILTER.CallsAndSMS, label: translate('Calls & messages') },
    { filter: TIMELINE_FILTER.Locations, label: translate('Locations') },
    { filter: TIMELINE_FILTER.ThreatAlerts, label: translate('Alerts') },
  ];
}

/** An address may also call a filter by what an alert is about. */
const TIMELINE_FILTER_ALIASES = new Map<string, TimelineFilter>([
  ['inappropriate_searches', TIMELINE_FILTER.ThreatAlerts],
  [TIMELINE_FILTER.ChatAlerts, TIMELINE_FILTER.ThreatAlerts],
]);

interface RouteFilter {
  readonly filter: TimelineFilter;
  readonly isAlias: boolean;
}

/** The filter that an address names; an unknown one counts as none. */
export function readRouteFilter(pathname: string): RouteFilter | null {
  const name = /\/activity-timeline\/filter\/([^/]+)/.exec(pathname)?.[1] ?? '';
  const alias = TIMELINE_FILTER_ALIASES.get(name);
  if (alias) return { filter: alias, isAlias: true };
  const filter = Object.values(TIMELINE_FILTER).find((known) => known === name);
  return filter ? { filter, isAlias: false } : null;
}
