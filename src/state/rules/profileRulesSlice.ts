import { createReducer } from '@reduxjs/toolkit';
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

export const profileRulesReducer = createReducer(defaultState, () => undefined);
