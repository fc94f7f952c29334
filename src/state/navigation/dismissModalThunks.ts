import type { AppThunk } from '~/state/core/rootState';
import { removeItem } from '~/state/session/storage/persistedKeysSlice';
import { goBack } from './historyThunks';

/** Closes a modal that warns before leaving the app: a dismissal is no consent for later. */
export function dismissModal(): AppThunk {
  return (dispatch) => {
    dispatch(removeItem('externalNavigationAccepted'));
    dispatch(goBack());
  };
}
