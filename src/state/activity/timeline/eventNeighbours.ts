import type { EventType } from '~/config/codes/events';
import type { EventRecord } from './eventRecord';

interface NeighbourQuery {
  /** In the order in which they show, the newest first. */
  readonly events: readonly EventRecord[];
  readonly type: EventType | readonly EventType[];
  readonly currentEventId: string;
}

function split({ events, type, currentEventId }: NeighbourQuery) {
  const types = [type].flat();
  const current = events.findIndex(({ key }) => key === currentEventId);
  const isOfType = (event: EventRecord) => types.includes(event.type);
  return {
    isOfType,
    before: events.slice(0, Math.max(current, 0)),
    after: current < 0 ? [] : events.slice(current + 1),
  };
}

/** The next older event of the same kind. */
export function findNextEventOfType(query: NeighbourQuery): EventRecord | undefined {
  const { after, isOfType } = split(query);
  return after.find(isOfType);
}

/** The next newer event of the same kind. */
export function findPreviousEventOfType(query: NeighbourQuery): EventRecord | undefined {
  const { before, isOfType } = split(query);
  return before.findLast(isOfType);
}
