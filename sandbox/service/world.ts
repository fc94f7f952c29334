import type { AccountKind } from './family/households';
import { makeFamily, type Family } from './family/makeFamily';
import type { Fault, RecordedCall } from './steering';
import { createSessions, type Sessions } from './sessions';

/** Everything that one copy of the service knows: its time, its family, who is signed in. */
export interface World {
  family: Family;
  sessions: Sessions;
  faults: Fault[];
  calls: RecordedCall[];
  reports: unknown[];
  /** Where the devices are in their coming and going; none while they stay as they are. */
  turn: number | undefined;
  now: () => number;
  setClock: (now: number | null) => void;
  reset: (kind: AccountKind) => void;
}

export function createWorld(): World {
  let offset = 0;
  const now = () => Date.now() + offset;

  const world: World = {
    family: makeFamily('family', now()),
    sessions: createSessions(now),
    faults: [],
    calls: [],
    reports: [],
    turn: undefined,
    now,
    setClock: (time) => {
      offset = time === null ? 0 : time - Date.now();
    },
    reset: (kind) => {
      world.family = makeFamily(kind, now());
      world.reports = [];
    },
  };
  return world;
}
