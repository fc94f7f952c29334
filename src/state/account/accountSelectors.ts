/*
 * Reads the account branch of the store for screens and thunks. Two small factories turn a field
 * name into a selector, one over the account record and one over its options, and the handwritten
 * functions add a default, a comparison or a choice between two sources. The selectors are plain
 * reads without a cache, and they change nothing. Several build on one another, so a change to how
 * the country or the inviter's uid is read reaches the functions that judge by it.
 */
import type { AccountOptionsRecord } from '~/state/account/options/accountOptionsRecord';
import type { RootState } from '~/state/core/rootState';
import type { AccountRecord } from './accountRecord';

export function getAccount(state: RootState): AccountRecord {
  return state.account.item;
}

/**
 * The type parameter ties the result to the field: `accountField('id')` gives a selector typed as
 * `AccountRecord['id']`, and a name that the record lacks doesn't compile.
 */
function accountField<Field extends keyof AccountRecord>(field: Field) {
  return (state: RootState): AccountRecord[Field] => getAccount(state)[field];
}

/**
 * Options lie beside the account record in the state, not inside it, so this reads
 * `state.account.options` and can't go through `getAccount`.
 */
function accountOption<Option extends keyof AccountOptionsRecord>(option: Option) {
  return (state: RootState): AccountOptionsRecord[Option] => state.account.options[option];
}

export const getAccountId = accountField('id');
export const getAccountUid = accountField('uid');
export const getAccountEmail = accountField('email');
export const getAccountFullname = accountField('fullname');
export const getAccountCountry = accountField('country');
export const getAccountCreated = accountField('created');
export const getSchoolLinkedStatus = accountField('schoolLinkedStatus');
export const isRoutinesEnabledForAccount = accountField('routines');
export const isTwoFactorAuthEnabled = accountField('twoFactorAuthEnabled');
export const getTwoFactorAuthEnabledAt = accountField('twoFactorAuthEnabledAt');
export const getAccountRecoveryEnabledAt = accountField('accountRecoveryEnabledAt');
export const isAccountValidated = accountField('validated');
export const isTelephoneValidated = accountField('telephoneValidated');
export const getMasterAccountId = accountField('masterAccountId');
export const getMasterAccountUid = accountField('masterAccountUid');
/** An empty zone, before the account has loaded, reads as UTC in the date functions. */
export const getAccountTimezone = accountField('timezone');

/**
 * `??` steps in for null and undefined alone; a locale that is an empty string is returned as it
 * is.
 */
export function getAccountLocale(state: RootState): string {
  return getAccount(state).locale ?? 'en';
}

/**
 * Any country other than exactly 'US' gets the 24-hour clock, and so does a country that isn't
 * known yet.
 */
export function isMilitaryTimeFormat(state: RootState): boolean {
  return getAccountCountry(state) !== 'US';
}

/**
 * Country codes in capitals, for the United States, Liberia and Myanmar. The comparison is exact,
 * so 'us' would count as metric.
 */
const COUNTRIES_WITH_FEET: readonly string[] = ['US', 'LR', 'MM'];

export function isUsingFeet(state: RootState): boolean {
  return COUNTRIES_WITH_FEET.includes(getAccountCountry(state));
}

/** Whether this parent was invited into the family of another one. */
export function hasMasterAccount(state: RootState): boolean {
  // Goes by the uid, where null and an empty text both count as no inviter. The id is a separate
  // field, which `fetchMasterAccountData` checks for itself.
  return Boolean(getMasterAccountUid(state));
}

export function isFetchingAccount(state: RootState): boolean {
  return state.account.isFetching;
}

export function isNewAccount(state: RootState): boolean {
  return state.account.isNewAccount;
}

/** Who invited this parent, by the address where there is no name. */
export function getMasterAccountName(state: RootState): string | null {
  // `||` lets an empty name fall through to the email, which `??` would not. With both null the
  // result is null, and `fetchParentsOfFamily` takes that as the sign that the inviter hasn't been
  // loaded.
  const { name, email } = state.account.masterAccountData;
  return name || email;
}

export const getAccountOptionFlags = accountOption('flags');
export const isFamilyLocatorVisited = accountOption('family_locator_visited');
export const getRatingPopupLastDate = accountOption('rating_popup_last_date');
export const isAdditionalParentWelcomeModalViewed = accountOption(
  'additional_parent_welcome_modal_viewed',
);
export const isMultiparentFeatureFlagEnabledInOptions = accountOption(
  'multiparent_feature_flag_enabled',
);
export const isDelegationRulesModalDismissed = accountOption('delegation_rules_modal_dismissed');
export const isAdditionalParentDelegationRulesModalDismissed = accountOption(
  'additional_parent_delegation_rules_modal_dismissed',
);
export const isGamesAndAppsTopBarDismissed = accountOption('games_and_apps_top_bar_dismissed');
export const isAdditionalParentGamesAndAppsTopBarDismissed = accountOption(
  'additional_parent_games_and_apps_top_bar_dismissed',
);

export function isMultiparentFeatureFlagEnabled(state: RootState): boolean {
  return state.account.multiparentFeatureFlagEnabled;
}

/**
 * Either source is enough: the flag fetched on its own or the one among the saved options. A false
 * in one doesn't overrule a true in the other.
 */
export function isMultiparentFeatureEnabled(state: RootState): boolean {
  return isMultiparentFeatureFlagEnabled(state) || isMultiparentFeatureFlagEnabledInOptions(state);
}
