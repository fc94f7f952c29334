import { IP_V4 } from '~/config/text/domains';

const SCHEME = /^(?:[a-z][a-z\d+.-]*:)?\/{1,}/i;
const PORT = /:\d*$/;
const LABEL = '[a-z\\d_](?:[a-z\\d_-]{0,61}[a-z\\d_])?';
const HOST = new RegExp(`^(?:${LABEL}\\.)+(?:[a-z]{2,63}|xn--[a-z\\d-]{1,59})$`);

/** As browsers write it: in lower case, with what is not ASCII spelled out ("xn--…"). */
function toAscii(host: string): string {
  try {
    return new URL(`http://${host}`).hostname.replace(/\.$/, '');
  } catch {
    return '';
  }
}

/**
 * The host under which rules know a website, from an address as people type or copy it; null when
 * there is none in it. "www." goes, unless it is the name itself, as in "www.de".
 */
export function toWebsiteHost(address: string): string | null {
  const [typed = ''] = address
    .trim()
    .replace(SCHEME, '')
    .split(/[/?#\\]/);
  const host = typed.replace(PORT, '');
  if (/[@:\s]/.test(host)) return null;
  const ascii = toAscii(host);
  // Browsers read every number as an IP address, also "1.5".
  if (IP_V4.test(ascii)) return host.replace(/\.$/, '') === ascii ? ascii : null;
  if (!HOST.test(ascii)) return null;
  return ascii.replace(/^www\.(?=.+\.)/, '');
}
