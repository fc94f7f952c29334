/*
 * Renders the section that holds a drawer's parts and publishes the overlay settings to the drawer
 * context. The overlay is drawn by the root, beside the panel and not inside this container, so
 * the settings have to travel through the context.
 */
import { useEffect, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { DrawerBody } from './DrawerBody';
import { useDrawer } from './drawerContext';
import { DrawerFixedContent } from './DrawerFixedContent';
import { DrawerFooter } from './DrawerFooter';
import { DrawerHeader } from './DrawerHeader';
import './Drawer.css';

export interface DrawerContainerProps {
  /** Dims the page behind the panel. */
  overlay?: boolean;
  /** A press on the overlay does what the header's close button does. */
  closeOnClickOverlay?: boolean;
  /** Called by a press on the overlay instead. */
  onClickOutside?: () => void;
  className?: string;
  testId?: string;
  children?: ReactNode;
}

export function DrawerContainer({
  overlay = true,
  closeOnClickOverlay = true,
  onClickOutside,
  className,
  testId,
  children,
}: DrawerContainerProps) {
  const { setDrawerContext } = useDrawer();

  // Runs after the first render, so the context holds no overlay setting until then and no overlay
  // is drawn. A parent that creates a new onClickOutside on each render makes this run again.
  useEffect(() => {
    // The fields are merged, so the header's onClose and title id survive. An undefined
    // onClickOutside is written too, which clears an earlier handler.
    setDrawerContext({ overlay, closeOnClickOverlay, onClickOutside });
  }, [setDrawerContext, overlay, closeOnClickOverlay, onClickOutside]);

  return (
    <section
      className={kitClassNames('rck-drawer__container', className)}
      data-testid={kitTestId('DrawerContainer', testId) ?? 'Drawer__right-opened'}
    >
      {children}
    </section>
  );
}

DrawerContainer.Header = DrawerHeader;
DrawerContainer.FixedContent = DrawerFixedContent;
DrawerContainer.Body = DrawerBody;
DrawerContainer.Footer = DrawerFooter;
