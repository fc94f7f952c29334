/*
 * Turns the props of a carousel item into those of a Swiper slide. Carousel calls toSlideProps
 * directly for its own children; elsewhere the component does the same.
 */
import type { HTMLAttributes } from 'react';
import { SwiperSlide, type SwiperSlideProps } from 'swiper/react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';

export interface CarouselItemProps extends HTMLAttributes<HTMLDivElement> {
  testId?: string;
  /**
   * This flag and the four below are set by the caller and only add classes; they are not read
   * from the engine.
   */
  isActive?: boolean;
  isVisible?: boolean;
  isPrev?: boolean;
  isNext?: boolean;
  isDuplicate?: boolean;
}

/**
 * The flags and testId are taken out, so that they do not travel on with the others as unknown
 * attributes. The children stay among the others.
 */
export function toSlideProps({
  className,
  testId,
  isActive,
  isVisible,
  isPrev,
  isNext,
  isDuplicate,
  ...others
}: CarouselItemProps): SwiperSlideProps {
  return {
    ...others,
    className: kitClassNames(
      'rck-carousel-item',
      isActive && 'rck-carousel-item--active',
      isVisible && 'rck-carousel-item--visible',
      isPrev && 'rck-carousel-item--prev',
      isNext && 'rck-carousel-item--next',
      isDuplicate && 'rck-carousel-item--duplicate',
      className,
    ),
    'data-testid': kitTestId('carousel-item', testId),
  } as SwiperSlideProps;
}

/** A slide. Directly inside a `Carousel`, the carousel draws it. */
export function CarouselItem(props: CarouselItemProps) {
  return <SwiperSlide {...toSlideProps(props)} />;
}
