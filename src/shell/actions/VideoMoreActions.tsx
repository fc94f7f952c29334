/*
 * Gives a watched video a menu with one option, playing it. The same component serves two places,
 * told apart by whether eventKey is given, and that choice decides both which store state marks
 * the open menu and which thunk plays the video.
 */
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { openEventUrl } from '~/state/activity/urlDetails/openEventUrl';
import type { UrlDetailsVideoRecord } from '~/state/activity/urlDetails/urlDetailsRecord';
import {
  getShowDetailsAction,
  setShowDetailsAction,
} from '~/state/activity/urlDetails/urlDetailsSlice';
import { openYoutubeVideo } from '~/state/activity/videos/videoSummaryListThunks';
import { getSelectedYoutubeLastVideo } from '~/state/activity/videos/videoSummarySelectors';
import { showYoutubeSummaryDetailsActions } from '~/state/activity/videos/videoSummarySlice';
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
  // The selector and the action creator are chosen as a pair, because isOpen must read the same
  // state that open and close write. Mixing the pairs would leave the menu deaf to its own button.
  const [getOpenVideo, show] =
    eventKey === undefined
      ? [getSelectedYoutubeLastVideo, showYoutubeSummaryDetailsActions]
      : [getShowDetailsAction, setShowDetailsAction];
  const openState = useOpenItem({
    isOpen: (state) => getOpenVideo(state)?.key === video.key,
    open: () => show(video),
    // Closing reuses the opening action with no video, after which the key comparison above fails
    // for every video that has a key.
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
