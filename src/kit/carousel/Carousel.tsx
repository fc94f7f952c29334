/*
 * Draws a row of slides moved by Swiper, with arrows and pagination of its own around it. One id
 * ties the parts together: the arrows and the pagination build their element ids from it, and
 * useCarouselEngine builds the matching selectors. The engine reports its place back on start and
 * on each slide change, and that state decides which arrow is hidden. Children pass through
 * toSlides first, because the engine looks for its own slide type.
 */
import { Children, isValidElement, useId, useState, type ReactNode } from 'react';
import { Swiper, SwiperSlide, type SwiperClass } from 'swiper/react';
import 'swiper/css';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { CarouselArrow } from './CarouselArrow';
import { CarouselItem, toSlideProps, type CarouselItemProps } from './CarouselItem';
import { useCarouselEngine } from './useCarouselEngine';
import './Carousel.css';

interface CarouselProps {
  layout?: 'singleCard' | 'multipleCards';
  /** Read by the layout "multipleCards". */
  slidesPerView?: number | 'auto';
  /** In pixels, as the two offsets. */
  spaceBetween?: number;
  slidesOffsetBefore?: number;
  slidesOffsetAfter?: number;
  showArrows?: boolean;
  arrowVariant?: 'withBackground' | 'withoutBackground';
  arrowPosition?: 'overlap' | 'outside';
  showPagination?: boolean;
  indicatorSize?: 'medium' | 'small';
  /**
   * Keeps both arrows visible, as a loop has no first or last place to stop at.
   */
  loop?: boolean;
  /**
   * Has no effect for users who prefer stillness; useCarouselEngine decides that.
   */
  autoplay?: boolean;
  /** In milliseconds. */
  autoplayDelay?: number;
  onSlideChange?: (engine: SwiperClass) => void;
  onEngineReady?: (engine: SwiperClass) => void;
  /**
   * Has to be unique on the page, since the engine finds arrows and pagination by ids that start
   * with it.
   */
  id?: string;
  className?: string;
  testId?: string;
  children?: ReactNode;
}

/** The engine takes only its own slides as children. */
function toSlides(children: ReactNode): ReactNode {
  // Children.toArray drops null and booleans and gives the elements keys. A CarouselItem is
  // replaced by the engine's slide, keyed by its id if it has one; other children pass unchanged,
  // and so does a component that merely wraps a CarouselItem.
  return Children.toArray(children).map((child) => {
    if (!isValidElement<CarouselItemProps>(child) || child.type !== CarouselItem) return child;
    return <SwiperSlide key={child.props.id ?? child.key} {...toSlideProps(child.props)} />;
  });
}

export function Carousel({
  layout = 'singleCard',
  slidesPerView = 1,
  spaceBetween = 16,
  slidesOffsetBefore,
  slidesOffsetAfter,
  showArrows = true,
  arrowVariant = 'withBackground',
  arrowPosition = 'overlap',
  showPagination = true,
  indicatorSize = 'medium',
  loop = false,
  autoplay = false,
  autoplayDelay = 3000,
  onSlideChange,
  onEngineReady,
  id: givenId,
  className,
  testId,
  children,
}: CarouselProps) {
  const ownId = `rck-carousel-${useId()}`;
  const id = givenId ?? ownId;
  // A guess until the engine reports: the start is assumed, so without a loop the first drawing
  // hides the previous arrow and shows the next one.
  const [{ isBeginning, isEnd }, setPlace] = useState({ isBeginning: true, isEnd: false });
  const settings = useCarouselEngine(id, {
    showArrows,
    showPagination,
    autoplay,
    autoplayDelay,
  });

  // The layout singleCard ignores slidesPerView. With multipleCards, 3 stays 3, while 1 becomes
  // 1.5 centred slides further down; "auto" turns into NaN in the comparison and is passed on as
  // it is.
  const shownSlides = layout === 'multipleCards' ? slidesPerView : 1;
  // A single card of several lets its neighbours peek in.
  const isOneOfSeveral = layout === 'multipleCards' && Number(slidesPerView) === 1;

  // Serves both engine events. The two flags are copied into state because the engine is one
  // object that changes in place, which React would not notice.
  const follow = (report?: (engine: SwiperClass) => void) => (engine: SwiperClass) => {
    setPlace({ isBeginning: engine.isBeginning, isEnd: engine.isEnd });
    report?.(engine);
  };

  return (
    <div
      id={id}
      className={kitClassNames(
        'rck-carousel',
        `rck-carousel--layout-${layout}`,
        isOneOfSeveral && 'rck-carousel--layout-multipleCards-oneSlide',
        ((slidesOffsetBefore ?? 0) > 0 || (slidesOffsetAfter ?? 0) > 0) &&
          'rck-carousel--with-offsets',
        `rck-carousel--indicator-${indicatorSize}`,
        `rck-carousel--arrow-${arrowVariant}`,
        `rck-carousel--arrow-position-${arrowPosition}`,
        className,
      )}
      data-testid={kitTestId('carousel', testId)}
    >
      <div className="rck-carousel__engine-wrapper">
        <Swiper
          {...settings}
          className="rck-carousel__engine"
          spaceBetween={spaceBetween}
          slidesPerView={isOneOfSeveral ? 1.5 : shownSlides}
          centeredSlides={isOneOfSeveral}
          loop={loop}
          slidesOffsetBefore={slidesOffsetBefore}
          slidesOffsetAfter={slidesOffsetAfter}
          onSwiper={follow(onEngineReady)}
          onSlideChange={follow(onSlideChange)}
        >
          {toSlides(children)}
        </Swiper>
        {showArrows && (
          <>
            <CarouselArrow
              direction="prev"
              carouselId={id}
              isHidden={!loop && isBeginning}
              testId={testId}
            />
            <CarouselArrow
              direction="next"
              carouselId={id}
              isHidden={!loop && isEnd}
              testId={testId}
            />
          </>
        )}
      </div>
      {showPagination && <div id={`${id}-pagination`} className="rck-carousel__pagination" />}
    </div>
  );
}
