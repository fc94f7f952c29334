/*
 * Lays out the centred top of a wizard step, with the picture above the heading and the sentence.
 */
import type { ReactNode } from 'react';
import { Text } from '~/kit/text/Text';
import { useStepTitleId } from '~/shell/steps/useStepTitleId';
import './StepIntro.css';

interface StepIntroProps {
  readonly picture: ReactNode;
  readonly title: string;
  /**
   * Ends up inside a paragraph, so it should be text or inline elements such as a strong name, not
   * blocks.
   */
  readonly children: ReactNode;
}

/** What a step is about: a picture, a heading and a sentence. */
export function StepIntro({ picture, title, children }: StepIntroProps) {
  // The id goes on the h1, so whatever else uses the same hook can refer to this heading.
  const titleId = useStepTitleId();
  return (
    <div className="par-wizard-intro">
      {picture}
      <Text id={titleId} variant="title-1-semibold" renderAs="h1" color="grey-500" align="center">
        {title}
      </Text>
      <Text renderAs="p" align="center">
        {children}
      </Text>
    </div>
  );
}
