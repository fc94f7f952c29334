import { useEffect } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
import { resetPlaceForms } from '~/state/places/addressSearchThunks';

const PLACE_OR_ITS_ADDRESS = /\/(?:resolve-address|action\/(?:addPlace|editPlace))(?:\/|$)/;

/** A place keeps what was entered while its address is searched, and loses it by any other way out. */
export function useResetPlaceForms(): void {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  useEffect(
    () => () => {
      if (!PLACE_OR_ITS_ADDRESS.test(getLocationPathname(store.getState())))
        dispatch(resetPlaceForms());
    },
    [dispatch, store],
  );
}
