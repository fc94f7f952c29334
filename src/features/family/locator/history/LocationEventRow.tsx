/*
 * Draws one row of the day list: the local time on the left, the title, and a link to the map
 * while the row is selected. The row holds no selection of its own: a press goes up through
 * onSelect and comes back as isSelected. Being memoized, it renders again for a change in its
 * props or in the account's timezone or locale, so a press on one row leaves unaffected rows
 * alone.
 */
import { memo } from 'react';
import { useSelector } from 'react-redux';
import { is24HourClock } from '~/config/dates/clock';
import { formatLocalTime } from '~/config/dates/dateTexts';
import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { LocationStyleListItem } from '~/kit/lists/items/LocationStyleListItem';
import { ListLink } from '~/kit/lists/texts/ListLink';
import { ListTitle } from '~/kit/lists/texts/ListTitle';
import { getAccountLocale, getAccountTimezone } from '~/state/account/accountSelectors';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import { hasValidCoordinates } from '~/state/places/location/locationRecord';
import { getLocationEventTitle } from '~/state/places/location/profileLocationSelectors';

interface LocationEventRowProps {
  readonly event: EventRecord;
  readonly isSelected: boolean;
  /**
   * Called on a press of the title whether the row is open or not; the receiver decides which way
   * it turns.
   */
  readonly onSelect: (event: EventRecord) => void;
  readonly onOpenMap: (event: EventRecord) => void;
}

/** One stop of a child's day. Pressed, it offers the map. */
export const LocationEventRow = memo(function LocationEventRow({
  event,
  isSelected,
  onSelect,
  onOpenMap,
}: LocationEventRowProps) {
  const timezone = useSelector(getAccountTimezone);
  const locale = useSelector(getAccountLocale);
  const title = getLocationEventTitle(event.location);
  // Decides both the button around the title and the link below. Without valid coordinates the
  // title is plain text that cannot be pressed, and there is no link even if isSelected is true.
  const isOnMap = hasValidCoordinates(event.location);

  return (
    <LocationStyleListItem
      className="par-location-stop"
      leftSubtitle={formatLocalTime(event.time, timezone, locale)}
      wideLeftSubtitle={is24HourClock() === false}
      upperTitle={
        isOnMap ? (
          <ListTitle>
            <TransparentButton
              className="par-location-stop__title"
              aria-expanded={isSelected}
              onClick={() => onSelect(event)}
            >
              {title}
            </TransparentButton>
          </ListTitle>
        ) : (
          title
        )
      }
      showActions={isSelected}
      actions={
        isOnMap && (
          <ListLink className="par-location-stop__link" onClick={() => onOpenMap(event)}>
            <Icon type={IconType.mapMarkedAlt} />
            {translate('View on map')}
          </ListLink>
        )
      }
    />
  );
});
