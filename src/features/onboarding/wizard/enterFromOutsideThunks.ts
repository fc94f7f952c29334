import type { AppThunk } from '~/state/core/rootState';
import { closeDrawer } from '~/state/navigation/drawerSlice';
import { getCurrentProfile } from '~/state/profiles/profileSelectors';
import { openRulesWizard } from '~/state/wizard/openingThunks';

/** A link may open any step by itself. It leads to the beginning, for the child on screen. */
export function enterFromOutside(): AppThunk {
  return (dispatch, getState) => {
    const profile = getCurrentProfile(getState());
    dispatch(closeDrawer());
    if (profile) dispatch(openRulesWizard(profile.id));
  };
}
