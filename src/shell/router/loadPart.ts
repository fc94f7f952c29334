/** A page that is younger would only miss the same part again, and never come to rest. */
const SETTLED_AFTER_MS = 5000;

let hasMissedPart = false;

async function canReload(): Promise<boolean> {
  if (performance.now() < SETTLED_AFTER_MS) return false;
  const options = { method: 'HEAD', cache: 'no-store' } as const;
  return fetch(window.location.pathname, options).then(
    ({ ok }) => ok,
    () => false,
  );
}

/**
 * Loads a part of the app that is first needed now. A browser never asks again for a script that it
 * once failed to get: when a part is still missing with the connection back, the page itself starts
 * again, at the same address.
 */
export async function loadPart<T>(load: () => Promise<T>): Promise<T> {
  try {
    return await load();
  } catch (error) {
    if (hasMissedPart && (await canReload())) {
      window.location.reload();
      return new Promise<never>(() => {});
    }
    hasMissedPart = true;
    throw error;
  }
}
