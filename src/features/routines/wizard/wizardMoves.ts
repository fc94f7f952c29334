/*
 * Holds the wizard's routes as a table: for each step, the ways on with the conditions under which
 * they are open. Order matters, as the first open way wins, so narrow entries stand before general
 * ones. A new managed routine without categories goes from selectPreset by EDIT_RULES to
 * selectRoutineType, then chooseAppRules, chooseWebRules, chooseTimeLimitOption,
 * chooseNameAndStyle and scheduleATimeSlot. In EDIT, most branches lead back to editRoutine.
 * appInsight has an empty list and so no way on.
 */
import type { RoutineType } from '~/state/routines/routineRecord';
import type { RoutineEditorMode } from '~/state/routines/routinesSlice';
import type { RoutineWizardStep } from '~/state/routines/editor/wizardSteps';

/** What a step asks for when it moves on. */
export type WizardTransition =
  | 'CONTINUE'
  | 'EDIT_RULES'
  | 'SCHEDULE_TIME_SLOT'
  | 'APP'
  | 'WEB'
  | 'STYLE'
  | 'EDIT_APP_RULES'
  | 'EDIT_WEB_RULES'
  | 'ADD_CATEGORY_EXCEPTION'
  | 'RESET_APP_EXCEPTIONS'
  | 'EDIT_CATEGORY_EXCEPTIONS'
  | 'EDIT_APP_EXCEPTIONS'
  | 'ADD_INDIVIDUAL_APP_EXCEPTIONS'
  | 'VIEW_APP_INSIGHTS';

/** A way on. It is open when all that it names holds. */
export interface WizardMove {
  /**
   * May name the step itself: RESET_APP_EXCEPTIONS leads from chooseAppCategoryRules to
   * chooseAppCategoryRules.
   */
  readonly to: RoutineWizardStep;
  /**
   * Left out, the way is open for any transition, so such entries belong last. From
   * chooseAppCategoryRules, CONTINUE fits none of the first four entries and reaches editRoutine
   * in EDIT or appExceptions in CREATE; placed first, these two would also catch
   * ADD_CATEGORY_EXCEPTION.
   */
  readonly transition?: WizardTransition;
  /**
   * Left out, the way is open in both modes. chooseTimeLimitOption names only CREATE, so it has no
   * way on in EDIT.
   */
  readonly mode?: RoutineEditorMode;
  /** What the routine is so far. */
  readonly type?: RoutineType;
  /** What the parent has just chosen for it to be. */
  readonly chosenType?: RoutineType;
  /** Only while apps are blocked by category. */
  readonly byCategory?: true;
}

/**
 * Compared with chosenType in selectRoutineType, where the parent is just choosing, but with type
 * in editRoutine, where the routine already has one.
 */
const MANAGEMENT = 'ROUTINE_TYPE_MANAGEMENT';
/**
 * Such a routine passes by the app and web rules: selectBlockType leads straight to
 * chooseNameAndStyle in CREATE.
 */
const BLOCKED = 'ROUTINE_TYPE_BLOCKED';

/** The ways on from each step; the first that is open is taken. */
export const WIZARD_MOVES: Readonly<Record<RoutineWizardStep, readonly WizardMove[]>> = {
  idle: [
    { mode: 'CREATE', to: 'selectPreset' },
    { mode: 'EDIT', to: 'editRoutine' },
  ],
  selectPreset: [
    { transition: 'EDIT_RULES', to: 'selectRoutineType' },
    { transition: 'SCHEDULE_TIME_SLOT', to: 'scheduleATimeSlot' },
  ],
  selectRoutineType: [
    { chosenType: MANAGEMENT, byCategory: true, to: 'chooseAppCategoryRules' },
    { chosenType: MANAGEMENT, to: 'chooseAppRules' },
    { chosenType: BLOCKED, to: 'selectBlockType' },
  ],
  chooseAppRules: [
    { mode: 'CREATE', transition: 'CONTINUE', to: 'chooseWebRules' },
    { mode: 'EDIT', transition: 'CONTINUE', to: 'editRoutine' },
    { transition: 'APP', to: 'selectAppsException' },
  ],
  chooseWebRules: [
    { mode: 'CREATE', transition: 'CONTINUE', to: 'chooseTimeLimitOption' },
    { mode: 'EDIT', transition: 'CONTINUE', to: 'editRoutine' },
    { transition: 'WEB', to: 'selectWebsException' },
  ],
  chooseTimeLimitOption: [{ mode: 'CREATE', transition: 'CONTINUE', to: 'chooseNameAndStyle' }],
  selectBlockType: [
    { mode: 'EDIT', to: 'editRoutine' },
    { mode: 'CREATE', to: 'chooseNameAndStyle' },
  ],
  chooseNameAndStyle: [
    { mode: 'EDIT', to: 'editRoutine' },
    { mode: 'CREATE', to: 'scheduleATimeSlot' },
  ],
  scheduleATimeSlot: [
    { mode: 'EDIT', to: 'editRoutine' },
    { mode: 'CREATE', to: 'idle' },
  ],
  selectAppsException: [
    { transition: 'CONTINUE', to: 'chooseAppRules' },
    { transition: 'VIEW_APP_INSIGHTS', to: 'appInsight' },
  ],
  selectWebsException: [{ to: 'chooseWebRules' }],
  editRoutine: [
    { transition: 'STYLE', to: 'chooseNameAndStyle' },
    { transition: 'EDIT_RULES', type: BLOCKED, to: 'selectBlockType' },
    {
      transition: 'EDIT_APP_RULES',
      type: MANAGEMENT,
      byCategory: true,
      to: 'chooseAppCategoryRules',
    },
    { transition: 'EDIT_APP_RULES', type: MANAGEMENT, to: 'chooseAppRules' },
    { transition: 'EDIT_WEB_RULES', type: MANAGEMENT, to: 'chooseWebRules' },
    { transition: 'SCHEDULE_TIME_SLOT', to: 'scheduleATimeSlot' },
  ],
  appInsight: [],
  chooseAppCategoryRules: [
    { transition: 'ADD_CATEGORY_EXCEPTION', to: 'addAppCategoryExceptions' },
    { transition: 'RESET_APP_EXCEPTIONS', to: 'chooseAppCategoryRules' },
    { transition: 'EDIT_CATEGORY_EXCEPTIONS', to: 'editAppCategoryRules' },
    { transition: 'EDIT_APP_EXCEPTIONS', to: 'appExceptions' },
    { mode: 'EDIT', to: 'editRoutine' },
    { to: 'appExceptions' },
  ],
  editAppCategoryRules: [
    { transition: 'ADD_CATEGORY_EXCEPTION', to: 'addAppCategoryExceptions' },
    { transition: 'RESET_APP_EXCEPTIONS', to: 'editAppCategoryRules' },
    { to: 'chooseAppCategoryRules' },
  ],
  addAppCategoryExceptions: [
    { transition: 'RESET_APP_EXCEPTIONS', to: 'addAppCategoryExceptions' },
    { mode: 'EDIT', to: 'editAppCategoryRules' },
    { to: 'chooseAppCategoryRules' },
  ],
  appExceptions: [
    { transition: 'ADD_INDIVIDUAL_APP_EXCEPTIONS', to: 'addIndividualAppExceptions' },
    { mode: 'EDIT', byCategory: true, to: 'chooseAppCategoryRules' },
    { mode: 'EDIT', to: 'editRoutine' },
    { to: 'chooseWebRules' },
  ],
  addIndividualAppExceptions: [
    { transition: 'VIEW_APP_INSIGHTS', to: 'appInsight' },
    { to: 'appExceptions' },
  ],
};
