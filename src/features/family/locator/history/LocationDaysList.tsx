/*
 * Turns the stored timeline of one child into groups by day, with a heading for the date and a row
 * per entry. The selectors supply the days, the profile and the account's clock, while the
 * component's own state is just the key of the open row. Rows report presses through two
 * callbacks: one opens or closes a row, the other records the click and moves on to the map.
 */
import { useCallback, useState } from 'react';
import { useSelector } from 'react-redux';
import { isSameDay } from '~/config/dates/days';
import { formatPattern } from '~/config/dates/patterns';
import { translate } from '~/config/translate';
import { GroupHeader } from '~/kit/cards/GroupHeader';
import { List } from '~/kit/lists/List';
import { trackLocationItemClick } from '~/observers/helpers/activity';
import { getAccountLocale, getAccountTimezone } from '~/state/account/accountSelectors';
import { getAccountCurrentTime } from '~/state/account/accountTimeSelectors';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import { getLocationTimelineDays } from '~/state/activity/timeline/timelineSelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openEventLocation } from '~/state/navigation/openers/locator';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { LocationEventRow } from './LocationEventRow';

/** Where a child was, by day. */
export function LocationDaysList({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const days = useSelector((state: RootState) => getLocationTimelineDays(state, profileId));
  const profile = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  const now = useSelector(getAccountCurrentTime);
  const timezone = useSelector(getAccountTimezone);
  const locale = useSelector(getAccountLocale);
  // One key serves all days, so opening a row closes the one that was open before. Holding the key
  // and not the record keeps a row open when the same event arrives as a new object.
  const [selectedKey, setSelectedKey] = useState<string>();

  // Works from the latest state inside the updater, so it needs no dependencies and stays the same
  // function for the memoized rows. With 'a' open, pressing 'a' gives undefined and pressing 'b'
  // gives 'b'.
  const select = useCallback(
    ({ key }: EventRecord) => setSelectedKey((selected) => (selected === key ? undefined : key)),
    [],
  );
  const openMap = useCallback(
    (event: EventRecord) => {
      trackLocationItemClick(event);
      dispatch(openEventLocation(event, profile));
    },
    [dispatch, profile],
  );

  // Days without events are dropped first, so no heading stands over an empty list. An entry of
  // events is itself a list, and its first record alone gives the row.
  return days
    .filter(({ events }) => events.length > 0)
    .map(({ day, events }) => (
      <section key={day.toISODate()} className="par-location-day">
        <GroupHeader>
          {isSameDay(day, now, timezone)
            ? translate('Today')
            : formatPattern(day, 'dddd MMMM D', locale)}
        </GroupHeader>
        <List showSeparator={false} allowCustomListItemStyle={LocationEventRow}>
          {events.map(([event]) => (
            <LocationEventRow
              key={event.key}
              event={event}
              isSelected={event.key === selectedKey}
              onSelect={select}
              onOpenMap={openMap}
            />
          ))}
        </List>
      </section>
    ));
}
