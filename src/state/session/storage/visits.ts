import { api } from '~/api/client';
import { isDevelopmentBuild } from '~/config/build';
import { parseQuery } from '~/config/launchQuery';
import { encodeForm } from '~/config/text/formEncoding';
import { isNonEmptyString } from '~/config/text/texts';
import { isOutsideTrackingAllowed } from '~/observers/trackingGates';
import { reportError } from '~/platform/report';

type Query = Readonly<Record<string, unknown>>;

/** What a link says about the campaign that it belongs to. */
export function pickUtmParams(query: Query): Record<string, string> {
  return Object.fromEntries(
    Object.entries(query).filter(
      (entry): entry is [string, string] =>
        entry[0].startsWith('utm_') && isNonEmptyString(entry[1]),
    ),
  );
}

/** A link may name its campaign before the "#" or behind it. */
export function readLinkQuery(search: string, routeQuery: Query = {}): Query {
  return { ...parseQuery(search), ...routeQuery };
}

/** Our own staff and developers are no visitors. */
function isCounted(): boolean {
  return isOutsideTrackingAllowed() && !isDevelopmentBuild();
}

/** Tells the service which campaign brought the parent. Nothing waits for its answer to be good. */
export async function reportVisit(query: Query): Promise<void> {
  const utm = pickUtmParams(query);
  if (!utm['utm_source'] || !isCounted()) return;
  const address = `https://${window.location.hostname}?${encodeForm(utm)}`;
  await api.visit.get({ url: encodeURIComponent(address) }).catch(reportError);
}

export async function postAttribution(type: 'visit' | 'registration', query: Query): Promise<void> {
  if (!isCounted()) return;
  await api.attribution.post({ type, ...pickUtmParams(query) }).catch(reportError);
}
