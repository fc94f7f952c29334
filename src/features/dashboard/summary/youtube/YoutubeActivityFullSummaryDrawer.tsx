import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import videosPicture from '~/features/dashboard/summary/illustrations/videos.svg';
import { getYoutubeNoActivityText } from '~/features/dashboard/summary/noActivityText';
import { SummaryPicture } from '~/features/dashboard/summary/SummaryPicture';
import { retry } from '~/features/dashboard/summary/summaryCardThunks';
import { useSummaryOf } from '~/features/dashboard/summary/useSummaryOf';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { GroupHeader } from '~/kit/cards/GroupHeader';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { PageNames } from '~/observers/names/pages';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { TrackablePage } from '~/shell/router/TrackablePage';
import { getAccountId } from '~/state/account/accountSelectors';
import { getAccountToday } from '~/state/account/accountTimeSelectors';
import { getSummaryActiveDateRange } from '~/state/activity/summary/summarySelectors';
import {
  fetchMoreYoutubeLastVideos,
  fetchYoutubeLastVideos,
} from '~/state/activity/videos/videoSummaryListThunks';
import {
  getYoutubeLastVideos,
  hasMoreYoutubeLastVideos,
  hasYoutubeActivity,
  isLoadingYoutubeLastVideos,
} from '~/state/activity/videos/videoSummarySelectors';
import { fetchYoutubeSummary } from '~/state/activity/videos/videoSummaryThunks';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { YoutubeLatestSearches } from './YoutubeLatestSearches';
import { getLastVideosLoadStatus, getYoutubeLoadStatus } from './youtubeLoadStatus';
import { YoutubeTotals } from './YoutubeTotals';
import { YoutubeWatchedVideosList } from './YoutubeWatchedVideosList';
import './YoutubeActivityFullSummaryDrawer.css';

function WatchedVideos({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const status = useSelector(getLastVideosLoadStatus);
  const hasVideos = useSelector(getYoutubeLastVideos).length > 0;
  const title = translate('Watched videos');
  return (
    <section>
      <GroupHeader>{title}</GroupHeader>
      <LoadFrame
        size="card"
        status={status}
        hasData={hasVideos}
        placeholder={<PlaceholderRows count={3} discSize={0} gap={150} />}
        errorText={translate("{{activityTitle}} couldn't load", { activityTitle: title })}
        onRetry={() => void dispatch(retry(fetchYoutubeLastVideos, profileId))}
      >
        <YoutubeWatchedVideosList
          hasMore={useSelector(hasMoreYoutubeLastVideos)}
          isFetching={useSelector(isLoadingYoutubeLastVideos)}
          handleMore={() => void dispatch(fetchMoreYoutubeLastVideos(profileId))}
        />
      </LoadFrame>
    </section>
  );
}

function YoutubeSummary({ profileId }: { readonly profileId: number }) {
  const isEmpty = !useSelector(hasYoutubeActivity);
  const range = useSelector(getSummaryActiveDateRange);
  const emptyText = useSelector((state: RootState) =>
    getYoutubeNoActivityText(state, range, profileId),
  );
  if (isEmpty) {
    return (
      <EmptyPlaceholder
        icon={<SummaryPicture src={videosPicture} />}
        text={emptyText}
        centered
        fillAvailableSpace
        maxWidth="75%"
        testId="no-activity-youtube-videos"
      />
    );
  }
  return (
    <div className="par-youtube-summary">
      <YoutubeTotals />
      <section>
        <GroupHeader testId="latest-searches-header">
          {translate('Latest searches (Max. {1}{/1})', { 1: () => '5' })}
        </GroupHeader>
        <YoutubeLatestSearches />
      </section>
      <WatchedVideos profileId={profileId} />
    </div>
  );
}

interface YoutubeSummaryParams {
  readonly profileId: string | number;
}

type YoutubeDrawerProps = DrawerProps<YoutubeSummaryParams>;

const YOUTUBE = { getStatus: getYoutubeLoadStatus, load: fetchYoutubeSummary };

function YoutubeDrawer({ params, onDrawerClose, onDrawerGoBack }: YoutubeDrawerProps) {
  const dispatch = useAppDispatch();
  const { profileId, isHeld, status } = useSummaryOf(params.profileId, YOUTUBE);
  const hasActivity = useSelector(hasYoutubeActivity);
  const today = useSelector(getAccountToday);
  const title = translate('YouTube Summary');

  useEffect(() => {
    if (!isHeld || profileId === undefined) return;
    void dispatch(retry(fetchYoutubeSummary, profileId));
    void dispatch(retry(fetchYoutubeLastVideos, profileId));
  }, [dispatch, isHeld, profileId, today]);

  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader onGoBack={onDrawerGoBack} />
      <DrawerBody>
        <DrawerTitle title={title} titleRenderAs="h1" />
        <LoadFrame
          status={status}
          hasData={isHeld && hasActivity}
          className="par-full-summary"
          placeholder={<PlaceholderRows count={4} discSize={0} gap={32} />}
          errorText={translate("{{activityTitle}} couldn't load", { activityTitle: title })}
          {...(profileId !== undefined && {
            onRetry: () => void dispatch(retry(fetchYoutubeSummary, profileId)),
          })}
        >
          {profileId !== undefined && <YoutubeSummary profileId={profileId} />}
        </LoadFrame>
      </DrawerBody>
    </DrawerContainer>
  );
}

const TrackedDrawer = TrackablePage<YoutubeDrawerProps & { readonly accountId: number }>(
  YoutubeDrawer,
  PageNames.YoutubeActivitySummary,
  ({ location, params }, { accountId }) => ({
    origin: params['origin'] ?? location?.query['origin'] ?? 'DEZ',
    userId: accountId,
    type: 'youtube',
  }),
);

/** What a child watched and searched for among the videos. */
export function YoutubeActivityFullSummary(props: YoutubeDrawerProps) {
  return <TrackedDrawer {...props} accountId={useSelector(getAccountId)} />;
}
