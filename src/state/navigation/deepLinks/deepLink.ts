import { createAction } from '@reduxjs/toolkit';

/**
 * The phone opened the app with a link. It leads on once the initial data has loaded. A message may
 * bring a second one, which opens after it.
 */
export const deepLinkReceived = createAction(
  'RECEIVE_DEEP_LINK_NAVIGATION',
  (...deepLinks: string[]) => ({ payload: { deepLinks } }),
);

/** What a link carries may be secret, so only the names of its parameters are told. */
export function withoutValues(link: string): string {
  return link.replace(/=[^&#]*/g, '=');
}
