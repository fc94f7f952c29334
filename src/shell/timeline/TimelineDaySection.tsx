/*
 * Shows one day of a timeline: a heading, then the rows passed in, or a line saying that there was
 * no activity.
 */
import type { ReactNode } from 'react';
import { formatPattern } from '~/config/dates/patterns';
import type { DateValue } from '~/config/dates/zones';
import { translate } from '~/config/translate';
import { Text } from '~/kit/text/Text';
import './TimelineDaySection.css';

interface TimelineDaySectionProps {
  readonly day: DateValue;
  readonly isToday: boolean;
  readonly locale: string;
  /** The day's rows, or those of them that are in sight. Without any, nothing was done. */
  readonly children?: ReactNode;
}

/**
 * The line for an empty day depends on `children` being falsy. An empty array is truthy and would
 * leave the section blank, so a caller without rows should pass null or nothing.
 */
export function TimelineDaySection({ day, isToday, locale, children }: TimelineDaySectionProps) {
  return (
    <section className="par-timeline-day">
      <Text
        variant="title-2-semibold-responsive"
        renderAs="h2"
        color="neutral-500"
        className="par-timeline-day__title"
        testId="TimeSeparator"
      >
        {isToday ? translate('Today') : formatPattern(day, 'dddd MMMM D', locale)}
      </Text>
      {children || <p className="par-timeline-day__empty">{translate('No activity today')}</p>}
    </section>
  );
}
