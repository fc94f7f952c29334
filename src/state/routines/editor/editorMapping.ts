import { resolveS3Url } from '~/config/values';
import { getRoutineColorValue } from '~/state/routines/colours';
import {
  getRoutineIconCode,
  getRoutineTypeCode,
  type PolicyAction,
  type PolicyBlockType,
  RoutineAppCategoryRuleRecord,
  RoutineAppRuleRecord,
  RoutinePolicyRecord,
  type RoutineRecord,
  RoutineWebRuleRecord,
} from '~/state/routines/routineRecord';
import type { RoutineScheduleBody } from '~/state/routines/saving/scheduleBodies';
import type { RoutineScheduleRecord } from '~/state/routines/scheduleRecord';
import { type AppRuleRecord, getAppKey } from '~/state/rules/apps/appRulesRecord';
import { areAppsBlockedByCategory } from '~/state/rules/apps/blockingByCategory';
import {
  createRoutineEditorContext,
  type RoutineAppException,
  type RoutineContentFilter,
  type RoutineEditorChanges,
  type RoutineEditorData,
  type RoutineRuleType,
  type RoutineTimeLimitType,
} from './editorData';
import { scheduleToTimeSlot, timeSlotToScheduleBody } from './timeSlots';

/** What the service takes when a routine is created, with its schedules. */
export interface RoutineRequestBody {
  readonly uid?: string;
  readonly paused: boolean;
  readonly type: number;
  readonly name: string | null | undefined;
  readonly description?: string;
  readonly icon: number | null;
  readonly color?: string;
  readonly policy: object;
  readonly schedules: readonly RoutineScheduleBody[];
}

type App = Pick<AppRuleRecord, 'exe' | 'platform' | 'thumbnail'>;

export function toTimeLimitType(countsTowardsDailyTimeQuota: boolean): RoutineTimeLimitType {
  return countsTowardsDailyTimeQuota ? 'APPLY_DAILY_TIME_LIMITS' : 'DONT_APPLY_DAILY_TIME_LIMIT';
}

function toDefaultAction(type: RoutineRuleType): PolicyAction {
  return type === 'POLICY_ACTION_ALLOWED' ? type : 'POLICY_ACTION_BLOCKED';
}

/** Tells an exception from all others, as `getAppKey` does apps. */
export function getExceptionKey({
  exe,
  platform,
}: Pick<RoutineAppException, 'exe' | 'platform'>): string {
  return getAppKey({ exe: exe ?? '', platform });
}

/** Rules that were there before keep what only the service knows of them. */
function changeAppRules(
  rules: readonly RoutineAppRuleRecord[],
  exceptions: readonly RoutineAppException[],
): readonly RoutineAppRuleRecord[] {
  const known = new Map(rules.map((rule) => [getExceptionKey(rule), rule]));
  return exceptions.map(({ src: _src, ...exception }) =>
    RoutineAppRuleRecord.create({ ...known.get(getExceptionKey(exception)), ...exception }),
  );
}

function lockPolicy(policy: RoutinePolicyRecord, blockType: PolicyBlockType): RoutinePolicyRecord {
  return {
    ...policy,
    countsTowardsDailyTimeQuota: false,
    blockType,
    appRules: {
      ...policy.appRules,
      defaultAction: 'POLICY_ACTION_ALLOWED',
      appRulesList: [],
      appCategoryRulesList: areAppsBlockedByCategory() ? [] : undefined,
    },
    webRules: { ...policy.webRules, defaultAction: 'POLICY_ACTION_ALLOWED', webRulesList: [] },
  };
}

/** Only what is named changes; the service may know rules that the editor doesn't. */
function filterByPolicy(
  policy: RoutinePolicyRecord,
  changes: Partial<RoutineContentFilter>,
): RoutinePolicyRecord {
  const { appRules, webRules } = policy;
  const { timeLimitType, appRuleType, webRuleType, appsException, websException } = changes;
  const categoryRules = changes.appCategoryRuleList?.map((rule) =>
    RoutineAppCategoryRuleRecord.create(rule),
  );
  return {
    ...policy,
    blockType: 'POLICY_BLOCK_TYPE_NONE',
    ...('timeLimitType' in changes && {
      countsTowardsDailyTimeQuota: timeLimitType === 'APPLY_DAILY_TIME_LIMITS',
    }),
    appRules: {
      ...appRules,
      ...(appRuleType && { defaultAction: toDefaultAction(appRuleType) }),
      ...(appsException && { appRulesList: changeAppRules(appRules.appRulesList, appsException) }),
      ...(categoryRules && { appCategoryRulesList: categoryRules }),
    },
    webRules: {
      ...webRules,
      ...(webRuleType && { defaultAction: toDefaultAction(webRuleType) }),
      ...(websException && {
        webRulesList: websException.map((rule) => RoutineWebRuleRecord.create(rule)),
      }),
    },
  };
}

