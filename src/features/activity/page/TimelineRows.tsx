import { memo, useCallback, useMemo, useRef, type ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { EVENT_TYPE } from '~/config/codes/events';
import { isSameDay } from '~/config/dates/days';
import { ActivityTimelineItem } from '~/features/activity/row/ActivityTimelineItem';
import { RowsInSight } from '~/shell/scroll/rows/RowsInSight';
import { TimelineDaySection } from '~/shell/timeline/TimelineDaySection';
import { getAccountLocale, getAccountTimezone } from '~/state/account/accountSelectors';
import { getAccountCurrentTime } from '~/state/account/accountTimeSelectors';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import { getEventAppKey } from '~/state/activity/timeline/eventTraits';
import type { TimelineDay, TimelineEntry } from '~/state/activity/timeline/timelineDays';
import { getTimelineHighlightKind } from '~/state/activity/timeline/timelineHighlight';
import { getTimelineDays } from '~/state/activity/timeline/timelineSelectors';
import { getTimelineHighlightedKeys } from '~/state/activity/unread/unreadSelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getDevicesUsedByProfile } from '~/state/devices/deviceSelectors';
import { openModal } from '~/state/navigation/openers/modals';
import { openNonBlockableAppModal } from '~/state/navigation/openers/rules';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { openTimelineEvent } from '~/features/activity/rowActionsThunks';
import { getUnblockableAppKeys } from './unblockableAppSelectors';
import { useKeepPlace } from './useKeepPlace';

/** Most rows have three lines of text. */
const ROW_HEIGHT = 98;

const getSubject = ([event]: TimelineEntry): EventRecord => event;

/** What all rows of a child share; it keeps its identity, so that the rows rest. */
export function useRowProps(profileId: number) {
  const dispatch = useAppDispatch();
  const profile = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  const timezone = useSelector(getAccountTimezone);
  const locale = useSelector(getAccountLocale);
  const timelineDeviceCount = useSelector(
    (state: RootState) => getDevicesUsedByProfile(state, profileId).length,
  );
  return useMemo(
    () => ({
      profile,
      timezone,
      locale,
      timelineDeviceCount,
      onClick: (event: EventRecord) => dispatch(openTimelineEvent(event, profileId)),
      onInfoClick: (event: EventRecord) =>
        dispatch(openNonBlockableAppModal('timeline', profileId, getEventAppKey(event))),
      onSafetyNetClick: () => dispatch(openModal('modal/SafetyNetInfo')),
    }),
    [dispatch, profileId, profile, timezone, locale, timelineDeviceCount],
  );
}

interface DayRowsProps {
  readonly day: TimelineDay;
  readonly isToday: boolean;
  readonly locale: string;
  readonly renderEntries: (entries: readonly TimelineEntry[]) => ReactNode;
}

const DayRows = memo(function DayRows({
  day: { day, events },
  renderEntries,
  ...section
}: DayRowsProps) {
  return (
    <TimelineDaySection {...section} day={day}>
      {events.length > 0 && (
        <RowsInSight rows={events} rowHeight={ROW_HEIGHT} rowsInPart={1} getSubject={getSubject}>
          {renderEntries}
        </RowsInSight>
      )}
    </TimelineDaySection>
  );
});

/** What a child did, by day. */
export function TimelineRows({ profileId }: { readonly profileId: number }) {
  const rowProps = useRowProps(profileId);
  const { locale, profile, timezone } = rowProps;
  const box = useRef<HTMLDivElement>(null);
  const days = useSelector((state: RootState) => getTimelineDays(state, profileId));
  const now = useSelector(getAccountCurrentTime);
  const unreadKeys = useSelector((state: RootState) =>
    getTimelineHighlightedKeys(state, profile.uid),
  );
  const unblockableApps = useSelector((state: RootState) =>
    getUnblockableAppKeys(state, profileId),
  );
  const renderEntries = useCallback(
    (entries: readonly TimelineEntry[]) =>
      entries.map(([event, device, contact]) => (
        <ActivityTimelineItem
          key={event.key}
          {...rowProps}
          event={event}
          device={device}
          contact={contact}
          isBlockable={event.type !== EVENT_TYPE.App || !unblockableApps.has(getEventAppKey(event))}
          highlightKind={getTimelineHighlightKind(event, unreadKeys)}
        />
      )),
    [rowProps, unblockableApps, unreadKeys],
  );

  useKeepPlace(box, days);
  return (
    <div ref={box}>
      {days.map((day) => (
        <DayRows
          key={day.day.toISODate()}
          day={day}
          isToday={isSameDay(day.day, now, timezone)}
          locale={locale}
          renderEntries={renderEntries}
        />
      ))}
    </div>
  );
}
