/*
 * Draws the timeline as one section per day. The selector delivers the days with their rows and
 * flags already worked out; each section gives its rows to RowsInSight, which calls back with
 * those to draw. The callback places the school badges around the items: the end of school above
 * an event and its start below, as later events stand higher.
 */
import { memo, useCallback } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { Badge } from '~/kit/icons/Badge';
import { BadgeType } from '~/kit/icons/badgeType';
import { RowsInSight } from '~/shell/scroll/rows/RowsInSight';
import { TimelineDaySection } from '~/shell/timeline/TimelineDaySection';
import { getAccountLocale } from '~/state/account/accountSelectors';
import {
  getSchoolTimelineDays,
  type SchoolTimelineDay,
  type SchoolTimelineRow,
} from './schoolTimelineDays';
import { SchoolTimelineItem } from './SchoolTimelineItem';

/** A time, a title and the kind of website. */
const ROW_HEIGHT = 94;

/**
 * Kept outside the components so that RowsInSight gets the same function in every render.
 */
function getSubject({ event }: SchoolTimelineRow) {
  return event as { readonly key: string };
}

/**
 * isFirst is that of the event below the badge. If it is set, nothing of the day stands above the
 * badge either.
 */
function SchoolEndBadge({ isFirst }: { readonly isFirst: boolean }) {
  return (
    <div
      className={kitClassNames(
        'par-school-timeline__school-badge par-school-timeline__school-badge--finish',
        isFirst && 'par-school-timeline__school-badge--without-before',
      )}
      data-testid="school-timeline-period-end-container"
    >
      <Badge type={BadgeType.school} text={translate('School finished')} />
    </div>
  );
}

function SchoolStartBadge({ isLast }: { readonly isLast: boolean }) {
  return (
    <div
      className={kitClassNames(
        'par-school-timeline__school-badge par-school-timeline__school-badge--start',
        isLast && 'par-school-timeline__school-badge--without-after',
      )}
      data-testid="school-timeline-period-start-container"
    >
      <Badge type={BadgeType.school} text={translate('School started')} />
    </div>
  );
}

interface DayProps extends SchoolTimelineDay {
  readonly profileId: number;
  readonly locale: string;
}

/**
 * The day is spread into props, so the memo compares its fields one by one. What is left in
 * section, the locale included, goes on to TimelineDaySection.
 */
const SchoolTimelineDateGroup = memo(function SchoolTimelineDateGroup({
  profileId,
  rows,
  ...section
}: DayProps) {
  // A badge takes over the outer place from its item. If a day's only event has just the start
  // badge, the item gets isFirst true and isLast false, and the badge gets isLast true.
  const renderRows = useCallback(
    (shown: readonly SchoolTimelineRow[]) =>
      shown.map(({ event, isAfterSchoolStart, isBeforeSchoolEnd, isFirst, isLast }) => (
        <div key={event.key}>
          {isBeforeSchoolEnd && <SchoolEndBadge isFirst={isFirst} />}
          <SchoolTimelineItem
            profileId={profileId}
            event={event}
            isFirst={isFirst && !isBeforeSchoolEnd}
            isLast={isLast && !isAfterSchoolStart}
          />
          {isAfterSchoolStart && <SchoolStartBadge isLast={isLast} />}
        </div>
      )),
    [profileId],
  );
  return (
    <TimelineDaySection {...section}>
      <RowsInSight rows={rows} rowHeight={ROW_HEIGHT} getSubject={getSubject}>
        {renderRows}
      </RowsInSight>
    </TimelineDaySection>
  );
});

/** What a child did on the school's devices, by day. */
export function SchoolTimelineRows({ profileId }: { readonly profileId: number }) {
  const days = useSelector(getSchoolTimelineDays);
  const locale = useSelector(getAccountLocale);
  // The date is the key, so a day may occur in one group only.
  return days.map((day) => (
    <SchoolTimelineDateGroup
      key={day.day.toISODate()}
      {...day}
      profileId={profileId}
      locale={locale}
    />
  ));
}
