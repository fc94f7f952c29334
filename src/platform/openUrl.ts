import { reportError } from './report';
import { getPlugin } from './shell';

/** What an opening function gives, so that it can stand where an action is dispatched. */
const VOID_ACTION = { type: 'void' } as const;

const WEB_PROTOCOLS = new Set(['http:', 'https:']);
const APP_PROTOCOLS = new Set(['mailto:', 'tel:', 'maps:', 'geo:', 'market:']);

function parseAddress(address: string): URL | undefined {
  try {
    return new URL(address, globalThis.location?.href);
  } catch {
    return undefined;
  }
}

// Addresses also come from a child's device: one that runs as a script must never open.
function toSafeUrl(address: string): URL | undefined {
  const url = parseAddress(address);
  if (url && (WEB_PROTOCOLS.has(url.protocol) || APP_PROTOCOLS.has(url.protocol))) return url;
  reportError(new Error(`Refused to open an address of the kind "${url?.protocol ?? ''}"`), {
    level: 'info',
  });
  return undefined;
}

/** Opens an address outside the app: in the phone's browser or app for it, or in a new page. */
export function openUrl(address: string, target = '_system'): typeof VOID_ACTION {
  const url = toSafeUrl(address);
  const inAppBrowser = getPlugin('InAppBrowser');
  if (!url) return VOID_ACTION;
  if (inAppBrowser) inAppBrowser.open(url.href, target);
  else if (WEB_PROTOCOLS.has(url.protocol)) window.open(url, '_blank', 'noopener');
  else window.location.assign(url);
  return VOID_ACTION;
}

/** Leaves the app for another address in the same page. */
export function setLocationHref(address: string): typeof VOID_ACTION {
  const url = toSafeUrl(address);
  if (url) window.location.assign(url);
  return VOID_ACTION;
}
