import { setTimeoutId } from '~/state/session/appSlice';
import type { AppThunk } from './rootState';

interface DebounceOptions<Args extends readonly unknown[]> {
  /** What a later call replaces: one kind of change to one child or device. */
  readonly target: string;
  /** Shows the change at once. */
  readonly start?: (...args: Args) => AppThunk<unknown>;
  /** Sends it when no newer one has come. */
  readonly commit: (...args: Args) => AppThunk<unknown>;
  readonly args: Args;
  readonly delayMs: number;
}

interface Waiting {
  readonly outcome: Promise<void>;
  timer: ReturnType<typeof setTimeout>;
  run: () => unknown;
  settle: (sent: Promise<void>) => void;
}

const waiting = new Map<string, Waiting>();
const underWay = new Set<Promise<void>>();

async function send({ run }: Waiting): Promise<void> {
  await run();
}

function commitNow(target: string): void {
  const change = waiting.get(target);
  if (!change) return;
  clearTimeout(change.timer);
  waiting.delete(target);
  const sent = send(change);
  const forget = () => underWay.delete(sent);
  underWay.add(sent);
  sent.then(forget, forget);
  change.settle(sent);
}

function queueChange(target: string, run: () => unknown, delayMs: number): Waiting {
  const timer = setTimeout(() => commitNow(target), delayMs);
  const replaced = waiting.get(target);
  if (replaced) {
    clearTimeout(replaced.timer);
    return Object.assign(replaced, { run, timer });
  }
  let settle = (_sent: Promise<void>): void => {};
  const outcome = new Promise<void>((resolve) => (settle = resolve));
  const change = { outcome, settle, run, timer };
  waiting.set(target, change);
  return change;
}

/**
 * Shows a change at once, and sends it when no newer one has come for a while. Whoever asked gets
 * the outcome of the commit that carried the change in the end.
 */
export function debounceThunk<Args extends readonly unknown[]>({
  target,
  start,
  commit,
  args,
  delayMs,
}: DebounceOptions<Args>): AppThunk<Promise<void>> {
  return (dispatch) => {
    if (start) dispatch(start(...args));
    const { outcome, timer } = queueChange(target, () => dispatch(commit(...args)), delayMs);
    dispatch(setTimeoutId(Number(timer), target));
    return outcome;
  };
}

/** Sends now what still waits, as there may be no later. Settles when all of it is through. */
export async function commitWaitingChanges(): Promise<void> {
  for (const target of waiting.keys()) commitNow(target);
  await Promise.allSettled(underWay);
}
