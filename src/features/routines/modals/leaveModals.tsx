/*
 * Asks before something is lost for good: a whole routine, or the unsaved entries in the editor.
 * Each dialog reads its subject from the state and the query parameters, and renders nothing
 * without it. The confirmed work is handed to the closing hook rather than done directly in the
 * click, and both paths close the editor.
 */
import { translate } from '~/config/translate';
import { announce } from '~/kit/announce';
import { ButtonColor } from '~/kit/buttons/buttonType';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import { ConfirmModal } from '~/shell/dialogs/ConfirmModal';
import { renderStrong } from '~/shell/widgets/renderStrong';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getQueryParam } from '~/state/navigation/routingSelectors';
import { deleteRoutine } from '~/state/routines/saving/deleteRoutineThunks';
import { isRoutinesMenuOpen } from '~/state/routines/editor/editorSelectors';
import { closeRoutineEditor } from '~/state/routines/editor/editorThunks';
import { getRoutineByUid, getRoutinesProfileUid } from '~/state/routines/routinesSelectors';
import { useCloseThen } from './useCloseThen';
import { useModalSubject } from './useModalSubject';

/**
 * Both uids are needed for deleting, so null is returned if either is missing. A routine without a
 * name still counts and gets an empty one.
 */
function readRoutine(state: RootState) {
  const profileUid = getRoutinesProfileUid(state);
  const { uid, name } = getRoutineByUid(state, getQueryParam(state, 'routineUid') ?? '') ?? {};
  return profileUid && uid ? { profileUid, routineUid: uid, routineName: name ?? '' } : null;
}

export function DeleteRoutineModal() {
  const routine = useModalSubject(readRoutine);
  const dispatch = useAppDispatch();
  const closeThen = useCloseThen();
  if (!routine) return null;
  // The name is only for the texts. What remains, the profile's and the routine's uid, is what the
  // deletion takes.
  const { routineName, ...target } = routine;
  return (
    <ConfirmModal
      title={translate('Delete routine?')}
      icon={IconType.trashAlt}
      iconColor={IconColor.error}
      confirm={{
        label: translate('Delete'),
        color: ButtonColor.error,
        onClick: () =>
          closeThen(() => {
            // The editor is closed before the deletion is sent, so it doesn't stay open on a
            // routine that is about to go.
            dispatch(closeRoutineEditor());
            // Nothing waits for the result. The announcement is made only when the deletion
            // reports success, and it uses the name kept from this render, as the routine may no
            // longer be in the state by then.
            void dispatch(deleteRoutine(target)).then((isDeleted) => {
              if (isDeleted) announce(translate('{{routineName}} was deleted', { routineName }));
            });
          }),
        testId: 'delete-routine-modal-delete',
      }}
      cancel={{ testId: 'delete-routine-modal-cancel' }}
      testId="delete-routine-modal"
    >
      <ModalText>
        {translate(
          'The rules and time slots you created for {1}{{routineName}}{/1} will be lost.',
          { 1: renderStrong, routineName },
        )}
      </ModalText>
    </ConfirmModal>
  );
}

/**
 * With the editor closed there is nothing to leave, hence null. With it open, a missing mode
 * counts as "EDIT", so the dialog warns of lost changes; only "CREATE" says that the routine
 * doesn't exist yet.
 */
function readMode(state: RootState) {
  return isRoutinesMenuOpen(state) ? (getQueryParam(state, 'mode') ?? 'EDIT') : null;
}

/** Asks before what was entered and not saved is lost. */
export function LeaveWithoutSavingModal() {
  const mode = useModalSubject(readMode);
  const dispatch = useAppDispatch();
  const closeThen = useCloseThen();
  if (!mode) return null;
  const testId = 'routines-leave-without-saving-modal';
  return (
    <ConfirmModal
      title={translate('Leave without saving?')}
      icon={IconType.exclamationCircle}
      confirm={{
        label: translate('Leave'),
        // Unlike the deletion, this sends nothing else: closing the editor is all it takes to drop
        // what was entered.
        onClick: () => closeThen(() => dispatch(closeRoutineEditor())),
        testId: `${testId}-leave`,
      }}
      cancel={{ testId: `${testId}-cancel` }}
      testId={testId}
    >
      {mode === 'CREATE'
        ? translate("Your routine hasn't been created yet and won't be saved.")
        : translate("Any changes you've made to this routine will be lost.")}
    </ConfirmModal>
  );
}
