/*
 * Shows questions for a parent to ask a child as a carousel with one card at a time, and reports
 * each change of slide.
 */
import { translate } from '~/config/translate';
import { Carousel } from '~/kit/carousel/Carousel';
import { CarouselItem } from '~/kit/carousel/CarouselItem';
import type { AppDetailsRecord } from '~/state/activity/appInsights/appDetailsRecord';
import {
  type AppInsightsTrackingData,
  trackNavigateConversationStarters,
} from './appInsightsTracking';

/**
 * The base class of a card. The type of the starters is appended as a modifier, so all cards of
 * one set look alike.
 */
const CARD = 'par-app-insights-drawer__conversation-starter-card';

interface AppInsightsConversationStartersProps {
  /**
   * The record may hold null here, so the caller has to check before rendering this component.
   */
  readonly starters: NonNullable<AppDetailsRecord['conversationStarters']>;
  readonly trackingData: AppInsightsTrackingData;
}

export function AppInsightsConversationStarters({
  starters: { type, conversations },
  trackingData,
}: AppInsightsConversationStartersProps) {
  // Each question serves as its own React key, so the questions of one set must differ from each
  // other.
  return (
    <>
      <h2>{translate('Talk together')}</h2>
      <p>{translate('Help your child open up about their digital life with these questions.')}</p>
      <Carousel
        className="par-app-insights__starters"
        layout="singleCard"
        indicatorSize="small"
        arrowPosition="outside"
        arrowVariant="withoutBackground"
        spaceBetween={100}
        onSlideChange={() => trackNavigateConversationStarters(trackingData)}
      >
        {conversations.map((question) => (
          <CarouselItem key={question}>
            <div className={`${CARD} ${CARD}--${type}`}>{question}</div>
          </CarouselItem>
        ))}
      </Carousel>
    </>
  );
}
