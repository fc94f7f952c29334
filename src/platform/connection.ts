export function isOnline(): boolean {
  return navigator.onLine;
}

/** Settles as soon as the browser says that it is online again. */
export function awaitOnline(): Promise<void> {
  return new Promise((resolve) => {
    window.addEventListener('online', () => resolve(), { once: true });
  });
}
