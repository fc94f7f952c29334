import { api } from '~/api/client';
import { installTestService } from '~/api/testService';
import type { Flow } from '~/state/core/flow';
import { createStoreWithFlows } from '~/state/core/testStore';
import type { AccountKind } from './family/households';
import { createTestClient } from './testClient';

interface SandboxStore {
  readonly account?: AccountKind;
  readonly now?: string;
  readonly flows?: readonly Flow[];
}

/** The app's store with a service of its own behind it, in which the demo parent is signed in. */
export async function createSandboxStore({
  account = 'family',
  now = new Date().toISOString(),
  flows = [],
}: SandboxStore = {}) {
  const service = await createTestClient({ now });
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
  return { store: createStoreWithFlows(flows), service, requests };
}
