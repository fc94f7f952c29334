import { useSelector } from 'react-redux';
import { usePageLoads } from '~/shell/router/pageLoads';
import { getEventByKey } from '~/state/activity/timeline/eventsSelectors';
import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';

/** A moment of a child, by its address. An app that was started anew there has yet to load it. */
export function useAddressedEvent(profileId: string, eventKey: string) {
  const { hasFailed, retry } = usePageLoads();
  const event = useSelector((state: RootState) => getEventByKey(state, eventKey));
  const isAwaited = useSelector((state: RootState) => {
    const { uid } = getProfileOrEmpty(state, profileId);
    return Boolean(uid) && !state.events.resultById[uid]?.locations.isLoaded;
  });
  const getStatus = () => {
    if (event || !isAwaited) return 'success';
    return hasFailed ? 'error' : 'loading';
  };
  return { event, status: getStatus(), retry } as const;
}
