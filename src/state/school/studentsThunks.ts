import { api } from '~/api/client';
import { SCHOOL_ONBOARDING_ERROR_PATH, SCHOOL_ONBOARDING_PATH } from '~/config/screens/paths';
import { captureSchoolOnboardingError } from '~/observers/crashReports/errorReports';
import type { AppThunk } from '~/state/core/rootState';
import { goTo } from '~/state/navigation/navigate';
import { getPathnameWithoutModal } from '~/state/navigation/routingSelectors';
import { receiveStudents, requestStudents, requestStudentsError } from './studentsSlice';

/** Only takes the place of the list of students: who has gone on meanwhile stays where they are. */
export function showSchoolOnboardingError(error: unknown): AppThunk {
  return (dispatch, getState) => {
    captureSchoolOnboardingError(error);
    if (getPathnameWithoutModal(getState()) !== SCHOOL_ONBOARDING_PATH) return;
    dispatch(goTo(SCHOOL_ONBOARDING_ERROR_PATH, true));
  };
}

/** The children whom the family's schools know. */
export function fetchStudents(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestStudents());
    try {
      dispatch(receiveStudents(await api.students.get()));
    } catch (error) {
      dispatch(requestStudentsError());
      dispatch(showSchoolOnboardingError(error));
    }
  };
}
