/** The steps in which a parent creates or edits a routine. */
export const ROUTINE_WIZARD_STEP = {
  idle: 'idle',
  selectPreset: 'selectPreset',
  selectRoutineType: 'selectRoutineType',
  chooseAppRules: 'chooseAppRules',
  chooseWebRules: 'chooseWebRules',
  chooseTimeLimitOption: 'chooseTimeLimitOption',
  selectBlockType: 'selectBlockType',
  chooseNameAndStyle: 'chooseNameAndStyle',
  scheduleATimeSlot: 'scheduleATimeSlot',
  selectAppsException: 'selectAppsException',
  selectWebsException: 'selectWebsException',
  editRoutine: 'editRoutine',
  appInsight: 'appInsight',
  chooseAppCategoryRules: 'chooseAppCategoryRules',
  addAppCategoryExceptions: 'addAppCategoryExceptions',
  appExceptions: 'appExceptions',
  addIndividualAppExceptions: 'addIndividualAppExceptions',
  editAppCategoryRules: 'editAppCategoryRules',
} as const;
export type RoutineWizardStep = keyof typeof ROUTINE_WIZARD_STEP;
