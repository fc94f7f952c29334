import { useStore } from 'react-redux';
import { kitClassNames } from '~/kit/base/classNames';
import { Carousel } from '~/kit/carousel/Carousel';
import { CarouselItem } from '~/kit/carousel/CarouselItem';
import { EventNames } from '~/observers/names/events';
import { trackEvent } from '~/observers/track';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getActivityCarouselIndex } from '~/state/navigation/uiSelectors';
import { setActivitySwiperIndex } from '~/state/navigation/uiSlice';
import { ActivityCard, type CardSlide } from './activityCards';
import { ACTIVITY_CARDS } from './summaryCardThunks';

interface SummaryCarouselProps {
  readonly slides: readonly CardSlide[];
  readonly profileId: number;
}

/** The activity cards to swipe through. It opens at the one that the parent saw last. */
export function SummaryCarousel({ slides, profileId }: SummaryCarouselProps) {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();

  const follow = (index: number) => {
    const slide = slides[index];
    if (!slide || index === getActivityCarouselIndex(store.getState())) return;
    dispatch(setActivitySwiperIndex(index));
    trackEvent(EventNames.SwipedActivityCard, { page: slide.key, category: ACTIVITY_CARDS });
  };

  return (
    <Carousel
      layout="multipleCards"
      slidesPerView="auto"
      spaceBetween={10}
      slidesOffsetBefore={16}
      slidesOffsetAfter={16}
      showArrows={false}
      className={kitClassNames(
        'par-summary-carousel',
        slides.every(({ cards }) => cards.length === 1) && 'par-summary-carousel--single',
      )}
      testId="activity-cards"
      onEngineReady={(engine) => {
        engine.slideTo(getActivityCarouselIndex(store.getState()), 0, false);
      }}
      onSlideChange={({ realIndex }) => follow(realIndex)}
    >
      {slides.map(({ key, cards }) => (
        <CarouselItem key={key} className="par-summary-carousel__slide" data-trackable-key={key}>
          {cards.map((name) => (
            <ActivityCard key={name} name={name} profileId={profileId} />
          ))}
        </CarouselItem>
      ))}
    </Carousel>
  );
}
