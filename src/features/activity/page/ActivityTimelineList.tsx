/*
 * Shows a child's activity as an endless list below a filter. The first load and its failures are
 * handled by a frame, older events by the scrolling rows, which ask for more through one thunk.
 * The chosen filter lives in the store and decides whether the last location is shown and which
 * text an empty list gets. Failures can come from the page's own loads or from fetching older
 * events, and each kind has its own retry.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { usePageLoads } from '~/shell/router/pageLoads';
import { TimelineFilterDropdown } from '~/shell/timeline/TimelineFilterDropdown';
import { InfiniteScroll } from '~/shell/scroll/InfiniteScroll';
import { CardFailure } from '~/shell/widgets/loading/CardFailure';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { WaitingForActivity } from '~/shell/widgets/WaitingForActivity';
import { getTimelineFilter } from '~/state/activity/timeline/eventsSelectors';
import { TIMELINE_FILTER } from '~/state/activity/timeline/eventsSlice';
import { getLastLocation } from '~/state/activity/timeline/timelineSelectors';
import {
  getTimelineStatus,
  type TimelineStatus,
} from '~/state/activity/timeline/timelineStatusSelectors';
import type { RootState } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { LastLocation } from './LastLocation';
import { getTimelineFilterOptions } from './timelineFilters';
import { chooseTimelineFilter, followRouteFilter, loadOlderEvents } from './timelinePageThunks';
import { TimelineRows } from './TimelineRows';

/**
 * Typed as plain strings, so that includes accepts whichever filter is chosen.
 */
const LOCATION_FILTERS: readonly string[] = [TIMELINE_FILTER.All, TIMELINE_FILTER.Locations];

/**
 * Wrapped once at module level. Wrapping inside the component would create a new component type on
 * each render and mount the rows afresh.
 */
const EndlessRows = InfiniteScroll(TimelineRows);

interface TimelineProps {
  readonly profileId: number;
}

/**
 * Chooses among three outcomes, and their order counts. The notice about waiting for activity
 * comes before the check for a location, so it can appear along with one; the plain messages
 * cannot.
 */
function NoEvents({ profileId, hasLocation }: TimelineProps & { readonly hasLocation: boolean }) {
  const filter = useSelector(getTimelineFilter);
  const { isCorvadelstudentLinked, name } = useSelector((state: RootState) =>
    getProfileOrEmpty(state, profileId),
  );
  if (filter === TIMELINE_FILTER.All && !isCorvadelstudentLinked) {
    return <WaitingForActivity profileName={name} />;
  }
  // A place is some activity.
  if (hasLocation) return null;
  return (
    <div className="ActivityMessage">
      {filter === TIMELINE_FILTER.All
        ? translate("{{profileName}} hasn't accessed anything yet", { profileName: name })
        : translate('No activity for this profile')}
    </div>
  );
}

/**
 * Fetching is tested first, so a retry shows as loading even if the last failure is still noted. A
 * failed page load counts only until the events are loaded. Events that are loaded with more to
 * come still give 'loading': a first batch without a match is not yet proof of an empty list. Only
 * isLoaded without hasMore gives 'success'.
 */
function getLoadStatus(status: TimelineStatus, haveLoadsFailed: boolean) {
  const { hasFailed, hasMore, isFetching, isLoaded } = status;
  if (isFetching) return 'loading';
  if (hasFailed || (!isLoaded && haveLoadsFailed)) return 'error';
  return isLoaded && !hasMore ? 'success' : 'loading';
}

export function ActivityTimelineList({ profileId }: TimelineProps) {
  const dispatch = useAppDispatch();
  const loads = usePageLoads();
  const filter = useSelector(getTimelineFilter);
  const pathname = useSelector(getLocationPathname);
  // Under the other filters this yields undefined, and the place disappears from the list.
  const location = useSelector((state: RootState) =>
    LOCATION_FILTERS.includes(filter) ? getLastLocation(state, profileId) : undefined,
  );
  // Compared with sameValue instead of by identity, so a new status object that this test finds
  // equal causes no render.
  const status = useSelector((state: RootState) => getTimelineStatus(state, profileId), sameValue);
  const { hasEvents, hasFailed, hasMore, isFetching, isLoaded } = status;

  // The effect does not read pathname or filter itself. They are listed so that the thunk runs
  // again whenever the address or the filter changes.
  useEffect(() => {
    dispatch(followRouteFilter(profileId));
  }, [dispatch, profileId, pathname, filter]);

  // Shared by the scrolling and by both retries for older events, so a retry takes the same path
  // as the scroll.
  const loadOn = () => void dispatch(loadOlderEvents(profileId));
  const errorText = translate("{{activityTitle}} couldn't load", {
    activityTitle: translate('Activity Timeline'),
  });
  // The frame retries whatever failed: older events through loadOn, otherwise the page's loads.
  // The rows may ask for more only once there are events or the first load is done, so scrolling
  // does not run ahead of it. Their key is the filter, so a new choice mounts them afresh. The
  // failure card below needs existing events, since an empty list leaves the error to the frame.
  return (
    <>
      <TimelineFilterDropdown
        testId="timeline-filter"
        options={getTimelineFilterOptions()}
        filter={filter}
        onChange={(chosen) => dispatch(chooseTimelineFilter(profileId, chosen))}
      />
      <LoadFrame
        status={getLoadStatus(status, loads.hasFailed)}
        hasData={hasEvents}
        placeholder={isLoaded ? null : <PlaceholderRows count={6} />}
        errorText={errorText}
        onRetry={hasFailed ? loadOn : loads.retry}
      >
        {location && <LastLocation profileId={profileId} location={location} />}
        {!hasEvents && <NoEvents profileId={profileId} hasLocation={Boolean(location)} />}
      </LoadFrame>
      <EndlessRows
        key={filter}
        profileId={profileId}
        hasMore={hasMore && (hasEvents || isLoaded)}
        isFetching={isFetching}
        hasFailed={hasFailed}
        handleMore={loadOn}
      />
      {hasEvents && hasFailed && <CardFailure text={errorText} onRetry={loadOn} />}
    </>
  );
}
