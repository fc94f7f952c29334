import { createAction } from '@reduxjs/toolkit';

/** The phone opened the app with a link. It leads on once the initial data has loaded. */
export const deepLinkReceived = createAction(
  'RECEIVE_DEEP_LINK_NAVIGATION',
  (deepLink: string) => ({
    payload: { deepLink },
  }),
);

/** What a link carries may be secret, so only the names of its parameters are told. */
export function withoutValues(link: string): string {
  return link.replace(/=[^&#]*/g, '=');
}
