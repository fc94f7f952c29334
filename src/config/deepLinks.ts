import { tenant } from './tenant';
import { parseUrl } from './text/parseUrl';

const { short_url: shortUrl } = tenant.tenant.common.dashboard;
const { parents_app_link: parentsAppLink } = tenant.tenant.parents_app;

function decode(text: string): string | null {
  try {
    return decodeURIComponent(text);
  } catch {
    return null;
  }
}

// An address may carry the service's name anywhere: only where it leads counts.
function leadsTo(address: string, target: string): boolean {
  const url = parseUrl(address);
  if (!url) return false;
  const { protocol, host, pathname } = url;
  const { host: ownHost, pathname: ownPath } = new URL(target);
  const isOwnHost = host === ownHost || host.endsWith(`.${ownHost}`);
  return (
    /^https?:$/.test(protocol) &&
    isOwnHost &&
    `${pathname}/`.startsWith(`${ownPath.replace(/\/$/, '')}/`)
  );
}

/** Whether the address is one of the service's short links. */
export function isShortLink(url: string): boolean {
  return leadsTo(url, shortUrl);
}

/** Most links encode the address twice, some once. */
export function getRedirectUrlParam(url: string): string | null {
  const value = /[?&]redirect_url=([^&]*)/.exec(url)?.[1];
  const address = value === undefined ? null : decode(value);
  return address && !/^\w+:\/\//.test(address) ? decode(address) : address;
}

/** Whether the address is that of this app on the web. */
export function isDaduvazUzaUrl(url: string): boolean {
  return leadsTo(decode(url) ?? '', parentsAppLink);
}

function getFragmentPath(url: string): string | null {
  const start = url.indexOf('#');
  return start < 0 ? null : url.slice(start + 1).replace(/^\//, '');
}

/** The app's own path that a link points to, without a slash in front, or null. */
export function getDeepLinkPath(link: unknown): string | null {
  if (typeof link !== 'string') return null;
  if (isShortLink(link)) return getFragmentPath(getRedirectUrlParam(link) ?? '');
  if (link.includes('#')) return getFragmentPath(link) || null;
  return /^\w+:\/\/(.+)$/s.exec(link)?.[1] ?? null;
}
