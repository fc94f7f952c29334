import type { AppThunk } from '~/state/core/rootState';
import { getProfileByUid } from '~/state/profiles/profileSelectors';
import { findChildDay } from './childDaySelectors';
import { keepChild, requestNowCard } from './nowCardSlice';

/**
 * Before another child takes the place of the one on screen: with what is kept, the card is there at
 * once when the parent comes back.
 */
export function keepChildOnScreen(): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    const { statuses, keptChildren } = state.unifiedNowCard;
    const profileUid = state.summary.profileUid ?? '';
    const profile = getProfileByUid(state, profileUid);
    const isWhole = profile && statuses[profile.id] === 'LOADED' && !keptChildren[profileUid];
    if (!isWhole || state.routines.profileUid !== profileUid) return;
    const day = findChildDay(state, profile.id);
    const { routines, routinesSchedules } = state.records;
    if (day) dispatch(keepChild({ profileUid, child: { ...day, routines, routinesSchedules } }));
  };
}

/** Loads the card of a child who comes on screen. */
export function openNowCard(profileId: number): AppThunk {
  return (dispatch) => {
    // Its load may be quicker than that of the page, which keeps the child before as well.
    dispatch(keepChildOnScreen());
    dispatch(requestNowCard({ profileId }));
  };
}
