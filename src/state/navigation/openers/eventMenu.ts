import { trackTimelineCardClick } from '~/observers/helpers/activity';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import { showEventActions } from '~/state/activity/timeline/eventsSlice';
import type { AppThunk } from '~/state/core/rootState';

/** Opens the menu of what can be done about an event of the timeline. */
export function showTimelineEventActions(event: EventRecord): AppThunk {
  return (dispatch) => {
    trackTimelineCardClick(event);
    dispatch(showEventActions(event));
  };
}
