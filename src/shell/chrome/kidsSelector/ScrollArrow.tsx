/*
 * Draws a small round button that points up or down and hands its clicks to the caller; it keeps
 * no state and scrolls nothing itself.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { CircleButton } from '~/shell/chrome/CircleButton';
import './ScrollArrow.css';

interface ScrollArrowProps {
  readonly position: 'top' | 'bottom';
  /**
   * Only adds or drops a class: the button stays in the document either way, so its look when not
   * visible is up to the styles.
   */
  readonly isVisible: boolean;
  readonly onClick: () => void;
}

/** For the mouse only: the keyboard scrolls by walking through the list. */
export function ScrollArrow({ position, isVisible, onClick }: ScrollArrowProps) {
  return (
    <CircleButton
      icon={<Icon type={position === 'top' ? IconType.angleUp : IconType.angleDown} />}
      size="small"
      tabIndex={-1}
      aria-hidden
      className={kitClassNames(
        `par-scroll-arrow-button--${position}`,
        isVisible && 'par-scroll-arrow-button--visible',
      )}
      onClick={onClick}
    />
  );
}
