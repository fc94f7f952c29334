/*
 * Asks whether to exit the setup and, once the parent agrees, keeps the modal until the run no
 * longer reports a save. The click sets isLeaving, the store tells whether saving goes on, and
 * isOver combines the two. The effect then closes the drawer and redirects.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { ButtonType } from '~/kit/buttons/buttonType';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { trackButtonClick } from '~/observers/track';
import { ConfirmModal } from '~/shell/dialogs/ConfirmModal';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { closeDrawer } from '~/state/navigation/drawerSlice';
import { closeWithRedirect } from '~/state/navigation/historyThunks';
import { getRulesWizardRun } from '~/state/wizard/run';

const TEST_ID = 'continue-later-modal';

/** Asks before the rules wizard closes, and stays until all is saved: who has left may sign out. */
export function RulesWizardContinueLater() {
  const dispatch = useAppDispatch();
  const run = useSelector(getRulesWizardRun);
  const isSaving = run?.isSavingBehind ?? false;
  // Read once at mount and kept, so that a run which ends while the question is open can be told
  // from a modal opened without a run.
  const [isInSetup] = useState(run !== null);
  const [isLeaving, setIsLeaving] = useState(false);
  // Asked about a step that was not saved, the parent may have put off the setup.
  const isOver = isLeaving ? !isSaving : isInSetup && !run;
  // Leaves the drawer alone, unlike the effect below, so the setup can go on.
  const close = () => dispatch(closeWithRedirect());
  const exit = () => {
    // A second click during the save must not be tracked again.
    if (isLeaving) return;
    trackButtonClick(GenericPageNames.Profile, ButtonNames.WizardContinueLater);
    setIsLeaving(true);
  };

  useEffect(() => {
    // With nothing left to save this passes right after the click, otherwise when isSavingBehind
    // turns false. A run that ends while the question is open gets here without a click.
    if (!isOver) return;
    dispatch(closeDrawer());
    dispatch(closeWithRedirect());
  }, [dispatch, isOver]);

  // It would lie over that question.
  if (run?.isAsking) return null;
  return (
    <ConfirmModal
      title={translate('Exit setup?')}
      onClose={close}
      testId={TEST_ID}
      confirm={{
        label: translate('Save and exit'),
        loading: isLeaving && isSaving,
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
