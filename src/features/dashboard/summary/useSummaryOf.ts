import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import type { LoadStatus } from '~/shell/widgets/loading/loadStatus';
import { resetSummary } from '~/state/activity/summary/summarySlice';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getCurrentProfileId, getProfileById } from '~/state/profiles/profileSelectors';
import { retry } from './summaryCardThunks';
import type { SummarySource } from './summaryLists';

/**
 * For a drawer about the summary of a child. The child's page has loaded it, as a rule; a link can
 * open the drawer elsewhere, and then it loads what it needs.
 */
export function useSummaryOf(
  wantedId: string | number | undefined,
  { load, getStatus }: SummarySource,
) {
  const dispatch = useAppDispatch();
  const profile = useSelector((state: RootState) => getProfileById(state, wantedId ?? ''));
  const { id: profileId, uid } = profile ?? {};
  const isHeld = useSelector((state: RootState) => state.summary.profileUid === uid);
  const loadStatus = useSelector(getStatus);
  // The page of another child shows that child's summary, which must stay.
  const isReachable = useSelector((state: RootState) => {
    const pageId = getCurrentProfileId(state);
    return profileId !== undefined && (!pageId || Number(pageId) === profileId);
  });

  useEffect(() => {
    if (isHeld || !isReachable || uid === undefined || profileId === undefined) return;
    dispatch(resetSummary({ profileUid: uid, isExpected: false }));
    void dispatch(retry(load, profileId));
  }, [dispatch, isHeld, isReachable, uid, profileId, load]);

  const foreignStatus: LoadStatus = isReachable ? 'loading' : 'error';
  return {
    profileId,
    isHeld: profile !== undefined && isHeld,
    status: profile && isHeld ? loadStatus : foreignStatus,
  };
}
