/*
 * Shows an error picture, the given text and, where a retry is possible, a button for it.
 */
import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { Text } from '~/kit/text/Text';
import errorIllustration from '~/shell/illustrations/error.svg';

interface CardFailureProps {
  readonly text: ReactNode;
  /**
   * Without it there is no button, only picture and text. Undefined may be passed outright.
   */
  readonly onRetry?: (() => void) | undefined;
}

/** In a card that could not load, while the page around it did. */
export function CardFailure({ text, onRetry }: CardFailureProps) {
  // The empty `alt` keeps screen readers from announcing the picture, as the text tells what
  // failed.
  return (
    <div className="par-card-failure">
      <img src={errorIllustration} alt="" width={96} height={72} />
      <Text variant="body-2-regular" renderAs="p" className="par-card-failure__text">
        {text}
      </Text>
      {onRetry && (
        <Button buttonType={ButtonType.secondary} size={ButtonSize.small} onClick={onRetry}>
          {translate('Try again')}
        </Button>
      )}
    </div>
  );
}
