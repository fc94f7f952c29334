// How RFC 3492 spells letters that are not ASCII: what an address holds of them stands after the
// last "-", as differences between one letter and the next.
const BASE = 36;
const FIRST_THRESHOLD = 1;
const LAST_THRESHOLD = 26;
const SKEW = 38;
const DAMP = 700;
const FIRST_BIAS = 72;
const FIRST_CODE = 128;

function adaptBias(delta: number, length: number, isFirst: boolean): number {
  let rest = Math.floor(delta / (isFirst ? DAMP : 2));
  rest += Math.floor(rest / length);
  let bias = 0;
  while (rest > ((BASE - FIRST_THRESHOLD) * LAST_THRESHOLD) / 2) {
    rest = Math.floor(rest / (BASE - FIRST_THRESHOLD));
    bias += BASE;
  }
  return bias + Math.floor(((BASE - FIRST_THRESHOLD + 1) * rest) / (rest + SKEW));
}

function toDigit(letter: string): number {
  return letter >= 'a' ? letter.charCodeAt(0) - 97 : Number(letter) + 26;
}

function decodeLabel(label: string): string {
  const end = label.lastIndexOf('-');
  const letters = end > 0 ? Array.from(label.slice(0, end)) : [];
  const digits = Array.from(label.slice(end + 1), toDigit);
  let code = FIRST_CODE;
  let bias = FIRST_BIAS;
  let place = 0;
  for (let next = 0; next < digits.length;) {
    const before = place;
    let weight = 1;
    for (let step = BASE; ; step += BASE) {
      const digit = digits[next++] ?? 0;
      place += digit * weight;
      const threshold = Math.min(Math.max(step - bias, FIRST_THRESHOLD), LAST_THRESHOLD);
      if (digit < threshold) break;
      weight *= BASE - threshold;
    }
    const length = letters.length + 1;
    bias = adaptBias(place - before, length, before === 0);
    code += Math.floor(place / length);
    place %= length;
    letters.splice(place++, 0, String.fromCodePoint(code));
  }
  return letters.join('');
}

/** A host as parents read it: "xn--mller-kva.de" is "müller.de". */
export function toWebsiteName(host: string): string {
  if (!host.includes('xn--')) return host;
  try {
    const labels = host.split('.');
    const name = labels
      .map((label) => (label.startsWith('xn--') ? decodeLabel(label.slice(4)) : label))
      .join('.');
    // A spelling that does not lead back to this host would name another.
    return new URL(`http://${name}`).hostname === host ? name : host;
  } catch {
    return host;
  }
}
