import { useLayoutEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { translate } from '~/config/translate';
import { ElapsedTime } from '~/features/family/locator/ElapsedTime';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { trackOlderLocationsLoaded } from '~/observers/helpers/activity';
import { PageNames } from '~/observers/names/pages';
import { Text } from '~/kit/text/Text';
import { usePageLoads } from '~/shell/router/pageLoads';
import { EmptyScreen } from '~/shell/widgets/EmptyScreen';
import { InfiniteScroll } from '~/shell/scroll/InfiniteScroll';
import { CardFailure } from '~/shell/widgets/loading/CardFailure';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { TrackablePage } from '~/shell/router/TrackablePage';
import locationPicture from '~/shell/illustrations/location.svg';
import { getTimelineFilter } from '~/state/activity/timeline/eventsSelectors';
import { setTimelineFilter, TIMELINE_FILTER } from '~/state/activity/timeline/eventsSlice';
import { fetchMoreEvents } from '~/state/activity/timeline/eventsThunks';
import { getTimelineStatus } from '~/state/activity/timeline/timelineStatusSelectors';
import type { RootState } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { formatLocationAddress, hasValidCoordinates } from '~/state/places/location/locationRecord';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { LocationDaysList } from './LocationDaysList';
import { LocationHelpTip, useLocationHelp } from './LocationHelpTip';
import './KidLocationHistory.css';

const EndlessDays = InfiniteScroll(LocationDaysList);

/** Also the timeline shows what its filter lets through: it gets back the one that it had. */
function useLocationFilter(): void {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  useLayoutEffect(() => {
    const before = getTimelineFilter(store.getState());
    dispatch(setTimelineFilter(TIMELINE_FILTER.Locations));
    return () => void dispatch(setTimelineFilter(before));
  }, [dispatch, store]);
}

interface KidLocationHistoryProps {
  readonly profileId: number;
}

/** The position on the map may be an old one. */
function LastPosition({ profileId }: KidLocationHistoryProps) {
  const { location } = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  if (!location.time || !hasValidCoordinates(location)) return null;
  return (
    <p className="par-last-position">
      <Text variant="body-2-regular" renderAs="span">
        {formatLocationAddress(location)}
      </Text>
      <ElapsedTime time={location.time} />
    </p>
  );
}

function NoLocations({ profileId }: KidLocationHistoryProps) {
  const { name: kidName } = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  const help = useLocationHelp(profileId);
  if (help) return <LocationHelpTip {...help} profileId={profileId} isDetailed />;
  return (
    <EmptyScreen
      illustration={locationPicture}
      title={translate("{{kidName}}'s location history", { kidName })}
      text={translate('Here you will see where the the kid {{kidName}} has been', { kidName })}
    />
  );
}

/** Where a child was lately, and why it can't be located if that is so. */
function KidLocations({ profileId }: KidLocationHistoryProps) {
  useLocationFilter();
  const dispatch = useAppDispatch();
  const loads = usePageLoads();
  const { name } = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  const status = useSelector((state: RootState) => getTimelineStatus(state, profileId), sameValue);
  const help = useLocationHelp(profileId);
  const { hasEvents, hasFailed, hasMore, isFetching, isLoaded } = status;
  const hasAll = isLoaded && !hasMore;

  const loadOlder = () => {
    trackOlderLocationsLoaded();
    void dispatch(fetchMoreEvents(profileId)).catch(() => undefined);
  };
  const getLoadStatus = () => {
    if (isLoaded) return 'success';
    return loads.hasFailed && !isFetching ? 'error' : 'loading';
  };
  return (
    <>
      <LastPosition profileId={profileId} />
      <LoadFrame
        size="card"
        status={getLoadStatus()}
        hasData={hasEvents}
        placeholder={<PlaceholderRows count={5} discSize={0} />}
        errorText={translate("{{activityTitle}} couldn't load", {
          activityTitle: translate("{{kidName}}'s location history", { kidName: name }),
        })}
        onRetry={loads.retry}
      >
        {hasEvents && help && (
          <LocationHelpTip {...help} profileId={profileId} isDetailed={false} />
        )}
        <EndlessDays
          profileId={profileId}
          hasMore={hasMore && (hasEvents || isLoaded)}
          isFetching={isFetching}
          hasFailed={hasFailed}
          handleMore={loadOlder}
        />
        {hasFailed && (
          <CardFailure
            text={translate("{{activityTitle}} couldn't load", {
              activityTitle: translate('Locations'),
            })}
            onRetry={loadOlder}
          />
        )}
        {hasAll && !hasEvents && <NoLocations profileId={profileId} />}
        {hasAll && hasEvents && (
          <EmptyPlaceholder
            text={translate("This is the start of {{name}}'s timeline", { name })}
          />
        )}
      </LoadFrame>
    </>
  );
}

export const KidLocationHistory = TrackablePage(KidLocations, PageNames.FamilyLocatorKidLocation);
