import { getAccountLocale } from '~/state/account/accountSelectors';
import { updateAccount } from '~/state/account/saveAccountThunks';
import { showAccountUpdatedToast } from '~/state/account/accountToastThunks';
import { applyLocale } from '~/state/account/localeThunks';
import type { AppThunk } from '~/state/core/rootState';
import { closeDrawer } from '~/state/navigation/drawerSlice';
import { requestProfilePictures } from '~/state/profiles/picturesSlice';
import { fetchProfiles } from '~/state/profiles/profilesThunks';

type AccountChange = Parameters<typeof updateAccount>[0];

/**
 * Shows the change, closes the drawer and saves behind it. Resolves true once the service has agreed;
 * a refusal takes the change back and is told.
 */
export function saveAccountChange(
  change: AccountChange,
  showSuccess = showAccountUpdatedToast,
): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    const saving = dispatch(updateAccount(change));
    dispatch(closeDrawer());
    try {
      await saving;
    } catch {
      return false;
    }
    // The texts of a new language may take longer than saving it.
    if (change.locale) await dispatch(applyLocale(getAccountLocale(getState())));
    dispatch(showSuccess());
    return true;
  };
}

/** What the service offers for children depends on the country. */
export function saveAccountCountry(country: string): AppThunk<Promise<void>> {
  return async (dispatch) => {
    if (!(await dispatch(saveAccountChange({ country })))) return;
    // The country is saved, whether this succeeds or not.
    await dispatch(fetchProfiles()).catch(() => undefined);
    dispatch(requestProfilePictures({ purgeCache: true }));
  };
}
