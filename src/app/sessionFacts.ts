import type { SessionFacts } from '~/observers/sessionFacts';
import { getAccount } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { getDrawerHistory } from '~/state/navigation/drawerSlice';
import { getCurrentLocation } from '~/state/navigation/routingSelectors';

/** What reports and events say about the session. */
export function readSessionFacts(state: RootState): SessionFacts {
  const { uid, masterAccountId, masterAccountUid, schoolLinkedStatus } = getAccount(state);
  const { pathname, query } = getCurrentLocation(state);
  return {
    accountUid: uid,
    masterAccountId,
    masterAccountUid,
    schoolLinkedStatus,
    pathname,
    query,
    drawer: getDrawerHistory(state).at(-1)?.drawer ?? null,
  };
}
