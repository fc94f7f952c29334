/*
 * Tells how old a notification is in two ways: as a short text for the single entry, and as the
 * group it is listed under. Both count calendar days in the time zone they are given, not spans of
 * 24 hours. The caller passes the current time in, so one list can be judged by a single moment.
 */
import { daysBetween, diffInMinutes } from '~/config/dates/days';
import { formatPattern, MONTH_DAY_FORMAT } from '~/config/dates/patterns';
import { type DateValue, toTimezone } from '~/config/dates/zones';
import { translate } from '~/config/translate';

const JUST_NOW_MINUTES = 5;
const RECENT_DAYS = 7;

/** When a notification came, by the family's days and as short as it can be told. */
export function formatNotificationTime(createdAt: string, now: DateValue, timezone: string) {
  const created = toTimezone(createdAt, { timezone });
  // Stands before the count of days, so that two minutes after midnight what came four minutes ago
  // reads "Just now" and not "Yesterday". Exactly five minutes is no longer just now.
  if (diffInMinutes(now, created) < JUST_NOW_MINUTES) return translate('Just now');
  const days = daysBetween(created, now, timezone);
  if (days === 0) return translate('Today');
  if (days === 1) return translate('Yesterday');
  return formatPattern(created, MONTH_DAY_FORMAT);
}

type Age = 'today' | 'recent' | 'older';

/**
 * Functions, not texts, so that translation happens on use and not when the module loads.
 */
const AGE_TITLES: Readonly<Record<Age, () => string>> = {
  today: () => translate('Today'),
  recent: () => translate('Last 7 days'),
  older: () => translate('Older'),
};
/**
 * The order in which the groups appear.
 */
const AGES = ['today', 'recent', 'older'] as const;

function getAge(createdAt: string, now: DateValue, timezone: string): Age {
  const days = daysBetween(createdAt, now, timezone);
  if (days === 0) return 'today';
  // The seventh day back still counts: on May 5, April 28 is recent and April 27 is older.
  return days <= RECENT_DAYS ? 'recent' : 'older';
}

interface Dated {
  readonly item: { readonly createdAt: string };
}

interface AgeGroup<Entry> {
  readonly age: Age;
  readonly title: string;
  readonly entries: readonly Entry[];
}

/** By the days of the family's clock; each group keeps the order. */
export function groupNotificationsByAge<Entry extends Dated>(
  entries: readonly Entry[],
  now: DateValue,
  timezone: string,
): readonly AgeGroup<Entry>[] {
  // Worked out once per entry and matched by index below, so that the three passes needn't count
  // the days again.
  const ages = entries.map(({ item }) => getAge(item.createdAt, now, timezone));
  return AGES.flatMap((age) => {
    const found = entries.filter((_entry, index) => ages[index] === age);
    // An age without entries gives no group, so no title stands over an empty list.
    return found.length > 0 ? [{ age, title: AGE_TITLES[age](), entries: found }] : [];
  });
}
