const KEY = 'sign-on-state';

/** Each tab knows its own sign-on, also when another tab begins one or local storage is full. */
function withTabStorage<T>(access: (storage: Storage) => T): T | undefined {
  try {
    return access(window.sessionStorage);
  } catch {
    return undefined;
  }
}

/** The browser keeps nothing that a sign-in needs: mostly, cookies are blocked. */
export class NothingKeptError extends Error {}

/** A full storage still answers, but keeps nothing. */
export function canKeepTabState(): boolean {
  const isKept = withTabStorage((storage) => {
    storage.setItem(`${KEY}-probe`, '1');
    storage.removeItem(`${KEY}-probe`);
    return true;
  });
  return isKept ?? false;
}

export function keepTabState(state: string): void {
  withTabStorage((storage) => storage.setItem(KEY, state));
}

export function readTabState(): string {
  return withTabStorage((storage) => storage.getItem(KEY)) ?? '';
}

export function forgetTabState(): void {
  withTabStorage((storage) => storage.removeItem(KEY));
}
