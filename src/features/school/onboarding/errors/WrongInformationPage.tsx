import { translate } from '~/config/translate';
import { returnToStudents } from '~/features/school/onboarding/onboardingNavigation';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { SchoolOnboardingError } from './SchoolOnboardingError';

/** For a parent who sees a child that isn't theirs, or misses one. */
export function Page() {
  const dispatch = useAppDispatch();
  return (
    <SchoolOnboardingError
      title={translate('Something not right?')}
      text={translate(
        'If there are any issues with the information given, please contact customer support for help.',
      )}
      onGoBack={() => dispatch(returnToStudents())}
    />
  );
}
