/*
 * Starts the loading of school events and shows how far it has come. Mounting opens the timeline;
 * further pages are asked for by EndlessRows, or by a timer while nothing that came can be shown.
 * A refusal replaces the whole list, whereas a failure leaves the rows in place and offers a
 * retry. Status, events and filter live in the store, and the flags here are derived from them in
 * each render.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { InfiniteScroll } from '~/shell/scroll/InfiniteScroll';
import { CardFailure } from '~/shell/widgets/loading/CardFailure';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
import {
  getSchoolEventsStatus,
  hasMoreSchoolEvents,
  isFetchingSchoolEvents,
} from '~/state/school/timeline/eventsSelectors';
import { SCHOOL_EVENTS_STATUS } from '~/state/school/timeline/eventsSlice';
import {
  openSchoolTimeline,
  requestSchoolEventsWithCurrentFilter,
  retrySchoolEvents,
} from '~/state/school/timeline/eventsThunks';
import { getSchoolTimelineDays } from './schoolTimelineDays';
import { NoSchoolActivity, SchoolRefusalMessage } from './SchoolTimelineMessages';
import { SchoolTimelineRows } from './SchoolTimelineRows';

/** Between pages that nobody scrolls for. There can be hundreds. */
const PAUSE_MS = 1_000;

/**
 * Wrapped once, outside the component: doing it during render would make a new component type each
 * time and remount all the rows.
 */
const EndlessRows = InfiniteScroll(SchoolTimelineRows);

export function SchoolTimelineList({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const status = useSelector(getSchoolEventsStatus);
  const isFetching = useSelector(isFetchingSchoolEvents);
  const hasMore = useSelector(hasMoreSchoolEvents);
  const hasEvents = useSelector(getSchoolTimelineDays).length > 0;
  const pathname = useSelector(getLocationPathname);
  // The effect doesn't read pathname, but depends on it so that the timeline is opened again when
  // the path changes while the list stays mounted.
  useEffect(() => {
    dispatch(openSchoolTimeline(profileId));
  }, [dispatch, profileId, pathname]);

  const { ChildUnlinked, Error, ReportDisabled, Success } = SCHOOL_EVENTS_STATUS;
  // What came may be all of kinds that don't show: there is no list yet whose end could ask for more.
  const isStillEmpty = status === Success && hasMore && !hasEvents;
  // The timer is set when isStillEmpty turns true. For another page after that, the flag has to go
  // false and true again, which happens as status leaves Success and returns.
  useEffect(() => {
    if (!isStillEmpty) return undefined;
    const timer = setTimeout(
      () => void dispatch(requestSchoolEventsWithCurrentFilter(profileId)),
      PAUSE_MS,
    );
    return () => clearTimeout(timer);
  }, [dispatch, profileId, isStillEmpty]);

  // Must stay below the hooks, whose number may not differ between renders.
  if (status === ChildUnlinked || status === ReportDisabled) {
    return <SchoolRefusalMessage profileId={profileId} status={status} />;
  }
  const hasFailed = status === Error;
  const loadOn = () => void dispatch(requestSchoolEventsWithCurrentFilter(profileId));
  const retry = () => void dispatch(retrySchoolEvents(profileId));
  const errorText = translate('Something went wrong. Please try again');
  // A null status counts as loading, so NoSchoolActivity isn't shown as the answer too early. The
  // same goes for Success with hasMore set: the frame stays at 'loading' through the timed pages.
  const isComplete = status !== null && !isFetching && !hasMore;
  return (
    <>
      <LoadFrame
        size="card"
        status={hasFailed ? 'error' : isComplete ? 'success' : 'loading'}
        hasData={hasEvents}
        placeholder={<PlaceholderRows count={6} discSize={40} />}
        errorText={errorText}
        onRetry={retry}
      >
        {!hasEvents && <NoSchoolActivity profileId={profileId} />}
      </LoadFrame>
      <EndlessRows
        profileId={profileId}
        hasMore={hasMore && hasEvents}
        isFetching={isFetching}
        hasFailed={hasFailed}
        handleMore={loadOn}
      />
      {hasEvents && hasFailed && <CardFailure text={errorText} onRetry={retry} />}
    </>
  );
}
