import { translate } from '~/config/translate';
import { ButtonType } from '~/kit/buttons/buttonType';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { trackButtonClick } from '~/observers/track';
import { ConfirmModal } from '~/shell/dialogs/ConfirmModal';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { closeDrawer } from '~/state/navigation/drawerSlice';
import { closeWithRedirect } from '~/state/navigation/historyThunks';

const TEST_ID = 'continue-later-modal';

/** Asks before the rules wizard closes. */
export function RulesWizardContinueLater() {
  const dispatch = useAppDispatch();
  const close = () => dispatch(closeWithRedirect());
  const exit = () => {
    trackButtonClick(GenericPageNames.Profile, ButtonNames.WizardContinueLater);
    dispatch(closeDrawer());
    close();
  };

  return (
    <ConfirmModal
      title={translate('Exit setup?')}
      onClose={close}
      testId={TEST_ID}
      confirm={{
        label: translate('Save and exit'),
        testId: `${TEST_ID}__button-save`,
        onClick: exit,
      }}
      cancel={{
        label: translate('Continue setup'),
        buttonType: ButtonType.secondary,
        testId: `${TEST_ID}__button-continue`,
      }}
    >
      {translate("The rules you've set so far will be saved. You can finish the setup later.")}
    </ConfirmModal>
  );
}
