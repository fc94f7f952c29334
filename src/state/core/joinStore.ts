import type { Flow } from './flow';
import type { restReducers } from './restReducers';

interface RestOfStore {
  readonly reducers: typeof restReducers;
  readonly flows: readonly Flow[];
}

let take: (rest: RestOfStore) => void = () => {};

/** Says who takes the rest of the store once its code has loaded. */
export function onRestOfStore(taker: typeof take): void {
  take = taker;
}

export function joinStore(rest: RestOfStore): void {
  take(rest);
}
