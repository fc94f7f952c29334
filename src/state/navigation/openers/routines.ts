import type { AppThunk } from '~/state/core/rootState';
import { goTo } from '~/state/navigation/navigate';
import type { RoutineRulesTab, RoutineRuleType } from '~/state/routines/editor/editorData';
import type { RoutineWizardStep } from '~/state/routines/editor/wizardSteps';
import type { PolicyBlockType } from '~/state/routines/routineRecord';
import type { RoutineEditorMode } from '~/state/routines/routinesSlice';
import { openModal, type ModalPath, toModalPath } from './modals';

type ProfileId = string | number;

export function goToRoutinesPage(profileId: ProfileId) {
  return goTo(`/profiles/${profileId}/routines`, true);
}

// The modals open over the current page: the editor is also there on a child's dashboard.

export function openRoutinesInfo() {
  return openModal('modal/RoutinesInfoModal');
}

/** Tells what daily time limits, or a way of blocking, mean for a routine. */
export function openRoutineStepInfo(step: RoutineWizardStep, block?: PolicyBlockType): AppThunk {
  return (dispatch) => {
    if (step === 'editRoutine') dispatch(openModal('modal/TimeLimitsModal'));
    if (step !== 'selectBlockType') return;
    if (block === 'POLICY_BLOCK_TYPE_LOCK_NAVIGATION') {
      dispatch(openModal('modal/DisconnectTheInternetModal'));
    }
    if (block === 'POLICY_BLOCK_TYPE_LOCK_DEVICE') dispatch(openModal('modal/LockDeviceModal'));
  };
}

/** Names the routine whose time slots stand in the way. */
export function showCantEnableTimeSlots(routineUid: string) {
  return openModal(toModalPath('CantEnableTimeSlotsModal', { routineUid }));
}

export function confirmDeleteRoutine(routineUid: string) {
  return openModal(toModalPath('DeleteRoutineModal', { routineUid }));
}

export function confirmLeaveWithoutSaving(mode: RoutineEditorMode, step: RoutineWizardStep) {
  return openModal(toModalPath('LeaveWithoutSavingModal', { mode, step }));
}

let answer: (() => void) | undefined;

/** Resolves once the parent agrees. Who closes the modal otherwise leaves all as it is. */
function ask(path: ModalPath): AppThunk<Promise<void>> {
  return (dispatch) => {
    const agreed = new Promise<void>((resolve) => (answer = resolve));
    dispatch(openModal(path));
    return agreed;
  };
}

/** Whether the editor waits for an answer. After a reload nobody does. */
export function hasRoutineQuestion(): boolean {
  return answer !== undefined;
}

/** What a modal calls when the parent agrees, for the editor that waits behind it. */
export function agreeToRoutineQuestion(): void {
  answer?.();
  answer = undefined;
}

/** `origin` is where the parent was: on the time slot itself, or among all of them. */
export function confirmDeleteTimeSlot(
  routineUid: string,
  timeSlotUid: string,
  origin: 'detail' | 'edit',
) {
  return ask(toModalPath('DeleteTimeSlotModal', { routineUid, timeSlotUid, origin }));
}

interface RulesQuestion {
  /** None while the routine is being created. */
  readonly routineUid?: string | undefined;
  readonly type: RoutineRulesTab;
  readonly mode: RoutineEditorMode;
  readonly policyAction: RoutineRuleType;
}

export function confirmChangeContentFilterRules({ routineUid, ...question }: RulesQuestion) {
  return ask(toModalPath('ChangeContentFilterRulesModal', { ...question, routineUid }));
}

export function confirmRemoveAllExceptions({ routineUid, ...question }: RulesQuestion) {
  return ask(toModalPath('RemoveAllExceptionsModal', { ...question, routineUid }));
}
