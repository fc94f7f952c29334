import { api } from '~/api/client';
import { captureSchoolOnboardingError } from '~/observers/errorReports';
import type { AppThunk } from '~/state/core/rootState';
import { navigate } from '~/state/navigation/navigate';
import { receiveStudents, requestStudents, requestStudentsError } from './studentsSlice';

/** The children whom the family's schools know. */
export function fetchStudents(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestStudents());
    try {
      dispatch(receiveStudents(await api.students.get()));
    } catch (error) {
      dispatch(requestStudentsError());
      captureSchoolOnboardingError(error);
      dispatch(navigate()({ type: 'inner', src: '/onboarding-schools/error' }));
    }
  };
}
