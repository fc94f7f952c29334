import { useSelector } from 'react-redux';
import { formatTimeAndDate } from '~/config/dates/dateTexts';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { VideoMoreActions } from '~/shell/actions/VideoMoreActions';
import { getYoutubeNoVideosText } from '~/features/dashboard/summary/noActivityText';
import { ActivityRows } from '~/features/dashboard/summary/lists/ActivityRows';
import { InfiniteScroll } from '~/shell/scroll/InfiniteScroll';
import { VideoRow } from '~/shell/widgets/VideoRow';
import { getSummaryActiveDateRange } from '~/state/activity/summary/summarySelectors';
import { openYoutubeVideo } from '~/state/activity/videos/videoSummaryListThunks';
import { getYoutubeLastVideos } from '~/state/activity/videos/videoSummarySelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';

function VideoList() {
  const dispatch = useAppDispatch();
  const videos = useSelector(getYoutubeLastVideos);
  const range = useSelector(getSummaryActiveDateRange);
  if (videos.length === 0) {
    return <EmptyPlaceholder smallText text={getYoutubeNoVideosText(range)} />;
  }
  return (
    <ActivityRows items={videos} gap="24" rowHeight={250} testId="url-detail-video-list">
      {(video) => (
        <VideoRow
          key={video.key}
          video={video}
          timeFormat={formatTimeAndDate}
          onOpen={() => dispatch(openYoutubeVideo(video))}
          menu={<VideoMoreActions video={video} />}
        />
      )}
    </ActivityRows>
  );
}

/** The videos that a child watched. It goes on while the parent scrolls. */
export const YoutubeWatchedVideosList = InfiniteScroll(VideoList);
