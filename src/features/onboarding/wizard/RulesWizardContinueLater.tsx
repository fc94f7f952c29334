/*
 * Asks whether to leave the setup, in a modal over the wizard. Both answers close the modal, but
 * only leaving also closes the drawer and tracks the click. It writes no rules itself, as the
 * steps do that when they are confirmed.
 */
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { trackButtonClick } from '~/observers/track';
import { InfoModal } from '~/shell/widgets/InfoModal';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { closeDrawer } from '~/state/navigation/drawerSlice';
import { closeWithRedirect } from '~/state/navigation/historyThunks';

/**
 * Names the modal for tests and is the start of both button ids, such as
 * continue-later-modal__button-save.
 */
const TEST_ID = 'continue-later-modal';

/** Asks before the rules wizard closes. */
export function RulesWizardContinueLater() {
  const dispatch = useAppDispatch();
  // Shared by the modal's own close control and the button that continues, so dismissing the
  // question means staying in the setup.
  const close = () => dispatch(closeWithRedirect());
  const exit = () => {
    trackButtonClick(GenericPageNames.Profile, ButtonNames.WizardContinueLater);
    // The drawer is closed as well as the modal; with the modal alone gone, the wizard would still
    // be open.
    dispatch(closeDrawer());
    close();
  };

  return (
    <InfoModal
      title={translate('Exit setup?')}
      onClose={close}
      testId={TEST_ID}
      buttons={[
        <Button
          key="save"
          size={ButtonSize.medium}
          block
          testId={`${TEST_ID}__button-save`}
          onClick={exit}
        >
          {translate('Save and exit')}
        </Button>,
        <Button
          key="continue"
          buttonType={ButtonType.secondary}
          size={ButtonSize.medium}
          block
          testId={`${TEST_ID}__button-continue`}
          onClick={close}
        >
          {translate('Continue setup')}
        </Button>,
      ]}
    >
      {translate("The rules you've set so far will be saved. You can finish the setup later.")}
    </InfoModal>
  );
}
