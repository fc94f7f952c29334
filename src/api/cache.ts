type Entries = Map<string, unknown>;

/** Gives the value for a key: the one that is kept, or a new one. */
export type CacheStrategy = <Value>(
  entries: Entries,
  key: string,
  compute: (key: string) => Value,
) => Value;

export const cacheForever: CacheStrategy = (entries, key, compute) => {
  if (!entries.has(key)) entries.set(key, compute(key));
  return entries.get(key) as ReturnType<typeof compute>;
};

function whenSettled(value: unknown, run: () => void): void {
  if (value instanceof Promise) value.then(run, run);
  else run();
}

let standstill: Promise<unknown> | undefined;

/** Answers that come before `end` begin to age only then: no page can use them while the app starts. */
export function keepFreshUntil(end: Promise<unknown>): void {
  standstill = end;
  whenSettled(end, () => {
    if (standstill === end) standstill = undefined;
  });
}

/** For each key, the lifetimes by which its value is still fresh. */
const freshness = new WeakMap<Entries, Map<string, Set<number>>>();

function getLifetimes(entries: Entries, key: string): Set<number> {
  const byKey = freshness.get(entries) ?? new Map<string, Set<number>>();
  const lifetimes = byKey.get(key) ?? new Set();
  freshness.set(entries, byKey.set(key, lifetimes));
  return lifetimes;
}

/**
 * Keeps values for a while. The time runs from the first answer, also when a value is replaced, so
 * over a slow line nobody asks for what is on its way already. What is fresh enough for a shorter
 * lifetime will do for a longer one.
 */
export function cacheWithTtl(lifetime: number): CacheStrategy {
  return (entries, key, compute) => {
    const fresh = getLifetimes(entries, key);
    if (Math.min(...fresh) > lifetime) entries.delete(key);
    const value = cacheForever(entries, key, compute);
    if (!fresh.has(lifetime)) {
      fresh.add(lifetime);
      const expire = () => void setTimeout(() => fresh.delete(lifetime), lifetime);
      if (lifetime > 0) whenSettled(value, () => whenSettled(standstill, expire));
      else expire();
    }
    return value;
  };
}

/** For calls that are made in one go. */
export const CACHE_TTL_0 = cacheWithTtl(0);
export const CACHE_TTL_3S = cacheWithTtl(3_000);
export const CACHE_TTL_10S = cacheWithTtl(10_000);
export const CACHE_TTL_60S = cacheWithTtl(60_000);
export const CACHE_TTL_1H = cacheWithTtl(3_600_000);

// A method's parameters are compared loosely, which lets this stand for every endpoint's own `get`.
interface Readable {
  get(...args: never[]): Promise<unknown>;
}

interface CacheOptions {
  /** Asks for a new answer when it gives true for the arguments of the call. */
  readonly removeWhen?: (args: readonly unknown[]) => boolean;
}

type Cached<E> = E extends Readable
  ? E & {
      /** The endpoint's `get`, answered from the cache as the strategy says. */
      readonly withCache: (strategy?: CacheStrategy, options?: CacheOptions) => Pick<E, 'get'>;
      /** Forgets all answers of this endpoint. */
      readonly removeCache: () => Cached<E>;
    }
  : E;

export type CachedEndpoints<Endpoints> = {
  readonly [Name in keyof Endpoints]: Cached<Endpoints[Name]>;
};

function isReadable(endpoint: unknown): endpoint is Readable {
  return typeof endpoint === 'object' && endpoint !== null && 'get' in endpoint;
}

/** Keeps answers in memory, so that screens which ask for the same at once share a request. */
export class ApiCache {
  #entries: Entries = new Map();

  /** Forgets everything, as another account is about to ask. */
  clear(): void {
    this.#entries = new Map();
  }

  decorate<Endpoints extends object>(endpoints: Endpoints): CachedEndpoints<Endpoints> {
    return Object.fromEntries(
      Object.entries(endpoints).map(([name, endpoint]) => [
        name,
        isReadable(endpoint) ? this.#decorateOne(name, endpoint) : endpoint,
      ]),
    ) as CachedEndpoints<Endpoints>;
  }

  #decorateOne(name: string, endpoint: Readable): object {
    const prefix = `${name}:get:`;
    const decorated = {
      ...endpoint,
      withCache: (strategy = cacheForever, { removeWhen }: CacheOptions = {}) => ({
        get: (...args: never[]) => {
          const key = prefix + JSON.stringify(args);
          if (removeWhen?.(args)) this.#entries.delete(key);
          return strategy(this.#entries, key, () =>
            this.#keepWhileGood(key, endpoint.get(...args)),
          );
        },
      }),
      removeCache: () => {
        for (const key of this.#entries.keys()) {
          if (key.startsWith(prefix)) this.#entries.delete(key);
        }
        return decorated;
      },
    };
    return decorated;
  }

  /** A failure is shared by those who wait for it, and by nobody after. */
  #keepWhileGood(key: string, answer: Promise<unknown>): Promise<unknown> {
    const entries = this.#entries;
    answer.catch(() => {
      if (entries.get(key) === answer) entries.delete(key);
    });
    return answer;
  }
}
