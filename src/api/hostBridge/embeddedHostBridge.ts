/*
 * Builds the app's end of the bridge to its host around one handover of tokens. The host's
 * SetAuthTokens request feeds the handover and receiveAuthTokens draws from it, in either order.
 */
import { getAppVersion } from '~/config/build';
import { BridgeError } from './bridgeError';
import type { EmbeddedHost, EmbeddedHostTokens } from './embeddedHost';
import { EmbeddedHostError } from './embeddedHostError';
import { BridgeService } from './engine';
import type { BridgeTransport } from './transports';

const TOKEN_TIMEOUT_MS = 10_000;

function isFilledText(value: unknown): value is string {
  return typeof value === 'string' && value !== '';
}

function parseTokens(payload: unknown): EmbeddedHostTokens {
  // A null payload becomes an empty object, so it fails as 'invalid_payload' and not as a
  // TypeError.
  const { accessToken, refreshToken } = (payload ?? {}) as Partial<Record<string, unknown>>;
  if (!isFilledText(accessToken) || !isFilledText(refreshToken)) {
    throw new BridgeError('invalid_payload', 'Both accessToken and refreshToken are needed');
  }
  return { accessToken, refreshToken };
}

/** Brings the host's tokens and the app's wait for them together, whichever comes first. */
class TokenHandover {
  #state: 'waiting' | 'received' | 'handedOut' | 'failed' = 'waiting';
  /**
   * Must stand above #arrival, whose executor runs at once and puts the real resolver here; the
   * other way round, this empty function would overwrite it.
   */
  #arrive: (tokens: EmbeddedHostTokens) => void = () => {};
  #wait: Promise<EmbeddedHostTokens> | undefined;
  readonly #arrival = new Promise<EmbeddedHostTokens>((resolve) => {
    this.#arrive = resolve;
  });

  /**
   * After a timeout the host gets an error for its request; tokens after the first accepted ones
   * are ignored without one. A bad payload throws before the state changes, so the host may try
   * again.
   */
  give(payload: unknown): void {
    if (this.#state === 'failed') throw new EmbeddedHostError('timeout');
    if (this.#state !== 'waiting') return;
    const tokens = parseTokens(payload);
    this.#state = 'received';
    this.#arrive(tokens);
  }

  take(): Promise<EmbeddedHostTokens> {
    if (this.#state === 'handedOut') return Promise.reject(new EmbeddedHostError('consumed'));
    // Callers before the handover share this promise, and the ten seconds run from the first of
    // them, not from start.
    this.#wait ??= this.#startWait();
    return this.#wait;
  }

  #startWait(): Promise<EmbeddedHostTokens> {
    return new Promise((resolve, reject) => {
      const timer = setTimeout(() => {
        if (this.#state !== 'waiting') return;
        this.#state = 'failed';
        reject(new EmbeddedHostError('timeout'));
      }, TOKEN_TIMEOUT_MS);
      // Tokens that came early have already resolved #arrival, so this runs right after the wait
      // begins. Once it has run, take refuses.
      void this.#arrival.then((tokens) => {
        clearTimeout(timer);
        this.#state = 'handedOut';
        resolve(tokens);
      });
    });
  }
}

export function createEmbeddedHost(transport: BridgeTransport): EmbeddedHost {
  const handover = new TokenHandover();
  const bridge = new BridgeService('web', {
    transport,
    connection: 'connect',
    context: { build: getAppVersion() },
  });
  // Before any start, so that the first call to the host names it.
  bridge.handle('SetAuthTokens', (payload) => handover.give(payload));
  let isReadySent = false;

  return {
    start: () => bridge.start(),
    receiveAuthTokens: () => handover.take(),
    daduvazUzaIsReady() {
      if (isReadySent) return;
      isReadySent = true;
      bridge.emit('DaduvazUzaReady');
    },
  };
}
