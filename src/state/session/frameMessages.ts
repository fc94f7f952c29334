import { createAction } from '@reduxjs/toolkit';
import { tenant } from '~/config/tenant';

// A page that shows the app in a frame hears of these; a flow passes them on.
export const notifyLogout = createAction('NOTIFY_LOGOUT');
export const notifyNavigation = createAction('NOTIFY_NAVIGATION', (url: string) => ({
  payload: { url },
}));

export function isInIframe(): boolean {
  return window !== window.top;
}

export function postToParentWindow(message: object): void {
  window.parent.postMessage(message, new URL(tenant.tenant.marketing.public_site.link).origin);
}
