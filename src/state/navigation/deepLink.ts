import { createAction } from '@reduxjs/toolkit';

/** The phone opened the app with a link. It leads on once the initial data has loaded. */
export const deepLinkReceived = createAction(
  'RECEIVE_DEEP_LINK_NAVIGATION',
  (deepLink: string) => ({
    payload: { deepLink },
  }),
);
