/*
 * Has an additional parent confirm leaving, then runs leaveAdditionalParentAccount and shows the
 * button as loading until it is done. The name in the text is fixed when the dialog opens, and a
 * flag for the running request guards both the button and the automatic leaving of the dialog.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { joinWithAnd } from '~/config/text/languageForms';
import { translate } from '~/config/translate';
import { ButtonColor, ButtonType } from '~/kit/buttons/buttonType';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { useLeaveEmptyModal } from '~/shell/hosts/useLeaveEmptyModal';
import { ConfirmModal } from '~/shell/dialogs/ConfirmModal';
import { getMasterAccountName, hasMasterAccount } from '~/state/account/accountSelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { leaveAdditionalParentAccount } from './leaveThunks';

/** Asks an additional parent before the account is closed for good. */
export function CloseAdditionalParentAccountModal() {
  const dispatch = useAppDispatch();
  const isAdditionalParent = useSelector(hasMasterAccount);
  const ownerName = useSelector(getMasterAccountName);
  // Serves only as a fallback for the name: with an empty owner name and children Ana and Ben,
  // joinWithAnd gets those two names.
  const children = useSelector(getProfiles);
  // Without the owner's name, the children's say whose family it is. One that comes late would move the
  // buttons under the finger.
  const [masterAccountName] = useState(
    () => ownerName || joinWithAnd(children.map(({ name }) => name)),
  );
  const [isLeaving, setIsLeaving] = useState(false);
  // Logging out at the end of the thunk can make hasMasterAccount false while the request is still
  // running. The flag keeps that from counting as a dialog opened without reason.
  useLeaveEmptyModal(!isAdditionalParent && !isLeaving);
  if (!isAdditionalParent) return null;

  // After a success the flag stays set, so the button can't start a second request. After a
  // failure it is cleared and the dialog stays open for another try; the thunk itself shows the
  // toast.
  const leave = async () => {
    setIsLeaving(true);
    const hasLeft = await dispatch(leaveAdditionalParentAccount());
    if (!hasLeft) setIsLeaving(false);
  };

  return (
    <ConfirmModal
      title={translate('Leave and close account?')}
      icon={IconType.exclamationCircle}
      iconColor={IconColor.error}
      testId="closeAdditionalParentAccount"
      confirm={{
        label: translate('Leave & close account'),
        color: ButtonColor.error,
        loading: isLeaving,
        disabled: isLeaving,
        testId: 'closeAccount',
        onClick: () => void leave(),
      }}
      cancel={{ buttonType: ButtonType.secondary, testId: 'closeModal' }}
    >
      {translate(
        "You'll no longer have access to supervise {{masterAccountName}}'s family and all your data will be removed from {{shortName}}.",
        { masterAccountName },
      )}
    </ConfirmModal>
  );
}
