import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { getWeekOrder } from '~/config/dates/weekOrder';
import type { Weekday } from '~/config/dates/weekTime';
import { getAccountCountry } from '~/state/account/accountSelectors';

/** The days of the week as the family's calendars have them. */
export function useWeekOrder(): readonly Weekday[] {
  const country = useSelector(getAccountCountry);
  return useMemo(() => getWeekOrder(country), [country]);
}
