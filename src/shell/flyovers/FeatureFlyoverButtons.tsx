/*
 * Draws the buttons of a feature's explanation in a column on mobile and in a row elsewhere.
 */
import type { ReactElement } from 'react';
import { Button } from '~/kit/buttons/Button';
import { ButtonIconPosition, ButtonSize, type ButtonType } from '~/kit/buttons/buttonType';

export interface FlyoverButton {
  readonly title: string;
  readonly onClick: () => void;
  readonly testId?: string;
  readonly type?: ButtonType;
  readonly icon?: ReactElement<{ className?: string }>;
  readonly iconPosition?: ButtonIconPosition;
}

interface FeatureFlyoverButtonsProps {
  readonly isMobile: boolean;
  readonly buttons?: FlyoverButton | readonly FlyoverButton[];
}

export function FeatureFlyoverButtons({ isMobile, buttons = [] }: FeatureFlyoverButtonsProps) {
  // Accepts one button or a list: a single a becomes [a], while [a, b] is flattened back to [a,
  // b]. The default [] stays empty and renders nothing.
  const list = [buttons].flat();
  if (list.length === 0) return null;
  // A lone button off mobile is not set to block; two or more are. Titles serve as keys, so they
  // must differ within the list.
  return (
    <div
      className={`par-feature-flyover__buttons par-feature-flyover__buttons--${isMobile ? 'column' : 'row'}`}
    >
      {list.map(({ title, type, icon, iconPosition = ButtonIconPosition.left, ...button }) => (
        <Button
          key={title}
          {...button}
          size={ButtonSize.medium}
          buttonType={type}
          block={isMobile || list.length > 1}
          {...(icon && { icon, iconPosition })}
        >
          {title}
        </Button>
      ))}
    </div>
  );
}
