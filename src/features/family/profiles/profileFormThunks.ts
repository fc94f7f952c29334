import { translate } from '~/config/translate';
import { trackProfileUpdateFailed, trackProfileUpdateSucceeded } from '~/observers/helpers/account';
import { fetchAccount } from '~/state/account/accountThunks';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { closeDrawer, getCurrentDrawer } from '~/state/navigation/drawerSlice';
import { openAddDevice } from '~/state/navigation/openers/profiles';
import { handleApiError } from '~/state/navigation/toasts/apiErrorToastThunks';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { createProfile, updateProfile } from '~/state/profiles/saveProfileThunks';
import { type ProfileFormValues, toFormValues, toProfileBody } from './profileFormValues';

/** Tells later whether the parent still has the form of now before them, or has gone elsewhere. */
function watchForm(getState: () => RootState): () => boolean {
  const drawer = getCurrentDrawer(getState());
  return () => getCurrentDrawer(getState()) === drawer;
}

/** Creates the child and goes on with its first device. */
export function addChild(values: ProfileFormValues): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const isFormOpen = watchForm(getState);
    try {
      const { payload } = await dispatch(createProfile(toProfileBody(values)));
      if (isFormOpen()) dispatch(openAddDevice(payload.result));
      // Only counts the children anew: the child is there whether this succeeds or not.
      dispatch(fetchAccount()).catch(() => undefined);
    } catch (error) {
      dispatch(handleApiError(error));
    }
  };
}

/** Takes the child as it was when the form began. */
export function saveChild(
  profile: ProfileRecord,
  values: ProfileFormValues,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const before = toFormValues(profile);
    const after = { ...values, name: values.name.trim() };
    const isFormOpen = watchForm(getState);
    try {
      await dispatch(updateProfile(profile.id, toProfileBody(before), toProfileBody(after)));
      const { name } = getProfileOrEmpty(getState(), profile.id);
      dispatch(showToast(translate('{{name}} profile is updated', { name }), TOAST_ICON_TICK));
      trackProfileUpdateSucceeded(before, after);
      if (isFormOpen()) dispatch(closeDrawer());
    } catch (error) {
      trackProfileUpdateFailed(before, after);
      dispatch(handleApiError(error));
    }
  };
}
