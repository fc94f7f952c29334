/*
 * Draws one arrow of a carousel, for either direction. The id is the contract with
 * useCarouselEngine, whose selectors must spell it the same way. Clicks are handled by the engine,
 * while the carousel decides through isHidden whether the arrow can be used.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { kitLabels } from '~/kit/base/kitLabels';
import { kitTestId } from '~/kit/base/testIds';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';

interface CarouselArrowProps {
  direction: 'prev' | 'next';
  /**
   * The start of the button's id: "a" and "prev" give a-navigation-prev.
   */
  carouselId: string;
  /**
   * Also disables the button, so that an arrow that is not seen cannot be reached with the
   * keyboard.
   */
  isHidden: boolean;
  testId?: string;
}

/** Has no click handler of its own: the engine finds it by its id. */
export function CarouselArrow({ direction, carouselId, isHidden, testId }: CarouselArrowProps) {
  const labels = kitLabels();
  return (
    <TransparentButton
      id={`${carouselId}-navigation-${direction}`}
      className={kitClassNames(
        'rck-carousel__navigation',
        `rck-carousel__navigation-${direction}`,
        isHidden && direction === 'prev' && 'rck-carousel__navigation--initial-hidden',
        isHidden ? 'rck-carousel__navigation--hidden' : 'rck-carousel__navigation--visible',
      )}
      aria-label={direction === 'prev' ? labels.previousSlide : labels.nextSlide}
      testId={kitTestId(`carousel-navigation-${direction}`, testId)}
      disabled={isHidden}
    >
      <Icon
        type={direction === 'prev' ? IconType.chevronLeft : IconType.chevronRight}
        size={IconSize.lg}
      />
    </TransparentButton>
  );
}
