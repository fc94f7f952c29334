import { createAction, createReducer } from '@reduxjs/toolkit';

/** The bar above a child's dashboard that tells of what needs attention. */
export interface ProfileNotificationTopBarState {
  readonly isFetching: boolean;
}

export type ShownTopBar =
  | string
  | undefined
  | { readonly type: 'all_alerts'; readonly alertsCount: number };

export const setProfileNotificationTopBarLoading = createAction(
  'PROFILE_NOTIFICATION_TOP_BAR_LOADING',
);
export const setProfileNotificationTopBarLoaded = createAction(
  'PROFILE_NOTIFICATION_TOP_BAR_LOADED',
);
export const reportProfileNotificationTopBarState = createAction(
  'PROFILE_NOTIFICATION_TOP_BAR_LOADED_STATE',
  (state: ShownTopBar) => ({ payload: { state } }),
);

const defaultState: ProfileNotificationTopBarState = { isFetching: true };

export const profileNotificationTopBarReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(setProfileNotificationTopBarLoading, () => ({ isFetching: true }))
    .addCase(setProfileNotificationTopBarLoaded, () => ({ isFetching: false }));
});
