/*
 * Feeds Google Analytics through the global ga function. initWebAnalytics puts a queue there,
 * fills it with the tracker's settings and a first screen view, and then loads the script that
 * works the queue off. All later events, views and timings go through command, which checks
 * platform and gate, waits for a frame and redacts the parts. The module remembers the default
 * label and the last screen between calls.
 */
import { APIError } from '~/api/errors';
import { getAppVersion } from '~/config/build';
import {
  API_ERROR_TYPE_CLIENT,
  API_ERROR_TYPE_NETWORK,
  API_ERROR_TYPE_SERVER,
  API_ERROR_TYPE_TIMEOUT,
  API_ERROR_TYPE_UNAUTHORIZED,
  API_ERROR_TYPE_UNKNOWN,
} from '~/config/codes/signOn';
import { parseUrlQuery } from '~/config/launchQuery';
import type { TenantConfiguration } from '~/config/tenant';
import { isIos } from '~/platform/platformId';
import { redact, redactText } from '~/platform/redact';
import { redactRoute } from '~/platform/redactRoute';
import { addScript } from './addScript';
import { afterFrame } from './afterFrame';
import { isOutsideTrackingAllowed } from './trackingGates';

interface CommandQueue {
  (...command: unknown[]): void;
  /** The commands that wait for the service's script, and since when. */
  q?: unknown[][];
  l?: number;
}

declare global {
  interface Window {
    ga?: CommandQueue;
  }
}

/** A script that never comes must not keep commands for ever. */
const MAX_WAITING = 200;

/**
 * An unknown failure shares its label with a network failure; a type that is missing here falls
 * back to the response's status text.
 */
const ERROR_LABELS: Readonly<Record<string, string>> = {
  [API_ERROR_TYPE_SERVER]: 'server error',
  [API_ERROR_TYPE_CLIENT]: 'request error',
  [API_ERROR_TYPE_UNAUTHORIZED]: 'unauthorized',
  [API_ERROR_TYPE_NETWORK]: 'network error',
  [API_ERROR_TYPE_UNKNOWN]: 'network error',
  [API_ERROR_TYPE_TIMEOUT]: 'network timeout error',
};

/**
 * Until an account is known, events without a label carry "0".
 */
let defaultLabel: number | string = 0;
let lastScreenKey: string | undefined;

/**
 * The function and its q share one array, so what is pushed can be read from outside. Once 200
 * commands wait, newer ones are dropped and the oldest stay, which keeps the "create" and "set"
 * commands that the rest depend on.
 */
function createQueue(): CommandQueue {
  const waiting: unknown[][] = [];
  const queue: CommandQueue = (...command) => {
    if (waiting.length < MAX_WAITING) waiting.push(command);
  };
  return Object.assign(queue, { q: waiting, l: Date.now() });
}

/**
 * The gate is asked at once, but window.ga is looked up after the frame, so the command reaches
 * whatever function stands there by then. If there is none, the command is lost without an error.
 */
function command(...parts: unknown[]): void {
  if (isIos() || !isOutsideTrackingAllowed()) return;
  afterFrame(() => window.ga?.(...(redact(parts) as unknown[])));
}

export function initWebAnalytics({ tenant: settings }: TenantConfiguration): void {
  const { tracking_id, app_id, app_name, script_url } = settings.parents_app.google_analytics;
  if (!tracking_id || !script_url || isIos() || !isOutsideTrackingAllowed()) return;

  // The queue has to exist before the commands below run, and "create" has to come first, since
  // "set" and "send" work on the tracker it makes.
  window.ga = createQueue();
  command('create', tracking_id, { cookieDomain: 'none' });
  // Google Analytics otherwise drops hits from pages that are not served over http or https, as in
  // an app that runs from local files.
  command('set', 'checkProtocolTask', null);
  command('set', 'appId', app_id);
  command('set', 'appName', app_name);
  command('set', 'title', app_name);
  command('set', 'appVersion', getAppVersion());
  // Else the script reads the address by itself, with whatever it holds.
  command('set', 'location', redactText(window.location.href));
  command('set', 'referrer', redactText(document.referrer));
  command('send', 'screenview', { screenName: 'Home' });
  void addScript(script_url);
}

/** Stands on events that name no label: the account's id, once it is known. */
export function setGaDefaultLabel(label: number | string): void {
  defaultLabel = label;
}

export function trackGaEvent(eventCategory: string, eventAction: string, label?: string): void {
  // An empty label counts as none, so '' becomes the default, "0" at first.
  const eventLabel = label || String(defaultLabel);
  command('send', 'event', { eventCategory, eventAction, eventLabel });
}

export function trackGaScreenView({ key, pathname }: { key: string; pathname: string }): void {
  // The check runs inside the timer, where the first call stores its key before the next one
  // looks. Keys k1, k1, k2 give two views; k1, k2, k1 would give three, as just the latest key is
  // remembered.
  setTimeout(() => {
    if (key === lastScreenKey) return;
    lastScreenKey = key;
    command('send', 'screenview', { screenName: redactRoute(pathname) });
  });
}

export function trackGaTiming(
  timingCategory: string,
  pathname: string,
  timingValue: number,
  timingLabel: string,
): void {
  const timingVar = redactRoute(pathname);
  command('send', 'timing', { timingCategory, timingVar, timingValue, timingLabel });
}

/**
 * An API timeout gives "network timeout error"; an error of another class gives its own message.
 */
export function getGaErrorLabel(error: Error): string {
  if (!APIError.is(error)) return error.message;
  return ERROR_LABELS[error.type] ?? error.statusText;
}

/** Gives what is to be called with the outcome of loading a page. */
export function trackGaScreenNavigation(pathname: string): (outcome: unknown) => void {
  return (outcome) => {
    // Anything that is not an Error counts as success, undefined included. For "/rules" the
    // category is "screen/rules".
    const label = outcome instanceof Error ? getGaErrorLabel(outcome) : 'success';
    trackGaEvent(`screen${redactRoute(pathname)}`, 'navigate', label);
  };
}

/** The campaign that a link belongs to. */
export function setGaCampaign(address: string): void {
  // The values are set on the tracker and not sent by themselves, so they go along with the hits
  // that follow.
  const { utm_campaign, utm_medium, utm_source } = parseUrlQuery(address);
  command('set', 'campaignName', utm_campaign);
  command('set', 'campaignMedium', utm_medium);
  command('set', 'campaignSource', utm_source);
}
