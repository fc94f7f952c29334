import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import {
  CALLSMS_CONTACTS_SECTION,
  type CALLSMS_RULES_SECTION,
  FILTER_APPS_ALL,
  WEBFILTER_CATEGORIES_SECTION,
} from '~/config/codes/rules';
import type {
  AppsFilter,
  WEBFILTER_EXCEPTIONS_SECTION,
  WEBFILTER_SETTINGS_SECTION,
  WebDomainAction,
} from '~/config/codes/rules';
import type { Weekday } from '~/config/dates/weekTime';
import { addUnique } from '~/state/core/addUnique';
import { caseReducersOf } from '~/state/core/caseReducers';
import type { ReceivedRecords } from '~/state/core/recordStore';

export type WebFiltersSection =
  | typeof WEBFILTER_CATEGORIES_SECTION
  | typeof WEBFILTER_EXCEPTIONS_SECTION
  | typeof WEBFILTER_SETTINGS_SECTION;

/** What the rule pages are about to show or edit. The rules are in the record store. */
export interface ProfileRulesState {
  /** Ids of the profiles whose rules have come. */
  readonly result: readonly number[];
  readonly hasFetchedAllRules: boolean;
  readonly isFetching: boolean;
  readonly hasBeenFetched: boolean;
  readonly isUpdating: boolean;
  readonly checkedDay: Weekday | null;
  readonly isMorningCollapsed: boolean;
  readonly isAfternoonCollapsed: boolean;
  readonly isNightCollapsed: boolean;
  readonly webFiltersActiveSection: WebFiltersSection;
  readonly editDomainException: string | null;
  readonly selectedDomainAction: WebDomainAction | null;
  readonly editCategory: number | symbol | null;
  readonly unsupportedBrowserNameSelected: string;
  readonly appFilter: AppsFilter;
  readonly appFilterSearch: string;
  readonly appDayDial: string | null;
  readonly appDayDialCheckedDay: Weekday;
  readonly callsSMSActiveSection: typeof CALLSMS_CONTACTS_SECTION | typeof CALLSMS_RULES_SECTION;
  readonly callsSMSBlockingOption: string | null;
  readonly selectedContactAction: string | symbol | null;
  readonly callsSMSActiveContact: string | null;
  readonly isAlertNewApps: boolean;
}

export const requestProfileRules = createAction('REQUEST_PROFILE_RULES');
export const requestProfileRulesError = createAction('REQUEST_PROFILE_RULES_ERROR');
export const receiveProfileRules = createAction<{
  readonly result: number;
  readonly records: Pick<ReceivedRecords, 'profileRules' | 'appIcons' | 'timeRestrictions'>;
}>('RECEIVE_PROFILE_RULES');
export const requestAllProfileRules = createAction('REQUEST_ALL_PROFILE_RULES');
export const receivedAllProfileRules = createAction('RECEIVED_ALL_PROFILE_RULES');
export const requestModifyProfileRules = createAction('REQUEST_MODIFY_PROFILE_RULES');
export const requestModifyProfileRulesError = createAction('REQUEST_MODIFY_PROFILES_RULES_ERROR');
/** The day whose limit a parent sets. */
export const updateCheckedDay = createAction<Weekday>('UPDATE_CHECKED_DAY');
/** The same for the limits of one app. */
export const setAppDayDialDay = createAction<Weekday>('SET_APP_DAY_DIAL_DAY');
/** The rules of a child were saved; it may say which, where that is known. */
export const receiveModifiedProfileRules = createAction<
  { readonly modifiedRule: 'time_limits' } | undefined
>('RECEIVE_MODIFIED_PROFILE_RULES');

const SUNDAY = 6;

const defaultState: ProfileRulesState = {
  result: [],
  hasFetchedAllRules: false,
  isFetching: false,
  hasBeenFetched: false,
  isUpdating: false,
  checkedDay: null,
  isMorningCollapsed: true,
  isAfternoonCollapsed: true,
  isNightCollapsed: true,
  webFiltersActiveSection: WEBFILTER_CATEGORIES_SECTION,
  editDomainException: null,
  selectedDomainAction: null,
  editCategory: null,
  unsupportedBrowserNameSelected: '',
  appFilter: FILTER_APPS_ALL,
  appFilterSearch: '',
  appDayDial: null,
  appDayDialCheckedDay: SUNDAY,
  callsSMSActiveSection: CALLSMS_CONTACTS_SECTION,
  callsSMSBlockingOption: null,
  selectedContactAction: null,
  callsSMSActiveContact: null,
  isAlertNewApps: false,
};

const { assign, keepIn } = caseReducersOf<ProfileRulesState>();

export const profileRulesReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(requestProfileRules, assign({ isFetching: true }))
    .addCase(requestProfileRulesError, assign({ isFetching: false }))
    .addCase(receiveProfileRules, (state, { payload: { result } }) => ({
      ...state,
      result: addUnique(state.result, [result]),
      isFetching: false,
      hasBeenFetched: true,
    }))
    .addCase(requestAllProfileRules, assign({ hasFetchedAllRules: false }))
    .addCase(receivedAllProfileRules, assign({ hasFetchedAllRules: true }))
    .addCase(requestModifyProfileRules, assign({ isUpdating: true }))
    .addCase(requestModifyProfileRulesError, assign({ isUpdating: false }))
    .addCase(receiveModifiedProfileRules, assign({ isUpdating: false }))
    .addCase(updateCheckedDay, keepIn('checkedDay'))
    .addCase(setAppDayDialDay, keepIn('appDayDialCheckedDay'));
});
