import { useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { ButtonType } from '~/kit/buttons/buttonType';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { useAwaitedChange } from '~/shell/hosts/useAwaitedChange';
import { useLeaveEmptyModal } from '~/shell/hosts/useLeaveEmptyModal';
import { ConfirmModal } from '~/shell/dialogs/ConfirmModal';
import { getAccountEmail } from '~/state/account/accountSelectors';
import { getForm } from '~/state/core/form/formSlice';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { changeEmail } from './changeEmailThunks';
import { EMAIL_FORM, findEmailErrors, type EmailValues } from './emailForm';

function getValidChange(state: RootState): EmailValues | undefined {
  const values = getForm(state, EMAIL_FORM)?.values as EmailValues | undefined;
  const errors = values && findEmailErrors(values, getAccountEmail(state));
  return errors && !Object.values(errors).some(Boolean) ? values : undefined;
}

/** Asks before the new address, which the drawer below has, ends the connection to a school. */
export function EditEmailConfirmationModal() {
  const dispatch = useAppDispatch();
  // The drawer leaves its form before this closes.
  const [change] = useState(useSelector(getValidChange));
  const { isBusy, start } = useAwaitedChange(async () => {
    if (change) await dispatch(changeEmail(change));
    // Also after a refusal: the password or the address is put right in the form below.
    return true;
  });
  useLeaveEmptyModal(!change);
  if (!change) return null;

  return (
    <ConfirmModal
      title={translate('Change email?')}
      icon={IconType.exclamationTriangle}
      iconColor={IconColor.error}
      size="medium"
      testId="EditEmailConfirmation"
      confirm={{
        label: translate('Change email'),
        loading: isBusy,
        testId: 'changeEmail',
        onClick: start,
      }}
      cancel={{ buttonType: ButtonType.secondary, testId: 'closeModal' }}
    >
      {translate(
        "Your school connection will be deleted and you'll no longer have visibility on any school devices.",
      )}
    </ConfirmModal>
  );
}
