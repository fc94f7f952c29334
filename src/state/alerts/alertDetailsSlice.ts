import { createAction, createReducer } from '@reduxjs/toolkit';
import type { ReceivedRecords } from '~/state/core/recordStore';

export type AlertReadStatus = 'idle' | 'loading' | 'success' | 'settled' | 'error';
type Statuses = Readonly<Partial<Record<string, AlertReadStatus>>> & {
  readonly read: AlertReadStatus;
};

export interface MessageAlertsState {
  readonly activeMessageAlertId: string | null;
  readonly messageAlertDetailsStatus: Statuses;
}

export interface SearchAlertsState {
  readonly activeSearchAlertKey: string | null;
  readonly searchAlertDetailsStatus: Statuses;
}

/** The search for the alerts before and after the one on screen. */
export interface MessageAlertsNavigationState {
  readonly activeMessageAlertId: string | null;
  readonly messageAlertNavigationStatus: Statuses;
}

export const setMessageAlertNavigationStatus = createAction<{
  type: string;
  status: AlertReadStatus;
}>('MESSAGE_ALERT_NAVIGATION_STATUS_SET');
export const requestMessageAlertNavigation = createAction<{
  conversationMessageId: string;
  readonly [field: string]: unknown;
}>('MESSAGE_ALERT_NAVIGATION_REQUEST');
export const receiveMessageAlertNavigation = createAction<{ records: ReceivedRecords }>(
  'MESSAGE_ALERT_NAVIGATION_RECEIVE',
);

const defaultMessageAlerts: MessageAlertsState = {
  activeMessageAlertId: null,
  messageAlertDetailsStatus: { read: 'idle' },
};
const defaultSearchAlerts: SearchAlertsState = {
  activeSearchAlertKey: null,
  searchAlertDetailsStatus: { read: 'idle' },
};
const defaultNavigation: MessageAlertsNavigationState = {
  activeMessageAlertId: null,
  messageAlertNavigationStatus: { read: 'idle' },
};

export const messageAlertsReducer = createReducer(defaultMessageAlerts, () => undefined);

export const searchAlertsReducer = createReducer(defaultSearchAlerts, () => undefined);

export const messageAlertsNavigationReducer = createReducer(defaultNavigation, (builder) => {
  const withStatus = (
    state: MessageAlertsNavigationState,
    type: string,
    status: AlertReadStatus,
  ): MessageAlertsNavigationState => ({
    ...state,
    messageAlertNavigationStatus: { ...state.messageAlertNavigationStatus, [type]: status },
  });

  builder
    .addCase(setMessageAlertNavigationStatus, (state, { payload: { type, status } }) =>
      withStatus(state, type, status),
    )
    .addCase(requestMessageAlertNavigation, (state, { payload }) => ({
      ...state,
      activeMessageAlertId: payload.conversationMessageId,
    }))
    .addCase(receiveMessageAlertNavigation, (state) => withStatus(state, 'read', 'settled'));
});
