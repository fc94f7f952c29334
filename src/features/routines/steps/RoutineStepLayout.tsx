import type { ReactNode } from 'react';
import { ButtonFooter } from '~/shell/steps/ButtonFooter';
import { NavHeader } from '~/shell/steps/NavHeader';
import { StepTitle } from '~/shell/steps/StepTitle';
import { StepWrapper } from '~/shell/steps/StepWrapper';
import { useRoutineStep } from './stepContext';
import './RoutineStepLayout.css';

interface RoutineStepLayoutProps {
  readonly title?: string;
  /** Gives the footer its button, together with `footerText`. */
  readonly next?: () => void;
  readonly footerText?: string;
  readonly footerButtonDisabled?: boolean;
  /** What the button needs is on its way. */
  readonly footerButtonLoading?: boolean;
  /** Above the button: what is wrong, or good to know. */
  readonly footerAlert?: ReactNode;
  /** Below the button. */
  readonly footerContent?: ReactNode;
  readonly testId?: string;
  readonly children?: ReactNode;
}

/** The frame of every step of the routine editor, with the ways back and out. */
export function RoutineStepLayout({
  title,
  next,
  footerText,
  footerButtonDisabled = false,
  footerButtonLoading = false,
  footerAlert,
  footerContent,
  testId,
  children,
}: RoutineStepLayoutProps) {
  const { back, close, isSaving } = useRoutineStep();
  const button = next && footerText && (
    <ButtonFooter
      text={footerText}
      onClick={next}
      disabled={footerButtonDisabled}
      loading={isSaving || footerButtonLoading}
      testId="routines-multi-step-footer"
    />
  );

  return (
    <StepWrapper
      testId={testId}
      header={
        <NavHeader
          hasShadow={false}
          onPrev={back}
          onClose={close}
          testId="routines-multi-step-nav-header"
        />
      }
      footer={
        (button || footerAlert || footerContent) && (
          <div className="par-routine-step-footer">
            {/* Stands there before its text comes, so that screen readers say the text. */}
            <output className="par-routine-step-footer__alert">{footerAlert}</output>
            {button}
            {footerContent}
          </div>
        )
      }
    >
      {title && <StepTitle>{title}</StepTitle>}
      {children}
    </StepWrapper>
  );
}
