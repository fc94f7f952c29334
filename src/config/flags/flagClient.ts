import { wait } from '~/config/async/timers';
import type { FlagContextValue, FlagRuntime } from './flagRuntime';

/**
 * Opening the document keeps a slow phone busy for a while. The session starts at the same time, and
 * what it asks for next has to go out first.
 */
const SESSION_FIRST_MS = 50;

const context = new Map<string, FlagContextValue>();
let runtime: FlagRuntime | undefined;
let frozen = true;

/** Whether flags answer for the account. Until then, every one answers its default. */
export function isEvaluating(): boolean {
  return !frozen && runtime !== undefined;
}

/** The context is known: from now on it counts. */
export function unfreeze(): void {
  frozen = false;
}

export function reset(): void {
  context.clear();
  runtime = undefined;
  frozen = true;
}

function setProperty<Value extends FlagContextValue>(name: string, value: Value): void {
  context.set(name, value);
}

export const setCustomStringProperty = setProperty<string>;
export const setCustomNumberProperty = setProperty<number>;
export const setCustomBooleanProperty = setProperty<boolean>;

class BaseFlag<Value> {
  readonly defaultValue: Value;
  /** The name in the flag document, once registered. */
  name: string | undefined;

  constructor(defaultValue: Value) {
    this.defaultValue = defaultValue;
  }

  protected evaluate(): unknown {
    const decide = frozen ? undefined : runtime?.featureFlags.get(this.name ?? '');
    if (!decide) return this.defaultValue;
    try {
      return decide(context);
    } catch {
      // The document asks for something that this account's context cannot answer.
      return this.defaultValue;
    }
  }
}

export class Flag extends BaseFlag<boolean> {
  isEnabled(): boolean {
    return this.evaluate() as boolean;
  }
}

export class Experiment<Option extends string = string> extends BaseFlag<Option> {
  /** The values that the app understands; none for any. */
  readonly options: readonly Option[];

  constructor(defaultValue: Option, options: readonly Option[] = []) {
    super(defaultValue);
    this.options = options;
  }

  getValue(): Option {
    const value = this.evaluate() as Option;
    return this.options.length === 0 || this.options.includes(value) ? value : this.defaultValue;
  }
}

type FlagRegistry = Readonly<Record<string, Flag | Experiment>>;

/** Names each flag after its key: a flag without a name answers its default for good. */
export function register(registry: FlagRegistry): void {
  for (const [name, flag] of Object.entries(registry)) flag.name = name;
}

interface DocumentAddress {
  /** Where the flag service is. */
  readonly configUrl: string;
  readonly queryParams?: Readonly<Record<string, string>>;
}

interface SetupOptions extends DocumentAddress {
  readonly passphrase: string;
  readonly fetch?: typeof fetch;
  readonly freeze?: 'untilLaunch' | 'none';
  readonly configurationFetchedHandler?: () => void;
}

export function resolveUrl(application: string, options: DocumentAddress): string {
  const base = options.configUrl.replace(/\/$/, '');
  const query = new URLSearchParams(options.queryParams).toString();
  return `${base}/feature-flags/${application}/flags.dcl${query && `?${query}`}`;
}

/** Fetches an application's flags. Whatever fails, the flags that were there before stay. */
export async function setup(application: string, options: SetupOptions): Promise<void> {
  const { fetch: request = fetch, freeze = 'untilLaunch' } = options;
  const url = resolveUrl(application, options);
  // Reading the document takes ciphers and more, which the first screen does without.
  const [response, { decompile }, { createRuntime }] = await Promise.all([
    request(url),
    import('./flagDocument'),
    import('./flagRuntime'),
  ]);
  if (!response.ok) {
    const message = `Failed to fetch config from ${url}: ${response.status} ${response.statusText}`;
    throw Object.assign(new Error(message), { retryAfter: response.headers.get('Retry-After') });
  }
  const document = await response.json();
  await wait(SESSION_FIRST_MS);
  runtime = createRuntime(decompile(document, options.passphrase));
  if (freeze === 'none') unfreeze();
  options.configurationFetchedHandler?.();
}
