import { useSelector } from 'react-redux';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { CloudList } from '~/kit/lists/CloudList';
import { Quote } from '~/kit/text/Quote';
import { getSummaryActiveDateRange } from '~/state/activity/summary/summarySelectors';
import { getYoutubeSummary } from '~/state/activity/videos/videoSummarySelectors';
import { getYoutubeNoSearchesText } from '~/features/dashboard/summary/noActivityText';

interface YoutubeLatestSearchesProps {
  /** On a card, long searches are cut so that all have room. */
  readonly isCut?: boolean;
}

/** What a child last searched for among the videos. The longest first, so that they fit together. */
export function YoutubeLatestSearches({ isCut = false }: YoutubeLatestSearchesProps) {
  const { lastSearches } = useSelector(getYoutubeSummary);
  const range = useSelector(getSummaryActiveDateRange);
  if (lastSearches.length === 0) {
    return (
      <EmptyPlaceholder
        smallText
        testId="no-searches-youtube-summary-card"
        text={getYoutubeNoSearchesText(range)}
      />
    );
  }
  const searches = [...lastSearches].sort((one, other) => other.length - one.length);
  return (
    <CloudList
      allowedListItemType={Quote}
      listItemMaxWidth={isCut ? '45%' : '100%'}
      testId="searches"
    >
      {searches.map((text, index) => (
        // The same may have been searched for twice.
        <Quote key={index} maxLines={isCut ? 'one' : 'none'}>
          {text}
        </Quote>
      ))}
    </CloudList>
  );
}
