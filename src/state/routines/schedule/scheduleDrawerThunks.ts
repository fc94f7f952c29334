import type { AppThunk } from '~/state/core/rootState';
import { clearDrawerSharedState, closeDrawer, openDrawer } from '~/state/navigation/drawerSlice';
import { refreshNowCard } from '~/state/now/card/nowCardSlice';
import { getCurrentProfileUid } from '~/state/profiles/profileSelectors';
import { fetchRoutinesOnce } from '~/state/routines/routinesThunks';
import { selectWhatsNext } from './whatsNextSelectors';

/** After a routine was edited from there: back to what comes next, if anything does. */
export function returnToScheduleDrawer(profileId: string): AppThunk {
  return (dispatch, getState) => {
    const { type } = selectWhatsNext(getState(), { profileId });
    const isAnythingNext = type !== 'hidden' && type !== 'noUpcoming';
    dispatch(refreshNowCard({ profileId: Number(profileId) }));
    dispatch(closeDrawer());
    if (isAnythingNext) {
      dispatch(openDrawer({ drawer: 'ProfileRoutinesSchedule', params: { profileId } }));
    }
    dispatch(clearDrawerSharedState());
  };
}

/** After a drawer of another child was closed: the page below needs its own routines again. */
export function bringBackRoutinesOfPage(): AppThunk {
  return (dispatch, getState) => {
    const profileUid = getCurrentProfileUid(getState());
    if (profileUid) dispatch(fetchRoutinesOnce(profileUid)).catch(() => undefined);
  };
}
