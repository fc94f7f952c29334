/**
 * Extracts hosts from addresses and tells whether a text is a domain or an IP address.
 */
const DOMAIN = /^[A-Za-z0-9._-]+\.[A-Za-z]{2,}$/;
/**
 * A dot must have something after it, so "192.168.0.1." fails.
 */
export const IP_V4 = /^(?:(?:25[0-5]|2[0-4]\d|1?\d?\d)(?:\.(?!$)|$)){4}$/;

function isIpV6(text: string): boolean {
  if (!text.includes(':')) return false;
  try {
    return Boolean(new URL(`http://[${text}]`));
  } catch {
    return false;
  }
}

/** The host of an address or of a bare host, in lower case and without "www.". */
export function extractDomain(address: string): string {
  const pieces = address.split('/');
  const host = (address.includes('//') ? pieces[2] : pieces[0]) ?? '';
  return host
    .replace(/[:?].*$/s, '')
    .toLowerCase()
    .replace(/^www\./, '')
    .trim();
}

export function isValidDomain(text: string): boolean {
  // IPv6 is tested on the raw text, because extractDomain cuts at the first colon.
  return IP_V4.test(text) || isIpV6(text) || DOMAIN.test(extractDomain(text));
}

export function haveSameDomain(addresses: readonly string[]): boolean {
  const domains = new Set(addresses.map(extractDomain));
  // An empty list has no domain and gives false.
  return domains.size === 1;
}
