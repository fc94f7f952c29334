/** How one change reaches the service, or is taken back. */
interface Save {
  /** Sends what is shown by then, so that it carries every change made until now. */
  readonly send: () => Promise<void>;
  readonly undo: (error: unknown) => void;
}

interface WaitingSave extends Save {
  readonly outcome: Promise<void>;
  readonly settle: (outcome: Promise<void> | void) => void;
}

/** The saves of one thing. At most one is under way, and at most one waits. */
interface Line {
  waiting: WaitingSave | undefined;
  timer: ReturnType<typeof setTimeout> | undefined;
  /** What waits is to go as soon as nothing is under way. */
  isDue: boolean;
  underWay: Promise<void> | undefined;
  wasUndone?: boolean;
}

const lines = new Map<string, Line>();

function createLine(): Line {
  return { waiting: undefined, timer: undefined, isDue: false, underWay: undefined };
}

function createWaitingSave(save: Save): WaitingSave {
  let settle: WaitingSave['settle'] = () => undefined;
  const outcome = new Promise<void>((resolve) => (settle = resolve));
  // Who doesn't care how it went need not catch anything.
  outcome.catch(() => undefined);
  return { ...save, outcome, settle };
}

function takeDue(line: Line): WaitingSave | undefined {
  if (!line.isDue) return undefined;
  const { waiting } = line;
  line.waiting = undefined;
  line.isDue = false;
  return waiting;
}

async function sendOne({ send, settle, undo }: WaitingSave, line: Line): Promise<void> {
  try {
    await send();
    settle();
  } catch (error) {
    // A newer change carries this one as well, and decides for both.
    const newer = line.waiting;
    settle(newer ? newer.outcome : Promise.reject(error));
    if (newer) return;
    line.wasUndone = true;
    undo(error);
  }
}

async function sendDue(name: string, line: Line): Promise<void> {
  try {
    for (let save = takeDue(line); save; save = takeDue(line)) await sendOne(save, line);
  } finally {
    line.underWay = undefined;
    if (!line.waiting) lines.delete(name);
  }
}

function commit(name: string, line: Line): void {
  clearTimeout(line.timer);
  line.isDue = true;
  line.underWay ??= Promise.resolve().then(() => sendDue(name, line));
}

/**
 * Sends a change of one thing when no newer one has come for a while, and never while an earlier
 * one is under way. Whoever asked gets the outcome of the request that carried the change in the end.
 */
export function queueSave(name: string, save: Save, delayMs: number): Promise<void> {
  const line = lines.get(name) ?? createLine();
  lines.set(name, line);
  const waiting = line.waiting ? { ...line.waiting, ...save } : createWaitingSave(save);
  line.waiting = waiting;
  clearTimeout(line.timer);
  if (delayMs === 0) commit(name, line);
  else if (!line.isDue) line.timer = setTimeout(() => commit(name, line), delayMs);
  return waiting.outcome;
}

/** Whether a change has come that is not sent yet. */
export function isSaveWaiting(name: string): boolean {
  return Boolean(lines.get(name)?.waiting);
}

/** Sends now what still waits, as there may be no later. Tells at the end whether all was saved. */
export async function commitWaitingChanges(): Promise<boolean> {
  for (const [name, line] of lines) if (line.waiting) commit(name, line);
  const committed = [...lines.values()];
  await Promise.allSettled(committed.map(async ({ underWay }) => underWay));
  return !committed.some(({ wasUndone }) => wasUndone);
}
