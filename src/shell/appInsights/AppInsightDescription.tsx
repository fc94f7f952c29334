/*
 * Shows the description of an app as text that expands and collapses, and reports when a reader
 * expands it.
 */
import { useState } from 'react';
import { translate } from '~/config/translate';
import { ExpandableText } from '~/kit/expand/ExpandableText';
import {
  type AppInsightsTrackingData,
  trackExpandAppInsightDescription,
} from './appInsightsTracking';

interface AppInsightDescriptionProps {
  readonly description: string;
  readonly trackingData: AppInsightsTrackingData;
}

export function AppInsightDescription({ description, trackingData }: AppInsightDescriptionProps) {
  const [isExpanded, setIsExpanded] = useState(false);
  const toggle = () => {
    // Here isExpanded is still the state before the press, so this reports expanding and not
    // collapsing. Each further expansion is reported again.
    if (!isExpanded) trackExpandAppInsightDescription(trackingData);
    setIsExpanded(!isExpanded);
  };
  return (
    <ExpandableText
      expandText={translate('Read more')}
      collapseText={translate('Read less')}
      isTextExpanded={isExpanded}
      onToggle={toggle}
    >
      {description}
    </ExpandableText>
  );
}
