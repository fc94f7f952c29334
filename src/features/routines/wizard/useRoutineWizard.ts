import { useState } from 'react';
import type { RoutineEditorData } from '~/state/routines/editor/editorData';
import type { RoutineEditorMode } from '~/state/routines/routinesSlice';
import { getChangedParts } from './changedParts';
import {
  moveWizard,
  startWizard,
  UNDISTURBED_STEPS,
  type WizardEvent,
  type WizardState,
} from './machine';

interface Wizard {
  readonly state: WizardState;
  /** The saved routine that the state has taken over last. */
  readonly seen: RoutineEditorData | undefined;
}

/**
 * The editor on a saved routine follows what becomes of it, whoever changes it. What isn't saved yet in
 * one of the undisturbed steps stays also while the parent looks at an app from there.
 */
export function followRoutine(wizard: Wizard, routine: RoutineEditorData | undefined): Wizard {
  const { state, seen } = wizard;
  const isUndisturbed = state.visited.some((step) => UNDISTURBED_STEPS.includes(step));
  if (!routine || routine === seen || isUndisturbed) return wizard;
  const data = seen ? getChangedParts(seen, routine) : routine;
  return { state: moveWizard(state, { type: 'UPDATE_CONTEXT', data }), seen: routine };
}

/** Back among all of the routine, what was entered and not saved is dropped. */
export function sendToWizard({ state, seen }: Wizard, event: WizardEvent): Wizard {
  const moved = moveWizard(state, event);
  const isArriving = moved.step === 'editRoutine' && state.step !== 'editRoutine';
  return { state: moved, seen: isArriving ? undefined : seen };
}

interface RoutineWizardInput {
  readonly mode: RoutineEditorMode;
  /** The saved routine as it is shown now. None while a new one is created. */
  readonly routine?: RoutineEditorData;
}

export function useRoutineWizard({ mode, routine }: RoutineWizardInput) {
  const [wizard, setWizard] = useState<Wizard>(() => ({
    state: startWizard({ mode, routine }),
    seen: routine,
  }));
  const current = followRoutine(wizard, routine);
  if (current !== wizard) setWizard(current);

  const send = (event: WizardEvent) => setWizard((known) => sendToWizard(known, event));
  return { state: current.state, send };
}