function changePolicy(
  policy: RoutinePolicyRecord,
  { block, contentFilter }: RoutineEditorChanges,
): RoutinePolicyRecord {
  if (!block && !contentFilter) return policy;
  const blockType = block ?? policy.blockType;
  return blockType && blockType !== 'POLICY_BLOCK_TYPE_NONE'
    ? lockPolicy(policy, blockType)
    : filterByPolicy(policy, contentFilter ?? {});
}

/** A saved routine with what a parent changed. Its time slots are saved by themselves. */
export function applyEditorChanges(
  routine: RoutineRecord,
  changes: RoutineEditorChanges,
): RoutineRecord {
  const policy = changePolicy(routine.policy, changes);
  const isFilter = policy.blockType === 'POLICY_BLOCK_TYPE_NONE';
  return {
    ...routine,
    ...changes.style,
    paused: changes.paused ?? routine.paused,
    type: isFilter ? 'ROUTINE_TYPE_MANAGEMENT' : 'ROUTINE_TYPE_BLOCKED',
    policy,
  };
}

export function routineEditorDataToPayload(
  data: RoutineEditorData,
  today: string,
): RoutineRequestBody {
  const { uid, paused, block, style } = data;
  const { name, description, icon, color } = style;
  const appCategoryRuleList = areAppsBlockedByCategory()
    ? (data.contentFilter.appCategoryRuleList ?? [])
    : undefined;
  const contentFilter = { ...data.contentFilter, appCategoryRuleList };
  const policy = changePolicy(RoutinePolicyRecord.create(), { block, contentFilter });
  return {
    ...(uid && { uid }),
    paused,
    type: getRoutineTypeCode(block),
    name,
    ...(description != null && { description }),
    icon: getRoutineIconCode(icon),
    ...(color && { color: getRoutineColorValue(color) ?? color }),
    policy: RoutinePolicyRecord.serialize(policy),
    schedules: data.timeSlot.map((slot) => ({
      ...(slot.uid && { uid: slot.uid }),
      ...timeSlotToScheduleBody(slot, today),
      ...(slot.routineUid && { routine_uid: slot.routineUid }),
    })),
  };
}

/** A saved routine for the editor. The apps give their pictures to its exceptions. */
export function routineToEditorData(
  routine: RoutineRecord,
  schedules: readonly RoutineScheduleRecord[],
  apps: readonly App[],
): RoutineEditorData {
  const { appRules, webRules, blockType, countsTowardsDailyTimeQuota } = routine.policy;
  const pictures = new Map(apps.map((app) => [getAppKey(app), resolveS3Url(app.thumbnail)]));
  const { data } = createRoutineEditorContext({
    uid: routine.uid ?? undefined,
    mode: 'EDIT',
    paused: routine.paused,
    type: routine.type ?? undefined,
    block: blockType ?? 'POLICY_BLOCK_TYPE_NONE',
    contentFilter: {
      activeTab: 'APP',
      timeLimitType: toTimeLimitType(countsTowardsDailyTimeQuota),
      appRuleType: appRules.defaultAction ?? 'DEFAULT',
      webRuleType: webRules.defaultAction ?? 'DEFAULT',
      appsException: appRules.appRulesList.map(({ name, exe, platform, action }) => {
        const src = pictures.get(getExceptionKey({ exe, platform })) ?? null;
        return { name, exe, platform, action, src };
      }),
      websException: webRules.webRulesList,
      ...(appRules.appCategoryRulesList && {
        appCategoryRuleList: appRules.appCategoryRulesList.map(({ categoryId, action }) => ({
          categoryId,
          action,
        })),
      }),
    },
    style: {
      name: routine.name,
      description: routine.description,
      color: routine.color,
      icon: routine.icon,
    },
    timeSlot: schedules.map(scheduleToTimeSlot),
  });
  return data;
}
