import { createAction, isAnyOf } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import type { RecordsState } from '~/state/core/records/recordStore';
import {
  saveExtraTimeFailed,
  saveExtraTimeStarted,
  saveExtraTimeSucceeded,
  toExtraMinutes,
} from '~/state/now/extraTime/extraTimeSlice';

type ProfileId = string | number;
export type NowCardStatus = 'LOADING' | 'LOADED' | 'ERROR';

/** What a child had used and been given on a day. */
export interface ChildDay {
  /** By the family's calendar, as in 2026-05-04. */
  readonly date: string;
  /** Minutes that use up the daily limit; all where each device has a limit of its own. */
  readonly spentMinutes: number;
  /** These are surely spent; when newer ones were refused, there may be more by now. */
  readonly isSpentAtLeast: boolean;
  readonly isSpentKnown: boolean;
  readonly extraMinutes: number;
}

/** What the store can only hold for one child at a time. */
type KeptChild = ChildDay & Pick<RecordsState, 'routines' | 'routinesSchedules'>;

/** The cards that say what is happening now, one for each child. */
export interface UnifiedNowCardState {
  /** The child whose card was asked for last. */
  readonly profileId: string | null;
  /** That card loads, also behind what it shows. */
  readonly isLoading: boolean;
  readonly statuses: Readonly<Partial<Record<string, NowCardStatus>>>;
  /** By profile uid: what was known when the parent went on, until it has come anew. */
  readonly keptChildren: Readonly<Partial<Record<string, KeptChild>>>;
}

/** A card that was there before stays on screen meanwhile. */
export const requestNowCard = createAction<{ profileId: ProfileId }>('NOW_CARD_REQUEST');
/** Loads again behind a card that stays on screen. */
export const refreshNowCard = createAction<{ profileId: ProfileId }>('NOW_CARD_REFRESH');
export const updateNowCardStatus = createAction<{
  profileId: ProfileId;
  /** With it, what was kept of the child has served its time. */
  profileUid?: string | undefined;
  status: 'LOADED' | 'ERROR';
}>('NOW_CARD_UPDATE_STATUS');
/** Keeps what is known of a child while another one is on screen. */
export const keepChild = createAction<{ profileUid: string; child: KeptChild }>(
  'NOW_CARD_KEEP_CHILD',
);
/** Tells page tracking which state the card shows. */
export const nowCardStateLoaded = createAction<{ state: string }>('NOW_CARD_LOADED_STATE');
/** The state on screen ends after this time; the card then loads again. */
export const scheduleNowCardRefresh = createAction<{
  profileId: ProfileId;
  durationMilliseconds: number;
}>('UPDATE_NOW_CARD_STATE');
export const cancelNowCardRefresh = createAction('CANCEL_UPDATE_NOW_CARD_STATE');

const defaultState: UnifiedNowCardState = {
  profileId: null,
  isLoading: false,
  statuses: {},
  keptChildren: {},
};

function setStatus(
  { statuses }: UnifiedNowCardState,
  profileId: ProfileId,
  status: NowCardStatus,
): UnifiedNowCardState['statuses'] {
  return { ...statuses, [profileId]: status };
}

function forgetChild(state: UnifiedNowCardState, profileUid = ''): UnifiedNowCardState {
  if (!state.keptChildren[profileUid]) return state;
  const { [profileUid]: _served, ...keptChildren } = state.keptChildren;
  return { ...state, keptChildren };
}

export const nowCardReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestNowCard, (state, { payload: { profileId } }) => ({
      ...state,
      profileId: String(profileId),
      isLoading: true,
      statuses:
        state.statuses[profileId] === 'LOADED'
          ? state.statuses
          : setStatus(state, profileId, 'LOADING'),
    }))
    .addCase(refreshNowCard, (state, { payload: { profileId } }) =>
      state.profileId === String(profileId) ? { ...state, isLoading: true } : state,
    )
    .addCase(updateNowCardStatus, (state, { payload: { profileId, profileUid, status } }) =>
      state.profileId === String(profileId)
        ? {
            ...forgetChild(state, profileUid),
            isLoading: false,
            statuses: setStatus(state, profileId, status),
          }
        : state,
    )
    .addCase(keepChild, (state, { payload: { profileUid, child } }) => ({
      ...state,
      keptChildren: { ...state.keptChildren, [profileUid]: child },
    }))
    .addMatcher(
      isAnyOf(saveExtraTimeStarted, saveExtraTimeSucceeded, saveExtraTimeFailed),
      (state, { payload: { profileUid, item } }): UnifiedNowCardState => {
        const child = state.keptChildren[profileUid];
        if (!child) return state;
        const extraMinutes = toExtraMinutes(item);
        const keptChildren = { ...state.keptChildren, [profileUid]: { ...child, extraMinutes } };
        return { ...state, keptChildren };
      },
    );
});
