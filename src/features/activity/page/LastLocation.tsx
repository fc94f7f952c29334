import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { ActivityTimelineItem } from '~/features/activity/row/ActivityTimelineItem';
import { refreshTimelineLastLocation } from '~/features/activity/rowActionsThunks';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { ParLoader } from '~/shell/widgets/loading/ParLoader';
import { isFetchingNewEvents } from '~/state/activity/timeline/eventsSelectors';
import { TIMELINE_HIGHLIGHT_KIND } from '~/state/activity/timeline/timelineHighlight';
import type { LastLocation as LastLocationEntry } from '~/state/activity/timeline/timelineSelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import {
  isLocationRequestDisabled,
  isLocationRequestFetching,
} from '~/state/devices/deviceSelectors';
import { openProfileLocations } from '~/state/navigation/openers/locator';
import { isLocationRuleEnabled } from '~/state/rules/ruleSelectors';
import { useRowProps } from './TimelineRows';

function RefreshLastLocationButton({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const isEnabled = useSelector((state: RootState) => isLocationRuleEnabled(state, profileId));
  const isDisabled = useSelector((state: RootState) => isLocationRequestDisabled(state, profileId));
  const isRefreshing = useSelector(
    (state: RootState) => isLocationRequestFetching(state, profileId) || isFetchingNewEvents(state),
  );

  if (!isEnabled) return null;
  if (isRefreshing) {
    return <ParLoader size="xxs" testId="Loader__timeline-refresh-last-location" />;
  }
  return (
    <TransparentButton
      className="par-timeline-refresh-location"
      aria-label={translate('Refresh location')}
      disabled={isDisabled}
      onClick={() => void dispatch(refreshTimelineLastLocation(profileId))}
      testId="timeline-refresh-last-location"
    >
      <Icon type={IconType.syncAlt} color={IconColor.secondary} size={IconSize.lg} />
    </TransparentButton>
  );
}

interface LastLocationProps {
  readonly profileId: number;
  readonly location: LastLocationEntry;
}

/** Where the child was last, above all else. */
export function LastLocation({ profileId, location: [event, device] }: LastLocationProps) {
  const dispatch = useAppDispatch();
  return (
    <ActivityTimelineItem
      {...useRowProps(profileId)}
      event={event}
      device={device}
      contact={null}
      isBlockable
      highlightKind={TIMELINE_HIGHLIGHT_KIND.Default}
      action={<RefreshLastLocationButton profileId={profileId} />}
      onSeeLocations={() => dispatch(openProfileLocations(profileId))}
    />
  );
}
