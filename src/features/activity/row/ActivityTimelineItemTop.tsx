/*
 * Draws the line above the title of a row from the texts that describeEvent prepared and a time
 * that is already formatted. Each part but the time can be missing and then leaves no element
 * behind.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { AlertSeverityLabel } from '~/shell/widgets/AlertSeverityLabel';
import { isRatedSeverity } from '~/state/alerts/severity';
import type { EventRow } from './describeEvent';
import { SeeLocationsLink } from './SeeLocationsLink';

interface ActivityTimelineItemTopProps {
  readonly id: string;
  /**
   * Only five of its fields are read here: the text of the icon, the urgency, the label, the
   * severity and the time spent.
   */
  readonly row: EventRow;
  readonly time: string;
  readonly onSeeLocations: (() => void) | undefined;
}

/** When it was and what became of it; at the right how long it took or how grave it is. */
export function ActivityTimelineItemTop({
  id,
  row: { iconText, isUrgent, label, severity, timeSpent },
  time,
  onSeeLocations,
}: ActivityTimelineItemTopProps) {
  // The id covers the whole line, so a description that points here also reads the icon's hidden
  // text, as in "Incoming call, 14:05".
  return (
    <div id={id} className="ActivityTimelineItemTop" data-testid="ActivityTimelineItemTop">
      <div className="ActivityTimelineItemTop__labels">
        {iconText && <span className="rck-screen-reader-text">{iconText}, </span>}
        <span className={isUrgent ? 'danger' : undefined}>{time}</span>
        {label && (
          <>
            {' - '}
            <span className={kitClassNames('label-1', label.level)}>{label.text}</span>
          </>
        )}
      </div>
      {timeSpent && <div className="ActivityTimelineItem__timeSpent">{timeSpent}</div>}
      {isRatedSeverity(severity) && <AlertSeverityLabel severity={severity} size="small" />}
      {onSeeLocations && <SeeLocationsLink onClick={onSeeLocations} />}
    </div>
  );
}
