import { useEffect } from 'react';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { showPageAlone } from '~/state/navigation/openers/modals';

/** A link may open a modal that has nothing to show: that leads back to the page. */
export function useLeaveEmptyModal(isEmpty: boolean): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (isEmpty) dispatch(showPageAlone());
  }, [dispatch, isEmpty]);
}
