import { DATE_RANGE, type DateRange } from '~/config/codes/events';
import { ButtonNames } from '~/observers/names/buttons';
import { EventNames } from '~/observers/names/events';
import { format, trackButtonClick, trackEvent } from '~/observers/track';
import { trackGaEvent } from '~/observers/webAnalytics';
import type { AppThunk } from '~/state/core/rootState';
import { fetchExtraTime } from '~/state/now/extraTime/extraTimeThunks';
import { getTrackingPageName } from '~/state/now/trackingPageSelectors';
import { getProfileById } from '~/state/profiles/profileSelectors';
import { isSchoolOnlyProfile } from '~/state/school/policies/policySelectors';
import { fetchStudentLists } from '~/state/school/summary/summaryThunks';
import { showsHours } from './summarySelectors';
import { changeDateRange, selectedPastDateChanged } from './summarySlice';
import { fetchRangeScreenTime, fetchSelectedDateScreenTime } from './summaryThunks';
import { SUMMARY_LIST_LOADS } from './wholeSummaryThunks';

const TRACKED_TABS: Readonly<Record<DateRange, string>> = {
  [DATE_RANGE.Today]: 'today-tab',
  [DATE_RANGE.Days7]: '7-days-tab',
  [DATE_RANGE.Days15]: '15-days-tab',
  [DATE_RANGE.Days30]: '30-days-tab',
  [DATE_RANGE.CustomPastDay]: 'CalendarPicker-tab',
};

function changeSummaryDateRange(range: DateRange, selectedDate?: string): AppThunk {
  return (dispatch) => {
    trackGaEvent('kid-profile-time-selector', 'click', TRACKED_TABS[range]);
    if (range === DATE_RANGE.CustomPastDay && selectedDate) {
      dispatch(selectedPastDateChanged(selectedDate));
    }
    dispatch(changeDateRange(range));
  };
}

/**
 * Shows another time in everything that sums up what a child did. Each part tells by itself when it
 * could not be loaded, so this never rejects.
 */
export function selectSummaryDateRange(
  range: DateRange,
  profileId: number | string,
  selectedDate?: string,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    dispatch(changeSummaryDateRange(range, selectedDate));
    if (range === DATE_RANGE.CustomPastDay) trackEvent(EventNames.ClickedCalendarPicker);
    const profile = getProfileById(getState(), profileId);
    if (!profile) return;
    trackButtonClick(
      getTrackingPageName(getState()),
      ButtonNames.DateRange,
      format({ options: { range: `${range}d` } }),
    );

    const { id, uid } = profile;
    const school = dispatch(fetchStudentLists(profile));
    if (isSchoolOnlyProfile(getState(), id)) {
      await school.catch(() => undefined);
      return;
    }
    // The longer ranges show the end of the days that are here already.
    const isMissingDays = getState().summary.rangeScreenTime.length === 0;
    await Promise.allSettled([
      school,
      ...SUMMARY_LIST_LOADS.map((load) => dispatch(load(uid))),
      range === DATE_RANGE.Today && dispatch(fetchExtraTime(uid)),
      showsHours(range) && dispatch(fetchSelectedDateScreenTime(uid)),
      !showsHours(range) && isMissingDays && dispatch(fetchRangeScreenTime(uid, id)),
    ]);
  };
}
