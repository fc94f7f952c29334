import type { DevicePlatform } from '~/config/codes/devices';

export const POLICY_BLOCK_TYPE = {
  POLICY_BLOCK_TYPE_NONE: 0,
  POLICY_BLOCK_TYPE_LOCK_NAVIGATION: 1,
  POLICY_BLOCK_TYPE_LOCK_DEVICE: 2,
} as const;
export type PolicyBlockType = keyof typeof POLICY_BLOCK_TYPE;

export const POLICY_ACTION = { POLICY_ACTION_ALLOWED: 0, POLICY_ACTION_BLOCKED: 1 } as const;
export type PolicyAction = keyof typeof POLICY_ACTION;

export const ROUTINE_TYPE = { ROUTINE_TYPE_MANAGEMENT: 0, ROUTINE_TYPE_BLOCKED: 1 } as const;
export type RoutineType = keyof typeof ROUTINE_TYPE;

export interface RoutineAppRuleRecord {
  readonly name: string | null;
  readonly exe: string | null;
  readonly platform: DevicePlatform;
  readonly action: PolicyAction | null;
}

export interface RoutineAppCategoryRuleRecord {
  readonly categoryId: string | undefined;
  readonly action: PolicyAction | undefined;
}

export interface RoutineWebRuleRecord {
  readonly category: string | null;
  readonly action: PolicyAction | null;
}

export interface RoutinePolicyRecord {
  readonly countsTowardsDailyTimeQuota: boolean;
  readonly blockType: PolicyBlockType | null;
  readonly appRules: {
    readonly defaultAction: PolicyAction | null;
    readonly appRulesList: readonly RoutineAppRuleRecord[];
    readonly appCategoryRulesList: readonly RoutineAppCategoryRuleRecord[] | undefined;
  };
  readonly webRules: {
    readonly defaultAction: PolicyAction | null;
    readonly webRulesList: readonly RoutineWebRuleRecord[];
  };
}

export interface RoutineRecord {
  readonly uid: string | null;
  readonly name: string | null;
  readonly description: string | null;
  readonly icon: string | null;
  readonly color: string | null | undefined;
  readonly type: RoutineType | null;
  readonly paused: boolean;
  readonly enabled: boolean;
  readonly policy: RoutinePolicyRecord;
}
