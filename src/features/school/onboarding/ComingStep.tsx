import '~/state/restOfStore';
import { PlaceholderText, Placeholders } from '~/shell/widgets/loading/Placeholders';
import { SchoolOnboardingFrame } from './SchoolOnboardingFrame';
import { StudentListPlaceholder } from './StudentList';
import './OnboardingStep.css';

/** Stands where a step will be, while it or the session is on its way. */
export function ComingStep() {
  return (
    <SchoolOnboardingFrame>
      <div className="par-onboarding-step">
        <Placeholders className="par-onboarding-step__texts">
          <PlaceholderText type="title" width="100%" />
          <PlaceholderText lines={2} width="100%" />
        </Placeholders>
        <StudentListPlaceholder />
      </div>
    </SchoolOnboardingFrame>
  );
}
