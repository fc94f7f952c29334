import type { UnknownAction } from '@reduxjs/toolkit';
import type { AppThunk } from '~/state/core/rootState';

type Received = UnknownAction | AppThunk<unknown>;

/** What the service says of these can be changed by a parent while the answer is on its way. */
export type Answer =
  | 'account'
  | 'accountOptions'
  | 'sharedOptions'
  | 'profiles'
  | 'profileOptions'
  | 'places'
  | 'contacts'
  | 'devices'
  | 'rules'
  | 'routines'
  | 'safeNetworks'
  | `schoolPolicies ${string | number}`;

interface Saving {
  /** Counts changes. */
  readonly getTime: () => number;
  /** Lets what was changed after a time outlive an answer. */
  readonly keepChanges: (since: number, received: Received) => AppThunk;
}

const savingsOf = new Map<Answer, Saving[]>();

/**
 * The app reads most of these as it starts, long before anybody changes something: so the answers know
 * their savings only once these are loaded.
 */
export function keepFromAnswer(answer: Answer, saving: Saving): void {
  savingsOf.set(answer, [...(savingsOf.get(answer) ?? []), saving]);
}

/**
 * Call it before asking the service, and give the answer's action to what it gives. An answer from
 * before a change was saved then never takes the place of that change.
 */
export function startReading(answer: Answer): (received: Received) => Received {
  const startedAt = new Map(savingsOf.get(answer)?.map((saving) => [saving, saving.getTime()]));
  return (received) =>
    (savingsOf.get(answer) ?? []).reduce<Received>(
      (action, saving) => saving.keepChanges(startedAt.get(saving) ?? 0, action),
      received,
    );
}

interface Reading {
  readonly answer: Answer;
  /** What has been shown since it was asked for, and is newer. */
  readonly newer: Received[];
}

/** In the order in which they were asked for. */
const underWay = new Set<Reading>();

/** Shows what is newer than all answers under way, or than those that were asked for before its own. */
function showNewer(answer: Answer, changes: readonly Received[], own?: Reading): AppThunk {
  return (dispatch) => {
    for (const reading of underWay) {
      if (reading === own) break;
      if (reading.answer === answer) reading.newer.push(...changes);
    }
    for (const change of changes) dispatch(change as AppThunk);
  };
}

/**
 * For what shows only once the service has confirmed it, as a removal. It is shown again over each answer
 * to `readNewest` that was on its way, so it must do no harm twice.
 */
export function showConfirmed(answer: Answer, ...changes: readonly Received[]): AppThunk {
  return showNewer(answer, changes);
}

/** Asks the service and shows its answer. A late one undoes neither a change nor a newer answer. */
export function readNewest(answer: Answer, ask: () => Promise<Received>): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const keepChanges = startReading(answer);
    const reading: Reading = { answer, newer: [] };
    underWay.add(reading);
    try {
      const received = keepChanges(await ask());
      dispatch(showNewer(answer, [received, ...reading.newer], reading));
    } finally {
      underWay.delete(reading);
    }
  };
}
