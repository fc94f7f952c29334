/*
 * Shows the most urgent notice bar for a child and reports it for analytics. Facts from the store
 * go to two choosers: one gives the bar to draw, the other the reason to report. Closing the
 * alerts bar is remembered in this component, not in the store.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { afterPaint } from '~/features/dashboard/afterPaint';
import { requestFeatures } from '~/state/account/features/featuresSlice';
import type { RootState } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { chooseProfileTopBar, getTopBarAnalyticsReason } from './chooseProfileTopBar';
import { NOTICE_BARS } from './noticeBars';
import { getTopBarFacts } from './topBarSelectors';
import { closeAlertsBar, loadSafeNetworkOffer, reportTopBar } from './topBarThunks';

function TopBars({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const [hasClosedAlerts, setHasClosedAlerts] = useState(false);
  // The facts are a new object with a new array each time, hence the comparison by value.
  const facts = useSelector((state: RootState) => getTopBarFacts(state, profileId), sameValue);
  const { isLoading, alertsCount, hasBeenInSafeNetwork } = facts;
  const reason = getTopBarAnalyticsReason(facts);

  useEffect(() => afterPaint(() => void dispatch(requestFeatures())), [dispatch]);
  useEffect(() => {
    if (hasBeenInSafeNetwork) void dispatch(loadSafeNetworkOffer(profileId));
  }, [dispatch, hasBeenInSafeNetwork, profileId]);
  useEffect(() => {
    if (!isLoading) dispatch(reportTopBar(reason, alertsCount));
  }, [dispatch, isLoading, reason, alertsCount]);

  // After closing, the count is taken as 0 for display: with 3 alerts and a reportable tampered
  // device, the tampering bar comes next. The reason above still uses the real 3.
  const shown = chooseProfileTopBar(hasClosedAlerts ? { ...facts, alertsCount: 0 } : facts);
  if (!shown) return null;
  const Bar = NOTICE_BARS[shown];
  const closeAlerts = () => {
    setHasClosedAlerts(true);
    dispatch(closeAlertsBar(alertsCount));
  };
  return <Bar profileId={profileId} facts={facts} onCloseAlerts={closeAlerts} />;
}

/** The one thing about a child that most needs the parents, above the child's dashboard. */
export function ProfileTopBars({ profileId }: { readonly profileId: number }) {
  // The key drops the closed state when another child is opened.
  return <TopBars key={profileId} profileId={profileId} />;
}
