/*
 * Turns a helpline's opening hours into one translated phrase.
 */
import { is24HourClock } from '~/config/dates/clock';
import { getWeekdayShortNames } from '~/config/dates/dateTexts';
import { formatTime12 } from '~/config/dates/durationTexts';
import { translate } from '~/config/translate';
import type { HelplineHours } from './helpline';

/** "Open Mon–Sat, 14:00 - 20:00" */
export function describeHelplineHours(hours: HelplineHours): string {
  // Past this return, hours is the object form, so from and to exist.
  if (hours === '24 hours') return translate('Open 24 hours');
  const names = getWeekdayShortNames();
  const days = hours.days?.map((day) => names[day]).join('–');
  // Times are reformatted only when is24HourClock() returns exactly false; otherwise "11:00" stays
  // as stored.
  const times = [hours.from, hours.to]
    .map((time) => (is24HourClock() === false ? formatTime12(time) : time))
    .join(' - ');
  return translate('Open {{hours}}', {
    hours: days ? translate('{{days}}, {{times}}', { days, times }) : times,
  });
}
