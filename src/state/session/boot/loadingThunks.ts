/*
 * Brackets the loading of the initial data: the start hides the content and the finish shows it
 * again, so every start needs its finish, after a failure too.
 */
import type { AppThunk } from '~/state/core/rootState';
import {
  initialDataLoadFinished,
  initialDataLoadStarted,
  setContentHidden,
} from '~/state/session/appSlice';

export function startLoadingInitialData(): AppThunk {
  return (dispatch) => {
    dispatch(initialDataLoadStarted());
    dispatch(setContentHidden(true));
  };
}

export function finishLoadingInitialData(): AppThunk {
  return (dispatch) => {
    dispatch(initialDataLoadFinished());
    dispatch(setContentHidden(false));
  };
}
