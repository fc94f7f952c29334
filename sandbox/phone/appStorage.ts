const PREFIX = 'phone-app:';

function listKeys(): string[] {
  return Object.keys(sessionStorage).filter((key) => key.startsWith(PREFIX));
}

/** Removes what the app has stored, as a new installation does. */
export function eraseAppStorage(): void {
  for (const key of listKeys()) sessionStorage.removeItem(key);
}

/**
 * The installed app's own local storage. The web app, on the same address, must not find the
 * phone's session, nor empty it.
 */
export function createAppStorage(): Storage {
  return {
    get length() {
      return listKeys().length;
    },
    key: (index) => listKeys()[index]?.slice(PREFIX.length) ?? null,
    getItem: (key) => sessionStorage.getItem(PREFIX + key),
    setItem: (key, value) => sessionStorage.setItem(PREFIX + key, String(value)),
    removeItem: (key) => sessionStorage.removeItem(PREFIX + key),
    clear: eraseAppStorage,
  };
}
