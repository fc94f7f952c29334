import { CACHE_TTL_3S } from '~/api/cache';
import { api } from '~/api/client';
import { APIError } from '~/api/errors';
import type { EmailBody, PasswordBody } from '~/api/payloads/account';
import type { AccountPayload } from '~/api/payloads/account';
import { whileOpen } from '~/platform/whileOpen';
import type { AppThunk } from '~/state/core/rootState';
import { lookAgain } from '~/state/core/saving/changeSurely';
import { mayHaveArrived } from '~/state/core/saving/createSurely';
import { isOnTop, mergeChanges, putOnTop } from '~/state/core/saving/mergeChanges';
import { showConfirmed } from '~/state/core/saving/readingThunks';
import { createSaving, type SaveOptions } from '~/state/core/saving/savingThunks';
import { showRefusal } from '~/state/navigation/toasts/refusalToastThunks';
import { AccountRecord } from './accountRecord';
import { getAccount, getAccountLocale } from './accountSelectors';
import {
  receiveAccount,
  receiveDatalessAccountUpdate,
  receiveModifiedAccount,
  requestModifyAccount,
  requestModifyAccountError,
} from './accountSlice';
import { applyLocale } from './localeThunks';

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

/** What the service has by now. The first change asks for it at once, so that it is there in time. */
function readAccount(isNew = false) {
  return api.me.withCache(CACHE_TTL_3S, { removeWhen: () => isNew }).get();
}

/** The service takes the account whole. What was changed elsewhere meanwhile stays. */
function putSettings(
  settings: AccountSettings,
  earlier: readonly AccountSettings[],
): AppThunk<Promise<AccountSettings>> {
  return async (_dispatch, getState) => {
    const known = getAccount(getState());
    // A change is not lost because the account can't be read.
    const answer = await whileOpen(readAccount()).catch(() => undefined);
    // Whoever has signed in meanwhile would get the name of the one before.
    if (getAccount(getState()).id !== known.id) throw new Error('The parent has signed out');
    const current = answer?.id === known.id ? AccountRecord.fromPayload(answer) : known;
    const merged = putOnTop(earlier, settings, readSettings(current));
    const account = AccountRecord.fromPayload({ ...current, ...merged });
    const hasChange = (saved: AccountPayload) =>
      saved.id === known.id &&
      isOnTop(earlier, settings, readSettings(AccountRecord.fromPayload(saved)));
    try {
      await api.account
        .put(null, AccountRecord.serialize(account))
        .catch(lookAgain(() => api.me.get(), hasChange));
    } finally {
      api.me.removeCache();
    }
    return merged;
  };
}

const accountSaving = createSaving<AccountSettings, number>({
  name: 'ACCOUNT',
  answer: 'account',
  read: (state, id) => {
    const account = getAccount(state);
    return id !== 0 && account.id === id ? readSettings(account) : undefined;
  },
  show: changeAccount,
  send: (settings, _id, earlier) => async (dispatch) => {
    dispatch(requestModifyAccount());
    try {
      const saved = await dispatch(putSettings(settings, earlier));
      dispatch(receiveModifiedAccount());
      // The app speaks another language only when it is chosen here, or at the next start.
      return (shown) => ({ ...mergeChanges(settings, shown, saved), locale: shown.locale });
    } catch (error) {
      dispatch(requestModifyAccountError());
      throw error;
    }
  },
  tellFailure: (error) => async (dispatch, getState) => {
    // After a refused language, the parent is told in the one before.
    await dispatch(applyLocale(getAccountLocale(getState())));
    await dispatch(showRefusal(error));
  },
});

/** Shows a change at once and saves it. A refusal takes it back and is told to the parent. */
export function updateAccount(
  change: Partial<AccountSettings>,
  options?: SaveOptions,
): AppThunk<Promise<void>> {
  return (dispatch, getState) => {
    const { id } = getAccount(getState());
    readAccount(!accountSaving.isSaving(getState(), id)).catch(() => undefined);
    return dispatch(accountSaving.save(id, (settings) => ({ ...settings, ...change }), options));
  };
}

/** Who sent a new password without hearing what became of it. */
let unansweredUid: string | null = null;

/**
 * Only the password that holds can be changed, also into itself. Where a new one ends every session,
 * the end of this one tells as much.
 */
function isPasswordOfAccount(password: string): Promise<boolean> {
  return api.password.put(null, { old_password: password, new_password: password }).then(
    () => true,
    (error: unknown) => APIError.isUnauthorizedAuthorization(error),
  );
}

export function updatePassword(body: PasswordBody): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { uid } = getAccount(getState());
    try {
      await api.password.put(null, body);
    } catch (error) {
      // The parent would be told to try again, and then that the old password is wrong.
      if (mayHaveArrived(error)) unansweredUid = uid;
      const isChanged = unansweredUid === uid && (await isPasswordOfAccount(body.new_password));
      if (!isChanged) throw error;
    }
    unansweredUid = null;
    dispatch(receiveDatalessAccountUpdate());
  };
}

export function updateAccountEmail(body: EmailBody): AppThunk<Promise<void>> {
  return async (dispatch) => {
    try {
      await api.email.put(null, body);
    } catch (error) {
      // Only the answer may have been lost: the parent would then sign in with the wrong address.
      const account = mayHaveArrived(error) ? await readAccount(true).catch(() => null) : null;
      if (account?.email !== body.new_email) throw error;
    }
    api.me.removeCache();
    dispatch(receiveDatalessAccountUpdate());
    dispatch(showConfirmed('account', changeAccount({ email: body.new_email })));
  };
}
