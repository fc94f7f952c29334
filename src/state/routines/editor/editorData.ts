import type { DevicePlatform } from '~/config/codes/devices';
import type { RoutineAccessLevel } from '~/state/routines/accessSelectors';
import type {
  PolicyAction,
  PolicyBlockType,
  RoutineIconName,
  RoutineType,
} from '~/state/routines/routineRecord';
import type { RoutineEditorMode } from '~/state/routines/routinesSlice';
import type { RoutineWeekday } from '~/state/routines/scheduleRecord';
import { areAppsBlockedByCategory } from '~/state/rules/apps/blockingByCategory';
import type { WebCategoryKey } from '~/state/rules/web/webCategories';
import type { RoutineWizardStep } from './wizardSteps';

/** What happens to all that has no rule of its own. Until a parent chooses, all is blocked. */
export type RoutineRuleType = 'DEFAULT' | PolicyAction;
export type RoutineRulesTab = 'APP' | 'WEB';
export type RoutineTimeLimitType = 'APPLY_DAILY_TIME_LIMITS' | 'DONT_APPLY_DAILY_TIME_LIMIT';

export const ROUTINE_PRESET = { Study: 'Study', Focus: 'Focus', Bedtime: 'Bedtime' } as const;
export type RoutinePreset = keyof typeof ROUTINE_PRESET;

export interface RoutineAppException {
  readonly name: string | null;
  readonly exe: string | null;
  readonly platform: DevicePlatform;
  readonly action: PolicyAction | null;
  /** The app's picture. */
  readonly src?: string | null | undefined;
}

export interface RoutineWebException {
  readonly category: WebCategoryKey | null;
  readonly action: PolicyAction | null;
}

export interface RoutineAppCategoryException {
  readonly categoryId: string | undefined;
  readonly action: PolicyAction | undefined;
}

export interface RoutineContentFilter {
  readonly activeTab?: RoutineRulesTab | undefined;
  readonly timeLimitType?: RoutineTimeLimitType | undefined;
  readonly appRuleType: RoutineRuleType;
  readonly webRuleType: RoutineRuleType;
  readonly appsException: readonly RoutineAppException[];
  readonly websException: readonly RoutineWebException[];
  /** There only while apps are blocked by category. */
  readonly appCategoryRuleList?: readonly RoutineAppCategoryException[] | undefined;
}

interface RoutineStyle {
  readonly name?: string | null;
  readonly description?: string | null;
  /** A name of the palette, or a colour value that it lacks. */
  readonly color?: string | null;
  readonly icon?: RoutineIconName | null;
}

/** A time of the week. One that ends when it starts lasts a day; one that ends earlier, a night. */
export interface RoutineTimeSlot {
  /** None until it is saved. */
  readonly uid?: string | undefined;
  readonly routineUid?: string | undefined;
  /** "HH:mm", on a 24-hour clock. */
  readonly from: string;
  readonly to: string;
  readonly days: readonly RoutineWeekday[];
}

/** A routine as a parent creates or edits it. */
export interface RoutineEditorData {
  /** None until it is saved. */
  readonly uid?: string | undefined;
  readonly mode: RoutineEditorMode | null;
  readonly paused: boolean;
  /** Nothing is left to ask. */
  readonly finished: boolean;
  readonly type?: RoutineType | undefined;
  readonly block: PolicyBlockType;
  readonly editedTimeSlotUid?: string | undefined;
  readonly featureAccessLevel?: RoutineAccessLevel | undefined;
  readonly contentFilter: RoutineContentFilter;
  readonly style: RoutineStyle;
  readonly timeSlot: readonly RoutineTimeSlot[];
  readonly preset?: RoutinePreset | undefined;
}

/** What is named changes, also to nothing. Lists are replaced whole. */
export type RoutineEditorChanges = Partial<Omit<RoutineEditorData, 'contentFilter' | 'style'>> & {
  readonly contentFilter?: Partial<RoutineContentFilter>;
  readonly style?: RoutineStyle;
};

interface RoutineEditorContext {
  /** The steps that were entered; the last is the one on screen. */
  readonly stepsStack: readonly RoutineWizardStep[];
  readonly data: RoutineEditorData;
}

export function mergeEditorData(
  data: RoutineEditorData,
  { contentFilter, style, ...changes }: RoutineEditorChanges,
): RoutineEditorData {
  return {
    ...data,
    ...changes,
    contentFilter: { ...data.contentFilter, ...contentFilter },
    style: { ...data.style, ...style },
  };
}

function getDefaultEditorData(): RoutineEditorData {
  return {
    mode: null,
    paused: false,
    finished: false,
    block: 'POLICY_BLOCK_TYPE_NONE',
    editedTimeSlotUid: undefined,
    preset: undefined,
    contentFilter: {
      appRuleType: 'DEFAULT',
      webRuleType: 'DEFAULT',
      appsException: [],
      websException: [],
      ...(areAppsBlockedByCategory() && { appCategoryRuleList: [] }),
    },
    style: {},
    timeSlot: [],
  };
}

export function createRoutineEditorContext(data: RoutineEditorChanges = {}): RoutineEditorContext {
  return { stepsStack: ['idle'], data: mergeEditorData(getDefaultEditorData(), data) };
}

export function createNewRoutineEditorData(): RoutineEditorData {
  return createRoutineEditorContext({ mode: 'CREATE' }).data;
}

/** The time slots with a new one at the end, or with a saved one in its new form. */
export function upsertEditorTimeSlot(
  { timeSlot }: Pick<RoutineEditorData, 'timeSlot'>,
  slot: RoutineTimeSlot,
): readonly RoutineTimeSlot[] {
  if (!slot.uid) return [...timeSlot, slot];
  return timeSlot.map((known) => (known.uid === slot.uid ? slot : known));
}
