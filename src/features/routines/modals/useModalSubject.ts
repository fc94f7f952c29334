import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { showPageAlone } from '~/state/navigation/openers/modals';

/**
 * What a modal is about, as it was when it opened. Without it, as after a reload, the modal has
 * nothing to ask and goes.
 */
export function useModalSubject<Subject>(
  read: (state: RootState) => Subject | null | undefined,
): Subject | null | undefined {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const [subject] = useState(() => read(store.getState()));
  const isMissing = subject == null;
  useEffect(() => {
    if (isMissing) dispatch(showPageAlone());
  }, [dispatch, isMissing]);
  return subject;
}
