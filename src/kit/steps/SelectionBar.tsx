import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitLabels } from '~/kit/base/kitLabels';
import { kitTestId } from '~/kit/base/testIds';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { InstructionBlock } from '~/kit/text/InstructionBlock';
import '~/kit/buttons/iconButton.css';
import './SelectionBar.css';

export interface SelectionBarProps {
  title: ReactNode;
  hasPrev?: boolean;
  hasNext?: boolean;
  onClickPrev?: () => void;
  onClickNext?: () => void;
  testId?: string;
  className?: string;
}

interface StepButtonProps {
  icon: IconType;
  label: string;
  isShown: boolean;
  onClick?: () => void;
}

function StepButton({ icon, label, isShown, onClick }: StepButtonProps) {
  return (
    <TransparentButton
      className={kitClassNames(
        'rck-selectionbar__content__button rck-icon-button',
        !isShown && 'rck-selectionbar__content__button--hidden',
      )}
      aria-label={label}
      onClick={onClick}
    >
      <Icon type={icon} color={IconColor.regular} size={IconSize.lg} />
    </TransparentButton>
  );
}

export function SelectionBar({
  title,
  hasPrev = false,
  hasNext = false,
  onClickPrev,
  onClickNext,
  testId,
  className = '',
}: SelectionBarProps) {
  return (
    <div
      className={kitClassNames(className, 'rck-selectionbar')}
      data-testid={kitTestId('SelectionBar', testId)}
    >
      <div className="rck-selectionbar__content">
        <StepButton
          icon={IconType.angleLeft}
          label={kitLabels().previous}
          isShown={hasPrev}
          onClick={onClickPrev}
        />
        <InstructionBlock className="rck-selectionbar__content__title" block={false}>
          {title}
        </InstructionBlock>
        <StepButton
          icon={IconType.angleRight}
          label={kitLabels().next}
          isShown={hasNext}
          onClick={onClickNext}
        />
      </div>
    </div>
  );
}
