import { api } from '~/api/client';
import { withMinimumDelay } from '~/config/async/timers';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import {
  EMPTY_TIMELINE,
  receiveEvents,
  receiveMoreEvents,
  requestEvents,
  requestEventsError,
  requestMoreEvents,
  requestMoreEventsError,
  requestNewEvents,
  TIMELINE_FILTER,
  type TimelineFilter,
} from './eventsSlice';
import { normalizeTimelinePage, TIMELINE_PAGE_SIZE, type TimelineAnswer } from './timelinePages';

/** The service has nothing older. */
export const NO_OLDER_EVENTS = 'empty';

function isEmptyAnswer(answer: TimelineAnswer): boolean {
  return Array.isArray(answer) && answer.length === 0;
}

/** A parent who changed the filter while a page was loading waits for that filter's own. */
function loadFilterChosenMeanwhile(profileUid: string, chosenBefore: TimelineFilter): AppThunk {
  return (dispatch, getState) => {
    const { events } = getState();
    const { ids, hasMore } = events.result[events.filterBy];
    const isWaiting = events.filterBy !== chosenBefore && ids.length === 0 && hasMore;
    if (isWaiting && events.profileUid === profileUid) {
      void dispatch(fetchMoreEventsOf(profileUid, events.filterBy)).catch(() => undefined);
    }
  };
}

function getFilter(getState: () => RootState): TimelineFilter {
  return getState().events.filterBy;
}

/** Loads the newest events, and rejects when the service doesn't give them. */
export function fetchEvents(profileUid: string, chosen?: TimelineFilter): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const filterBefore = getFilter(getState);
    const target = { profileUid, filter: chosen ?? filterBefore };
    dispatch(requestEvents(target));
    try {
      const query = { limit: TIMELINE_PAGE_SIZE, filter: target.filter };
      const answer = await api.events.get({ profileUid }, query);
      const page = normalizeTimelinePage(answer, target.filter, true);
      dispatch(receiveEvents({ ...target, ...page }));
    } catch (error) {
      dispatch(requestEventsError(target));
      throw error;
    }
    dispatch(loadFilterChosenMeanwhile(profileUid, filterBefore));
  };
}

/** Nothing to do when the list is there, in full right and not only as part of another. */
export function fetchEventsIfNeeded(
  profileUid: string,
  chosen?: TimelineFilter,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { events } = getState();
    const isThere =
      events.profileUid === profileUid && events.result[chosen ?? events.filterBy].isLoaded;
    if (!isThere) await dispatch(fetchEvents(profileUid, chosen));
  };
}

/** Just asked for: nothing new to expect. */
const FRESH_MS = 5_000;

/** For a parent who comes to the timeline. Who comes back finds it as it was left. */
export function fetchEventsOnEntry(profileUid: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { events, routing } = getState();
    const isReturn = routing.locationBeforeTransitions?.action === 'POP';
    const isFresh = Date.now() - (events.lastReceiveEventsAt ?? 0) < FRESH_MS;
    if (isReturn || isFresh) await dispatch(fetchEventsIfNeeded(profileUid));
    else await dispatch(fetchEvents(profileUid));
  };
}

export function fetchLocationEvents(profileUid: string): AppThunk<Promise<void>> {
  return fetchEvents(profileUid, TIMELINE_FILTER.Locations);
}

function fetchMoreEventsOf(profileUid: string, filter: TimelineFilter): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { filterBy, isFetching, isFetchingMore, resultById } = getState().events;
    const { hasMore, lastKey } = (resultById[profileUid] ?? EMPTY_TIMELINE)[filter];
    if (isFetching || isFetchingMore || !hasMore) return;

    const target = { profileUid, filter };
    dispatch(requestMoreEvents(target));
    const whenSeen = withMinimumDelay();
    try {
      const query = { limit: TIMELINE_PAGE_SIZE, filter, ...(lastKey && { page_id: lastKey }) };
      const answer = await api.events
        .get({ profileUid }, query)
        .then(whenSeen, (error: Error) => whenSeen(error).then(() => Promise.reject(error)));
      if (isEmptyAnswer(answer)) {
        dispatch(requestMoreEventsError({ error: NO_OLDER_EVENTS }));
      } else {
        const page = normalizeTimelinePage(answer, filter, false);
        dispatch(receiveMoreEvents({ ...target, after: lastKey, ...page }));
      }
    } catch (error) {
      dispatch(requestMoreEventsError({ error }));
      throw error;
    }
    dispatch(loadFilterChosenMeanwhile(profileUid, filterBy));
  };
}

/** The next older events. Does nothing while a page is on its way: it asks again by itself. */
export function fetchMoreEvents(
  profileId: string | number,
  chosen?: TimelineFilter,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { uid } = getProfileOrEmpty(getState(), profileId);
    await dispatch(fetchMoreEventsOf(uid, chosen ?? getFilter(getState)));
  };
}

/** Starts the list anew from the top, as a parent who pulls it down asks for. */
export function fetchNewEvents(
  profileUid: string,
  chosen?: TimelineFilter,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const target = { profileUid, filter: chosen ?? getFilter(getState) };
    dispatch(requestNewEvents(target));
    const whenSeen = withMinimumDelay();
    try {
      const answer = await whenSeen(
        await api.events.get({ profileUid }, { filter: target.filter }),
      );
      const page = normalizeTimelinePage(answer, target.filter, true);
      dispatch(receiveEvents({ ...target, ...page }));
    } catch (error) {
      dispatch(requestEventsError(target));
      throw error;
    }
  };
}
