/** Waits for a task, but no longer than the page is in sight: after that there may be no later. */
export async function whileVisible<Result>(task: Promise<Result>): Promise<Result | undefined> {
  if (typeof document === 'undefined') return task;
  if (document.hidden) return undefined;
  const controller = new AbortController();
  const hidden = new Promise<undefined>((resolve) => {
    const leave = () => document.hidden && resolve(undefined);
    document.addEventListener('visibilitychange', leave, { signal: controller.signal });
  });
  try {
    return await Promise.race([task, hidden]);
  } finally {
    controller.abort();
  }
}
