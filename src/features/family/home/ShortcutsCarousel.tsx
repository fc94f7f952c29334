/*
 * Lays out ready-made shortcut elements as the slides of a carousel without arrows, each as wide
 * as its content asks, with the same space between them as at both ends.
 */
import type { ReactElement } from 'react';
import { translate } from '~/config/translate';
import { Carousel } from '~/kit/Carousel';
import { CarouselItem } from '~/kit/CarouselItem';

interface ShortcutsCarouselProps {
  /**
   * Each element needs a unique key of its own, because that key is used again for the slide
   * around it.
   */
  readonly shortcuts: readonly ReactElement[];
}

export function ShortcutsCarousel({ shortcuts }: ShortcutsCarouselProps) {
  return (
    <Carousel
      layout="multipleCards"
      slidesPerView="auto"
      spaceBetween={16}
      slidesOffsetBefore={16}
      slidesOffsetAfter={16}
      showArrows={false}
      slideLabel={translate('{{index}} / {{slidesLength}}')}
      indicatorLabel={translate('Go to slide {{index}}')}
      className="par-my-family-shortcuts-swiper__container"
    >
      {shortcuts.map((shortcut) => (
        <CarouselItem key={shortcut.key} className="par-my-family-shortcuts-swiper__slide">
          {shortcut}
        </CarouselItem>
      ))}
    </Carousel>
  );
}
