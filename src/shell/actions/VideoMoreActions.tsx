import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { openEventUrl } from '~/state/activity/openEventUrl';
import type { UrlDetailsVideoRecord } from '~/state/activity/urlDetailsRecord';
import { getShowDetailsAction, setShowDetailsAction } from '~/state/activity/urlDetailsSlice';
import { openYoutubeVideo } from '~/state/activity/videoSummaryListThunks';
import { getSelectedYoutubeLastVideo } from '~/state/activity/videoSummarySelectors';
import { showYoutubeSummaryDetailsActions } from '~/state/activity/videoSummarySlice';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { MoreActionsMenu } from './MoreActionsMenu';
import { useOpenItem } from './useOpenItem';

interface VideoMoreActionsProps {
  readonly video: UrlDetailsVideoRecord;
  /** The event of the timeline whose details list the video; none in the summary of videos. */
  readonly eventKey?: string;
}

/** The menu of a video that the child has watched. */
export function VideoMoreActions({ video, eventKey }: VideoMoreActionsProps) {
  const dispatch = useAppDispatch();
  const [getOpenVideo, show] =
    eventKey === undefined
      ? [getSelectedYoutubeLastVideo, showYoutubeSummaryDetailsActions]
      : [getShowDetailsAction, setShowDetailsAction];
  const openState = useOpenItem({
    isOpen: (state) => getOpenVideo(state)?.key === video.key,
    open: () => show(video),
    close: () => show(undefined),
  });
  const play = {
    index: 'Play-video',
    icon: <Icon type={IconType.playCircle} />,
    label: translate('Play video'),
    onClick: () =>
      dispatch(eventKey === undefined ? openYoutubeVideo(video) : openEventUrl(eventKey, video)),
  };
  return <MoreActionsMenu {...openState} title="YouTube" options={[play]} />;
}
