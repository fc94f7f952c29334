import { api } from '~/api/client';
import { EVENT_TYPE } from '~/config/codes/events';
import { isSafeNetworkEvent } from '~/state/activity/timeline/eventRecord';
import { getEventByKey } from '~/state/activity/timeline/eventsSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { UrlDetailsRecord } from './urlDetailsRecord';
import { fetchingUrlDetails, receiveUrlDetails, urlDetailsError } from './urlDetailsSlice';

/** Loads the pages or videos behind a web event, and rejects when they don't come. */
export function fetchUrlDetails(
  profileId: string | number,
  eventKey: string,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const event = getEventByKey(getState(), eventKey);
    if (!event) throw new Error(`Event with key ${eventKey} not present in state`);
    if (isSafeNetworkEvent(event)) return;

    const { key, pages, type } = event;
    const youtubeOnly = { beta: true, search_engine: 'youtube' };
    // Where no pages were counted, the service's own limit holds.
    const limit = pages > 0 && { limit: pages };
    const query = { key, ...limit, ...(type === EVENT_TYPE.Youtube && youtubeOnly) };
    dispatch(fetchingUrlDetails({ key }));
    try {
      const answer = await api.urlDetails.get({ profileId }, query);
      dispatch(receiveUrlDetails(key, UrlDetailsRecord.fromPayload({ ...answer, key })));
    } catch (error) {
      dispatch(urlDetailsError({ key, error }));
      throw error;
    }
  };
}
