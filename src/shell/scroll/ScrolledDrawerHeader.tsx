import type { RefObject } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { DrawerHeader, type DrawerHeaderProps } from '~/kit/overlay/drawer/DrawerHeader';
import { useIsScrolledPast } from './useIsScrolledPast';
import './ScrolledDrawerHeader.css';

interface ScrolledDrawerHeaderProps extends DrawerHeaderProps {
  /** The same title in the drawer's body. */
  readonly titleRef: RefObject<Element | null>;
  /** Looks again for the title whenever one of these changes; always as many. */
  readonly watch?: readonly unknown[];
}

/** A header whose title shows once the one in the body has scrolled away. */
export function ScrolledDrawerHeader({ titleRef, watch, ...header }: ScrolledDrawerHeaderProps) {
  const isTitleGone = useIsScrolledPast({
    targetRef: titleRef,
    scrollContainerSelector: '.rck-drawer__body',
    isEnabled: Boolean(header.title),
    ...(watch && { watch }),
  });
  return (
    <DrawerHeader
      // Named from the start, since the name of the drawer is there too.
      {...header}
      className={kitClassNames('par-scrolled-title', isTitleGone && 'par-scrolled-title--shown')}
    />
  );
}
