/*
 * Builds the settings that a carousel hands to Swiper, from its id and a few switches. Modules are
 * loaded only for the parts in use, and motion is reduced for users who prefer stillness.
 */
import { useMemo } from 'react';
import { A11y, Autoplay, Navigation, Pagination } from 'swiper/modules';
import type { SwiperProps } from 'swiper/react';
import { kitLabels } from '~/kit/base/kitLabels';
import { prefersStillness } from '~/kit/base/prefersStillness';

interface EngineSettings {
  showArrows: boolean;
  showPagination: boolean;
  autoplay: boolean;
  autoplayDelay: number;
}

/** Kept between renderings: the engine sets itself up anew whenever one of these is another object. */
export function useCarouselEngine(id: string, settings: EngineSettings): SwiperProps {
  // Taken apart because the caller passes a new object at each rendering; as a dependency, that
  // object would defeat the memo.
  const { showArrows, showPagination, autoplay, autoplayDelay } = settings;

  return useMemo(() => {
    // Read inside the memo: a later change of the preference or of the labels shows only once a
    // dependency changes.
    const isStill = prefersStillness();
    const labels = kitLabels();
    // Ids from useId can hold characters such as colons, which mean something else in a selector,
    // so the id is escaped: "a" and "pagination" give #a-pagination.
    const select = (part: string) => `#${CSS.escape(`${id}-${part}`)}`;
    // When false, both the module and its settings are left out.
    const moves = autoplay && !isStill;
    return {
      modules: [
        A11y,
        ...(showArrows ? [Navigation] : []),
        ...(showPagination ? [Pagination] : []),
        ...(moves ? [Autoplay] : []),
      ],
      speed: isStill ? 0 : 300,
      autoplay: moves && {
        delay: autoplayDelay,
        disableOnInteraction: false,
        pauseOnMouseEnter: true,
      },
      pagination: showPagination && {
        el: select('pagination'),
        clickable: true,
        bulletElement: 'button',
        bulletClass: 'rck-carousel__pagination-bullet',
      },
      navigation: showArrows && {
        nextEl: select('navigation-next'),
        prevEl: select('navigation-prev'),
        addIcons: false,
      },
      a11y: {
        // Cards that load or change by themselves would all be read out.
        wrapperLiveRegion: false,
        prevSlideMessage: labels.previousSlide,
        nextSlideMessage: labels.nextSlide,
        slideLabelMessage: labels.slide,
        paginationBulletMessage: labels.goToSlide,
      },
    };
  }, [id, showArrows, showPagination, autoplay, autoplayDelay]);
}
