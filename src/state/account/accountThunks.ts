import { api } from '~/api/client';
import type { EmailBody, PasswordBody } from '~/api/payloads/account';
import { identifyUser } from '~/observers/track';
import { setGaDefaultLabel } from '~/observers/webAnalytics';
import type { AppThunk } from '~/state/core/rootState';
import { createSaving, type SaveOptions } from '~/state/core/savingThunks';
import { sessionRefreshDenied } from '~/state/session/appSlice';
import { AccountRecord } from './accountRecord';
import {
  getAccount,
  getAccountLocale,
  getMasterAccountId,
  hasMasterAccount,
} from './accountSelectors';
import {
  receiveAccount,
  receiveDatalessAccountUpdate,
  receiveModifiedAccount,
  requestAccount,
  requestAccountError,
  requestModifyAccount,
  requestModifyAccountError,
  saveMasterAccountData,
  saveMultiparentFeatureFlag,
} from './accountSlice';
import { showAccountUpdateError } from './accountToastThunks';
import { setApiAccount } from './apiAccount';
import { applyLocale } from './localeThunks';

/** This parent's access to another family was taken away. */
const NO_LONGER_INVITED = 'access_profile_zombie';

/** What a parent changes. The rest comes from the service alone. */
type AccountSettings = Pick<
  AccountRecord,
  | 'name'
  | 'surname'
  | 'locale'
  | 'timezone'
  | 'country'
  | 'telephone'
  | 'isDailyReport'
  | 'isWeeklyReport'
>;

function readSettings(account: AccountRecord): AccountSettings {
  const { name, surname, locale, timezone, country, telephone } = account;
  const { isDailyReport, isWeeklyReport } = account;
  return {
    name,
    surname,
    locale,
    timezone,
    country,
    telephone,
    isDailyReport,
    isWeeklyReport,
  };
}

function changeAccount(change: Partial<AccountRecord>): AppThunk {
  return (dispatch, getState) =>
    void dispatch(receiveAccount({ ...getAccount(getState()), ...change }));
}

const accountSaving = createSaving<AccountSettings, number>({
  name: 'ACCOUNT',
  read: (state, id) => {
    const account = getAccount(state);
    return id !== 0 && account.id === id ? readSettings(account) : undefined;
  },
  show: changeAccount,
  send: () => async (dispatch, getState) => {
    dispatch(requestModifyAccount());
    try {
      await api.account.put(null, AccountRecord.serialize(getAccount(getState())));
      dispatch(receiveModifiedAccount());
    } catch (error) {
      dispatch(requestModifyAccountError());
      throw error;
    }
  },
  tellFailure: (error) => async (dispatch, getState) => {
    // After a refused language, the parent is told in the one before.
    await dispatch(applyLocale(getAccountLocale(getState())));
    await dispatch(showAccountUpdateError(error));
  },
});

/** Loads who is signed in. Every later request is made in the name of this account. */
export function fetchAccount(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestAccount());
    const keepChanges = accountSaving.startReading();
    try {
      const account = await api.me.get();
      if (account.account_status === NO_LONGER_INVITED) {
        dispatch(sessionRefreshDenied());
        throw new Error('This account has no longer access to the family');
      }
      setApiAccount(AccountRecord.fromPayload(account));
      identifyUser(account.uid);
      setGaDefaultLabel(account.id);
      dispatch(keepChanges(receiveAccount(account)));
    } catch (error) {
      dispatch(requestAccountError());
      throw error;
    }
  };
}

/** Shows a change at once and saves it. A refusal takes it back and is told to the parent. */
export function updateAccount(
  change: Partial<AccountSettings>,
  options?: SaveOptions,
): AppThunk<Promise<void>> {
  return (dispatch, getState) =>
    dispatch(
      accountSaving.save(
        getAccount(getState()).id,
        (settings) => ({ ...settings, ...change }),
        options,
      ),
    );
}

export function updatePassword(body: PasswordBody): AppThunk<Promise<void>> {
  return async (dispatch) => {
    await api.password.put(null, body);
    dispatch(receiveDatalessAccountUpdate());
  };
}

export function updateAccountEmail(body: EmailBody): AppThunk<Promise<void>> {
  return async (dispatch) => {
    await api.email.put(null, body);
    dispatch(receiveDatalessAccountUpdate());
    dispatch(changeAccount({ email: body.new_email }));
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
