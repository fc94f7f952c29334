import { useState, type ReactNode } from 'react';
import { kitTestId } from '~/kit/base/testIds';

export interface StepControls {
  next: () => void;
  prev: () => void;
  go: (name: string) => void;
  /** The direction of the last move. */
  transition: 'none' | 'next' | 'prev';
}

export interface Step {
  name: string;
  step: (controls: StepControls) => ReactNode;
}

interface MultiStepProps {
  steps: readonly Step[];
  activeStep?: string;
  testId?: string;
}

interface Place {
  position: number;
  transition: StepControls['transition'];
  /** What the position was worked out from; it is kept for as long as this stays the same. */
  origin: string;
}

function moveTo(place: Place, position: number): Place {
  if (position === place.position) return { ...place, transition: 'none' };
  return { ...place, position, transition: position > place.position ? 'next' : 'prev' };
}

export function MultiStep({ steps, activeStep, testId }: MultiStepProps) {
  const positionOf = (name: string) => steps.findIndex((step) => step.name === name);
  const start = activeStep ? positionOf(activeStep) : 0;
  // The names and not the list: an owner that builds the list anew must not throw the user back.
  const origin = JSON.stringify([activeStep, steps.map(({ name }) => name)]);

  const [place, setPlace] = useState<Place>({ position: start, transition: 'none', origin });
  if (place.origin !== origin) setPlace({ ...place, position: start, origin });

  const move = (toPosition: (from: number) => number) =>
    setPlace((current) => moveTo(current, toPosition(current.position)));

  const content = steps[place.position]?.step({
    next: () => move((from) => Math.min(from + 1, steps.length - 1)),
    prev: () => move((from) => Math.max(from - 1, 0)),
    go: (name) => move(() => positionOf(name)),
    transition: place.transition,
  });

  return (
    <div className="rck-multi-step-container" data-test-id={kitTestId('MultiStep', testId)}>
      {content}
    </div>
  );
}
