import { encodePanicAlertToken } from '~/config/panicToken';
import { tenant } from '~/config/tenant';
import { getAccount } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import type { EventRecord } from './eventRecord';
import { getEventTime } from './eventsSelectors';

const { panic_alert_url } = tenant.tenant.common.dashboard;

/** The page on the web that follows a child's alarm. */
export function buildPanicAlertUrl(
  profileId: string | number,
  event: EventRecord,
): AppThunk<string> {
  return (_dispatch, getState) => {
    const seconds = Math.floor(getEventTime(event) / 1000);
    const { tokenKey } = getAccount(getState());
    const token = encodePanicAlertToken(
      tokenKey,
      Number(profileId),
      Number(event.deviceId),
      seconds,
    );
    return `${panic_alert_url}${token}`;
  };
}
