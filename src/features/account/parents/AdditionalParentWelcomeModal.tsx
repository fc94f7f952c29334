/*
 * Welcomes an account for which hasMasterAccount holds, and asks to be left when it does not. The
 * button and the closing of the dialog share one handler, so both lead to '/'.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { IconType } from '~/kit/icons/iconType';
import { useLeaveEmptyModal } from '~/shell/hosts/useLeaveEmptyModal';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import { hasMasterAccount } from '~/state/account/accountSelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goTo } from '~/state/navigation/navigate';

/** Greets who was invited into a family, and leads to its home. */
export function AdditionalParentWelcomeModal() {
  const dispatch = useAppDispatch();
  const isAdditionalParent = useSelector(hasMasterAccount);
  // The hook stands before the early return because React needs the same hooks in each render; the
  // condition goes in as its argument. For other accounts nothing is drawn in the meantime.
  useLeaveEmptyModal(!isAdditionalParent);
  if (!isAdditionalParent) return null;

  const start = () => void dispatch(goTo('/', true));
  return (
    <InfoModal
      title={translate('Welcome to {{shortName}}!')}
      icon={IconType.users}
      testId="additionalParentWelcome"
      onClose={start}
      buttons={[
        <Button key="start" size={ButtonSize.medium} block testId="letsStart" onClick={start}>
          {translate("Let's start!")}
        </Button>,
      ]}
    >
      {translate('You have now joined as an additional parent.')}
    </InfoModal>
  );
}
