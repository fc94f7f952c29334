import { areAppsBlockedByCategory } from '~/state/rules/apps/blockingByCategory';
import {
  createNewRoutineEditorData,
  createRoutineEditorContext,
  mergeEditorData,
  type RoutineEditorChanges,
  type RoutineEditorData,
} from '~/state/routines/editor/editorData';
import type { RoutineEditorMode } from '~/state/routines/routinesSlice';
import type { RoutineWizardStep } from '~/state/routines/editor/wizardSteps';
import { WIZARD_MOVES, type WizardMove, type WizardTransition } from './wizardMoves';

/** Where the parent is in the routine editor, and what they have entered. */
export interface WizardState {
  readonly step: RoutineWizardStep;
  readonly data: RoutineEditorData;
  /** The way here from `idle`, this step included. Each step is on it once. */
  readonly visited: readonly RoutineWizardStep[];
}

export type WizardEvent =
  | {
      readonly type: 'NEXT';
      readonly data?: RoutineEditorChanges;
      readonly transition?: WizardTransition;
    }
  | { readonly type: 'PREV' }
  | { readonly type: 'EXIT' }
  | { readonly type: 'UPDATE_CONTEXT'; readonly data: RoutineEditorChanges }
  | { readonly type: 'RESET_DATA_CONTEXT_IN_CREATE_MODE' };

/** They hold what is not saved yet, so nothing from outside may change it under the parent. */
export const UNDISTURBED_STEPS: readonly RoutineWizardStep[] = [
  'chooseAppCategoryRules',
  'editAppCategoryRules',
  'addAppCategoryExceptions',
  'appExceptions',
  'addIndividualAppExceptions',
];

function isOpen(
  move: WizardMove,
  data: RoutineEditorData,
  chosen: RoutineEditorChanges,
  transition: WizardTransition,
): boolean {
  return (
    (!move.transition || move.transition === transition) &&
    (!move.mode || move.mode === data.mode) &&
    (!move.type || move.type === data.type) &&
    (!move.chosenType || move.chosenType === chosen.type) &&
    (!move.byCategory || areAppsBlockedByCategory())
  );
}

/** A step that is on the way already ends it there: back from it leads where it led before. */
function goTo(state: WizardState, step: RoutineWizardStep): WizardState {
  const place = state.visited.indexOf(step);
  const before = place < 0 ? state.visited : state.visited.slice(0, place);
  return { ...state, step, visited: [...before, step] };
}

/** What an event makes of the editor. One that doesn't belong to the step changes nothing. */
export function moveWizard(state: WizardState, event: WizardEvent): WizardState {
  const { step, data, visited } = state;
  switch (event.type) {
    case 'NEXT': {
      const { data: changes = {}, transition = 'CONTINUE' } = event;
      const move = WIZARD_MOVES[step].find((one) => isOpen(one, data, changes, transition));
      return move ? goTo({ ...state, data: mergeEditorData(data, changes) }, move.to) : state;
    }
    case 'PREV': {
      const before = visited.at(-2) ?? 'idle';
      return before === 'idle' ? state : goTo(state, before);
    }
    case 'EXIT':
      if (step === 'appInsight' || UNDISTURBED_STEPS.includes(step)) return state;
      return { step: 'idle', data: createRoutineEditorContext().data, visited: ['idle'] };
    case 'UPDATE_CONTEXT':
      if (UNDISTURBED_STEPS.includes(step)) return state;
      return { ...state, data: mergeEditorData(data, event.data) };
    case 'RESET_DATA_CONTEXT_IN_CREATE_MODE':
      return step === 'selectPreset' ? { ...state, data: createNewRoutineEditorData() } : state;
  }
}

/** The editor at its first step: on a new routine, or on one that is saved. */
export function startWizard({
  mode,
  routine = {},
}: {
  readonly mode: RoutineEditorMode | null;
  readonly routine?: RoutineEditorChanges;
}): WizardState {
  const { data } = createRoutineEditorContext({ ...routine, mode });
  return moveWizard({ step: 'idle', data, visited: ['idle'] }, { type: 'NEXT' });
}
