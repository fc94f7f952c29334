/*
 * Gives a screen time card its load status and a way to retry, and freshens the data when the card
 * appears.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getScreenTimeStatus } from './screenTimeSelectors';
import { bringScreenTimeUpToDate, retryScreenTime } from './screenTimeThunks';

/** For the frame around a card of screen time. */
export function useScreenTimeLoad(profileId: number) {
  const dispatch = useAppDispatch();
  const status = useSelector(getScreenTimeStatus);
  // Runs on mount and again for another child; the thunk itself skips what is busy.
  useEffect(() => {
    void dispatch(bringScreenTimeUpToDate(profileId));
  }, [dispatch, profileId]);
  return { status, onRetry: () => void dispatch(retryScreenTime(profileId)) };
}
