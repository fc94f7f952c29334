/*
 * Exercises the account state through a test store that answers listed routes and records the
 * requests made. The cases follow one account from reading its payload, through loading it for an
 * invited parent, to saving changes, and end with the shared options. The saving cases put an
 * account in place with receiveAccount first and then dispatch updates, checking both the state
 * and what was sent. Several hold an answer back on purpose, so the order of their dispatches and
 * awaits is part of what they prove.
 */
import { describe, expect, it } from 'vitest';
import { APIError } from '~/api/errors';
import { json } from '~/api/testService';
import {
  dismissGamesAndAppsTopBar,
  fetchAccountOptions,
  setFamilyLocatorAsVisited,
} from '~/state/account/options/accountOptionsThunks';
import { updateSharedAccountOption } from '~/state/account/options/saveSharedOptionThunks';
import { getSharedAccountOption } from '~/state/account/options/sharedOptionsSlice';
import { fetchSharedAccountOptions } from '~/state/account/options/sharedOptionsThunks';
import { clearState } from '~/state/core/clearState';
import { createTestStore } from '~/state/core/testStore';
import { logout } from '~/state/session/logoutThunks';
import { AccountRecord } from './accountRecord';
import {
  getAccount,
  getAccountOptionFlags,
  isAdditionalParentGamesAndAppsTopBarDismissed,
  isFetchingAccount,
  isGamesAndAppsTopBarDismissed,
} from './accountSelectors';
import { receiveAccount } from './accountSlice';
import { fetchAccount, fetchMasterAccountData } from './accountThunks';
import { updateAccount, updateAccountEmail } from './saveAccountThunks';

/**
 * The fullname differs from name and surname, and the two validated flags disagree, so the record
 * test can tell which of them is used.
 */
const parent = {
  id: 7,
  uid: 'own',
  name: 'Marta',
  surname: 'Sol',
  fullname: 'somebody else',
  locale: 'es',
  token_key: { key: 'k', init_vector: 'iv' },
  validated: true,
  email_auth_validated: false,
};
/**
 * A master_account_id of 3 makes this an additional parent: own options live under account 7,
 * those of the family under account 3.
 */
const invited = { ...parent, master_account_id: 3, master_account_uid: 'main' };

describe('the account record', () => {
  it('reads an answer, and comes back whole from a body of its own', () => {
    const account = AccountRecord.fromPayload(parent);
    // The computed 'Marta Sol' replaces the fullname that was sent, and email_auth_validated:
    // false outweighs validated: true. The missing twoFactorAuthEnabledAt becomes null, not
    // undefined.
    expect(account).toMatchObject({
      fullname: 'Marta Sol',
      validated: false,
      twoFactorAuthEnabledAt: null,
      tokenKey: { key: 'k', initVector: 'iv' },
    });
    // Without email_auth_validated the plain validated flag decides.
    expect(AccountRecord.fromPayload({ validated: true }).validated).toBe(true);
    // Serializing and reading again must lose nothing, since a change sends the whole account as
    // its body.
    expect(AccountRecord.fromPayload(AccountRecord.serialize(account))).toEqual(account);
  });
});

