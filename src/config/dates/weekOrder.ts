import { DAYS_OF_WEEK, WEEKDAY, type Weekday } from './weekTime';

// As the Unicode locale data has it; in all other countries the week begins on Monday.
const FIRST_DAYS: readonly (readonly [Weekday, countries: string])[] = [
  [
    WEEKDAY.Sunday,
    'AG AS BD BR BS BT BW BZ CA CO DM DO ET GT GU HK HN ID IL IN IS JM JP KE KH KR LA MH MM MO MT MX MZ NI NP PA PE PH PK PR PT PY SA SG SV TH TT TW UM US VE VI WS YE ZA ZW',
  ],
  [WEEKDAY.Saturday, 'AF BH DJ DZ EG IQ IR JO KW LY OM QA SD SY'],
  [WEEKDAY.Friday, 'MV'],
];

/** The days of the week in the order of a country's calendars. */
export function getWeekOrder(country: string): readonly Weekday[] {
  const first = FIRST_DAYS.find(([, countries]) => countries.split(' ').includes(country));
  const start = first?.[0] ?? WEEKDAY.Monday;
  return [...DAYS_OF_WEEK.slice(start), ...DAYS_OF_WEEK.slice(0, start)];
}
