/*
 * Keeps the open drawers as a stack, together with one value that they share. An opening request
 * is completed by the action creator, turned into stack entries by the reducer and added on top.
 * Going back takes one entry off; closing, or going back from the last one, returns to the default
 * state and so drops the shared value too. The selectors read the top entry, the whole stack or
 * the shared value from the root state.
 */
import { createAction } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';
import { createReducer } from '~/state/core/createReducer';
import type { RootState } from '~/state/core/rootState';
import type { DrawerName } from './drawerNames';
import type { RouterLocation } from './history';

export interface DrawerStackEntry {
  readonly drawer: DrawerName;
  readonly params: Readonly<Record<string, unknown>>;
  readonly showBackButton: boolean;
}

/**
 * Only the drawer's name is required; toStackEntry fills in the rest.
 */
type HistoryEntry = Pick<DrawerStackEntry, 'drawer'> & Partial<DrawerStackEntry>;

export interface DrawerDescriptor extends Pick<DrawerStackEntry, 'drawer'> {
  readonly params?: DrawerStackEntry['params'];
  /**
   * Null and undefined both mean true, so only an explicit false hides the button.
   */
  readonly showBackButton?: boolean | null;
  /** Replaces what the open drawers share. */
  readonly initialState?: unknown;
  /** What to find below the drawer when going back, the lowest first. */
  readonly initialHistory?: readonly (DrawerName | HistoryEntry)[];
}

/** Only the last drawer is on screen; the others are built again when they come back on top. */
export interface DrawerState {
  /**
   * The lowest drawer comes first. Empty means that no drawer is open.
   */
  readonly history: readonly DrawerStackEntry[];
  /** One value for all open drawers, such as the progress of a wizard. */
  readonly shared: unknown;
}

export const openDrawer = createAction('DRAWER_OPEN_ACTION', (descriptor: DrawerDescriptor) => ({
  payload: { ...descriptor, showBackButton: descriptor.showBackButton ?? true },
}));
export const closeDrawer = createAction('DRAWER_CLOSE_ACTION');
export const drawerGoBack = createAction('DRAWER_GO_BACK_ACTION');
export const setDrawerSharedState = createAction<unknown>('DRAWER_SET_SHARED_STATE_ACTION');
export const clearDrawerSharedState = createAction('DRAWER_CLEAR_SHARED_STATE_ACTION');
/**
 * The reducer below has no case for this action, so it changes no drawer state by itself.
 */
export const openDrawerFromDeepLink = createAction<Pick<RouterLocation, 'query'>>(
  'DRAWER_OPEN_FROM_DEEPLINK_ACTION',
);

const defaultState: DrawerState = { history: [], shared: null };

function toStackEntry(entry: DrawerName | HistoryEntry | DrawerDescriptor): DrawerStackEntry {
  const { drawer, params, showBackButton }: DrawerDescriptor =
    typeof entry === 'string' ? { drawer: entry } : entry;
  // The default for the button is needed here as well: entries of initialHistory don't get the one
  // that openDrawer sets for its own descriptor.
  return { drawer, params: params ?? {}, showBackButton: showBackButton ?? true };
}

/** The second of two quick taps asks for the drawer that the first has opened. */
function isOnTop({ history }: DrawerState, { drawer, params = {} }: DrawerDescriptor): boolean {
  const top = history.at(-1);
  return top?.drawer === drawer && shallowEqual(top.params, params);
}

export const drawerReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(openDrawer, (state, { payload }) => {
      // Returning the same state ignores the whole request, its initialState and initialHistory
      // included.
      if (isOnTop(state, payload)) return state;
      // With [A] open, a request for C with initialHistory ['B'] gives [A, B, C], so going back
      // shows B and then A.
      const added = [...(payload.initialHistory ?? []), payload].map(toStackEntry);
      return {
        history: [...state.history, ...added],
        shared: payload.initialState ?? state.shared,
      };
    })
    .addCase(closeDrawer, () => defaultState)
    .addCase(drawerGoBack, ({ history, shared }) =>
      history.length > 1 ? { history: history.slice(0, -1), shared } : defaultState,
    )
    .addCase(setDrawerSharedState, (state, { payload }) => ({ ...state, shared: payload }))
    .addCase(clearDrawerSharedState, (state) => ({ ...state, shared: null }));
});

export function getDrawerStack(state: RootState): DrawerState {
  return state.drawer;
}

export function getDrawerHistory(state: RootState): readonly DrawerStackEntry[] {
  return state.drawer.history;
}

export function getCurrentDrawer(state: RootState): DrawerStackEntry | undefined {
  return getDrawerHistory(state).at(-1);
}

/**
 * Uses the same limit as drawerGoBack: with a single entry, going back would close the drawer
 * instead of showing another.
 */
export function canDrawerGoBack(state: RootState): boolean {
  return getDrawerHistory(state).length > 1;
}

export function getDrawerSharedState(state: RootState): unknown {
  return state.drawer.shared;
}
