import type { EventPayload } from '~/api/payloads/events';
import { TIMELINE_DAYS } from './activity';
import type { Family } from '../makeFamily';
import { DAY, serviceTime } from '../times';

/** By profile uid: children who did so much that it takes a good list to show it. */
const histories = new WeakMap<Family, Map<string, readonly EventPayload[]>>();

export function findLongHistory(family: Family, profileUid: string) {
  return histories.get(family)?.get(profileUid);
}

/** Repeats what the child did until there are as many events, all within the timeline's days. */
export function makeLongHistory(
  family: Family,
  profileUid: string,
  events: readonly EventPayload[],
  count: number,
  now: number,
): void {
  const pause = (TIMELINE_DAYS * DAY) / count;
  const history = Array.from({ length: count }, (_, index) => {
    const event = events[index % events.length];
    return (
      event && { ...event, key: `${event.key}|${index}`, dt: serviceTime(now - index * pause) }
    );
  });
  const known = histories.get(family) ?? new Map<string, readonly EventPayload[]>();
  histories.set(family, known);
  known.set(
    profileUid,
    history.flatMap((event) => event ?? []),
  );
}
