import type { ReactNode } from 'react';
import { formatLocalTime } from '~/config/dates/dateTexts';
import { translate } from '~/config/translate';
import { resolveS3Url } from '~/config/values';
import { kitClassNames } from '~/kit/base/classNames';
import { Link } from '~/kit/buttons/Link';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { ListThumbnail } from '~/kit/lists/thumbnails/ListThumbnail';
import { isAlertedAction, isBlockedAction } from '~/state/activity/timeline/eventRecord';
import type { UrlDetailsVideoRecord } from '~/state/activity/urlDetails/urlDetailsRecord';
import { TimeLabel, type TimeFormat } from './TimeLabel';
import './VideoRow.css';

interface VideoRowProps {
  readonly video: UrlDetailsVideoRecord;
  /** The time of day alone, when not given. */
  readonly timeFormat?: TimeFormat;
  /** Opens the video, or the search for it. */
  readonly onOpen: (video: UrlDetailsVideoRecord) => void;
  /** What can be done about it, behind an ellipsis. */
  readonly menu?: ReactNode;
}

/** A video that a child watched or was kept from. Stands in a list. */
export function VideoRow({ video, timeFormat = formatLocalTime, onOpen, menu }: VideoRowProps) {
  const { time, title, channelTitle, searchUrl, action } = video;
  // The resolved address is what decides below whether there is a picture to press.
  const thumbnail = resolveS3Url(video.thumbnail);
  // An empty title counts as missing too. The same text names the picture's button for screen
  // readers, so that it has a name in either case.
  const shownTitle = title || translate('Title unavailable');
  // `searchUrl` only decides whether the link is shown. The link gets no address of its own and
  // goes through `onOpen` like the picture.
  const open = () => onOpen(video);

  // The menu needs a `videoId`; without one it is left out even when the caller gives it. The
  // bottom part is dropped when it would hold neither picture nor link.
  return (
    <li
      className={kitClassNames(
        'par-video-row',
        isBlockedAction(action) && 'par-video-row--blocked',
        isAlertedAction(action) && 'par-video-row--alerted',
      )}
    >
      <div className="par-video-row__top">
        <span data-testid="urlDetailsVideoListItem-date">
          {time && <TimeLabel time={time} format={timeFormat} />}
        </span>
        {video.videoId && menu}
      </div>
      <p className="par-video-row__title" data-testid="urlDetailsVideoListItem-title">
        {shownTitle}
      </p>
      <p className="par-video-row__channel" data-testid="urlDetailsVideoListItem-channel">
        {channelTitle
          ? translate('By {{channelTitle}}', { channelTitle })
          : translate('Channel unavailable')}
      </p>
      {(thumbnail || searchUrl) && (
        <div className="par-video-row__bottom">
          {thumbnail && (
            <TransparentButton
              className="par-video-row__open"
              aria-label={shownTitle}
              onClick={open}
            >
              <ListThumbnail
                thumbnailUrl={thumbnail}
                imageMinHeight={150}
                testId="urlDetailsVideoListItem-thumbnail"
              />
            </TransparentButton>
          )}
          {searchUrl && (
            <Link
              className="par-video-row__search"
              onClick={open}
              testId="urlDetailsVideoListItem-link"
            >
              {translate('Search on YouTube')}
            </Link>
          )}
        </div>
      )}
    </li>
  );
}
