/*
 * Draws the foot of a card, with a button around the given action. Without an action the outer div
 * is still drawn, but empty.
 */
import type { ReactNode } from 'react';
import { kitTestId } from '~/kit/base/testIds';
import { TransparentButton, type TransparentButtonProps } from '~/kit/buttons/TransparentButton';

export interface CardFooterProps {
  actionElement?: ReactNode;
  onClickAction?: TransparentButtonProps['onClick'];
  /**
   * Marks the button and not the foot itself, as part of an id with CardFooter__action__right.
   */
  testId?: string;
}

export function CardFooter({ actionElement, onClickAction, testId }: CardFooterProps) {
  return (
    <div className="rck-card__footer">
      {actionElement && (
        <span className="rck-card__action rck-card__action--center">
          <TransparentButton
            className="rck-card__action--button"
            onClick={onClickAction}
            data-testid={kitTestId('Card', testId, 'CardFooter__action__right')}
          >
            {actionElement}
          </TransparentButton>
        </span>
      )}
    </div>
  );
}
