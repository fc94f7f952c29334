/**
 * The milliseconds of a time as the service writes it: in UTC, unless it says otherwise. What is no
 * time gives `NaN`. The date module would weigh on the first screen.
 */
export function readServiceTime(text: string | null | undefined): number {
  const iso = (text ?? '').trim().replace(' ', 'T');
  return Date.parse(/T[\d:.]+$/.test(iso) ? `${iso}Z` : iso);
}