describe('loading the account', () => {
  it('asks for the family of whoever invited this parent from then on', async () => {
    const { store, callsMade } = createTestStore({
      'GET v1/accounts/me': invited,
      'GET v1/accounts/3/options': [
        { key: 'games_and_apps_top_bar_dismissed', value: 'false' },
        { key: 'family_locator_visited', value: 'TRUE' },
        { key: 'par_feat_flag_a', value: 'true' },
      ],
      'GET v1/accounts/7/options': [{ key: 'games_and_apps_top_bar_dismissed', value: 'true' }],
      'GET v1/accounts/3': { name: 'Iker', email: 'iker@example.com' },
      'POST v1/accounts/7/options': {},
      'POST v1/accounts/3/options': {},
    });
    // The account has to come first: its answer holds the id 3 that the later requests put in
    // their paths.
    await store.dispatch(fetchAccount());
    await store.dispatch(fetchAccountOptions());
    await store.dispatch(fetchMasterAccountData());
    await store.dispatch(setFamilyLocatorAsVisited());
    await store.dispatch(setFamilyLocatorAsVisited());
    await store.dispatch(dismissGamesAndAppsTopBar());

    const state = store.getState();
    expect(state.account.masterAccountData.name).toBe('Iker');
    // This option is in neither answer, and a missing one reads as false.
    expect(state.account.options.rules_wizard_modal_closed).toBe(false);
    expect(isGamesAndAppsTopBarDismissed(state)).toBe(true);
    expect(isAdditionalParentGamesAndAppsTopBarDismissed(state)).toBe(true);
    // The comparison is exact: only the feature flag is handed out, without the other options, and
    // its value stays the string 'true'.
    expect(getAccountOptionFlags(state)).toEqual({ par_feat_flag_a: 'true' });
    // Only the end of the log is compared: the write to family account 3 comes directly before the
    // one to the parent's own account 7.
    expect(callsMade().slice(-2)).toEqual([
      'POST v1/accounts/3/options',
      'POST v1/accounts/7/options',
    ]);
  });

  it('never takes over an account that has lost its access, and ends loading', async () => {
    const { store } = createTestStore({
      'GET v1/accounts/me': { ...parent, account_status: 'access_profile_zombie' },
    });
    // The request itself succeeds; it is the account_status in the answer that makes the thunk
    // reject. The id stays at its default of 0.
    await expect(store.dispatch(fetchAccount())).rejects.toBeInstanceOf(Error);
    expect(getAccount(store.getState()).id).toBe(0);
    expect(isFetchingAccount(store.getState())).toBe(false);
    // No options route is answered here, so this load fails as well, and the loading flag must
    // come down again after that failure too.
    await expect(store.dispatch(fetchAccountOptions())).rejects.toBeInstanceOf(APIError);
    expect(isFetchingAccount(store.getState())).toBe(false);
  });
});

