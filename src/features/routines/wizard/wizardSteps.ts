import type { ComponentType } from 'react';
import { AddAppCategoryExceptionsStep } from '~/features/routines/steps/appCategories/AddAppCategoryExceptionsStep';
import { AddIndividualAppExceptionsStep } from '~/features/routines/steps/appCategories/AddIndividualAppExceptionsStep';
import { AppExceptionsStep } from '~/features/routines/steps/appCategories/AppExceptionsStep';
import { ChooseAppCategoryRulesStep } from '~/features/routines/steps/appCategories/ChooseAppCategoryRulesStep';
import { EditAppCategoryRulesStep } from '~/features/routines/steps/appCategories/EditAppCategoryRulesStep';
import { NameAndStyleStep } from '~/features/routines/steps/name/NameAndStyleStep';
import { EditRoutineStep } from '~/features/routines/steps/overview/EditRoutineStep';
import { AddAppExceptionsStep } from '~/features/routines/steps/rules/AddAppExceptionsStep';
import { AddCategoryExceptionsStep } from '~/features/routines/steps/rules/AddCategoryExceptionsStep';
import { AppInsightStep } from '~/features/routines/steps/rules/AppInsightStep';
import { ChooseAppRulesStep } from '~/features/routines/steps/rules/ChooseAppRulesStep';
import { ChooseWebRulesStep } from '~/features/routines/steps/rules/ChooseWebRulesStep';
import { TimeSlotStep } from '~/features/routines/steps/timeSlot/TimeSlotStep';
import { BlockTypeStep } from '~/features/routines/steps/type/BlockTypeStep';
import { PresetStep } from '~/features/routines/steps/type/PresetStep';
import { TimeLimitStep } from '~/features/routines/steps/type/TimeLimitStep';
import { TypeStep } from '~/features/routines/steps/type/TypeStep';
import type { RoutineWizardStep } from '~/state/routines/editor/wizardSteps';

/** What each step of the routine editor draws. */
export const WIZARD_STEPS: Readonly<Record<Exclude<RoutineWizardStep, 'idle'>, ComponentType>> = {
  selectPreset: PresetStep,
  selectRoutineType: TypeStep,
  selectBlockType: BlockTypeStep,
  editRoutine: EditRoutineStep,
  appInsight: AppInsightStep,
  chooseNameAndStyle: NameAndStyleStep,
  scheduleATimeSlot: TimeSlotStep,
  chooseTimeLimitOption: TimeLimitStep,
  chooseAppRules: ChooseAppRulesStep,
  selectAppsException: AddAppExceptionsStep,
  chooseWebRules: ChooseWebRulesStep,
  selectWebsException: AddCategoryExceptionsStep,
  chooseAppCategoryRules: ChooseAppCategoryRulesStep,
  editAppCategoryRules: EditAppCategoryRulesStep,
  addAppCategoryExceptions: AddAppCategoryExceptionsStep,
  appExceptions: AppExceptionsStep,
  addIndividualAppExceptions: AddIndividualAppExceptionsStep,
};
