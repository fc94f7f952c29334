import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { MessageAlertRecord } from './messageAlertRecord';
import type { SearchAlertRecord } from './searchAlertRecord';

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

interface StatusPayload {
  readonly type: string;
  readonly status: AlertReadStatus;
}

/** What opened an alert: its event in a timeline, or its item in the notification centre. */
export interface AlertOrigin {
  readonly timelineAlertKey?: string | undefined;
  readonly notificationItemUid?: string | undefined;
}

export const setMessageAlertDetailsStatus = createAction<StatusPayload>(
  'SET_MESSAGE_ALERT_DETAILS_STATUS',
);
export const requestMessageAlertDetails = createAction<
  AlertOrigin & { readonly profileUid: string; readonly conversationMessageId: string }
>('MESSAGE_ALERT_DETAILS_REQUEST');
export const receiveMessageAlertDetails = createAction(
  'MESSAGE_ALERT_DETAILS_RECEIVE',
  (conversationMessageId: string, alert: MessageAlertRecord) => ({
    payload: { records: { messageAlerts: { [conversationMessageId]: alert } } },
  }),
);

export const setSearchAlertDetailsStatus = createAction<StatusPayload>(
  'SET_SEARCH_ALERT_DETAILS_STATUS',
);
export const requestSearchAlertDetails = createAction<
  AlertOrigin & { readonly profileUid: string; readonly searchAlertKey: string }
>('SEARCH_ALERT_DETAILS_REQUEST');
export const receiveSearchAlertDetails = createAction(
  'SEARCH_ALERT_DETAILS_RECEIVE',
  (searchAlertKey: string, alert: SearchAlertRecord) => ({
    payload: { records: { searchAlerts: { [searchAlertKey]: alert } } },
  }),
);

const defaultMessageAlerts: MessageAlertsState = {
  activeMessageAlertId: null,
  messageAlertDetailsStatus: { read: 'idle' },
};
const defaultSearchAlerts: SearchAlertsState = {
  activeSearchAlertKey: null,
  searchAlertDetailsStatus: { read: 'idle' },
};
const SETTLED: StatusPayload = { type: 'read', status: 'settled' };

function change(statuses: Statuses, { type, status }: StatusPayload): Statuses {
  return { ...statuses, [type]: status };
}

export const messageAlertsReducer = createReducer(defaultMessageAlerts, (builder) => {
  const follow = (state: MessageAlertsState, payload: StatusPayload): MessageAlertsState => ({
    ...state,
    messageAlertDetailsStatus: change(state.messageAlertDetailsStatus, payload),
  });

  builder
    .addCase(setMessageAlertDetailsStatus, (state, { payload }) => follow(state, payload))
    .addCase(requestMessageAlertDetails, (state, { payload }) => ({
      ...state,
      activeMessageAlertId: payload.conversationMessageId,
    }))
    .addCase(receiveMessageAlertDetails, (state) => follow(state, SETTLED));
});

export const searchAlertsReducer = createReducer(defaultSearchAlerts, (builder) => {
  const follow = (state: SearchAlertsState, payload: StatusPayload): SearchAlertsState => ({
    ...state,
    searchAlertDetailsStatus: change(state.searchAlertDetailsStatus, payload),
  });

  builder
    .addCase(setSearchAlertDetailsStatus, (state, { payload }) => follow(state, payload))
    .addCase(requestSearchAlertDetails, (state, { payload }) => ({
      ...state,
      activeSearchAlertKey: payload.searchAlertKey,
    }))
    .addCase(receiveSearchAlertDetails, (state) => follow(state, SETTLED));
});
