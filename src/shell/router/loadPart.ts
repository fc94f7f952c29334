import { commitWaitingChanges } from '~/state/core/saving/saveQueue';
import { hasUnsavedInput } from './browserBack';

let hasMissedPart = false;

/** What a page loads by itself it would miss again after a reload, and never come to rest. */
let hasParentActed = false;
globalThis.document?.addEventListener('click', () => (hasParentActed = true), true);

const missedStyles: HTMLLinkElement[] = [];

function noteMissedStyle({ target }: Event): void {
  if (target instanceof HTMLLinkElement && target.rel === 'stylesheet') missedStyles.push(target);
}
globalThis.document?.addEventListener('error', noteMissedStyle, true);

/** The build's loader asks for a style once, and the next time shows the part without it. */
function fetchMissedStyles(): void {
  for (const link of missedStyles.splice(0)) link.replaceWith(link.cloneNode());
}

function hasTypedText(): boolean {
  const fields = document.querySelectorAll<HTMLInputElement>(':read-write');
  return hasUnsavedInput() || [...fields].some(({ value }) => value);
}

async function canReload(): Promise<boolean> {
  if (hasTypedText()) return false;
  const options = { method: 'HEAD', cache: 'no-store' } as const;
  return fetch(window.location.pathname, options).then(
    ({ ok }) => ok,
    () => false,
  );
}

/**
 * Loads a part of the app that is first needed now. A browser never asks again for a script that it
 * once failed to get, and after a release the file is gone: when a part is missing a second time
 * although there is a connection, the page itself starts again, at the same address.
 *
 * `reloadsAtOnce` does so at the first miss. It is only for a part that the parent has asked for: one
 * that the page loads by itself would be missed again after each reload.
 */
export async function loadPart<T>(load: () => Promise<T>, reloadsAtOnce = false): Promise<T> {
  fetchMissedStyles();
  try {
    return await load();
  } catch (error) {
    const isDue = reloadsAtOnce || (hasMissedPart && hasParentActed);
    // A reload would also take away the word that a change was refused.
    if (isDue && (await canReload()) && (await commitWaitingChanges())) {
      window.location.reload();
      return new Promise<never>(() => {});
    }
    hasMissedPart = true;
    throw error;
  }
}
