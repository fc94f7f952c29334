const WAITING = ['idle', 'loading', 'fetching', 'refresh'] as const;
const LOADED = ['success', 'loaded', 'settled', 'updating', 'no_activity'] as const;

type StatusWord = (typeof WAITING)[number] | (typeof LOADED)[number] | 'error';

/** As the slices of the store say it. */
export type LoadStatus = StatusWord | Uppercase<StatusWord> | null | undefined;

/** For slices that keep flags in place of a word. */
export function toLoadStatus({ isFetching = false, hasError = false }): LoadStatus {
  if (isFetching) return 'loading';
  return hasError ? 'error' : 'success';
}

export type LoadPhase = 'waiting' | 'failed' | 'loaded';

/** What was there before stays, while it loads anew and also when that fails. */
export function getLoadPhase(status: LoadStatus, hasData: boolean): LoadPhase {
  const word = status?.toLowerCase() ?? 'idle';
  if (hasData || LOADED.some((known) => known === word)) return 'loaded';
  return word === 'error' ? 'failed' : 'waiting';
}
