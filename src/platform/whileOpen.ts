/** A phone that is put away lets the app go on for a moment, and may then stop it for good. */
const LAST_MOMENT_MS = 1_500;

let isLeft = false;

if (typeof window !== 'undefined') {
  // Before those who send what still waits: they have to know that there is no later.
  window.addEventListener('pagehide', () => void (isLeft = true), { capture: true });
  window.addEventListener('pageshow', () => void (isLeft = false));
}

/** Waits for a task, but no longer than there is surely a later. */
export async function whileOpen<Result>(task: Promise<Result>): Promise<Result | undefined> {
  if (typeof document === 'undefined') return task;
  const controller = new AbortController();
  const { signal } = controller;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const leaving = new Promise<undefined>((resolve) => {
    const leave = () => resolve(undefined);
    const noteHidden = () => {
      if (document.hidden) timer ??= setTimeout(leave, LAST_MOMENT_MS);
    };
    noteHidden();
    if (isLeft) leave();
    document.addEventListener('visibilitychange', noteHidden, { signal });
    // The page may still count as visible then.
    window.addEventListener('pagehide', leave, { signal });
  });
  try {
    return await Promise.race([task, leaving]);
  } finally {
    controller.abort();
    clearTimeout(timer);
  }
}
