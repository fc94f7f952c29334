import { getPlatform } from '~/platform/platformId';
import shared from './tenants/binit.json';
import android from './tenants/binit.android.json';
import browser from './tenants/binit.browser.json';
import ios from './tenants/binit.ios.json';

type TenantDocument = typeof shared & typeof browser;

/** The read-only settings of this deployment: addresses, clients, keys and switches. */
export type TenantConfiguration = Readonly<Omit<TenantDocument, 'env'>> & {
  readonly env: 'dev' | 'pre' | 'pro';
};

/** What a platform's document names takes the place of the same section of the shared one. */
const DOCUMENTS: Readonly<Record<string, Partial<TenantDocument>>> = {
  'binit.browser.json': browser,
  'binit.ios.json': ios,
  'binit.android.json': android,
};

/** Addresses on the page's own origin stand in the documents as "{origin}/…". */
function fillOrigin(document: object, origin: string): TenantConfiguration {
  return JSON.parse(JSON.stringify(document).replace(/\{origin\}/g, origin));
}

export function loadTenant(platform: string, origin: string): TenantConfiguration {
  const name = `binit.${platform}.json`;
  const document = DOCUMENTS[name];
  if (!document) throw new Error(`This build has no tenant document "${name}"`);
  return fillOrigin({ ...shared, ...document }, origin);
}

export const tenant = loadTenant(getPlatform(), globalThis.location?.origin ?? 'http://localhost');
