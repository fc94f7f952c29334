import { api } from '~/api/client';
import type { EmailBody, PasswordBody } from '~/api/payloads/account';
import { identifyUser } from '~/observers/track';
import { setGaDefaultLabel } from '~/observers/webAnalytics';
import { debounceThunk } from '~/state/core/debounceThunks';
import { clearPrevState, getPrevAccount, updatePrevState } from '~/state/core/prevStateSlice';
import type { AppThunk } from '~/state/core/rootState';
import { sessionRefreshDenied } from '~/state/session/appSlice';
import { AccountRecord } from './accountRecord';
import { getAccount, getMasterAccountId, hasMasterAccount } from './accountSelectors';
import {
  receiveAccount,
  receiveDatalessAccountUpdate,
  receiveModifiedAccount,
  requestAccount,
  requestAccountError,
  requestModifyAccount,
  saveMasterAccountData,
  saveMultiparentFeatureFlag,
} from './accountSlice';
import { setApiAccount } from './apiAccount';

const TIMEOUT_ID_DELAYED_ACCOUNT = 'ACCOUNT';

/** This parent's access to another family was taken away. */
const NO_LONGER_INVITED = 'access_profile_zombie';

/** Loads who is signed in. Every later request is made in the name of this account. */
export function fetchAccount(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestAccount());
    try {
      const account = await api.me.get();
      if (account.account_status === NO_LONGER_INVITED) {
        dispatch(sessionRefreshDenied());
        throw new Error('This account has no longer access to the family');
      }
      setApiAccount(AccountRecord.fromPayload(account));
      identifyUser(account.uid);
      setGaDefaultLabel(account.id);
      dispatch(receiveAccount(account));
    } catch (error) {
      dispatch(requestAccountError());
      throw error;
    }
  };
}

/** Saves what `updateAccountLocally` shows already; on a failure, roll back. */
export function updateAccount(
  account: AccountRecord,
): AppThunk<Promise<ReturnType<typeof receiveModifiedAccount>>> {
  return async (dispatch) => {
    dispatch(requestModifyAccount());
    await api.account.put(null, AccountRecord.serialize(account));
    return dispatch(receiveModifiedAccount());
  };
}

export function updateAccountLocally(account: AccountRecord): AppThunk {
  return (dispatch, getState) => {
    dispatch(updatePrevState(getAccount(getState()), 'ACCOUNT'));
    dispatch(receiveAccount(account));
  };
}

/** Shows a change at once and saves the last one, when the parent has paused. */
export function delayedAccountUpdate(
  account: AccountRecord,
  delayMs: number,
): AppThunk<Promise<void>> {
  return debounceThunk({
    target: TIMEOUT_ID_DELAYED_ACCOUNT,
    start: updateAccountLocally,
    commit: updateAccount,
    args: [account],
    delayMs,
  });
}

export function rollbackAccountUpdate(): AppThunk {
  return (dispatch, getState) => {
    const earlier = getPrevAccount(getState());
    if (earlier) dispatch(receiveAccount(earlier));
    dispatch(clearPrevState('ACCOUNT'));
  };
}

export function updatePassword(body: PasswordBody): AppThunk<Promise<void>> {
  return async (dispatch) => {
    await api.password.put(null, body);
    dispatch(receiveDatalessAccountUpdate());
  };
}

export function updateAccountEmail(body: EmailBody): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    await api.email.put(null, body);
    dispatch(receiveDatalessAccountUpdate());
    dispatch(updatePrevState(getAccount(getState()), 'ACCOUNT'));
  };
}

/** Who invited this parent, when somebody did. */
export function fetchMasterAccountData(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const id = getMasterAccountId(getState());
    if (!hasMasterAccount(getState()) || id === null) return;
    const { name, email } = await api.otherAccount.get({ id });
    dispatch(saveMasterAccountData({ name, email }));
  };
}

export function fetchMultiparentFeatureFlag(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const { enabled } = await api.multiParentFeatureFlag.get();
    dispatch(saveMultiparentFeatureFlag(enabled));
  };
}
