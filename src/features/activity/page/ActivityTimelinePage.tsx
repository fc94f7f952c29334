import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Card } from '~/kit/cards/Card';
import { KidLevelNarrowContentLayout } from '~/shell/layouts/KidLevelNarrowContentLayout';
import type { PageProps } from '~/shell/router/routeTypes';
import { useAddressedProfileId } from '~/shell/router/useAddressedProfileId';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { TimelineSelector } from '~/shell/timeline/TimelineSelector';
import { TimelineSubtitle } from '~/shell/timeline/TimelineSubtitle';
import { isFetchingNewEvents } from '~/state/activity/timeline/eventsSelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileTamperedDevices } from '~/state/devices/deviceSelectors';
import { ActivityTimelineList } from './ActivityTimelineList';
import { TamperedDeviceBannerList } from './TamperedDeviceBannerList';
import { catchUpWithTimeline, refreshTimeline, reportTimelineLoaded } from './timelinePageThunks';
import { useParentReturn } from './useParentReturn';
import './ActivityTimelinePage.css';

export { load, redirect } from './timelinePageThunks';

/** A filter that the address names has been applied by then. */
const REPORT_DELAY_MS = 1_000;

function ActivityTimeline({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const { isMobile } = useScreenSize();
  const isFetching = useSelector(isFetchingNewEvents);
  const isTampered = useSelector(
    (state: RootState) => getProfileTamperedDevices(state, profileId).length > 0,
  );

  useEffect(() => {
    const timer = setTimeout(() => dispatch(reportTimelineLoaded()), REPORT_DELAY_MS);
    return () => clearTimeout(timer);
  }, [dispatch]);

  useParentReturn(() => dispatch(catchUpWithTimeline(profileId)));

  const content = (
    <>
      <TimelineSelector profileId={profileId} />
      <ActivityTimelineList key={profileId} profileId={profileId} />
    </>
  );
  return (
    <KidLevelNarrowContentLayout
      title={translate('Activity Timeline')}
      hasMobileBackground
      topBarSlot={isMobile && isTampered && <TamperedDeviceBannerList profileId={profileId} />}
      pullToRefresh={{ isFetching, onRefresh: () => void dispatch(refreshTimeline(profileId)) }}
    >
      <div className="par-activity-timeline">
        <TimelineSubtitle profileId={profileId} />
        {isMobile ? content : <Card fullWidth>{content}</Card>}
      </div>
    </KidLevelNarrowContentLayout>
  );
}

/** What a child did, the newest first. */
export function Page({ params }: PageProps) {
  const profileId = useAddressedProfileId(params);
  return profileId === undefined ? null : <ActivityTimeline profileId={profileId} />;
}
