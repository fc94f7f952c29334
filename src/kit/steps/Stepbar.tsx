/*
 * Draws a numbered row of steps, in which the owner's `activeStep` alone decides what is done,
 * active or still to come.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import './Stepbar.css';

interface StepbarProps {
  /**
   * Each label is also the React key of its step and part of its test id, so labels must differ
   * from each other.
   */
  steps: readonly string[];
  /**
   * Counts from 0, while the circles count from 1: with 1, step "1" is done, step "2" is both
   * active and done, and step "3" is neither.
   */
  activeStep?: number;
  hideLabels?: boolean;
  testId?: string;
  className?: string;
}

export function Stepbar({
  steps,
  activeStep = 0,
  hideLabels = false,
  testId,
  className,
}: StepbarProps) {
  return (
    <div
      className={kitClassNames('rck-stepbar', className)}
      data-testid={kitTestId('StepBar', testId)}
    >
      {steps.map((label, index) => (
        <div
          key={label}
          className={kitClassNames(
            'rck-stepbar__step rck-step',
            index === activeStep && 'rck-step--active',
            index <= activeStep && 'rck-step--done',
          )}
          aria-current={index === activeStep ? 'step' : undefined}
          data-testid={kitTestId('StepBar', testId, label)}
        >
          <div className="rck-step__label">
            <span className="rck-step__label-title"> {!hideLabels && label} </span>
          </div>
          <div className="rck-step__circle">
            <span>{index + 1}</span>
          </div>
        </div>
      ))}
    </div>
  );
}
