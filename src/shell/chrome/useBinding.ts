import { useMemo } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import type { AppDispatch, RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';

/** What a container hands to its view: values of the store, and handlers that stay the same. */
export function useBinding<Values extends object, Handlers extends object>(
  mapState: (state: RootState) => Values,
  mapDispatch: (dispatch: AppDispatch) => Handlers,
): Values & Handlers {
  const dispatch = useAppDispatch();
  const values = useSelector(mapState, shallowEqual);
  const handlers = useMemo(() => mapDispatch(dispatch), [mapDispatch, dispatch]);
  return { ...values, ...handlers };
}
