/**
 * The milliseconds of a time as the service writes it: in UTC, unless it says otherwise. What is no
 * time gives `NaN`. The date module would weigh on the first screen.
 */
export function readServiceTime(text: string | null | undefined): number {
  const iso = (text ?? '').trim().replace(' ', 'T');
  // `Date.parse` finds a date in almost anything: "-1" is in the year 2001.
  if (!/^\d{4}-\d\d/.test(iso)) return Number.NaN;
  return Date.parse(/T[\d:.]+$/.test(iso) ? `${iso}Z` : iso);
}
