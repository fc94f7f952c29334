import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import { writeToSchoolSupport } from '~/features/school/onboarding/onboardingNavigation';
import { SchoolOnboardingFrame } from '~/features/school/onboarding/SchoolOnboardingFrame';
import { Button } from '~/kit/buttons/Button';
import { ButtonType } from '~/kit/buttons/buttonType';
import { Text } from '~/kit/text/Text';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import picture from './school-error.svg';
import './SchoolOnboardingError.css';

interface SchoolOnboardingErrorProps {
  readonly title: ReactNode;
  readonly text: ReactNode;
  readonly onGoBack?: () => void;
  readonly onRetry?: () => void;
}

/** Stands where the school's support has to help. */
export function SchoolOnboardingError({
  title,
  text,
  onGoBack,
  onRetry,
}: SchoolOnboardingErrorProps) {
  const dispatch = useAppDispatch();
  return (
    <SchoolOnboardingFrame onGoBack={onGoBack}>
      <div className="par-school-onboarding-error">
        <img src={picture} alt="" width="240" height="180" />
        <Text variant="title-2-semibold" color="neutral-500" renderAs="h2" testId="title">
          {title}
        </Text>
        <Text renderAs="p" testId="subtitle">
          {text}
        </Text>
        <div className="par-school-onboarding-error__buttons">
          {onRetry && (
            <Button block onClick={onRetry}>
              {translate('Try again')}
            </Button>
          )}
          <Button
            block
            buttonType={onRetry ? ButtonType.plain : ButtonType.primary}
            testId="contact-us"
            onClick={() => dispatch(writeToSchoolSupport())}
          >
            {translate('Contact us')}
          </Button>
        </div>
      </div>
    </SchoolOnboardingFrame>
  );
}
