import type { PhonePlatform } from './phoneState';

function prefixOf(platform: PhonePlatform): string {
  return `phone-app:${platform}:`;
}

function listKeys(prefix: string): string[] {
  return Object.keys(sessionStorage).filter((key) => key.startsWith(prefix));
}

/** Removes what the app has stored, as a new installation does. */
export function eraseAppStorage(platform: PhonePlatform): void {
  for (const key of listKeys(prefixOf(platform))) sessionStorage.removeItem(key);
}

/**
 * The installed app's own local storage. The web app, on the same address, must not find the
 * phone's session, nor empty it.
 */
export function createAppStorage(platform: PhonePlatform): Storage {
  const prefix = prefixOf(platform);
  return {
    get length() {
      return listKeys(prefix).length;
    },
    key: (index) => listKeys(prefix)[index]?.slice(prefix.length) ?? null,
    getItem: (key) => sessionStorage.getItem(prefix + key),
    setItem: (key, value) => sessionStorage.setItem(prefix + key, String(value)),
    removeItem: (key) => sessionStorage.removeItem(prefix + key),
    clear: () => eraseAppStorage(platform),
  };
}
