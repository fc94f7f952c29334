import type { ApiObject } from '@rudderstack/analytics-js/lite';
import { tenant } from '~/config/tenant';
import { isBrowser } from '~/platform/platformId';
import { redact, redactText } from '~/platform/redact';
import { createOutlet } from './outlet';
import { isEventTrackingEnabled } from './trackingGates';

/**
 * The client rewrites what it holds at every event. So it holds little: when the service does not
 * answer, older events give way to newer ones.
 */
const QUEUE = {
  maxItems: 5,
  batch: { enabled: true, maxItems: 10, flushInterval: 5_000 },
} as const;

const { web, mobile } = tenant.tenant.parents_app;

function getSettings(): { key: string; url: string } {
  return isBrowser() ? web.rudderstack : mobile.rudderstack;
}

/**
 * Given here and not fetched: events go to the service alone, which passes them on. No other
 * service's script is ever loaded, and the client does not report on itself.
 */
function getSourceConfig(key: string): ApiObject {
  const off = { enabled: false };
  return {
    source: {
      id: key,
      writeKey: key,
      enabled: true,
      config: { statsCollection: { errors: off, metrics: off } },
      destinations: [],
    },
  };
}

const outlet = createOutlet(async () => {
  const { RudderAnalytics } = await import('@rudderstack/analytics-js/lite');
  const { key, url } = getSettings();
  const client = new RudderAnalytics();
  client.load(key, url, {
    getSourceConfig: () => getSourceConfig(key),
    queueOptions: QUEUE,
    logLevel: 'NONE',
    polyfillIfRequired: false,
  });
  return client;
});

interface Scene {
  readonly href: string;
  readonly at: string;
}

/** Where and when something happened; what may be told of it is worked out later. */
function noteScene(): Scene {
  return { href: window.location.href, at: new Date().toISOString() };
}

/** The client adds the page's address to each event by itself, unless it is told what to say. */
function describePage(address: string): Record<string, string> {
  const { href, pathname, search } = new URL(address);
  const referrer = redactText(document.referrer) || '$direct';
  return {
    path: pathname,
    referrer,
    initial_referrer: referrer,
    search: redactText(search),
    // Not the page's own, which names the child.
    title: tenant.tenant.common.tenant.shortname,
    url: redactText(href.replace(/#.*$/s, '')),
    tab_url: redactText(href),
  };
}

function makeOptions({ href, at }: Scene) {
  return { page: describePage(href), originalTimestamp: at };
}

export function initProductAnalytics(): void {
  const { key, url } = getSettings();
  if (key && url && isEventTrackingEnabled()) outlet.open();
}

export function sendUser(uid: string): void {
  const scene = noteScene();
  outlet.send((client) => client.identify(uid, {}, makeOptions(scene)));
}

export function sendPage(name: string, properties: object): void {
  const scene = noteScene();
  outlet.send((client) => {
    const options = makeOptions(scene);
    const safe = redact(properties) as ApiObject;
    client.page(name, { ...options.page, ...safe }, options);
  });
}

export function sendEvent(name: string, properties: object): void {
  const scene = noteScene();
  outlet.send((client) => client.track(name, redact(properties) as ApiObject, makeOptions(scene)));
}
