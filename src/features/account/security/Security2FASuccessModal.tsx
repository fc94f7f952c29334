/*
 * Confirms that 2-step verification is on and leads the parent to the recovery phone. The store is
 * read for whether two-factor is ready; if it is, the opening is tracked and the dialog is drawn,
 * otherwise nothing is. Its one button closes the dialog and redirects to the security page with a
 * query parameter, from which that page opens the phone drawer.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { ACCOUNT_SECURITY_PATH } from '~/config/screens/paths';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { OpenModalNames } from '~/observers/names/options';
import { trackOpenModal } from '~/observers/track';
import { useLeaveEmptyModal } from '~/shell/hosts/useLeaveEmptyModal';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import { isTwoFactorReady } from '~/state/account/verification/verificationSelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { closeWithRedirect } from '~/state/navigation/historyThunks';

/**
 * The parameter name has to match the one that isRecoveryPhoneWanted reads in SecurityPage.
 */
const RECOVERY_PHONE_PATH = `${ACCOUNT_SECURITY_PATH}?openRecoveryPhone=true`;

export function Security2FASuccessModal() {
  const dispatch = useAppDispatch();
  // Loading the account anew doesn't take the message away.
  const [isActive] = useState(useSelector(isTwoFactorReady));
  // useState keeps the selector's first result, so two-factor must be ready in the store before
  // this modal mounts; becoming ready later would not fill it.
  useLeaveEmptyModal(!isActive);
  useEffect(() => {
    if (isActive) trackOpenModal(OpenModalNames.Successfully2FAByEmail);
  }, [isActive]);
  if (!isActive) return null;

  return (
    <InfoModal
      title={translate('2-step verification is now active')}
      icon={IconType.checkCircle}
      iconColor={IconColor.success}
      className="par-security-2fa-success-modal"
      testId="security-2fa-success-modal"
      buttons={[
        <Button
          key="continue"
          size={ButtonSize.medium}
          block
          className="par-security-2fa-success-modal__button"
          testId="security-2fa-success-add-recovery-phone"
          onClick={() => dispatch(closeWithRedirect(RECOVERY_PHONE_PATH))}
        >
          {translate('Continue')}
        </Button>,
      ]}
    >
      {translate('For extra protection, you can add a phone number as a recovery option.')}
    </InfoModal>
  );
}
