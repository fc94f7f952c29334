/*
 * Draws one event of the activity timeline as a row. The props go through describeEvent, which
 * decides texts, icon, button and what a press opens, and the markup then only places what the
 * resulting EventRow holds, leaving out parts that are empty. The component keeps no state of its
 * own: presses go up through the handlers together with the event. Time and sublabel get ids built
 * from one prefix, so that the button around the title can point to them as its description.
 */
import type { ReactNode } from 'react';
import { formatLocalTime } from '~/config/dates/dateTexts';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Badge } from '~/kit/icons/Badge';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import type { TimelineEntry } from '~/state/activity/timeline/timelineDays';
import type { TimelineHighlightKind } from '~/state/activity/timeline/timelineHighlight';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { ActivityTimelineContentBubble } from './ActivityTimelineContentBubble';
import { ActivityTimelineItemButton } from './ActivityTimelineItemButton';
import { ActivityTimelineItemTop } from './ActivityTimelineItemTop';
import { describeEvent, type EventRow } from './describeEvent';

interface SublabelProps {
  readonly id: string;
  readonly row: EventRow;
}

/**
 * Either half may be missing. With "3 visits" and an invitation it reads "3 visits - View detail",
 * and the dash needs both halves. The id sits on the text alone, so the invitation isn't read out
 * as part of the button's description.
 */
function Sublabel({ id, row: { invitesToDetails, sublabel } }: SublabelProps) {
  if (!sublabel && !invitesToDetails) return null;
  return (
    <div className="ActivityTimelineItemSublabel" data-testid="ActivityTimelineItemSublabel">
      <span id={id}>{sublabel}</span>
      {sublabel && invitesToDetails && ' - '}
      {invitesToDetails && (
        <span className="ActivityTimelineItemSublabel__link">{translate('View detail')}</span>
      )}
    </div>
  );
}

/**
 * The name serves as the React key, so the names of one event have to differ from each other.
 */
function Categories({ names }: { readonly names: readonly string[] }) {
  return (
    <ul className="CategoryList">
      {names.map((name) => (
        <li key={name}>
          <Badge type="neutral" text={name} />
        </li>
      ))}
    </ul>
  );
}

/** The row rests while these stay the same, so the handlers have to keep their identity. */
export interface ActivityTimelineItemProps {
  /**
   * Event, device and contact are taken by position from the tuple of a timeline entry, so a new
   * order there changes these types as well.
   */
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
  /**
   * Handed to describeEvent as `highlight`, from where it reaches the icons of searches and
   * message alerts.
   */
  readonly highlightKind: TimelineHighlightKind;
  /** In place of the event's own button. */
  readonly action?: ReactNode;
  /**
   * Gets the event as an argument, so one function can serve many rows and needn't be made anew
   * for each.
   */
  readonly onClick: (event: EventRecord) => void;
  /** Asks why an app cannot be blocked. */
  readonly onInfoClick: (event: EventRecord) => void;
  /** Asks what a school's block means. */
  readonly onSafetyNetClick: () => void;
  /** Gives the row its link to all locations, where there are any to see. */
  readonly onSeeLocations?: () => void;
}

interface ActivityTimelineItemContentProps extends ActivityTimelineItemProps {
  /** Begins the ids of the row's parts: its button is described by what stands around it. */
  readonly id: string;
}

export function ActivityTimelineItemContent({
  id,
  event,
  device,
  contact,
  profile,
  timezone,
  locale,
  timelineDeviceCount,
  isBlockable,
  highlightKind,
  action,
  onClick,
  onInfoClick,
  onSafetyNetClick,
  onSeeLocations,
}: ActivityTimelineItemContentProps) {
  // The screen matters only to rows that open the menu: these can be pressed on small screens
  // alone, while rows with details can be pressed on every screen. Without either the title is
  // plain text.
  const { isDesktop } = useScreenSize();
  const row = describeEvent({
    event,
    device,
    contact,
    profileName: profile.name,
    deviceCount: timelineDeviceCount,
    isBlockable,
    highlight: highlightKind,
  });
  // With a pointer the button of the menu is easy to hit.
  const canPress = row.opens === 'details' || (row.opens === 'menu' && !isDesktop);

  // Because of `??`, an action of null or undefined gives way to the event's own button, while
  // false or an empty text would still take its place and leave the spot empty.
  const renderButton = (): ReactNode =>
    action ??
    (row.button && (
      <ActivityTimelineItemButton {...{ event, onInfoClick, onSafetyNetClick }} kind={row.button} />
    ));

  // The prefix must be unique on the page: "e1" gives "e1time", "e1title" and "e1device". Renaming
  // a suffix here means changing aria-describedby too, or the button loses that part of its
  // description.
  return (
    <div className="ActivityTimelineItem">
      {row.icon}
      <div className="ActivityTimelineItem__inside">
        <ActivityTimelineItemTop
          id={`${id}time`}
          row={row}
          time={formatLocalTime(event.time, timezone, locale)}
          onSeeLocations={onSeeLocations}
        />
        <div className="ActivityTimelineItemLabel">
          <div
            id={`${id}title`}
            className={kitClassNames(
              'ActivityTimelineItemLabel__title',
              event.panicMode && 'danger',
            )}
            data-testid="ActivityTimelineItemLabel__title"
          >
            {canPress ? (
              <TransparentButton
                className="ActivityTimelineItem__open"
                aria-describedby={`${id}unread ${id}time ${id}device`}
                onClick={() => onClick(event)}
                testId="ActivityTimelineItem__clickable"
              >
                {row.title}
              </TransparentButton>
            ) : (
              row.title
            )}
          </div>
          <div className="ActivityTimelineItemLabel__icon">{renderButton()}</div>
        </div>
        {row.post && <div className="ActivityTimelineItemText">{row.post}</div>}
        {row.picture && (
          <img
            className="ActivityTimelineItemThumbnail"
            src={row.picture}
            alt=""
            loading="lazy"
            referrerPolicy="no-referrer"
          />
        )}
        {row.categories.length > 0 && <Categories names={row.categories} />}
        <Sublabel id={`${id}device`} row={row} />
        {row.bubble && (
          <ActivityTimelineContentBubble bubble={row.bubble} isCut={row.isBubbleCut} />
        )}
      </div>
    </div>
  );
}
