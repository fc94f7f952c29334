/*
 * Shows a title between a previous and a next arrow. The bar keeps no position of its own: the
 * owner passes the title, says which arrows apply and reacts to the presses. An arrow that doesn't
 * apply gets a hiding class but stays rendered, so the focus can be handed from one button to the
 * other after a step. The title sits in a polite live region, which has a screen reader read out
 * the new one.
 */
import { useLayoutEffect, useRef, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitLabels } from '~/kit/base/kitLabels';
import { kitTestId } from '~/kit/base/testIds';
import { IconButton } from '~/kit/buttons/IconButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { InstructionBlock } from '~/kit/text/InstructionBlock';
import './SelectionBar.css';

interface SelectionBarProps {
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
    <IconButton
      className={kitClassNames(
        'rck-selectionbar__content__button',
        !isShown && 'rck-selectionbar__content__button--hidden',
      )}
      aria-label={label}
      onClick={onClick}
    >
      <Icon type={icon} color={IconColor.regular} size={IconSize.lg} />
    </IconButton>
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
  const bar = useRef<HTMLDivElement>(null);
  // At either end the arrow that was pressed is hidden, and the other one takes its focus.
  useLayoutEffect(() => {
    // Buttons come in document order, so the first two are the arrows only while `title` renders
    // no button of its own.
    const [previous, next] = bar.current?.querySelectorAll('button') ?? [];
    // Pressing next on the second to last item makes `hasNext` false while that arrow has the
    // focus, so previous receives it before the browser paints.
    if (!hasNext && document.activeElement === next) previous?.focus();
    if (!hasPrev && document.activeElement === previous) next?.focus();
  }, [hasPrev, hasNext]);

  return (
    <div
      className={kitClassNames(className, 'rck-selectionbar')}
      data-testid={kitTestId('SelectionBar', testId)}
    >
      <div ref={bar} className="rck-selectionbar__content">
        <StepButton
          icon={IconType.angleLeft}
          label={kitLabels().previous}
          isShown={hasPrev}
          onClick={onClickPrev}
        />
        <InstructionBlock className="rck-selectionbar__content__title" block={false}>
          <span aria-live="polite" aria-atomic>
            {title}
          </span>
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