describe('a change of the account', () => {
  const PUT = 'PUT v1/accounts/7';

  it('shows at once and goes out whole, together with the one before it', async () => {
    const { store, asked } = createTestStore({ [PUT]: {} });
    store.dispatch(receiveAccount(parent));
    // Not awaited: the save is still waiting out its delay when the next change arrives, which has
    // no delay and takes this one along.
    const switched = store.dispatch(updateAccount({ isDailyReport: true }, { delayMs: 1000 }));
    const saved = store.dispatch(updateAccount({ name: 'Ana' }));
    // Read before anything is awaited, so both changes must be in the state as soon as they are
    // dispatched.
    expect(getAccount(store.getState())).toMatchObject({
      fullname: 'Ana Sol',
      isDailyReport: true,
    });
    await Promise.all([switched, saved]);
    // The array must match in length too, so two changes give exactly one PUT. The token_key goes
    // along although neither change touched it.
    expect(asked.filter(({ call }) => call === PUT)).toMatchObject([
      { body: { name: 'Ana', is_daily_report: true, token_key: parent.token_key } },
    ]);
  });

  it('takes back nothing that was changed in another window meanwhile', async () => {
    const { store, asked } = createTestStore({
      [PUT]: {},
      'GET v1/accounts/me': { ...parent, surname: 'Berg' },
    });
    store.dispatch(receiveAccount(parent));
    // The account is read anew before it is written, and the change is laid over that answer:
    // surname 'Berg' replaces the older 'Sol' in the body as well as in the state.
    await store.dispatch(updateAccount({ isDailyReport: true }));
    expect(asked.at(-1)?.body).toMatchObject({ surname: 'Berg', is_daily_report: true });
    expect(getAccount(store.getState())).toMatchObject({
      fullname: 'Marta Berg',
      isDailyReport: true,
    });
  });

  it('still goes out when the parent signs out at once', async () => {
    const { store, callsMade } = createTestStore({ [PUT]: {} });
    store.dispatch(receiveAccount(parent));
    // With a second of delay left the PUT can't have gone out yet; logout has to send what is
    // waiting before the account is cleared.
    void store.dispatch(updateAccount({ isDailyReport: true }, { delayMs: 1000 }));
    await store.dispatch(logout());
    expect(callsMade()).toContain(PUT);
    expect(getAccount(store.getState()).id).toBe(0);
  });

  it('never reaches the account of another parent who has signed in meanwhile', async () => {
    // Collects the resolvers of the account requests, so that the test decides when the answer
    // arrives.
    const answers: ((response: Response) => void)[] = [];
    const { store, callsMade } = createTestStore({
      [PUT]: {},
      'GET v1/accounts/me': () => new Promise((resolve) => answers.push(resolve)),
    });
    store.dispatch(receiveAccount(parent));
    const saved = store.dispatch(updateAccount({ name: 'Ana' }));
    // Waits until the save has asked for the fresh account. Without this, answers[0] could be
    // undefined, the optional call would do nothing, and the save would never get its answer.
    await expect.poll(() => answers.length).toBe(1);
    store.dispatch(clearState({}));
    store.dispatch(receiveAccount({ ...parent, id: 8, name: 'Iker' }));
    // The answer for account 7 arrives while account 8 is signed in: the save must reject without
    // a PUT and leave 'Iker Sol' as it is.
    answers[0]?.(json(parent));
    await expect(saved).rejects.toThrow();
    expect(callsMade()).not.toContain(PUT);
    expect(getAccount(store.getState()).fullname).toBe('Iker Sol');
  });

  it('is taken back when the service refuses it, but not an e-mail address changed meanwhile', async () => {
    // Does nothing until the PUT handler has run and put the real resolver here, so it may be
    // called only once that request is open.
    let refuse = (): void => {};
    const { store } = createTestStore({
      [PUT]: () => new Promise((resolve) => (refuse = () => resolve(json({}, 400)))),
      'PUT v1/accounts/7/email': {},
      'GET v1/accounts/me': { ...parent, email: 'new@example.com', devices_count: 4 },
    });
    store.dispatch(receiveAccount(parent));
    const saved = store.dispatch(updateAccount({ country: 'FR' }));
    await store.dispatch(updateAccountEmail({ password: 'p', new_email: 'new@example.com' }));
    await store.dispatch(fetchAccount());
    // The fetched account has no country, yet 'FR' stays: a change still on its way is laid over
    // what is loaded.
    expect(getAccount(store.getState()).country).toBe('FR');
    refuse();
    await expect(saved).rejects.toBeInstanceOf(APIError);
    // Only the refused country falls back, to its empty default; the new address and the 4 devices
    // came from elsewhere and remain.
    expect(getAccount(store.getState())).toEqual(
      AccountRecord.fromPayload({ ...parent, email: 'new@example.com', devices_count: 4 }),
    );
    expect(store.getState().account.isUpdating).toBe(false);
  });
});

it('keeps shared options as the service says they are stored', async () => {
  const path = 'v2/accounts/own/shared-options';
  const { store, asked } = createTestStore({
    [`GET ${path}`]: [{ key: 'show_parents_home_map', value: 'false' }],
    [`PUT ${path}/some_option`]: { key: 'some_option', value: '{"seen_at":5}' },
  });
  await store.dispatch(fetchSharedAccountOptions());
  await store.dispatch(updateSharedAccountOption('someOption', 1));
  // This PUT has no answer and fails, but the thunk still resolves: the failure shows only as
  // status 'error', and the option reads false again.
  await store.dispatch(updateSharedAccountOption('showParentsHomeMap', true));

  const option = (key: string) => getSharedAccountOption(store.getState(), key);
  // someOption holds what the service answered, parsed from JSON with its inner key unchanged, not
  // the 1 that was sent. 'constructor' gives null, so names inherited from Object.prototype don't
  // pass for options.
  expect([option('showParentsHomeMap'), option('someOption'), option('constructor')]).toEqual([
    false,
    { seen_at: 5 },
    null,
  ]);
  expect(store.getState().sharedAccountOptions.status).toBe('error');
  // Index 0 is the GET. The value travels as a JSON string, so the number 1 goes out as '1'.
  expect(asked[1]?.body).toEqual({ value: '1' });
});
