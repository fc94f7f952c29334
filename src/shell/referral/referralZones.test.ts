/*
 * Plays through a load that times out and the retry after it, with a fake document in place of a
 * browser. The fake keeps appended scripts in `scripts`, and the test fires `onload` by hand. The
 * steps build on each other: the retry only works if the failure has cleared the shared load.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type * as Tenant from '~/config/tenant';
import { createReferralZone } from './referralService';
import { createReferralZoneMounter } from './referralZones';

// Keeps the real tenant and replaces just the referral values: with an empty domain or campaign,
// no zone would be created.
vi.mock('~/config/tenant', async (importOriginal) => {
  const { tenant } = await importOriginal<typeof Tenant>();
  const extole = { program_domain: 'referral.test', campaign_id: 'spring' };
  const parents_app = { ...tenant.tenant.parents_app, extole };
  return { tenant: { ...tenant, tenant: { ...tenant.tenant, parents_app } } };
});

interface FakeScript {
  id: string;
  src: string;
  dataset: Record<string, string>;
  onload: () => void;
  onerror: () => void;
  remove: () => void;
}

let scripts: FakeScript[] = [];

/**
 * `onload` and `onerror` are placeholders that the service overwrites with its own handlers.
 */
function createElement(): FakeScript {
  const script = { id: '', src: '', dataset: {}, onload: vi.fn(), onerror: vi.fn() };
  return Object.assign(script, {
    remove: () => {
      scripts = scripts.filter((other) => other !== (script as unknown));
    },
  });
}

const element = {} as HTMLElement;
const advocate = { email: 'a@family.test', locale: 'en' };
const zone = { element, advocate, zoneName: 'mobile_menu' };
const createZone = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  scripts = [];
  createZone.mockClear();
  // Without `extole` on it, the service has to start with its own queue.
  vi.stubGlobal('window', {});
  vi.stubGlobal('document', {
    createElement,
    getElementById: (id: string) => scripts.find((script) => script.id === id) ?? null,
    body: { append: (script: FakeScript) => scripts.push(script) },
  });
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('tries a script that never came again, and then shares it between all zones', async () => {
  const onFailure = vi.fn();
  createReferralZoneMounter({ ...zone, onFailure })(element);
  // Exactly the service's time limit. The tag must be gone afterwards, and the failure told once.
  await vi.advanceTimersByTimeAsync(15_000);
  expect(onFailure).toHaveBeenCalledTimes(1);
  expect(scripts).toEqual([]);

  // Both ask before the script has come, so they must wait for the same one: one tag, not two.
  const zones = [createReferralZone(zone), createReferralZone({ ...zone, zoneName: 'other' })];
  await vi.advanceTimersByTimeAsync(0);
  expect(scripts).toHaveLength(1);
  // Stands for the script taking over before its load event. Both zones must reach this object and
  // not the earlier queue; the zone that timed out isn't among the calls.
  window.extole = { createZone };
  scripts[0]?.onload();
  expect(await Promise.all(zones)).toEqual([true, true]);
  expect(createZone.mock.calls).toEqual([
    [{ name: 'mobile_menu', element, data: { ...advocate, campaign_id: 'spring' } }],
    [{ name: 'other', element, data: { ...advocate, campaign_id: 'spring' } }],
  ]);
});
