import type { UnknownAction } from '@reduxjs/toolkit';
import type { AppThunk } from '~/state/core/rootState';

type Received = UnknownAction | AppThunk<unknown>;

/** What the service says of these can be changed by a parent while the answer is on its way. */
export type Answer =
  | 'account'
  | 'sharedOptions'
  | 'devices'
  | 'rules'
  | 'routines'
  | 'safeNetworks';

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
