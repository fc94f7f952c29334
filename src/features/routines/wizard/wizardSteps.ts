import type { ComponentType } from 'react';
import { AddAppCategoryExceptionsStep } from '~/features/routines/rulesSteps/AddAppCategoryExceptionsStep';
import { AddAppExceptionsStep } from '~/features/routines/rulesSteps/AddAppExceptionsStep';
import { AddIndividualAppExceptionsStep } from '~/features/routines/rulesSteps/AddIndividualAppExceptionsStep';
import { AddCategoryExceptionsStep } from '~/features/routines/rulesSteps/AddCategoryExceptionsStep';
import { AppExceptionsStep } from '~/features/routines/rulesSteps/AppExceptionsStep';
import { ChooseAppCategoryRulesStep } from '~/features/routines/rulesSteps/ChooseAppCategoryRulesStep';
import { ChooseAppRulesStep } from '~/features/routines/rulesSteps/ChooseAppRulesStep';
import { ChooseWebRulesStep } from '~/features/routines/rulesSteps/ChooseWebRulesStep';
import { EditAppCategoryRulesStep } from '~/features/routines/rulesSteps/EditAppCategoryRulesStep';
import { NameAndStyleStep } from '~/features/routines/steps/NameAndStyleStep';
import { TimeSlotStep } from '~/features/routines/steps/TimeSlotStep';
import { TimeLimitStep } from '~/features/routines/steps/TimeLimitStep';
import type { RoutineWizardStep } from '~/state/routines/wizardSteps';
import { AppInsightStep } from './AppInsightStep';
import { BlockTypeStep } from './BlockTypeStep';
import { EditRoutineStep } from './EditRoutineStep';
import { PresetStep } from './PresetStep';
import { TypeStep } from './TypeStep';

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
