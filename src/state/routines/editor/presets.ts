import { translate } from '~/config/translate';
import type { RoutineColor } from '~/state/routines/colours';
import type { PolicyBlockType, RoutineIconName } from '~/state/routines/routineRecord';
import { ROUTINE_WEEKDAYS } from '~/state/routines/scheduleRecord';
import type { AppRuleRecord } from '~/state/rules/apps/appRulesRecord';
import { isBrowserApp } from '~/state/rules/apps/browserApps';
import {
  createNewRoutineEditorData,
  mergeEditorData,
  type RoutineContentFilter,
  type RoutineEditorData,
  type RoutinePreset,
  type RoutineTimeSlot,
} from './editorData';

interface Preset {
  readonly getName: () => string;
  readonly getDescription: () => string;
  readonly icon: RoutineIconName;
  readonly color: RoutineColor;
  readonly block: PolicyBlockType;
  readonly timeSlot: RoutineTimeSlot;
}

const SCHOOL_DAYS = ROUTINE_WEEKDAYS.slice(0, 5);

/** Ready-made routines, in the order in which they are offered. */
export const ROUTINE_PRESETS: Readonly<Record<RoutinePreset, Preset>> = {
  Study: {
    getName: () => translate('Study'),
    getDescription: () => translate('Only educational websites'),
    icon: 'bookOpen',
    color: 'yellow',
    block: 'POLICY_BLOCK_TYPE_NONE',
    timeSlot: { from: '09:00', to: '17:00', days: SCHOOL_DAYS },
  },
  Focus: {
    getName: () => translate('Focus'),
    getDescription: () => translate('No internet connection'),
    icon: 'bullseye',
    color: 'blue',
    block: 'POLICY_BLOCK_TYPE_LOCK_NAVIGATION',
    timeSlot: { from: '17:00', to: '19:00', days: SCHOOL_DAYS },
  },
  Bedtime: {
    getName: () => translate('Bedtime'),
    getDescription: () => translate('Devices blocked completely'),
    icon: 'moon',
    color: 'marine',
    block: 'POLICY_BLOCK_TYPE_LOCK_DEVICE',
    // The evenings before a school day.
    timeSlot: { from: '21:00', to: '07:00', days: ['MO', 'TU', 'WE', 'TH', 'SU'] },
  },
};

/** Only websites to learn with. Browsers to reach them follow with `allowBrowsers`. */
const STUDY_FILTER: Partial<RoutineContentFilter> = {
  appRuleType: 'POLICY_ACTION_BLOCKED',
  webRuleType: 'POLICY_ACTION_BLOCKED',
  websException: [
    { category: 'educational', action: 'POLICY_ACTION_ALLOWED' },
    { category: 'searchPortals', action: 'POLICY_ACTION_ALLOWED' },
  ],
};

/** Whether a preset is only complete with the browsers that the child has. */
export function needsBrowsers(preset: RoutinePreset | undefined): boolean {
  return preset === 'Study';
}

type App = Pick<AppRuleRecord, 'name' | 'exe' | 'platform'>;

export function allowBrowsers(apps: readonly App[]): Partial<RoutineContentFilter> {
  const action = 'POLICY_ACTION_ALLOWED';
  return {
    appsException: apps
      .filter(isBrowserApp)
      .map(({ name, exe, platform }) => ({ name, exe, platform, action })),
  };
}

/** What a preset says for every child. */
export function createPresetRoutineData(preset: RoutinePreset): RoutineEditorData {
  const { getName, getDescription, icon, color, block, timeSlot } = ROUTINE_PRESETS[preset];
  return mergeEditorData(createNewRoutineEditorData(), {
    type: block === 'POLICY_BLOCK_TYPE_NONE' ? 'ROUTINE_TYPE_MANAGEMENT' : 'ROUTINE_TYPE_BLOCKED',
    style: { name: getName(), description: getDescription(), color, icon },
    timeSlot: [timeSlot],
    block,
    contentFilter: {
      activeTab: 'APP',
      timeLimitType: 'DONT_APPLY_DAILY_TIME_LIMIT',
      ...(preset === 'Study' && STUDY_FILTER),
    },
    preset,
  });
}
