import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { getYoutubeSummary } from '~/state/activity/videos/videoSummarySelectors';
import './YoutubeTotals.css';

/** How many videos a child watched, and how often it searched for some. */
export function YoutubeTotals() {
  const { totalVideos, totalSearches } = useSelector(getYoutubeSummary);
  return (
    <dl className="par-youtube-totals">
      <div>
        <dt data-testid="total-videos-title">{translate('Videos')}</dt>
        <dd data-testid="total-videos">{totalVideos}</dd>
      </div>
      <div>
        <dt data-testid="total-searches-title">{translate('Searches')}</dt>
        <dd data-testid="total-searches">{totalSearches}</dd>
      </div>
    </dl>
  );
}
