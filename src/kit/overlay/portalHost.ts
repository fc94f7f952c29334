import { useInsertionEffect, useState } from 'react';
import { isKitTestEnvironment } from '~/kit/base/testEnvironment';

export function findPortalHost(id: string, missingMessage: string): HTMLElement {
  const host = document.getElementById(id);
  if (host) return host;
  if (isKitTestEnvironment()) return document.body;
  throw new Error(missingMessage);
}

/** An element of the caller's own at the end of the host, in the page before its content is measured. */
export function useContainerIn(host: HTMLElement): HTMLElement {
  const [container] = useState(() => document.createElement('div'));

  useInsertionEffect(() => {
    host.append(container);
    return () => container.remove();
  }, [host, container]);

  return container;
}
