import { useSelector } from 'react-redux';
import { formatDateTime } from '~/config/dates/dateTexts';
import { getAccountLocale, getAccountTimezone } from '~/state/account/accountSelectors';

/** Writes a time of an alert by the account's clock; an unknown one is an empty text. */
export function useAlertTime(): (time: number | null) => string {
  const timezone = useSelector(getAccountTimezone);
  const locale = useSelector(getAccountLocale);
  return (time) => (time === null ? '' : formatDateTime(time, timezone, locale));
}
