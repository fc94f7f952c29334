import type { ReactNode } from 'react';
import { formatLocalTime } from '~/config/dates/dateTexts';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Badge } from '~/kit/icons/Badge';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { ActivityTimelineContentBubble } from './ActivityTimelineContentBubble';
import type { ActivityTimelineItemProps } from './ActivityTimelineItem';
import { ActivityTimelineItemButton } from './ActivityTimelineItemButton';
import { ActivityTimelineItemTop } from './ActivityTimelineItemTop';
import { describeEvent, type EventRow } from './describeEvent';

interface SublabelProps {
  readonly id: string;
  readonly row: EventRow;
}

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

  const renderButton = (): ReactNode =>
    action ??
    (row.button && (
      <ActivityTimelineItemButton {...{ event, onInfoClick, onSafetyNetClick }} kind={row.button} />
    ));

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
