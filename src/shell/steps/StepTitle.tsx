/*
 * Renders a step's title as an h1 whose id comes from useStepTitleId, which also moves the focus
 * there.
 */
import type { ReactNode } from 'react';
import { Text } from '~/kit/text/Text';
import { useStepTitleId } from './useStepTitleId';
import './StepTitle.css';

export function StepTitle({ children }: { readonly children: ReactNode }) {
  return (
    <Text
      id={useStepTitleId()}
      renderAs="h1"
      variant="title-2-semibold"
      color="neutral-500"
      className="par-step-title"
    >
      {children}
    </Text>
  );
}
