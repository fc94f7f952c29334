/*
 * Tells the extra time modal whether time can be given now. For a child's request it asks for the
 * status, reads the result from the store as an ExtraTimeAnswer, and resets it on unmount; a
 * parent's own opening needs no check and is 'available' at once. The opening of a request is
 * tracked after the status has loaded, since the tracked reason comes from it.
 */
import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';
import { EventNames } from '~/observers/names/events';
import { format, trackEvent } from '~/observers/track';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { type ExtraTimeOrigin, isKidRequestOrigin } from '~/state/now/extraTime/extraTimeOrigins';
import { ALREADY_RESOLVED } from '~/state/now/extraTime/extraTimeRequestRecord';
import {
  extraTimeStatusError,
  requestExtraTimeStatus,
  resetExtraTimeStatus,
} from '~/state/now/extraTime/extraTimeRequestSlice';
import { getTrackingPageName } from '~/state/now/trackingPageSelectors';

export type ExtraTimeAnswer = 'loading' | 'failed' | 'unavailable' | 'resolved' | 'available';

function trackOpened(origin: ExtraTimeOrigin): AppThunk {
  return (_dispatch, getState) => {
    const { reason } = getState().extraTimeRequest.status;
    const page = getTrackingPageName(getState());
    trackEvent(EventNames.OpenExtraTimeModal, format({ options: { origin, reason }, page }));
  };
}

/**
 * canResolve goes before the reason. States other than 'LOADED' and 'ERROR' count as 'loading'.
 */
function getAnswer({ extraTimeRequest: { state, status } }: RootState): ExtraTimeAnswer {
  switch (state) {
    case 'LOADED':
      if (status.canResolve) return 'available';
      return status.reason === ALREADY_RESOLVED ? 'resolved' : 'unavailable';
    case 'ERROR':
      return 'failed';
    default:
      return 'loading';
  }
}

/** Whether the parent can give extra time now. A child's request may have come a while ago. */
export function useExtraTimeRequest(profileUid: string, origin: ExtraTimeOrigin): ExtraTimeAnswer {
  const dispatch = useAppDispatch();
  const isRequest = isKidRequestOrigin(origin);
  const answer = useSelector(getAnswer);

  useEffect(() => {
    if (!isRequest) return undefined;
    // Without a uid there is nothing to ask about, so the error is set directly and the modal
    // doesn't wait for an answer.
    dispatch(profileUid ? requestExtraTimeStatus({ profileUid }) : extraTimeStatusError());
    return () => void dispatch(resetExtraTimeStatus());
  }, [dispatch, isRequest, profileUid]);

  const hasLoaded = isRequest && answer !== 'loading' && answer !== 'failed';
  // The effect event reads the latest origin without making it a dependency, so only a change of
  // hasLoaded sets off the tracking.
  const track = useEffectEvent(() => dispatch(trackOpened(origin)));
  useEffect(() => {
    if (hasLoaded) track();
  }, [hasLoaded]);

  return isRequest ? answer : 'available';
}
