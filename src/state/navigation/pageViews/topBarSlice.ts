import { createAction } from '@reduxjs/toolkit';

/** The bar above a child's dashboard that tells of what needs attention. */
export type ShownTopBar =
  | string
  | undefined
  | { readonly type: 'all_alerts'; readonly alertsCount: number };

/** Tells page tracking which bar shows. */
export const reportProfileNotificationTopBarState = createAction(
  'PROFILE_NOTIFICATION_TOP_BAR_LOADED_STATE',
  (state: ShownTopBar) => ({ payload: { state } }),
);
