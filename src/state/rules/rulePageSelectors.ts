import type { Weekday } from '~/config/dates/weekTime';
import { getTodayWeekday } from '~/state/account/accountTimeSelectors';
import type { RootState } from '~/state/core/rootState';
import { DAYTIME_COLLAPSE_FIELDS, type Daytime } from './profileRulesSlice';

// What the rule pages are about to show or edit.

function field<Field extends keyof RootState['profileRules']>(name: Field) {
  return (state: RootState): RootState['profileRules'][Field] => state.profileRules[name];
}

export const getWebFiltersActiveSection = field('webFiltersActiveSection');
export const getEditDomainException = field('editDomainException');
export const getSelectedDomainAction = field('selectedDomainAction');
export const getEditCategory = field('editCategory');
export const getSelectedUnsupportedBrowserName = field('unsupportedBrowserNameSelected');
export const getAppFilter = field('appFilter');
export const getAppFilterSearch = field('appFilterSearch');
export const getAppDayDialCheckedDay = field('appDayDialCheckedDay');
export const getCallsSmsActiveSection = field('callsSMSActiveSection');
export const getCallsSmsActiveContact = field('callsSMSActiveContact');

export function isDaytimeCollapsed(state: RootState, daytime: Daytime): boolean {
  return state.profileRules[DAYTIME_COLLAPSE_FIELDS[daytime]];
}

/** The day whose limits are on screen: today, until the parent picks another. */
export function getCheckedDay(state: RootState): Weekday {
  return state.profileRules.checkedDay ?? getTodayWeekday(state);
}
