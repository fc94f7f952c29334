import type { ReactNode } from 'react';
import { createPortal } from 'react-dom';
import { findPortalHost, useContainerIn } from './portalHost';

interface NamedPortalProps {
  /** The id of an element that the page must hold. */
  name: string;
  children?: ReactNode;
}

export function NamedPortal({ name, children }: NamedPortalProps) {
  const host = findPortalHost(
    name,
    `Remember to add an HTML element with id "${name}" in the index.html file.`,
  );
  return createPortal(children, useContainerIn(host));
}
