/*
 * Draws one dot for each wizard step, together with a text for screen readers that says the same
 * in words. Both come from the position of the current step in the list: dots before it carry a
 * check mark, its own dot is active and later ones stay plain.
 */
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconType } from '~/kit/icons/iconType';
import { translate } from '~/config/translate';
import type { RulesWizardStep } from '~/state/wizard/steps';
import './StepDots.css';

interface StepDotsProps {
  readonly steps: readonly RulesWizardStep[];
  readonly currentStep: RulesWizardStep;
}

/**
 * The leading space matters, as the result is glued straight onto the base class. With the current
 * index 1 of three dots, index 0 is completed, 1 is active and 2 gets no modifier.
 */
function getModifier(index: number, current: number): string {
  if (index === current) return ' parStepper__item--active';
  return index < current ? ' parStepper__item--completed' : '';
}

/** How far the parent has come. One step alone needs no dots. */
export function StepDots({ steps, currentStep }: StepDotsProps) {
  if (steps.length < 2) return null;
  // Counts from 0, hence the added 1 in the spoken text. The current step has to be in the list,
  // since indexOf gives -1 otherwise and no dot would be marked.
  const current = steps.indexOf(currentStep);
  return (
    <div className="parStepper" data-testid="parStepper">
      <span className="rck-screen-reader-text">
        {translate('Step {{current}} of {{total}}', { current: current + 1, total: steps.length })}
      </span>
      {steps.map((step, index) => (
        <span key={step} className={`parStepper__item${getModifier(index, current)}`}>
          {index < current && <Icon type={IconType.check} family={IconFamily.solid} size="xs" />}
        </span>
      ))}
    </div>
  );
}
