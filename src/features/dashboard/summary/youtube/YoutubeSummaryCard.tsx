import { useSelector } from 'react-redux';
import { ACTIVITY_CARD_TYPE } from '~/config/screens/summaryCards';
import { translate } from '~/config/translate';
import videosPicture from '~/features/dashboard/summary/illustrations/videos.svg';
import { getYoutubeNoActivityText } from '~/features/dashboard/summary/noActivityText';
import { SummaryCard } from '~/features/dashboard/summary/SummaryCard';
import {
  openSummaryCardInfo,
  openYoutubeFullSummary,
  retry,
} from '~/features/dashboard/summary/summaryCardThunks';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { getSummaryActiveDateRange } from '~/state/activity/summary/summarySelectors';
import { hasYoutubeActivity } from '~/state/activity/videos/videoSummarySelectors';
import { fetchYoutubeSummary } from '~/state/activity/videos/videoSummaryThunks';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { SummaryPicture } from '~/features/dashboard/summary/SummaryPicture';
import { YoutubeLatestSearches } from './YoutubeLatestSearches';
import { getYoutubeLoadStatus } from './youtubeLoadStatus';
import { YoutubeTotals } from './YoutubeTotals';
import './YoutubeSummaryCard.css';

export function YoutubeSummaryCard({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const status = useSelector(getYoutubeLoadStatus);
  const isEmpty = !useSelector(hasYoutubeActivity);
  const range = useSelector(getSummaryActiveDateRange);
  const emptyText = useSelector((state: RootState) =>
    getYoutubeNoActivityText(state, range, profileId),
  );

  return (
    <SummaryCard
      title={translate('YouTube Summary')}
      icon={
        <Icon
          type={IconType.youtube}
          family={IconFamily.brands}
          size={IconSize.lg}
          className="par-youtube-mark"
        />
      }
      onInfo={() => dispatch(openSummaryCardInfo(ACTIVITY_CARD_TYPE.Youtube))}
      status={status}
      hasData={!isEmpty}
      placeholder={<PlaceholderRows count={2} discSize={0} lines={1} gap={32} />}
      onRetry={() => void dispatch(retry(fetchYoutubeSummary, profileId))}
      empty={
        isEmpty ? { icon: <SummaryPicture src={videosPicture} />, text: emptyText } : undefined
      }
      onSeeMore={isEmpty ? undefined : () => dispatch(openYoutubeFullSummary(profileId))}
      seeMoreText={translate('See watched videos')}
      testId="youtube-summary-card"
    >
      <div className="par-youtube-card">
        <YoutubeTotals />
        <YoutubeLatestSearches isCut />
      </div>
    </SummaryCard>
  );
}
