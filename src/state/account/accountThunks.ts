/*
 * Loads the signed-in account and what depends on it, and puts the answers into the account state.
 * `fetchAccount` has to come first, because it tells the API client whose requests it makes and
 * fills in the inviter's ids that the other thunks read from the state. `fetchParentsOfFamily`
 * then picks at most one further request: the inviter's data for an invited parent, or the
 * multiparent flag for anyone else.
 */
import { api } from '~/api/client';
import { identifyUser } from '~/observers/track';
import { setGaDefaultLabel } from '~/observers/webAnalytics';
import type { AppDispatch, AppThunk } from '~/state/core/rootState';
import { readNewest } from '~/state/core/saving/readingThunks';
import { familyAccessLost } from '~/state/session/appSlice';
import { AccountRecord } from './accountRecord';
import {
  getMasterAccountId,
  getMasterAccountName,
  hasMasterAccount,
  isMultiparentFeatureEnabled,
} from './accountSelectors';
import {
  receiveAccount,
  requestAccount,
  requestAccountError,
  saveMasterAccountData,
  saveMultiparentFeatureFlag,
} from './accountSlice';
import { keepAccount, setApiAccount } from './apiAccount';

/** This parent's access to another family was taken away. */
const NO_LONGER_INVITED = 'access_profile_zombie';

/**
 * Returns the `receiveAccount` action instead of dispatching it, and leaves that to the caller.
 */
async function askForAccount(dispatch: AppDispatch) {
  const account = await api.me.get();
  // Checked before the client, the storage and the trackers learn of the account, so none of them
  // takes over one that lost its access. The error ends up in the catch of `fetchAccount`.
  if (account.account_status === NO_LONGER_INVITED) {
    dispatch(familyAccessLost());
    throw new Error('This account has no longer access to the family');
  }
  const record = AccountRecord.fromPayload(account);
  // The client is set before the action goes back, so requests made in response to the new state
  // already carry the right account.
  setApiAccount(record);
  keepAccount(record);
  identifyUser(account.uid);
  setGaDefaultLabel(account.id);
  return receiveAccount(account);
}

/** Loads who is signed in. Every later request is made in the name of this account. */
export function fetchAccount(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestAccount());
    try {
      await dispatch(readNewest('account', () => askForAccount(dispatch)));
    } catch (error) {
      // No `receiveAccount` follows a failure, so the loading flag is lowered here. The error is
      // thrown on for the caller to handle.
      dispatch(requestAccountError());
      throw error;
    }
  };
}

/** Who invited this parent, when somebody did. */
export function fetchMasterAccountData(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const id = getMasterAccountId(getState());
    // The selector looks at the uid but the request needs the id, so both must be there; otherwise
    // nothing is asked and the state stays as it is.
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

/** What isn't known yet of who invited this parent, or of whether they may invite another. */
export function fetchParentsOfFamily(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const state = getState();
    // An invited parent whose inviter has a name or email costs no request. A flag that came back
    // false is asked for again on the next call, since false also stands for unknown.
    if (hasMasterAccount(state)) {
      if (getMasterAccountName(state) === null) await dispatch(fetchMasterAccountData());
    } else if (!isMultiparentFeatureEnabled(state)) {
      await dispatch(fetchMultiparentFeatureFlag());
    }
  };
}
