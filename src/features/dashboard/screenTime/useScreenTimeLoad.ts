import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { formatDate } from '~/config/dates/patterns';
import { getAccountCurrentTime } from '~/state/account/accountTimeSelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getScreenTimeStatus } from './screenTimeSelectors';
import { bringScreenTimeUpToDate, retryScreenTime } from './screenTimeThunks';

/** For the frame around a card of screen time. A page left open has a new day at midnight. */
export function useScreenTimeLoad(profileId: number) {
  const dispatch = useAppDispatch();
  const status = useSelector(getScreenTimeStatus);
  const today = useSelector((state: RootState) => formatDate(getAccountCurrentTime(state)));
  useEffect(() => {
    void dispatch(bringScreenTimeUpToDate(profileId));
  }, [dispatch, profileId, today]);
  return { status, onRetry: () => void dispatch(retryScreenTime(profileId)) };
}
