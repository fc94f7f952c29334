import { useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { KidLevelLayout } from '~/shell/layouts/KidLevelLayout';
import type { PageProps } from '~/shell/router/routeTypes';
import { SchoolRulesNote } from '~/shell/school/SchoolRulesNote';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { RouteParams } from '~/state/navigation/routingSlice';
import { getCurrentProfileId, getProfileById } from '~/state/profiles/profileSelectors';
import { ActivitySummarySection } from './ActivitySummarySection';
import {
  canShowDashboard,
  isChildProtected,
  leaveEmptyDashboard,
  refreshDashboard,
} from './dashboardThunks';
import { WhatsHappeningNow } from './happening/WhatsHappeningNow';
import { CallToActionCard } from './top/CallToActionCard';
import { ProfileTopBars } from './top/ProfileTopBars';

function usePullToRefresh(profileId: number) {
  const dispatch = useAppDispatch();
  const [refreshing, setRefreshing] = useState<number | null>(null);

  const refresh = async () => {
    setRefreshing(profileId);
    // Brings what had failed as well. The page's own loads would start the summary anew, from today.
    await dispatch(refreshDashboard(profileId));
    setRefreshing((current) => (current === profileId ? null : current));
  };
  return { isFetching: refreshing === profileId, onRefresh: () => void refresh() };
}

function Dashboard({ profileId }: { readonly profileId: number }) {
  const pullToRefresh = usePullToRefresh(profileId);
  // A child without any device is on the way to the page that adds one.
  const isShown = useSelector((state: RootState) => canShowDashboard(state, profileId));
  const isProtected = useSelector((state: RootState) => isChildProtected(state, profileId));

  return (
    <KidLevelLayout
      title={translate('Dashboard')}
      topBarSlot={
        isProtected ? (
          <ProfileTopBars profileId={profileId} />
        ) : (
          <SchoolRulesNote profileId={profileId} />
        )
      }
      pullToRefresh={pullToRefresh}
    >
      {isShown && (
        <div key={profileId}>
          <CallToActionCard profileId={profileId} />
          {isProtected && <WhatsHappeningNow profileId={profileId} />}
          <ActivitySummarySection profileId={profileId} />
        </div>
      )}
    </KidLevelLayout>
  );
}

/** What a child does now, and what can be done about it. */
export function Page({ params }: PageProps) {
  // The address is there before the router has prepared its page: nobody looks at the last child.
  const profileId = useSelector((state: RootState) => {
    const currentId = getCurrentProfileId(state) ?? params['profileId'] ?? '';
    return getProfileById(state, currentId)?.id;
  });
  return profileId === undefined ? null : <Dashboard profileId={profileId} />;
}

export function redirect({ profileId = '' }: RouteParams): AppThunk {
  return leaveEmptyDashboard(profileId);
}
