/*
 * Defines which bodies the calls for routines and schedules accept, by nesting small checks into
 * larger ones. SCHEDULE and ROUTINE are field tables that each feed two checks, shape for a new
 * item and partial for a change, so editing a table alters both calls.
 */
import type {
  RoutineAppCategoryRulePayload,
  RoutineAppRulePayload,
  RoutineAppRulesPayload,
  RoutinePayload,
  RoutinePolicyPayload,
  RoutineSchedulePayload,
  RoutineWebRulesPayload,
} from '~/api/payloads/routines';
import { ROUTINE_ICON } from '~/state/routines/routineRecord';
import { ROUTINE_WEEKDAYS } from '~/state/routines/scheduleRecord';
import { WEB_CATEGORY_IDS } from '~/state/rules/web/webCategories';
import {
  anything,
  between,
  filledText,
  flag,
  listOf,
  matching,
  nullable,
  oneOf,
  optional,
  partial,
  shape,
  text,
} from '../../checks';

/**
 * Adds the one field that a sent schedule may carry beyond the payload type.
 */
type ScheduleBody = RoutineSchedulePayload & { routine_uid?: string };
/**
 * The uid is left out because the service hands it out, while schedules may arrive together with a
 * new routine.
 */
export type RoutineBody = Omit<RoutinePayload, 'uid'> & { schedules?: RoutineSchedulePayload[] };

/**
 * App, category and web rules share this check, so widening it changes all three.
 */
const action = nullable(oneOf(0, 1));

const isAppRule = shape<RoutineAppRulePayload>({
  name: nullable(text),
  exe: nullable(text),
  platform: nullable(oneOf(0, 1, 2, 3, 4, 5)),
  action,
});

const isPolicy = shape<RoutinePolicyPayload>({
  counts_towards_daily_time_quota: optional(flag),
  block_type: oneOf(0, 1, 2),
  app_rules: optional(
    shape<RoutineAppRulesPayload>({
      default_action: action,
      app_rules_list: optional(listOf(isAppRule)),
      app_category_rules_list: optional(
        listOf(
          shape<RoutineAppCategoryRulePayload>({ category_id: text, action: optional(action) }),
        ),
      ),
    }),
  ),
  web_rules: optional(
    shape<RoutineWebRulesPayload>({
      default_action: action,
      web_rules_list: optional(
        listOf(shape({ category: oneOf(...Object.values(WEB_CATEGORY_IDS)), action })),
      ),
    }),
  ),
});

const day = nullable(matching(/^\d{4}-\d\d-\d\d$/, '2026-01-31'));

/**
 * Start and length are checked apart: 23:00 with 120 minutes passes, although it runs past
 * midnight. 23:59:59 fits the time pattern, 24:00 does not.
 */
const SCHEDULE = {
  // A new routine's schedules may say whose they are.
  routine_uid: optional(nullable(anything)),
  uid: optional(nullable(anything)),
  weekdays: listOf(oneOf(...ROUTINE_WEEKDAYS)),
  overrides: optional(flag),
  start_time: matching(/^([01]\d|2[0-3]):[0-5]\d(:[0-5]\d)?$/, '16:30'),
  duration_minutes: between(1, 24 * 60),
  from_date: optional(day),
  to_date: optional(day),
};
export const isSchedule = shape<ScheduleBody>(SCHEDULE);
export const isScheduleChange = partial<ScheduleBody>(SCHEDULE);

const ROUTINE = {
  uid: optional(nullable(anything)),
  name: filledText,
  description: optional(nullable(text)),
  icon: optional(nullable(oneOf(...Object.values(ROUTINE_ICON)))),
  color: optional(nullable(text)),
  type: optional(nullable(oneOf(0, 1))),
  paused: optional(flag),
  enabled: optional(flag),
  policy: isPolicy,
  schedules: optional(listOf(isSchedule)),
};
export const isNewRoutine = shape<RoutineBody & RoutinePayload>(ROUTINE);
/**
 * Schedules pass this check too, but the call that changes a routine drops them from the body.
 */
export const isRoutineChange = partial<RoutineBody & RoutinePayload>(ROUTINE);
