import { translate } from '~/config/translate';
import { returnToStudents } from '~/features/school/onboarding/onboardingNavigation';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { SchoolOnboardingError } from './SchoolOnboardingError';

export function Page() {
  const dispatch = useAppDispatch();
  return (
    <SchoolOnboardingError
      title={translate('Something went wrong')}
      text={translate('Please try again later or contact us.')}
      onRetry={() => dispatch(returnToStudents())}
    />
  );
}
