/*
 * Builds product analytics events and passes them to the sender while the tracking gate is open.
 * The base calls for users, pages and events are wrapped in safeCall, so that a failure in
 * gathering facts or sending stays away from the caller. Pages and events join common properties,
 * read afresh at each call, with the caller's own. The narrower helpers fill in an event name and
 * go through trackEvent, so the gate and the wrapping hold for them too.
 */
import { getAppVersion } from '~/config/build';
import { decamelizeKeys } from '~/config/text/keyCase';
import { getPlatform, isBrowser } from '~/platform/platformId';
import { redactRoute } from '~/platform/redactRoute';
import { getPlugin } from '~/platform/shell';
import type { ButtonNames } from './names/buttons';
import { EventNames } from './names/events';
import type { GenericPageNames, PageNames } from './names/pages';
import type { OpenModalNames, OpenToastNames } from './names/options';
import { sendEvent, sendPage, sendUser } from './productAnalytics';
import { safeCall } from './safeCall';
import { getSessionFacts } from './sessionFacts';
import { isEventTrackingEnabled } from './trackingGates';

export type EventProperties = Readonly<Record<string, unknown>>;

/**
 * The address "#/profiles/7?tab=1" gives the path "/profiles/7?tab=1". Both master account fields
 * hang on the uid alone: with a null uid neither is sent, even if an id is there.
 */
function getCommonProperties(): EventProperties {
  const { masterAccountId, masterAccountUid } = getSessionFacts();
  return {
    release: getAppVersion(),
    platform: getPlatform(),
    path: redactRoute(window.location.hash.replace(/^#/, '')),
    fullPath: window.location.href,
    ...(masterAccountUid
      ? { master_account_id: masterAccountId, master_account_uid: masterAccountUid }
      : {}),
    ...(isBrowser() ? {} : { bundle_id: getPlugin('BuildInfo')?.packageName }),
  };
}

/** Tells whose events the next ones are. */
export const identifyUser = safeCall((uid: string): void => {
  // A user named while the gate is closed is not kept for later; the call has to be made again
  // once it opens.
  if (isEventTrackingEnabled()) sendUser(uid);
});

/** Tells that a page, or a drawer that counts as one, is on screen. */
export const page = safeCall((name: PageNames, properties: EventProperties = {}): void => {
  if (isEventTrackingEnabled()) sendPage(name, { ...getCommonProperties(), ...properties });
});

/**
 * The caller's properties come last, so one named "path" or "release" wins over the common value.
 */
export const trackEvent = safeCall((name: EventNames, properties: EventProperties = {}): void => {
  if (isEventTrackingEnabled()) sendEvent(name, { ...getCommonProperties(), ...properties });
});

/** Events carry their options as one JSON text with keys in snake_case. */
export function format<Properties extends { readonly options?: object | undefined }>(
  properties: Properties,
): Omit<Properties, 'options'> & { readonly options?: string } {
  // Options { layout: 'mobile', profileId: 7 } become the text {"layout":"mobile","profile_id":7}.
  // An empty object is truthy and gives "{}", while undefined leaves the key out altogether.
  const { options, ...others } = properties;
  return options ? { ...others, options: JSON.stringify(decamelizeKeys(options)) } : others;
}

export function trackButtonClick(
  pageName: GenericPageNames,
  button: ButtonNames,
  extra: EventProperties = {},
): void {
  // The extra properties are spread last and can therefore replace page and button.
  trackEvent(EventNames.ClickedButton, { page: pageName, button, ...extra });
}

export function trackPageLoaded(pageName: GenericPageNames, properties: EventProperties): void {
  trackEvent(EventNames.PageDataLoaded, { page: pageName, ...properties });
}

export function trackOpenModal(name: OpenModalNames, properties: EventProperties = {}): void {
  trackEvent(EventNames.OpenModal, { name, ...properties });
}

export function trackOpenToast(name: OpenToastNames, properties: EventProperties = {}): void {
  trackEvent(EventNames.OpenToast, { name, ...properties });
}
