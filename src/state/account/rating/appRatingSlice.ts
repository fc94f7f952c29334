/*
 * Remembers what a parent has just done with the rules, from which the right moment for a rating
 * is worked out. One action names the kind of rule last changed and another notes an edit in the
 * timeline. The scenario chosen from these is stored beside them, and other thunks read it through
 * the selectors.
 */
import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import { caseReducersOf } from '~/state/core/caseReducers';
import type { RootState } from '~/state/core/rootState';

/**
 * The type below is the union of these texts, not of the keys, so a comparison has to go through
 * this object or use the exact text.
 */
export const APP_RATE_RULE_TYPE = {
  DailyTimeLimits: 'Daily Time Limits',
  GamesAndApps: 'Games & Apps',
  WebFiltering: 'Web Filtering',
  YoutubeMonitoring: 'Youtube Monitoring',
} as const;
export type AppRateRuleType = (typeof APP_RATE_RULE_TYPE)[keyof typeof APP_RATE_RULE_TYPE];

/** What tells whether now is a good moment to ask for a rating. */
export interface AppRateState {
  /**
   * Undefined when no scenario holds; choosing again without a match clears the earlier name.
   */
  readonly currentScenario: string | undefined;
  readonly lastRuleTypeModified: AppRateRuleType | undefined;
  /**
   * Goes from false to true, and no case below sets it back.
   */
  readonly isAnyRuleEditedInTimeline: boolean;
}

export const setCurrentScenario = createAction<string | undefined>('SET_CURRENT_SCENARIO');
export const setLastRuleType = createAction<AppRateRuleType | undefined>(
  'SET_LAST_RULE_TYPE_ACTION',
);
export const setAnyRuleEditedInTimeline = createAction('SET_ANY_RULE_IN_TIMELINE');

const defaultState: AppRateState = {
  currentScenario: undefined,
  lastRuleTypeModified: undefined,
  isAnyRuleEditedInTimeline: false,
};
const { assign, keepIn } = caseReducersOf<AppRateState>();

export const appRateReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(setCurrentScenario, keepIn('currentScenario'))
    .addCase(setLastRuleType, keepIn('lastRuleTypeModified'))
    .addCase(setAnyRuleEditedInTimeline, assign({ isAnyRuleEditedInTimeline: true }));
});

export function getAppRateScenario(state: RootState): string | undefined {
  return state.appRate.currentScenario;
}

export function getLastRuleTypeModified(state: RootState): AppRateRuleType | undefined {
  return state.appRate.lastRuleTypeModified;
}

export function isAnyRuleEditedInTimeline(state: RootState): boolean {
  return state.appRate.isAnyRuleEditedInTimeline;
}
