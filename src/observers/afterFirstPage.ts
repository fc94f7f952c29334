import { wait } from '~/config/async/timers';
import { afterFrame } from './afterFrame';

const LONGEST_WAIT_MS = 15_000;

let resolveFirstPage = (): void => {};
const firstPage = new Promise<void>((resolve) => {
  resolveFirstPage = resolve;
});

/** The page that the parent came for shows, not only what holds its place. */
export function announceFirstPage(): void {
  afterFrame(resolveFirstPage);
}

/** For what a parent doesn't wait for: it must not take the processor from what they do. */
export function afterFirstPage(): Promise<void> {
  return Promise.race([firstPage, wait(LONGEST_WAIT_MS)]);
}
