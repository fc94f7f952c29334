import { vi } from 'vitest';

export function createTestStorage() {
  const items = new Map<string, string>();
  return {
    items,
    getItem: (key: string) => items.get(key) ?? null,
    setItem: (key: string, value: string) => void items.set(key, String(value)),
    removeItem: (key: string) => void items.delete(key),
    clear: () => items.clear(),
  };
}

/** Puts an empty storage in the browser's place, for tests. Gives what is kept there. */
export function installTestStorage(): Map<string, string> {
  const storage = createTestStorage();
  vi.stubGlobal('localStorage', storage);
  return storage.items;
}
