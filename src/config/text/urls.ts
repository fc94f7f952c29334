/** Leaves out empty addresses and those whose path ends in one of the given endings. */
export function rejectMatching(
  addresses: readonly (string | null | undefined)[],
  endings: readonly string[],
): string[] {
  return addresses.filter((address): address is string => {
    const path = address?.replace(/[?#].*$/s, '');
    return Boolean(address) && !endings.some((ending) => path?.endsWith(ending));
  });
}

/** Sets one parameter of the address, whatever case it was written in. */
export function setQueryParameter(address: string, key: string, value: string): string {
  const [base = '', ...rest] = address.split('#');
  const fragment = rest.join('#');
  const parameter = `${encodeURIComponent(key)}=${encodeURIComponent(value)}`;
  const [path, query] = splitOnce(base, '?');
  const parameters = query ? query.split('&') : [];
  const place = parameters.findIndex((entry) =>
    entry.toLowerCase().startsWith(`${key.toLowerCase()}=`),
  );
  parameters.splice(place < 0 ? parameters.length : place, 1, parameter);
  return `${path}?${parameters.join('&')}${fragment && `#${fragment}`}`;
}

function splitOnce(text: string, separator: string): [string, string?] {
  const place = text.indexOf(separator);
  return place < 0 ? [text] : [text.slice(0, place), text.slice(place + separator.length)];
}

export function isValidEmail(text: string): boolean {
  return /^[a-z0-9._%+-]+@[a-z0-9.-]+\.[a-z]{2,63}$/i.test(text);
}

/** A link that starts an e-mail. */
export function buildMailto(address: string, subject = '', body = ''): string {
  const fields = Object.entries({ subject, body })
    .filter(([, text]) => text)
    .map(([name, text]) => `${name}=${encodeURIComponent(text)}`);
  return `mailto:${encodeURIComponent(address)}?${fields.join('&')}`;
}
