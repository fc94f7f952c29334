import { useEffect } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getHistoryEntries, getPathnameWithoutModal } from '~/state/navigation/routingSelectors';
import { resetPlaceForms } from '~/state/places/addressSearchThunks';

/**
 * A place keeps what was entered while the way back leads to it: from the search of its address, or
 * from a message that the parent has opened meanwhile.
 */
export function useResetPlaceForms(): void {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  useEffect(() => {
    const place = getPathnameWithoutModal(store.getState());
    return () => {
      const entries = getHistoryEntries(store.getState());
      if (!entries.some(({ pathname }) => pathname === place)) dispatch(resetPlaceForms());
    };
  }, [dispatch, store]);
}
