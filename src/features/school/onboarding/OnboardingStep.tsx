import type { ReactNode } from 'react';
import { Text } from '~/kit/text/Text';
import { SchoolOnboardingFrame } from './SchoolOnboardingFrame';
import './OnboardingStep.css';

interface OnboardingStepProps {
  readonly title: ReactNode;
  readonly text: ReactNode;
  /** They end the page on phones. */
  readonly buttons?: ReactNode;
  readonly children?: ReactNode;
}

export function OnboardingStep({ title, text, buttons, children }: OnboardingStepProps) {
  return (
    <SchoolOnboardingFrame>
      <div className="par-onboarding-step">
        <div className="par-onboarding-step__texts">
          <Text variant="title-2-semibold" color="neutral-500" renderAs="h2">
            {title}
          </Text>
          <Text renderAs="p">{text}</Text>
        </div>
        {children}
        {buttons && <div className="par-onboarding-step__buttons">{buttons}</div>}
      </div>
    </SchoolOnboardingFrame>
  );
}
