import { oncePromise } from '~/config/async/promises';
import { retryWhileOnline } from '~/config/async/retry';
import { tenant } from '~/config/tenant';
import { awaitOnline, isOnline } from '~/platform/connection';
import { reportError } from '~/platform/report';
import { register, setup } from './flagClient';
import { FEATURE_FLAG_REGISTRY } from './flagRegistry';

const APPLICATION = 'parents-app';
const RETRIES = 4;
const RETRY_DELAY_MS = 3_000;

const { cdn, passphrase } = tenant.shared.common.feature_flags_platform;

let handleDownload = () => {};
let endFirstTry = () => {};
let firstTry = Promise.resolve();

/** Settles however the first try of the latest download ends: what blocks it blocks the next too. */
export function whenFlagsWereTried(): Promise<void> {
  return firstTry;
}

/** Hands over what is to happen whenever new flags have arrived. */
export function setFlagDownloadHandler(handler: () => void): void {
  handleDownload = handler;
}

function reportFailure({ message }: Error): void {
  const connection = isOnline() ? 'is available' : 'is not available';
  reportError(
    new Error(`The internet connection ${connection}, error download feature flags: ${message}`),
  );
}

/** Fetches the flags once for all who ask. A failure has been reported when it comes out. */
export const fetchFeatureFlags = oncePromise(() => {
  register(FEATURE_FLAG_REGISTRY);
  firstTry = new Promise((resolve) => (endFirstTry = resolve));
  return retryWhileOnline({
    retries: RETRIES,
    delay: RETRY_DELAY_MS,
    condition: isOnline,
    awaitTo: awaitOnline,
    action: () =>
      setup(APPLICATION, {
        configUrl: cdn,
        passphrase,
        queryParams: { t: String(Date.now()) },
        configurationFetchedHandler: () => handleDownload(),
      }).finally(endFirstTry),
    onError: (error) => {
      reportFailure(error);
      throw error;
    },
  });
});
