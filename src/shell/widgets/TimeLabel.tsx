import { useSelector } from 'react-redux';
import { formatDateTime } from '~/config/dates/dateTexts';
import type { DateInput } from '~/config/dates/zones';
import { getAccountLocale, getAccountTimezone } from '~/state/account/accountSelectors';

export type TimeFormat = (time: DateInput, timezone: string, locale: string) => string;

interface TimeLabelProps {
  /** As the service writes it, in UTC. */
  readonly time: string;
  readonly format?: TimeFormat;
}

/** A moment by the account's clock and in its language. */
export function TimeLabel({ time, format = formatDateTime }: TimeLabelProps) {
  const timezone = useSelector(getAccountTimezone);
  const locale = useSelector(getAccountLocale);
  return format(time, timezone, locale);
}
