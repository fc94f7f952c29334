import { useSelector } from 'react-redux';
import { formatRelativeTime } from '~/config/dates/dateTexts';
import { Text } from '~/kit/text/Text';
import { getAccountLocale, getAccountTimezone } from '~/state/account/accountSelectors';
import { getCurrentTime } from '~/state/account/accountTimeSelectors';

/** How old a position is. */
export function ElapsedTime({ time }: { readonly time: string }) {
  const timezone = useSelector(getAccountTimezone);
  const locale = useSelector(getAccountLocale);
  const now = useSelector(getCurrentTime);
  return (
    <Text variant="caption-1-regular" renderAs="span" color="neutral-300" testId="elapsed-time">
      {formatRelativeTime(time, timezone, locale, now)}
    </Text>
  );
}
