/*
 * Keeps how far the loading of app insights has come, for an installed app and for a search by
 * identifiers. The first reducer also stores the records it receives, while the second keeps only
 * its status and key: found records travel in the payload of the receive action and are read from
 * state.records. Neither reducer compares an answer with the request it belongs to, so whoever
 * dispatches an answer or an error must first check that the request is still the current one.
 */
import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { Table } from '~/state/core/records/recordStore';
import { openDrawer } from '~/state/navigation/drawerSlice';
import type { AppDetailsRecord } from './appDetailsRecord';

export type LoadStatus = 'idle' | 'loading' | 'success' | 'error';

/** An app on one of a child's devices. */
export interface InstalledAppTarget {
  readonly profileUid: string;
  readonly packageName: string;
  /** The platform's code. */
  readonly platform: string;
}

export interface AppInsightsState {
  /**
   * One status for all apps, though the table below may hold records of several. A record from an
   * earlier request can be there while this says 'loading'.
   */
  readonly status: LoadStatus;
  /** What the status is about. Answers to older requests don't count. */
  readonly requested: InstalledAppTarget | null;
  /** By profile uid, then by package name. */
  readonly appInsights: Table<Table<AppDetailsRecord>>;
}

export interface SearchAppInsightsState {
  readonly status: LoadStatus;
  /**
   * Marks the search that the status belongs to. It stays after success or error, until another
   * search or an opening of the drawer replaces it.
   */
  readonly requestKey: string | null;
}

export const requestAppInsights = createAction<InstalledAppTarget>('REQUEST_APP_INSIGHTS');
/** With null where the service has none. */
export const receiveAppInsights = createAction(
  'RECEIVE_APP_INSIGHTS',
  (appInsight: AppDetailsRecord | null, profileUid: string) => ({
    payload: { appInsight, profileUid },
  }),
);
/**
 * Carries no app: the error goes to whatever was requested last. Records already loaded are kept.
 */
export const appInsightsError = createAction('ERROR_APP_INSIGHTS');
/**
 * Forgets the request along with its status, but not the loaded records.
 */
export const resetAppInsightsStatus = createAction('RESET_APP_INSIGHTS_STATUS');

export const searchAppInsightsRequest = createAction<{ readonly requestKey: string }>(
  'SEARCH_APP_INSIGHTS_REQUEST',
);
/**
 * The table runs by profile uid, then by app identifier.
 */
export const searchAppInsightsReceive = createAction<{
  readonly records: { readonly searchAppInsights: Table<Table<AppDetailsRecord>> };
}>('SEARCH_APP_INSIGHTS_RECEIVE');
export const searchAppInsightsError = createAction('SEARCH_APP_INSIGHTS_ERROR');

const defaultInsights: AppInsightsState = { status: 'idle', requested: null, appInsights: {} };
const defaultSearch: SearchAppInsightsState = { status: 'idle', requestKey: null };

export const appInsightsReducer = createReducer(defaultInsights, (builder) => {
  builder
    .addCase(requestAppInsights, (state, { payload }) => ({
      ...state,
      status: 'loading',
      requested: payload,
    }))
    .addCase(receiveAppInsights, (state, { payload: { appInsight, profileUid } }) => {
      // Nothing is stored, and a record from before stays as it was. So 'success' alone doesn't
      // promise that there is a record to show.
      if (!appInsight) return { ...state, status: 'success' };
      // Adds to the profile's other apps: with com.chat stored, receiving com.game leaves both,
      // and a second com.game replaces the first. For a profile without a table yet, spreading
      // undefined simply adds nothing.
      const ofProfile = { ...state.appInsights[profileUid], [appInsight.packageName]: appInsight };
      const appInsights = { ...state.appInsights, [profileUid]: ofProfile };
      return { ...state, status: 'success', appInsights };
    })
    .addCase(appInsightsError, (state) => ({ ...state, status: 'error' }))
    .addCase(resetAppInsightsStatus, (state) => ({ ...state, status: 'idle', requested: null }));
});

/**
 * A request replaces the whole state; an answer keeps the key and changes only the status.
 */
export const searchAppInsightsReducer = createReducer(defaultSearch, (builder) => {
  builder
    .addCase(searchAppInsightsRequest, (_state, { payload: { requestKey } }) => ({
      status: 'loading',
      requestKey,
    }))
    .addCase(searchAppInsightsReceive, (state) => ({ ...state, status: 'success' }))
    .addCase(searchAppInsightsError, (state) => ({ ...state, status: 'error' }))
    // Every opening of the drawer searches anew.
    .addCase(openDrawer, (state, { payload }) =>
      payload.drawer === 'AppInsights' ? defaultSearch : state,
    );
});
