import type { PlatformCode } from './devices';

export interface RoutinePayload {
  uid: string;
  name: string;
  description: string | null;
  icon: number | null;
  /** A colour value of the routines' palette. */
  color: string | null;
  /** 0 filters content, 1 locks. */
  type: number;
  paused: boolean;
  enabled: boolean;
  policy: RoutinePolicyPayload;
}

export interface RoutinePolicyPayload {
  counts_towards_daily_time_quota: boolean;
  /** 0 none, 1 internet locked, 2 device locked. */
  block_type: number;
  app_rules?: RoutineAppRulesPayload;
  web_rules?: RoutineWebRulesPayload;
}

/** Actions are 0 allowed, 1 blocked. */
export interface RoutineAppRulesPayload {
  default_action: number | null;
  app_rules_list?: RoutineAppRulePayload[];
  app_category_rules_list?: RoutineAppCategoryRulePayload[];
}

export interface RoutineAppRulePayload {
  name: string | null;
  exe: string | null;
  platform: PlatformCode | null;
  action: number | null;
}

export interface RoutineAppCategoryRulePayload {
  category_id: string;
  action?: number;
}

export interface RoutineWebRulesPayload {
  default_action: number | null;
  web_rules_list?: { category: number | null; action: number | null }[];
}

export interface RoutineSchedulePayload {
  uid: string;
  /** "MO" to "SU". */
  weekdays: string[];
  overrides: boolean;
  /** Hours and minutes, with or without seconds. */
  start_time: string;
  duration_minutes: number;
  from_date: string | null;
  to_date: string | null;
}
