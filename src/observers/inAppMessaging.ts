import { tenant } from '~/config/tenant';
import { isAndroid, isBrowser } from '~/platform/platformId';
import { getPlugin } from '~/platform/shell';
import { afterFirstPage } from './afterFirstPage';
import { isEngagementSdkEnabled } from './trackingGates';

const { key } = tenant.tenant.parents_app.web.braze;

async function startInBrowser(accountUid: string): Promise<void> {
  if (!key) return;
  await afterFirstPage();
  const braze = await import('@braze/web-sdk');
  braze.initialize(key, {
    baseUrl: tenant.shared.common.braze.api_web_endpoint,
    allowUserSuppliedJavascript: true,
    doNotLoadFontAwesome: true,
  });
  // Who used this browser before may have been somebody else.
  braze.wipeData();
  braze.automaticallyShowInAppMessages();
  braze.changeUser(accountUid);
  braze.openSession();
  // The messages' own buttons look for it there.
  Object.assign(window, { braze });
}

function startInApp(accountUid: string): void {
  const messaging = getPlugin('InAppMessaging');
  if (isAndroid()) {
    messaging?.startSessionTracking();
    messaging?.enable();
  }
  messaging?.setUser(accountUid);
}

/** Lets the service's messages to this parent appear inside the app. */
export function startInAppMessaging(accountUid: string): void {
  if (!isEngagementSdkEnabled()) return;
  if (isBrowser()) startInBrowser(accountUid).catch(() => {});
  else startInApp(accountUid);
}

/** Android keeps the messages of who was signed in; elsewhere they go with the user. */
export function stopInAppMessaging(): void {
  if (!isAndroid()) return;
  const messaging = getPlugin('InAppMessaging');
  messaging?.disable();
  messaging?.wipeData();
}
