/** Addresses come from the service: a quote or backslash in one must not end the style's string. */
export function cssUrl(address: string): string {
  return `url("${address.replace(/["\\\n\r\f]/g, (sign) => encodeURIComponent(sign))}")`;
}
