import { useLayoutEffect, type ReactNode } from 'react';
import { findControls } from '~/kit/overlay/focusHeirs';
import type { DrawerStackEntry } from '~/state/navigation/drawerSlice';

const BODY = '.rck-drawer__body';

interface Place {
  readonly scrollTop: number;
  /** The control that had the focus: one of a kind, as its text may change meanwhile. */
  readonly kind: string;
  readonly position: number;
}

const places = new WeakMap<DrawerStackEntry, Place>();

function getKind({ tagName, dataset, classList }: HTMLElement): string {
  return [tagName, dataset['testid'], classList[0]].join();
}

function findKind(area: Element, kind: string): readonly HTMLElement[] {
  return findControls(area).filter((control) => getKind(control) === kind);
}

function readPlace(area: Element): Place {
  const { activeElement } = document;
  const kind = activeElement instanceof HTMLElement ? getKind(activeElement) : '';
  return {
    scrollTop: area.querySelector(BODY)?.scrollTop ?? 0,
    kind,
    position: findKind(area, kind).findIndex((control) => control === activeElement),
  };
}

function returnTo({ scrollTop, kind, position }: Place, area: Element): void {
  const body = area.querySelector(BODY);
  if (body) body.scrollTop = scrollTop;
  findKind(area, kind)[position]?.focus();
}

interface DrawerPlaceProps {
  readonly entry: DrawerStackEntry;
  /** Around the drawer. It stays while the drawers change. */
  readonly area: Element | null;
  readonly children: ReactNode;
}

/**
 * A drawer leaves the screen while another lies on top, and is built again after that. Who comes back
 * is where they were, with the focus on what had opened the other one.
 */
export function DrawerPlace({ entry, area, children }: DrawerPlaceProps) {
  useLayoutEffect(() => {
    if (!area) return undefined;
    const place = places.get(entry);
    if (place) returnTo(place, area);
    // What is about to go is still there.
    return () => void places.set(entry, readPlace(area));
  }, [entry, area]);
  return children;
}
