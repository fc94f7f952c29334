import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { getSchoolLinkedStatus } from '~/state/account/accountSelectors';
import { updateAccountEmail } from '~/state/account/saveAccountThunks';
import { showEmailUpdatedToast } from '~/state/account/accountToastThunks';
import { showRefusal } from '~/state/navigation/toasts/refusalToastThunks';
import { isTwoFactorReady } from '~/state/account/verification/verificationSelectors';
import { updateVerification } from '~/state/account/verification/verificationSlice';
import type { AppThunk } from '~/state/core/rootState';
import { handleApiError } from '~/state/navigation/toasts/apiErrorToastThunks';
import {
  closeDrawer,
  getCurrentDrawer,
  setDrawerSharedState,
  type DrawerStackEntry,
} from '~/state/navigation/drawerSlice';
import { openModal } from '~/state/navigation/openers/modals';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import type { EmailValues } from './emailForm';

/** What the drawer shares with the modal that asks before a school connection is lost. */
export interface EmailDrawerState {
  readonly step: 'form' | 'otp';
}

const CODE_STEP: EmailDrawerState = { step: 'otp' };

/** Who signs in with codes has to prove that they reach the new address. */
function finishChange(drawer: DrawerStackEntry | undefined): AppThunk {
  return (dispatch, getState) => {
    const isOpen = getCurrentDrawer(getState()) === drawer;
    const isCodeAsked =
      FEATURE_FLAG_REGISTRY.tmp2FactorAuthSettings.isEnabled() && isTwoFactorReady(getState());
    if (isOpen && isCodeAsked) {
      dispatch(setDrawerSharedState(CODE_STEP));
      return;
    }
    if (isOpen) dispatch(closeDrawer());
    dispatch(showEmailUpdatedToast());
  };
}

/** Tells the parent itself when the service refuses. */
export function changeEmail({ email, password }: EmailValues): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const drawer = getCurrentDrawer(getState());
    const losesSchool = getSchoolLinkedStatus(getState()) !== null;
    try {
      await dispatch(updateAccountEmail({ password, new_email: email.toLowerCase() }));
    } catch (error) {
      await dispatch(showRefusal(error));
      return;
    }
    dispatch(updateVerification('security2FA', { code: 'owed' }));
    dispatch(finishChange(drawer));
    if (losesSchool) dispatch(loadInitialData()).catch((error) => dispatch(handleApiError(error)));
  };
}

/** An account that a school knows loses that connection, so the parent is asked first. */
export function submitEmailChange(values: EmailValues): AppThunk<Promise<unknown>> {
  return async (dispatch, getState) =>
    getSchoolLinkedStatus(getState()) === null
      ? dispatch(changeEmail(values))
      : dispatch(openModal('modal/EditEmailConfirmationModal'));
}
