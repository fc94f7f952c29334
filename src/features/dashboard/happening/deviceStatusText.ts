/*
 * Puts the status of a device into a short translated text. Most statuses map straight to fixed
 * words; the two that tell of past activity also need the time it was last seen, written in the
 * timezone and locale of the given form.
 */
import { formatLocalTime, formatMonthDay, formatWeekdayDay } from '~/config/dates/dateTexts';
import { isSameDay } from '~/config/dates/days';
import { serviceNow } from '~/config/dates/serviceClock';
import { translate } from '~/config/translate';
import type { DeviceStatusEntry } from '~/state/devices/deviceStatusSelectors';

export interface DateForm {
  readonly timezone: string;
  readonly locale: string;
}

/** Today the time tells most, within the last days their names. */
function formatLastActivity(lastseen: string, { timezone, locale }: DateForm): string {
  // The day is compared in the given timezone, not by hours passed: activity at 23:50 read at
  // 00:10 already counts as another day and gets the weekday form.
  const write = isSameDay(lastseen, serviceNow(), timezone) ? formatLocalTime : formatWeekdayDay;
  return write(lastseen, timezone, locale);
}

/** How a device is, in a word or two. */
export function getDeviceStatusText(
  { status, lastseen }: Pick<DeviceStatusEntry, 'status' | 'lastseen'>,
  form: DateForm,
): string {
  switch (status) {
    case 'lastActivity':
      return lastseen
        ? translate('Last activity {{hours}}', { hours: formatLastActivity(lastseen, form) })
        : '';
    // Here the month and day are written even for today. As above, a device without a last seen
    // time gives an empty text instead of half a sentence.
    case 'offline':
      return lastseen
        ? translate('Last activity {{hours}}', { hours: formatMonthDay(lastseen, form) })
        : '';
    case 'paused':
      return translate('Paused');
    case 'locked':
      return translate('Locked');
    case 'online':
      return translate('Online');
    case 'schoolHours':
      return translate('School hours');
    case 'tampered':
      return translate('Tampered');
    case 'disabled':
      return translate('Unprotected');
    case 'safeNetwork':
      return translate('On Safe Network');
    case 'outsideSchoolHours':
      return translate('Outside school hours');
    case 'unknown':
      return translate('unknown');
  }
}
