import { reportError } from '~/platform/report';

/**
 * Reads the list of an answer. An entry that can't be read costs itself only, and what it says of a
 * child stays out of reports. An answer without a list, or with nothing readable in it, is none: it
 * must not pass for an empty one.
 */
export function readEntries<Payload, Entry>(
  kind: string,
  payloads: readonly Payload[],
  read: (payload: Payload) => Entry,
): readonly Entry[] {
  if (!Array.isArray(payloads)) throw new TypeError(`The answer has no list: ${kind}`);
  const entries = payloads.flatMap((payload: Payload) => {
    try {
      return [read(payload)];
    } catch {
      reportError(new Error('Unreadable entry'), { extra: { kind } });
      return [];
    }
  });
  if (payloads.length > 0 && entries.length === 0) throw new TypeError(`Nothing readable: ${kind}`);
  return entries;
}

/** Null counts as no text, and a name may be a number. Anything else can't be read. */
export function readText(value: unknown): string {
  if (value == null) return '';
  if (typeof value !== 'string' && typeof value !== 'number') throw new TypeError('Not a text');
  return String(value);
}

/** For what an entry is about: without it there is nothing to show. */
export function readSubject(value: unknown): string {
  const text = readText(value);
  if (!text) throw new TypeError('About nothing');
  return text;
}

export function readNumber(value: number): number {
  if (!Number.isFinite(value)) throw new TypeError('Not a number');
  return value;
}
