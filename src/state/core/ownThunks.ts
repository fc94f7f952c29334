import type { Middleware, UnknownAction } from '@reduxjs/toolkit';
import { showToast } from '~/state/navigation/toasts/toastSlice';
import { clearState } from './clearState';
import type { AppDispatch, AppThunk, RootState } from './rootState';

/**
 * Runs the thunks. One that waits for an answer while its parent signs out goes on to its end, but
 * tells nothing: whoever looks at the screen by then may belong to another family.
 */
export const ownThunksMiddleware: Middleware<object, RootState> = (store) => {
  const getState = () => store.getState();
  let session = 0;

  function run(thunk: AppThunk<unknown>): unknown {
    let own = session;
    const dispatchOwn = (action: UnknownAction | AppThunk<unknown>): unknown => {
      if (typeof action === 'function') {
        return action(dispatchOwn as AppDispatch, getState, undefined);
      }
      if (showToast.match(action) && own !== session) return action;
      const result = store.dispatch(action);
      // What ends the session goes on in the next one.
      if (clearState.match(action)) own = session;
      return result;
    };
    return dispatchOwn(thunk);
  }

  return (next) => (action) => {
    if (clearState.match(action)) session += 1;
    return typeof action === 'function' ? run(action as AppThunk<unknown>) : next(action);
  };
};
