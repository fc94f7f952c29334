/*
 * Reads the options that the service remembers for a parent and writes back the ones that say
 * something was visited or dismissed. Reading merges up to two answers into one map, which goes to
 * the account's reducer. Each write posts the text 'true' first and changes the store only after
 * the service has accepted it. Reads and confirmed writes share the name 'accountOptions', which
 * ties them together in the saving helpers.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { api } from '~/api/client';
import { hasMasterAccount, isFamilyLocatorVisited } from '~/state/account/accountSelectors';
import {
  additionalParentDelegationRulesModalViewed,
  additionalParentGamesAndAppsTopBarViewed,
  delegationRulesModalViewed,
  familyLocatorVisited,
  gamesAndAppsTopBarViewed,
  receiveAccountOptions,
  requestAccountOptions,
  requestAccountOptionsError,
} from '~/state/account/accountSlice';
import type { AppThunk } from '~/state/core/rootState';
import { readNewest, showConfirmed } from '~/state/core/saving/readingThunks';

/** Loads what the service remembers for the family and, over it, for this parent alone. */
export function fetchAccountOptions(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Returns the action and doesn't dispatch it, which leaves it to readNewest whether and when
    // the answer reaches the store.
    const ask = async () => {
      const answers = await Promise.all([
        api.options.get(),
        hasMasterAccount(getState()) ? api.guestAccountOptions.get() : [],
      ]);
      // For a key that comes twice the later entry wins. If the family has 'false' and this
      // parent's own answer has 'true', the result is 'true', so the order of the two requests
      // above matters.
      const options = Object.fromEntries(answers.flat().map(({ key, value }) => [key, value]));
      return receiveAccountOptions(options);
    };
    dispatch(requestAccountOptions());
    try {
      await dispatch(readNewest('accountOptions', ask));
    } catch (error) {
      // Marks the failure in the store and passes the error on, so a caller has to handle the
      // rejection.
      dispatch(requestAccountOptionsError());
      throw error;
    }
  };
}

export function setFamilyLocatorAsVisited(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Spares the request once the store knows of a visit; a repeated call resolves without doing
    // anything.
    if (isFamilyLocatorVisited(getState())) return;
    await api.options.post({ family_locator_visited: 'true' });
    dispatch(showConfirmed('accountOptions', familyLocatorVisited()));
  };
}

interface Dismissal {
  readonly option: string;
  readonly dismissed: () => UnknownAction;
}

/** Remembers for this parent, and for no other one of the family, that something was dismissed. */
function dismissForThisParent(
  mainParent: Dismissal,
  additionalParent: Dismissal,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Chosen when the thunk runs, not when it is created, so the account in the store at that
    // moment decides.
    const { option, dismissed } = hasMasterAccount(getState()) ? additionalParent : mainParent;
    // A failed post rejects here, before the store changes, so what was dismissed doesn't count as
    // such in the store.
    await api.guestAccountOptions.post({ [option]: 'true' });
    dispatch(showConfirmed('accountOptions', dismissed()));
  };
}

export function dismissDelegationRulesModal(): AppThunk<Promise<void>> {
  return dismissForThisParent(
    { option: 'delegation_rules_modal_dismissed', dismissed: delegationRulesModalViewed },
    {
      option: 'additional_parent_delegation_rules_modal_dismissed',
      dismissed: additionalParentDelegationRulesModalViewed,
    },
  );
}

export function dismissGamesAndAppsTopBar(): AppThunk<Promise<void>> {
  return dismissForThisParent(
    { option: 'games_and_apps_top_bar_dismissed', dismissed: gamesAndAppsTopBarViewed },
    {
      option: 'additional_parent_games_and_apps_top_bar_dismissed',
      dismissed: additionalParentGamesAndAppsTopBarViewed,
    },
  );
}
