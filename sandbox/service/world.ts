import type { AccountKind } from './family/households';
import { makeFamily, type Family } from './family/makeFamily';
import { DEFAULT_FLAGS, type FlagValues } from './flags';
import type { Fault, RecordedCall } from './steering';
import { createSessions, type Sessions } from './sessions';

/** Everything that one copy of the service knows: its time, its family, who is signed in. */
export interface World {
  kind: AccountKind;
  family: Family;
  flags: FlagValues;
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
    kind: 'family',
    family: makeFamily('family', now()),
    flags: DEFAULT_FLAGS,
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
      world.kind = kind;
      const { parentDevices, nextId, account } = world.family;
      // The phones stay signed in and where they are, whoever the family is now.
      world.family = { ...makeFamily(kind, now()), parentDevices, nextId };
      world.family.account.timezone = account.timezone;
      world.flags = DEFAULT_FLAGS;
      world.reports = [];
    },
  };
  return world;
}
