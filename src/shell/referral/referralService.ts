/*
 * Loads the referral service's script on demand and asks it to draw zones into elements of the
 * app. `createReferralZone` is the way in: it checks consent and configuration, puts a queue at
 * `window.extole`, waits for the script and then hands over the zone. All zones share one load
 * through `loading`. Failures end as a breadcrumb and `false`, not as an exception.
 */
import { tenant } from '~/config/tenant';
import { isOutsideTrackingAllowed } from '~/observers/trackingGates';
import { addBreadcrumb } from '~/platform/report';
import type { ReferralAdvocate } from '~/state/account/promotions/referralSelectors';

interface ZoneDescription {
  readonly name: string;
  readonly element: HTMLElement;
  readonly data: ReferralAdvocate & { readonly campaign_id: string };
}

interface ReferralService {
  /** What was asked for before the service's script came; it takes over from here. */
  readonly queue?: unknown[];
  createZone: (zone: ZoneDescription) => void;
}

declare global {
  interface Window {
    extole?: ReferralService;
  }
}

const REFERRAL_SCRIPT_ID = 'brevanta-extole-core-script';
const LOAD_TIMEOUT_MS = 15_000;
const { program_domain: programDomain, campaign_id: campaignId } = tenant.tenant.parents_app.extole;

function warn(message: string): void {
  addBreadcrumb({ category: 'referral', level: 'warning', message });
}

/**
 * Pending or done, this is the one load that callers wait for. Only a failure clears it, which is
 * what allows another try.
 */
let loading: Promise<void> | undefined;

function addReferralScript(domain: string): Promise<void> {
  // A tag left from an unfinished load would share the id with the new one.
  document.getElementById(REFERRAL_SCRIPT_ID)?.remove();
  const script = document.createElement('script');
  script.id = REFERRAL_SCRIPT_ID;
  script.async = true;
  script.src = `https://${domain}/core.js`;

  return new Promise((resolve, reject) => {
    // Clears `loading` before rejecting, so a caller that reacts to the error at once already
    // starts a new load.
    const fail = (reason: string) => {
      clearTimeout(timer);
      loading = undefined;
      script.remove();
      reject(new Error(`The referral script of "${domain}" ${reason}`));
    };
    // The third argument is passed to `fail` as its reason. After 15,000 ms without an answer, the
    // waiting zones are given up.
    const timer = setTimeout(fail, LOAD_TIMEOUT_MS, `took longer than ${LOAD_TIMEOUT_MS} ms`);
    script.onload = () => {
      clearTimeout(timer);
      script.dataset['loaded'] = 'true';
      resolve();
    };
    script.onerror = () => fail('could not be loaded');
    document.body.append(script);
  });
}

/** Loads the service's script once; one that failed is tried again the next time. */
async function loadReferralScript(domain = programDomain): Promise<void> {
  if (!isOutsideTrackingAllowed()) return;
  if (!domain) {
    warn('The program domain is empty: the core script is not loaded');
    return;
  }
  const known = document.getElementById(REFERRAL_SCRIPT_ID);
  // The mark on the tag outlives this module's state: if the module is evaluated anew in the same
  // page, a loaded script isn't added twice.
  if (!loading && known?.dataset['loaded'] === 'true') loading = Promise.resolve();
  loading ??= addReferralScript(domain);
  await loading;
}

function getReferralService(): ReferralService {
  if (!window.extole) {
    const queue: unknown[] = [];
    // Until the script replaces this object, calls are kept as a name with its argument, in the
    // order they came.
    window.extole = { queue, createZone: (zone) => queue.push(['createZone', zone]) };
  }
  return window.extole;
}

export interface ReferralZone {
  readonly element: HTMLElement;
  readonly zoneName: string;
  readonly advocate: ReferralAdvocate;
}

/** Lets the service draw into the element, and tells whether it was asked to. */
export async function createReferralZone({
  element,
  zoneName,
  advocate,
}: ReferralZone): Promise<boolean> {
  if (!isOutsideTrackingAllowed() || !programDomain || !campaignId) return false;
  // Has to come before the load, so that the queue is there when the script runs.
  getReferralService();
  try {
    await loadReferralScript();
  } catch (error) {
    warn(`The core script failed to load: ${String(error)}`);
    return false;
  }
  const data = { ...advocate, campaign_id: campaignId };
  // Read again after the wait, because the script may have put its own object in place of the
  // queue.
  getReferralService().createZone({ name: zoneName, element, data });
  return true;
}
