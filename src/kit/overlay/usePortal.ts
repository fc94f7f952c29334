import { useInsertionEffect, useMemo } from 'react';
import { findPortalHost } from './portalHost';

const SHARED_NAME = 'portal-container';

/** An element inside the host to render into: one for each caller, or one that all sharers use. */
export function usePortal(hostId: string, isShared = false): HTMLElement {
  const host = findPortalHost(hostId, 'usePortal: Element to append for portal is invalid');

  const container = useMemo(() => {
    const known = isShared ? host.querySelector<HTMLElement>(`[name="${SHARED_NAME}"]`) : null;
    if (known) return known;

    const own = document.createElement('div');
    own.className = 'rck-dropdown-portal';
    if (isShared) own.setAttribute('name', SHARED_NAME);
    return own;
  }, [host, isShared]);

  useInsertionEffect(() => {
    if (!container.isConnected) host.append(container);
    return () => {
      if (!isShared) container.remove();
    };
  }, [host, container, isShared]);

  return container;
}
