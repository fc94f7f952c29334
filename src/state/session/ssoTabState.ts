const KEY = 'sign-on-state';

/** Each tab knows its own sign-on, also when another tab begins one or local storage is full. */
function withTabStorage<T>(access: (storage: Storage) => T): T | undefined {
  try {
    return access(window.sessionStorage);
  } catch {
    return undefined;
  }
}

export function canKeepTabState(): boolean {
  return withTabStorage(() => true) ?? false;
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
