/*
 * Fits the email code page for switching on 2-step verification, giving it a title, what to do
 * after success and how to track a resend. The page does the sending and checking; once a code is
 * accepted it dispatches the thunk from here, which picks a modal or a toast by whether the
 * account has a validated phone.
 */
import { translate } from '~/config/translate';
import { ButtonNames } from '~/observers/names/buttons';
import { OpenToastNames, ToastPageNames } from '~/observers/names/options';
import { GenericPageNames } from '~/observers/names/pages';
import { trackButtonClick, trackOpenToast } from '~/observers/track';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { isTelephoneValidated } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { openModal } from '~/state/navigation/openers/modals';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';
import { EmailCodePage } from './codeEntry/EmailCodePage';

/** A parent who has no recovery phone yet is offered one. */
function tellTwoStepActive(): AppThunk {
  return (dispatch, getState) => {
    // A number that is saved but not validated counts as no recovery phone, so that parent gets
    // the modal as well.
    if (!isTelephoneValidated(getState())) {
      dispatch(openModal('modal/Security2FASuccessModal'));
      return;
    }
    // Only the toast is tracked here, because the modal tracks its own opening when it mounts.
    dispatch(showToast(translate('2-step verification is now active'), TOAST_ICON_TICK));
    trackOpenToast(OpenToastNames.Security2FASuccess, {
      page: ToastPageNames.AccountSecuritySettings,
    });
  };
}

/**
 * Runs for a press on the resend button, not for the first code, which is sent without a press.
 */
function trackResend(): void {
  trackButtonClick(GenericPageNames.Confirm2FAByEmail, ButtonNames.SendAgain);
}

/** Turns on 2-step verification with a code that is sent to the parent's address. */
export function TwoStepDrawer({ onDrawerClose, onDrawerGoBack }: DrawerProps) {
  return (
    <EmailCodePage
      onDrawerClose={onDrawerClose}
      onDrawerGoBack={onDrawerGoBack}
      title={translate('Enable 2-step verification by email')}
      onAccepted={tellTwoStepActive}
      onResendClick={trackResend}
    />
  );
}
