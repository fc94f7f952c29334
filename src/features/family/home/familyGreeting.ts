/*
 * Turns a time into one of three parts of the day, and that into a translated greeting with or
 * without the account name.
 */
import { translate } from '~/config/translate';

type TimeOfDay = 'morning' | 'noon' | 'evening';

/** By the clock of the parent's device. */
export function getTimeOfDay(time: string | number): TimeOfDay {
  // The hour is local: 11:59 is still morning, 12:00 to 17:59 is noon, and 18:00 starts the
  // evening. The hours after midnight count as morning.
  const hour = new Date(time).getHours();
  if (hour < 12) return 'morning';
  return hour < 18 ? 'noon' : 'evening';
}

/** A phone's header has no room for the name. */
export function getFamilyGreeting(
  timeOfDay: TimeOfDay,
  accountName: string,
  withoutName: boolean,
): string {
  // The cases cover the whole union, so no default is needed. Whole sentences are translated,
  // which leaves each language its own word order.
  switch (timeOfDay) {
    case 'morning':
      return withoutName
        ? translate('Good morning!')
        : translate('Good morning, {{accountName}}', { accountName });
    case 'noon':
      return withoutName
        ? translate('Good afternoon!')
        : translate('Good afternoon, {{accountName}}', { accountName });
    case 'evening':
      return withoutName
        ? translate('Good evening!')
        : translate('Good evening, {{accountName}}', { accountName });
  }
}
