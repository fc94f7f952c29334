/*
 * Joins the wizard's state, the saving thunks and the app picker into the one value that the steps
 * work with. Where data has a uid, changes go to the saved routine; without one they gather in the
 * wizard until saveTimeSlot creates the routine. Saves that lead on to another step run through
 * useOneSave, which moves on only after success and while the step is still the same.
 */
import { translate } from '~/config/translate';
import type { RoutineStep } from '~/features/routines/steps/stepContext';
import { announce } from '~/kit/announce';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { confirmLeaveWithoutSaving } from '~/state/navigation/openers/routines';
import { createRoutine } from '~/state/routines/saving/createRoutineThunks';
import { updateRoutineFromEditor, upsertTimeSlot } from '~/state/routines/saving/editRoutineThunks';
import { mergeEditorData, type RoutineEditorData } from '~/state/routines/editor/editorData';
import { closeRoutineEditor } from '~/state/routines/editor/editorThunks';
import type { RoutineEditorMode } from '~/state/routines/routinesSlice';
import type { RoutineWizardStep } from '~/state/routines/editor/wizardSteps';
import { UNDISTURBED_STEPS } from './machine';
import { useAppPicker } from './useAppPicker';
import { useOneSave } from './useOneSave';
import { useRoutineWizard } from './useRoutineWizard';

/** Of a saved routine, all else is saved as it is changed. */
const STEPS_WITH_INPUT: readonly RoutineWizardStep[] = [
  ...UNDISTURBED_STEPS,
  // It stands before a list of apps whose ticks are not saved yet.
  'appInsight',
  'chooseNameAndStyle',
  'selectBlockType',
  'scheduleATimeSlot',
  'selectWebsException',
  'selectAppsException',
];

interface StepInput {
  readonly mode: RoutineEditorMode;
  readonly routine?: RoutineEditorData;
  readonly profile: RoutineStep['profile'];
  readonly source: RoutineStep['source'];
}

/** Lets the steps move the editor and save what is entered. */
export function useRoutineStepValue({ mode, routine, profile, source }: StepInput) {
  const dispatch = useAppDispatch();
  const { state, send } = useRoutineWizard({ mode, routine });
  const { step, data, visited } = state;
  const { isSaving, save } = useOneSave(step);

  const profileUid = profile.uid;
  // Decides between the two ways of saving below: an absent or empty uid means that there is no
  // saved routine to update yet.
  const target = data.uid ? { profileUid, routineUid: data.uid } : undefined;
  const next: RoutineStep['next'] = (changes = {}, transition = 'CONTINUE') =>
    send({ type: 'NEXT', data: changes, transition });
  // Moves on without changes. Of the steps in WIZARD_MOVES, only selectAppsException and
  // addIndividualAppExceptions have a way on for this transition.
  const appPicker = useAppPicker(step, () => next({}, 'VIEW_APP_INSIGHTS'));
  const back = () => {
    // A new routine that is on its way can't be changed any more.
    if (!isSaving || mode === 'EDIT') send({ type: 'PREV' });
  };
  const leave = () => dispatch(closeRoutineEditor());

  const isUnsaved = mode === 'CREATE' || STEPS_WITH_INPUT.includes(step);
  const value: RoutineStep = {
    mode,
    data,
    profile,
    source,
    next,
    restart: () => send({ type: 'RESET_DATA_CONTEXT_IN_CREATE_MODE' }),
    back: visited.length > 2 ? back : undefined,
    // While a save is running the editor closes without a question, even in a step with input.
    close: () => {
      if (isUnsaved && !isSaving) dispatch(confirmLeaveWithoutSaving(mode, step));
      else leave();
    },
    change: (changes) => {
      // Not run through useOneSave: the step stays, isSaving doesn't change, and several changes
      // can be under way at once.
      if (target) void dispatch(updateRoutineFromEditor(target, changes));
      else send({ type: 'UPDATE_CONTEXT', data: changes });
    },
    save: (changes, transition) => {
      // The wizard gets the same changes as the store. For a new routine this is the whole save,
      // and it happens at once.
      const goOn = () => next(changes, transition);
      if (target) void save(() => dispatch(updateRoutineFromEditor(target, changes)), goOn);
      else goOn();
    },
    saveTimeSlot: (slot, changes = {}) => {
      // next is called without arguments here, so its defaults apply: no changes, and CONTINUE.
      if (target) return save(() => dispatch(upsertTimeSlot(target, slot)), next);
      // Merged by hand because data belongs to this render and won't show the update sent below;
      // createRoutine needs the slot and the changes now.
      const routine = mergeEditorData(data, { ...changes, timeSlot: [slot] });
      send({ type: 'UPDATE_CONTEXT', data: routine });
      return save(
        () => dispatch(createRoutine(profileUid, routine)),
        () => {
          // Runs only if the parent hasn't left the step before the routine was created.
          leave();
          announce(
            translate('{{routineName}} was created', { routineName: data.style.name ?? '' }),
          );
        },
      );
    },
    isSaving,
    appPicker,
  };
  return { step, value, isUnsaved };
}
