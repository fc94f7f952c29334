import { randomUUID } from 'node:crypto';
import { type APIRequestContext, test as base } from '@playwright/test';
import type { AccountKind } from '../sandbox/service/family/households';
import type { ChildChange } from '../sandbox/service/changeChild';
import type { Fault, RecordedCall } from '../sandbox/service/steering';

export { expect } from '@playwright/test';

function steer(request: APIRequestContext) {
  return {
    reset: (account: AccountKind) => request.post('/sandbox/reset', { data: { account } }),
    changeChild: (change: ChildChange) => request.post('/sandbox/child', { data: change }),
    fail: (fault: Fault) => request.post('/sandbox/faults', { data: fault }),
    recover: () => request.delete('/sandbox/faults'),
    setClock: (now: string | number | null) => request.post('/sandbox/clock', { data: { now } }),
    calls: async (): Promise<RecordedCall[]> => (await request.get('/sandbox/calls')).json(),
    forgetCalls: () => request.delete('/sandbox/calls'),
    reports: async (): Promise<unknown[]> => (await request.get('/sandbox/reports')).json(),
  };
}

interface Fixtures {
  /** Steers the service of this test; every test has one of its own. */
  sandbox: ReturnType<typeof steer>;
  /** Opens an address of the app as the demo parent, by way of the hosted sign-in. */
  signIn: (route?: string) => Promise<void>;
}

export const test = base.extend<Fixtures>({
  sandbox: [
    async ({ context, baseURL }, provide) => {
      const url = baseURL ?? '';
      await context.addCookies([{ name: 'sandbox-world', value: randomUUID(), url }]);
      await provide(steer(context.request));
    },
    { auto: true },
  ],
  signIn: async ({ page }, provide) => {
    await provide(async (route = '/') => {
      await page.goto(`/#${route}`);
      await page.getByRole('button', { name: 'Log in' }).click();
      await page.waitForURL(/\/#/);
    });
  },
});
