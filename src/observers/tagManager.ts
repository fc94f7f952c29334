/*
 * Fills window.dataLayer, the list that Google Tag Manager reads, and adds its script to the page
 * in browsers. Each public function first checks that tracking is set up and allowed, then leaves
 * the rest to a later frame. Repeats are found by searching the list itself, so it is the only
 * state shared between calls. Entries are redacted on their way in.
 */
import { tenant } from '~/config/tenant';
import { isBrowser } from '~/platform/platformId';
import { redact, redactText } from '~/platform/redact';
import { addScript } from './addScript';
import { afterFrame } from './afterFrame';
import { isOutsideTrackingAllowed } from './trackingGates';

type Entry = Readonly<Record<string, unknown>>;

declare global {
  interface Window {
    dataLayer?: Entry[];
  }
}

export const DATA_LAYER_EVENT = {
  Navigation: 'par.navigation',
  AccountLoggedIn: 'par.account_logged_in',
  AccountLoggedOut: 'par.account_logged_out',
} as const;
type DataLayerEvent = (typeof DATA_LAYER_EVENT)[keyof typeof DATA_LAYER_EVENT];

const SCRIPT_STARTED = 'gtm.start';

/** The script keeps the list short. When it never came, nobody else does. */
const MAX_ENTRIES = 500;

const settings = tenant.tenant.parents_app.google_tag_manager;

function isSilent(): boolean {
  return !settings.gtm_id || !settings.script_url || !isOutsideTrackingAllowed();
}

function getEntries(): Entry[] {
  // A list that is already there is kept, with what others have put into it.
  window.dataLayer ??= [];
  return window.dataLayer;
}

function append(entry: Entry): void {
  const entries = getEntries();
  // Once the list is full, new entries are dropped and the old ones stay.
  if (entries.length < MAX_ENTRIES) entries.push(redact(entry) as Entry);
}

function findLast(test: (entry: Entry) => boolean): Entry | undefined {
  // Searches a copy, since reverse works in place and would turn the shared list around.
  return [...getEntries()].reverse().find(test);
}

function makeNavigationEntry(address: string): Entry {
  return { event: DATA_LAYER_EVENT.Navigation, currentPath: redactText(address) };
}

export function initTagManager(accountUid: string, accountLocale: string): void {
  if (isSilent() || !isBrowser()) return;
  // Read now, because the address may have changed by the time the frame comes.
  const address = window.location.href;
  afterFrame(() => {
    // The start marker in the list shows that an earlier call has done all this.
    if (getEntries().some((entry) => SCRIPT_STARTED in entry)) return;
    // Account and address go in before 'gtm.js', so that tags fired by that event can already read
    // them.
    append({ accountUid, accountLocale });
    append(makeNavigationEntry(address));
    append({ event: 'gtm.js', [SCRIPT_STARTED]: Date.now() });
    const { gtm_id, auth, preview, script_url } = settings;
    const query = new URLSearchParams({ id: gtm_id, gtm_auth: auth, gtm_preview: preview });
    void addScript(`${script_url}?${query}&gtm_cookies_win=x`);
  });
}

/** Once for each address, however often it is told. */
export function pushNavigationEvent(): void {
  if (isSilent()) return;
  const address = window.location.href;
  afterFrame(() => {
    const entry = makeNavigationEntry(address);
    const last = findLast(({ event }) => event === entry['event']);
    // Only the latest navigation counts: addresses A, A, B, A give the entries A, B, A. Both sides
    // are redacted, so addresses that differ only in redacted parts count as one.
    if (last?.['currentPath'] !== entry['currentPath']) append(entry);
  });
}

/** Not twice in a row, and not before anything else has happened. */
export function pushDataLayerEvent(event: DataLayerEvent, data: Entry): void {
  if (isSilent()) return;
  afterFrame(() => {
    // Entries without an event, such as the account data, are passed over in the search.
    const last = findLast((entry) => 'event' in entry);
    if (last && last['event'] !== event) append({ event, ...data });
  });
}
