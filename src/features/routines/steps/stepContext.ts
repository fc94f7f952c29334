// What every step of the routine editor works with. A step is a component without props: it calls
// `useRoutineStep()`, draws itself in `RoutineStepLayout`, and has its line in wizard/wizardSteps.ts.

import { createContext, use } from 'react';
import type { AppPicker } from '~/features/routines/wizard/useAppPicker';
import type { WizardTransition } from '~/features/routines/wizard/wizardMoves';
import type {
  RoutineEditorChanges,
  RoutineEditorData,
  RoutineTimeSlot,
} from '~/state/routines/editor/editorData';
import type { RoutineEditorMode } from '~/state/routines/routinesSlice';

export type RoutineEditorSource = 'routine_rules' | 'whats_next';

export interface RoutineStep {
  readonly mode: RoutineEditorMode;
  /** The routine as it is entered so far; of a saved one, what is shown of it now. */
  readonly data: RoutineEditorData;
  /** The child whose routine it is, which need not be the one of the page. */
  readonly profile: { readonly id: string; readonly uid: string; readonly name: string };
  /** From where the editor was opened, for analytics. */
  readonly source: RoutineEditorSource;

  /** Goes on with what was entered. Saves nothing. */
  readonly next: (changes?: RoutineEditorChanges, transition?: WizardTransition) => void;
  /** Forgets what was entered; only the first step of a new routine may. */
  readonly restart: () => void;
  /** To the step before. None on the first one. */
  readonly back: (() => void) | undefined;
  /** The cross of every step. Asks first where something would be lost. */
  readonly close: () => void;

  /** Changes the routine and stays. A saved one shows it at once, and takes it back if refused. */
  readonly change: (changes: RoutineEditorChanges) => void;
  /**
   * What the main button of a step does: goes on with the changes. A saved routine is saved first,
   * and a refusal stays on the step, so that nothing entered is lost.
   */
  readonly save: (changes: RoutineEditorChanges, transition?: WizardTransition) => void;
  /**
   * The same for the time slot, with which a new routine is complete; `changes` are for that one.
   * Resolves true once it is saved.
   */
  readonly saveTimeSlot: (
    slot: RoutineTimeSlot,
    changes?: RoutineEditorChanges,
  ) => Promise<boolean>;
  /** Whether `save` or `saveTimeSlot` is under way. The main button shows it. */
  readonly isSaving: boolean;

  /** For the steps that list apps. */
  readonly appPicker: AppPicker;
}

export const RoutineStepContext = createContext<RoutineStep | null>(null);

export function useRoutineStep(): RoutineStep {
  const step = use(RoutineStepContext);
  if (!step) throw new Error('A step of the routine editor stands outside of it');
  return step;
}
