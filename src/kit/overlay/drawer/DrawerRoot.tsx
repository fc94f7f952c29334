/*
 * Opens and closes a drawer in a portal with the page scroll locked. DrawerRoot keeps it in the
 * page until the closing time has passed, and gives each drawer its own provider. The panel, with
 * its focus trap, and the overlay are separate components below that provider, because both read
 * values that the container and header write into the context. Control comes back the same way: a
 * press on the overlay calls a handler found there.
 */
import type { AriaAttributes, CSSProperties, MouseEvent, ReactNode } from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { AutoPortal } from '~/kit/overlay/AutoPortal';
import { useDrawer } from './drawerContext';
import { DrawerProvider } from './DrawerProvider';
import { FocusTrap } from '~/kit/overlay/FocusTrap';
import { ScrollLock } from '~/kit/overlay/ScrollLock';
import { useMountTransition } from '~/kit/overlay/useMountTransition';
import { useQuietFocus } from '~/kit/overlay/useQuietFocus';
import './Drawer.css';

/**
 * Milliseconds until a closing drawer is removed. Unlike the sheet's time it is not handed to the
 * stylesheet here, so a change does not reach the CSS through this component.
 */
const DRAWER_TIME = 250;

export interface DrawerRootProps extends AriaAttributes {
  isOpen: boolean;
  /** The edge that the panel slides in from. */
  from?: 'left' | 'right';
  noAnimation?: boolean;
  /** The id of the host element. */
  id?: string;
  className?: string;
  testId?: string;
  children?: ReactNode;
}

/**
 * Draws the dialog element. aria-labelledby would win over aria-label, so the title's id is left
 * out when the caller gives a label. The caller's ARIA props are spread afterwards and can replace
 * the title's id as well.
 */
function DrawerPanel(props: DrawerRootProps) {
  const { from = 'right', className, testId, children } = props;
  // Undefined on the first render; the header's layout effect fills it in before the browser
  // paints.
  const { titleId } = useDrawer();
  const quietFocus = useQuietFocus();

  return (
    <div
      aria-labelledby={props['aria-label'] ? undefined : titleId}
      {...pickAriaProps(props)}
      // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- the browser lays <dialog> over toasts and lists
      role="dialog"
      aria-modal
      className={kitClassNames(
        'rck-drawer__root',
        `rck-drawer__position--${from}`,
        quietFocus.className,
        className,
      )}
      onKeyDownCapture={quietFocus.onKeyDownCapture}
      data-testid={kitTestId('DrawerRoot', testId)}
    >
      <div className="rck-drawer__root-container">
        <FocusTrap>{children}</FocusTrap>
      </div>
    </div>
  );
}

function DrawerOverlay({ testId }: { testId?: string }) {
  const { overlay, closeOnClickOverlay, onClickOutside, onClose } = useDrawer();
  // Undefined until DrawerContainer has published its settings, so no overlay appears before that
  // or without a container.
  if (!overlay) return null;

  const press = ({ currentTarget }: MouseEvent) => {
    // While it slides in, a tap outside is still meant for what has opened the drawer.
    if (currentTarget.getAnimations().length > 0) return;
    // onClickOutside replaces closing, even when closeOnClickOverlay is true. Otherwise the
    // header's onClose runs, and without one the press does nothing.
    if (onClickOutside) onClickOutside();
    else if (closeOnClickOverlay) onClose?.();
  };
  return (
    <div
      className="rck-drawer__overlay"
      role="presentation"
      data-testid={kitTestId('DrawerOverlay', testId)}
      onClick={press}
    />
  );
}

export function DrawerRoot(props: DrawerRootProps) {
  const { isOpen, from = 'right', noAnimation = false, className, testId } = props;
  const { id = 'rck-drawer-singleton-portal' } = props;
  // Gives 0 with noAnimation and 250 otherwise. It must stay above the early return to keep the
  // order of hooks.
  const { isMounted, isClosed } = useMountTransition(isOpen, noAnimation ? 0 : DRAWER_TIME);
  if (isClosed) return null;

  // -1 for the left edge and 1 for the right, so that one set of styles can serve both directions
  // by its sign.
  const direction = { '--anim-direction': from === 'left' ? -1 : 1 } as CSSProperties;
  return (
    <DrawerProvider>
      <AutoPortal id={id}>
        <ScrollLock>
          <div
            className={kitClassNames(
              'rck-drawer',
              'rck-drawer__animate',
              !noAnimation && `rck-drawer__animate--${isMounted ? 'open' : 'close'}`,
              className,
            )}
            style={direction}
          >
            <DrawerPanel {...props} />
            <DrawerOverlay testId={testId} />
          </div>
        </ScrollLock>
      </AutoPortal>
    </DrawerProvider>
  );
}
