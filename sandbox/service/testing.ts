import { onTestFinished, vi } from 'vitest';
import { api } from '~/api/client';
import { installTestService } from '~/api/testService';
import { forgetServiceTime } from '~/config/dates/serviceClock';
import type { Flow } from '~/state/core/flow';
import { createStoreWithFlows } from '~/state/core/testStore';
import { createMovedDate } from '../createMovedDate';
import type { AccountKind } from './family/households';
import { createTestClient } from './testClient';

interface SandboxStore {
  readonly account?: AccountKind;
  /** What the app's clock and the service's show; both go on from there. */
  readonly now?: string;
  readonly flows?: readonly Flow[];
  /** The family as `npm start` shows it. */
  readonly isDemo?: boolean;
}

/** Until the end of the test. */
function moveAppClock(now: string): void {
  forgetServiceTime();
  const offset = Date.parse(now) - Date.now();
  const RealDate = Date;
  vi.stubGlobal(
    'Date',
    createMovedDate(RealDate, () => offset),
  );
  onTestFinished(() => void vi.stubGlobal('Date', RealDate));
}

/** The app's store with a service of its own behind it, in which the demo parent is signed in. */
export async function createSandboxStore({
  account = 'family',
  now,
  flows = [],
  isDemo = false,
}: SandboxStore = {}) {
  forgetServiceTime();
  if (now) moveAppClock(now);
  const service = await createTestClient(new Date().toISOString(), { isDemo });
  await service.post('sandbox/reset', { account });
  const requests = installTestService(({ method, url, body }) =>
    service.send(method, url.replace(`${api.getBaseUrl()}/`, ''), body),
  );
  api.clearCache();
  api.resetRequestTransformers();
  api.setGlobals({
    tokens: { accessToken: 'access', refreshToken: 'refresh' },
    clientCredentials: { client_id: 'id', client_secret: 'secret' },
  });
  return {
    store: createStoreWithFlows(flows),
    service,
    requests,
    /** Moves both clocks. Tokens grow old by them. */
    async setClock(time: string): Promise<void> {
      moveAppClock(time);
      await service.setClock(time);
      await service.signIn();
    },
  };
}
