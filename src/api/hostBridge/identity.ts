export interface IdGenerator {
  readonly next: () => string;
}

export interface GenerationSource {
  readonly next: () => number;
}

const DEFAULT_GENERATION_KEY = 'zor-adozez:generation';

/** Draws the name under which one side takes part for as long as it lives. */
export class CryptoIdGenerator implements IdGenerator {
  next(): string {
    const bytes = crypto.getRandomValues(new Uint8Array(16));
    return Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  }
}

/**
 * Counts the loads of the page in its tab, so that the host can tell a reload from a late message of
 * the page before it. Gives 0 where the page cannot keep the count.
 */
export class SessionStorageGeneration implements GenerationSource {
  next(): number {
    try {
      const last = Number.parseInt(sessionStorage.getItem(DEFAULT_GENERATION_KEY) ?? '', 10);
      const next = last > 0 ? last + 1 : 1;
      sessionStorage.setItem(DEFAULT_GENERATION_KEY, String(next));
      return next;
    } catch {
      return 0;
    }
  }
}
