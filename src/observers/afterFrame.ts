import { safeCall } from './safeCall';

type Task = () => void;

const LONGEST_WAIT_MS = 1_000;

let waiting: Task[] = [];

function runAll(): void {
  const due = waiting;
  waiting = [];
  for (const task of due) safeCall(task)();
}

function runWhenHidden(): void {
  if (document.hidden) runAll();
}

let hearsLeaving = false;

/** A page that goes out of sight may never come back. */
function hearLeaving(): void {
  if (hearsLeaving) return;
  hearsLeaving = true;
  globalThis.addEventListener?.('visibilitychange', runWhenHidden);
  globalThis.addEventListener?.('pagehide', runAll);
}

function runWhenIdle(): void {
  if (typeof requestIdleCallback === 'undefined') setTimeout(runAll);
  else requestIdleCallback(runAll, { timeout: LONGEST_WAIT_MS });
}

/** Browsers also call the time before a frame idle, though it is too short for a slow phone. */
function schedule(): void {
  const isSeen = typeof requestAnimationFrame !== 'undefined' && !document.hidden;
  if (isSeen) requestAnimationFrame(runWhenIdle);
  else setTimeout(runAll);
}

/** Lets what a parent has asked for be painted first. Tasks keep their order, and none gets lost. */
export function afterFrame(task: Task): void {
  hearLeaving();
  waiting.push(task);
  if (waiting.length === 1) schedule();
}
