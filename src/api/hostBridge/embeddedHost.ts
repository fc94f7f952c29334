import { oncePromise } from '~/config/async/promises';
import { isHostEmbedded } from '~/config/build';
import { EmbeddedHostError } from './embeddedHostError';

export interface EmbeddedHostTokens {
  readonly accessToken: string;
  readonly refreshToken: string;
}

/** The app that this one runs inside of, and that has signed the parent in. */
export interface EmbeddedHost {
  readonly start: () => void;
  /** Waits for the tokens. They are handed out once. */
  readonly receiveAuthTokens: () => Promise<EmbeddedHostTokens>;
  /** Tells the host that it may show the app. */
  readonly daduvazUzaIsReady: () => void;
}

/** Only builds for a host fetch the bridge to it. */
function loadHost(): EmbeddedHost {
  const load = oncePromise(async () => {
    const [{ createEmbeddedHost }, { WebViewPageTransport }] = await Promise.all([
      import('./embeddedHostBridge'),
      import('./transports'),
    ]);
    return createEmbeddedHost(new WebViewPageTransport());
  });
  return {
    start: () => void load().then((host) => host.start()),
    receiveAuthTokens: async () => (await load()).receiveAuthTokens(),
    daduvazUzaIsReady: () => void load().then((host) => host.daduvazUzaIsReady()),
  };
}

const noHost: EmbeddedHost = {
  start: () => {},
  receiveAuthTokens: () => Promise.reject(new EmbeddedHostError('unimplemented')),
  daduvazUzaIsReady: () => {},
};

export const embeddedHost: EmbeddedHost = isHostEmbedded() ? loadHost() : noHost;
