import { memo, useId, type ReactNode } from 'react';
import { translate } from '~/config/translate';
import { reportError } from '~/platform/report';
import { ScreenBoundary } from '~/shell/router/ScreenBoundary';
import type { EventRecord } from '~/state/activity/eventRecord';
import {
  TIMELINE_HIGHLIGHT_KIND,
  type TimelineHighlightKind,
} from '~/state/activity/timelineHighlight';
import type { TimelineEntry } from '~/state/activity/timelineDays';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { ActivityTimelineItemContent } from './ActivityTimelineItemContent';
import './ActivityTimelineItem.css';

/** The row rests while these stay the same, so the handlers have to keep their identity. */
export interface ActivityTimelineItemProps {
  readonly event: TimelineEntry[0];
  readonly device: TimelineEntry[1];
  readonly contact: TimelineEntry[2];
  readonly profile: Pick<ProfileRecord, 'name'>;
  readonly timezone: string;
  readonly locale: string;
  /** How many devices the child uses. */
  readonly timelineDeviceCount: number;
  /** Whether the child's rules can be changed from here. */
  readonly isBlockable: boolean;
  readonly highlightKind: TimelineHighlightKind;
  /** In place of the event's own button. */
  readonly action?: ReactNode;
  readonly onClick: (event: EventRecord) => void;
  /** Asks why an app cannot be blocked. */
  readonly onInfoClick: (event: EventRecord) => void;
  /** Asks what a school's block means. */
  readonly onSafetyNetClick: () => void;
  /** Gives the row its link to all locations, where there are any to see. */
  readonly onSeeLocations?: () => void;
}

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
