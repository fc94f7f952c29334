import { serviceNow } from '~/config/dates/serviceClock';
import { zeroPad } from '~/config/text/texts';

/** Today on this device, as in 2026-01-31. The date module would weigh on the first screen. */
export function getLocalDate(now = new Date(serviceNow())): string {
  const month = zeroPad(now.getMonth() + 1, 2);
  return `${now.getFullYear()}-${month}-${zeroPad(now.getDate(), 2)}`;
}
