/*
 * Defines the account branch of the store, the actions that change it and the reducer that applies
 * them. A load or a change starts with a request action that raises a flag, and the matching error
 * or receive action lowers it again, so whoever dispatches the first must see to the second. The
 * account record, its options and the inviter's data are separate parts, and replacing one leaves
 * the others alone. Every case returns a new state object or leaves that to a helper, and the
 * actions themselves send nothing to the service.
 */
import { createAction } from '@reduxjs/toolkit';
import {
  AccountOptionsRecord,
  getFlagOptions,
  readAccountOptions,
  type AccountOptionValues,
} from '~/state/account/options/accountOptionsRecord';
import { caseReducersOf } from '~/state/core/caseReducers';
import { createReducer } from '~/state/core/createReducer';
import { AccountRecord } from './accountRecord';

/**
 * Both fields are null until `saveMasterAccountData` arrives, which `getMasterAccountName` passes
 * on as null.
 */
interface MasterAccountData {
  readonly name: string | null;
  readonly email: string | null;
}

export interface AccountState {
  readonly item: AccountRecord;
  /** The account or its options are loading. */
  readonly isFetching: boolean;
  /**
   * True from `requestModifyAccount` until the change is received, answered without data, or
   * refused.
   */
  readonly isUpdating: boolean;
  /** The account was made in this launch. */
  readonly isNewAccount: boolean;
  /**
   * Kept apart from `item`, so a newly received account doesn't wipe the options.
   */
  readonly options: AccountOptionsRecord;
  /** Who invited this parent, when somebody did. */
  readonly masterAccountData: MasterAccountData;
  /**
   * Starts as false, so false means either that the service said no or that nobody has asked yet.
   */
  readonly multiparentFeatureFlagEnabled: boolean;
}

export const requestAccount = createAction('REQUEST_ACCOUNT');
export const requestAccountError = createAction('REQUEST_ACCOUNT_ERROR');
/** Takes the account as the service sends it, or a record of it. */
export const receiveAccount = createAction('RECEIVE_ACCOUNT', (account: object) => ({
  payload: AccountRecord.fromPayload(account),
}));
export const requestModifyAccount = createAction('REQUEST_MODIFY_ACCOUNT');
export const requestModifyAccountError = createAction('REQUEST_MODIFY_ACCOUNT_ERROR');
/**
 * Carries no account, and the reducer leaves `item` as it was: it ends the update and also lowers
 * `isFetching`. New values reach the state through `receiveAccount`.
 */
export const receiveModifiedAccount = createAction('RECEIVE_MODIFIED_ACCOUNT');
/**
 * Unlike `receiveModifiedAccount`, this lowers `isUpdating` alone and leaves a load that is under
 * way marked as such.
 */
export const receiveDatalessAccountUpdate = createAction('RECEIVE_DATALESS_ACCOUNT_UPDATE');
/**
 * No case in this reducer sets the mark back to false.
 */
export const setIsNewAccount = createAction('SET_IS_NEW_ACCOUNT');
export const requestAccountOptions = createAction('REQUEST_ACCOUNT_OPTIONS');
export const requestAccountOptionsError = createAction('REQUEST_ACCOUNT_OPTIONS_ERROR');
/**
 * The payload holds option values rather than a finished record. The reducer hands them to
 * `readAccountOptions` together with the current options.
 */
export const receiveAccountOptions = createAction<AccountOptionValues>('RECEIVE_ACCOUNT_OPTIONS');
/**
 * Touches nothing but `flags`: the payload goes through `getFlagOptions` first, and the result is
 * laid over the flags already there.
 */
export const updateAccountOptionsFlags = createAction<AccountOptionValues>(
  'UPDATE_ACCOUNT_OPTIONS_FLAGS',
);
// The blank belongs to the type.
export const familyLocatorVisited = createAction('SET_FAMILY_LOCATOR_AS_VISITED ');
export const setRatingPopupLastDate = createAction<string>('SET_RATING_POPUP_LAST_DATE');
export const setAdditionalParentWelcomeModalViewed = createAction<boolean>(
  'SET_ADDITIONAL_PARENT_WELCOME_MODAL_VIEWED',
);
/**
 * Has no payload, since viewing can't be undone by it: the reducer sets the dismissed option to
 * true, and a second dispatch changes nothing more.
 */
