import { createAction } from '@reduxjs/toolkit';
import {
  CALLSMS_CONTACTS_SECTION,
  type CALLSMS_RULES_SECTION,
  DAYTIME_AFTERNOON,
  DAYTIME_MORNING,
  DAYTIME_NIGHT,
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
import { createReducer } from '~/state/core/createReducer';
import type { ReceivedRecords } from '~/state/core/records/recordStore';

type WebFiltersSection =
  | typeof WEBFILTER_CATEGORIES_SECTION
  | typeof WEBFILTER_EXCEPTIONS_SECTION
  | typeof WEBFILTER_SETTINGS_SECTION;

/** What the rule pages are about to show or edit. The rules are in the record store. */
export interface ProfileRulesState {
  /** Ids of the profiles whose rules have come. */
  readonly result: readonly number[];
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
  readonly appDayDialCheckedDay: Weekday;
  readonly callsSMSActiveSection: typeof CALLSMS_CONTACTS_SECTION | typeof CALLSMS_RULES_SECTION;
  /** The number whose menu is open. */
  readonly callsSMSActiveContact: string | null;
}

export const requestProfileRules = createAction('REQUEST_PROFILE_RULES');
export const requestProfileRulesError = createAction('REQUEST_PROFILE_RULES_ERROR');
export const receiveProfileRules = createAction<{
  readonly result: number;
  readonly records: Pick<ReceivedRecords, 'profileRules' | 'appIcons' | 'timeRestrictions'>;
}>('RECEIVE_PROFILE_RULES');
export const requestModifyProfileRules = createAction('REQUEST_MODIFY_PROFILE_RULES');
export const requestModifyProfileRulesError = createAction('REQUEST_MODIFY_PROFILES_RULES_ERROR');
/** The day whose limit a parent sets. */
export const updateCheckedDay = createAction<Weekday>('UPDATE_CHECKED_DAY');
/** The same for the limits of one app. */
export const setAppDayDialDay = createAction<Weekday>('SET_APP_DAY_DIAL_DAY');
export const setAppFilter = createAction<AppsFilter>('SET_APP_FILTER');
export const setAppFilterSearch = createAction<string>('SET_APPFILTER_SEARCH');
export const setWebFiltersActiveSection = createAction<WebFiltersSection>(
  'SET_WEBFILTER_ACTIVE_SECTION',
);
/** What is to hold for the website that a parent is about to add. */
export const setSelectedDomainAction = createAction<WebDomainAction>('SET_SELECTED_DOMAIN_ACTION');
/** Of the parts of the day, one at most is open. */
export const toggleDaytimeCollapse = createAction<{
  readonly daytime: Daytime;
  readonly collapsed: boolean;
}>('TOGGLE_DAYTIME_COLLAPSE');
export const collapseAllDaytimes = createAction('COLLAPSE_ALL_DAYTIMES');
export const setCallsSmsActiveSection = createAction<ProfileRulesState['callsSMSActiveSection']>(
  'SET_CALLSMS_ACTIVE_SECTION',
);
export const setCallsSmsActiveContact = createAction<string | null>('SET_CALLSMS_ACTIVE_CONTACT');
/** The rules of a child were saved; it may say which, where that is known. */
export const receiveModifiedProfileRules = createAction<
  { readonly modifiedRule: 'time_limits' } | undefined
>('RECEIVE_MODIFIED_PROFILE_RULES');

const SUNDAY = 6;

export const DAYTIME_COLLAPSE_FIELDS = {
  [DAYTIME_MORNING]: 'isMorningCollapsed',
  [DAYTIME_AFTERNOON]: 'isAfternoonCollapsed',
  [DAYTIME_NIGHT]: 'isNightCollapsed',
} as const;
export type Daytime = keyof typeof DAYTIME_COLLAPSE_FIELDS;

const ALL_COLLAPSED = {
  isMorningCollapsed: true,
  isAfternoonCollapsed: true,
  isNightCollapsed: true,
};

const defaultState: ProfileRulesState = {
  result: [],
  isFetching: false,
  hasBeenFetched: false,
  isUpdating: false,
  checkedDay: null,
  ...ALL_COLLAPSED,
  webFiltersActiveSection: WEBFILTER_CATEGORIES_SECTION,
  editDomainException: null,
  selectedDomainAction: null,
  editCategory: null,
  unsupportedBrowserNameSelected: '',
  appFilter: FILTER_APPS_ALL,
  appFilterSearch: '',
  appDayDialCheckedDay: SUNDAY,
  callsSMSActiveSection: CALLSMS_CONTACTS_SECTION,
  callsSMSActiveContact: null,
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
    .addCase(requestModifyProfileRules, assign({ isUpdating: true }))
    .addCase(requestModifyProfileRulesError, assign({ isUpdating: false }))
    .addCase(receiveModifiedProfileRules, assign({ isUpdating: false }))
    .addCase(setSelectedDomainAction, keepIn('selectedDomainAction'))
    .addCase(toggleDaytimeCollapse, (state, { payload: { daytime, collapsed } }) => ({
      ...state,
      ...ALL_COLLAPSED,
      [DAYTIME_COLLAPSE_FIELDS[daytime]]: collapsed,
    }))
    .addCase(collapseAllDaytimes, assign(ALL_COLLAPSED))
    .addCase(setCallsSmsActiveSection, keepIn('callsSMSActiveSection'))
    .addCase(setCallsSmsActiveContact, keepIn('callsSMSActiveContact'))
    .addCase(updateCheckedDay, keepIn('checkedDay'))
    .addCase(setWebFiltersActiveSection, keepIn('webFiltersActiveSection'))
    .addCase(setAppFilter, keepIn('appFilter'))
    .addCase(setAppFilterSearch, keepIn('appFilterSearch'))
    .addCase(setAppDayDialDay, keepIn('appDayDialCheckedDay'));
});
