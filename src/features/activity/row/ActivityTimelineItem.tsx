import { memo, useId, type ReactNode } from 'react';
import { translate } from '~/config/translate';
import { reportError } from '~/platform/report';
import { ScreenBoundary } from '~/shell/router/ScreenBoundary';
import { TIMELINE_HIGHLIGHT_KIND } from '~/state/activity/timeline/timelineHighlight';
import {
  ActivityTimelineItemContent,
  type ActivityTimelineItemProps,
} from './ActivityTimelineItemContent';
import './ActivityTimelineItem.css';

const renderNothing = (): ReactNode => null;

/** One event of a child. */
export const ActivityTimelineItem = memo(function ActivityTimelineItem(
  props: ActivityTimelineItemProps,
) {
  const id = useId();
  const { key, type } = props.event;
  const isUnread = props.highlightKind === TIMELINE_HIGHLIGHT_KIND.Unread;
  // An event that cannot be shown costs its own row. What a child wrote stays out of reports.
  const reportRow = () => reportError(new Error('Timeline row failed'), { extra: { key, type } });

  return (
    <ScreenBoundary resetKey={key} renderFailure={renderNothing} onFailure={reportRow}>
      <article
        aria-labelledby={`${id}title`}
        className={isUnread ? 'par-timeline-row rck-highlighted--alert' : 'par-timeline-row'}
      >
        {isUnread && (
          <span id={`${id}unread`} className="par-activity-timeline-item-dot">
            {translate('Unread')}
          </span>
        )}
        <ActivityTimelineItemContent {...props} id={id} />
      </article>
    </ScreenBoundary>
  );
});