export const delegationRulesModalViewed = createAction('SET_DELEGATION_RULES_MODAL_VIEWED');
export const additionalParentDelegationRulesModalViewed = createAction(
  'SET_ADDITIONAL_PARENT_DELEGATION_RULES_MODAL_VIEWED',
);
export const gamesAndAppsTopBarViewed = createAction('SET_GAMES_AND_APPS_TOP_BAR_VIEWED');
export const additionalParentGamesAndAppsTopBarViewed = createAction(
  'SET_ADDITIONAL_PARENT_GAMES_AND_APPS_TOP_BAR',
);
export const saveMasterAccountData = createAction<MasterAccountData>('SAVE_MASTER_ACCOUNT_DATA');
export const saveMultiparentFeatureFlag = createAction<boolean>('SAVE_MULTIPARENT_FEATURE_FLAG');

/**
 * The blank records let selectors read fields and options before anything has loaded, without a
 * null check on the record itself.
 */
const defaultState: AccountState = {
  item: AccountRecord.create(),
  isFetching: false,
  isUpdating: false,
  isNewAccount: false,
  options: AccountOptionsRecord.create(),
  masterAccountData: { name: null, email: null },
  multiparentFeatureFlagEnabled: false,
};

/**
 * `assign` makes a case that sets fixed fields, while `keepIn` makes one that stores the payload
 * under a key, with fixed fields beside it if given.
 */
const { assign, keepIn } = caseReducersOf<AccountState>();

/**
 * Copies both levels, the state and its options, so that neither old object is changed and the
 * other options stay. With a fixed patch the returned function serves as the case itself; a case
 * that needs the payload builds its patch first and then calls the function with the state.
 */
function changeOptions(patch: Partial<AccountOptionsRecord>) {
  return (state: AccountState): AccountState => ({
    ...state,
    options: { ...state.options, ...patch },
  });
}

/**
 * `isFetching` is one boolean for both the account and its options, not a count of requests. In
 * the merge of flags the new ones are spread last and win: `{ a: 'true', b: 'true' }` with `{ b:
 * 'control' }` becomes `{ a: 'true', b: 'control' }`.
 */
export const accountReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestAccount, assign({ isFetching: true }))
    .addCase(requestAccountError, assign({ isFetching: false }))
    .addCase(receiveAccount, keepIn('item', { isFetching: false }))
    .addCase(requestModifyAccount, assign({ isUpdating: true }))
    .addCase(requestModifyAccountError, assign({ isUpdating: false }))
    .addCase(receiveModifiedAccount, assign({ isUpdating: false, isFetching: false }))
    .addCase(receiveDatalessAccountUpdate, assign({ isUpdating: false }))
    .addCase(setIsNewAccount, assign({ isNewAccount: true }))
    .addCase(requestAccountOptions, assign({ isFetching: true }))
    .addCase(requestAccountOptionsError, assign({ isFetching: false }))
    .addCase(receiveAccountOptions, (state, { payload }) => ({
      ...state,
      isFetching: false,
      options: readAccountOptions(payload, state.options),
    }))
    .addCase(updateAccountOptionsFlags, (state, { payload }) =>
      changeOptions({ flags: { ...state.options.flags, ...getFlagOptions(payload) } })(state),
    )
    .addCase(familyLocatorVisited, changeOptions({ family_locator_visited: true }))
    .addCase(setRatingPopupLastDate, (state, { payload }) =>
      changeOptions({ rating_popup_last_date: payload })(state),
    )
    .addCase(setAdditionalParentWelcomeModalViewed, (state, { payload }) =>
      changeOptions({ additional_parent_welcome_modal_viewed: payload })(state),
    )
    .addCase(delegationRulesModalViewed, changeOptions({ delegation_rules_modal_dismissed: true }))
    .addCase(
      additionalParentDelegationRulesModalViewed,
      changeOptions({ additional_parent_delegation_rules_modal_dismissed: true }),
    )
    .addCase(gamesAndAppsTopBarViewed, changeOptions({ games_and_apps_top_bar_dismissed: true }))
    .addCase(
      additionalParentGamesAndAppsTopBarViewed,
      changeOptions({ additional_parent_games_and_apps_top_bar_dismissed: true }),
    )
    .addCase(saveMasterAccountData, keepIn('masterAccountData'))
    .addCase(saveMultiparentFeatureFlag, keepIn('multiparentFeatureFlagEnabled'));
});
