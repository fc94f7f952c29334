import type { AppThunk } from '~/state/core/rootState';
import { drawerGoBack, getCurrentDrawer } from '~/state/navigation/drawerSlice';

/** Closes the drawer that a save began in, but none below it, nor one that was opened since. */
export function closeOnceSaved(saving: AppThunk<Promise<boolean>>): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    const drawer = getCurrentDrawer(getState());
    const isSaved = await dispatch(saving);
    if (isSaved && getCurrentDrawer(getState()) === drawer) dispatch(drawerGoBack());
    return isSaved;
  };
}
