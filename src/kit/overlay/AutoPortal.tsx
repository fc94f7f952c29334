/*
 * Renders children into an element found by id, or into a div of its own.
 */
import { useInsertionEffect, useMemo, type ReactNode } from 'react';
import { createPortal } from 'react-dom';
import { kitTestId } from '~/kit/base/testIds';

interface AutoPortalProps {
  /** The element to render into; when the page holds none, the portal makes one for itself. */
  id?: string;
  className?: string;
  children?: ReactNode;
}

export function AutoPortal({ id, className = '', children }: AutoPortalProps) {
  const host = useMemo(() => {
    const known = id ? document.getElementById(id) : null;
    return known ?? document.createElement('div');
  }, [id]);

  // A host found on the page gets the class and test id too.
  useInsertionEffect(() => {
    if (className) host.setAttribute('class', className);
    host.setAttribute('data-testid', kitTestId('AutoPortal', id) ?? '');
  }, [host, id, className]);

  useInsertionEffect(() => {
    // A host already on the page belongs to the page and is left there. Only one appended here is
    // removed again.
    if (host.isConnected) return undefined;
    document.body.append(host);
    return () => host.remove();
  }, [host]);

  return createPortal(children, host);
}
