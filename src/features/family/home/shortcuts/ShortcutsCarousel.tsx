import type { ReactElement } from 'react';
import { Carousel } from '~/kit/carousel/Carousel';
import { CarouselItem } from '~/kit/carousel/CarouselItem';

interface ShortcutsCarouselProps {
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
