/*
 * Puts a whole drawer together from one set of props. The overlay settings go to the container and
 * the rest to the root, which supplies the context that the container needs. Children that include
 * a drawer part are rendered as given; loose content is wrapped in a body.
 */
import { Children, isValidElement, type ReactNode } from 'react';
import { DrawerBody } from './DrawerBody';
import { DrawerContainer, type DrawerContainerProps } from './DrawerContainer';
import { DrawerFixedContent } from './DrawerFixedContent';
import { DrawerFooter } from './DrawerFooter';
import { DrawerHeader } from './DrawerHeader';
import { DrawerRoot, type DrawerRootProps } from './DrawerRoot';

export type DrawerProps = DrawerRootProps & DrawerContainerProps;

/**
 * Matched by component identity, so a custom component that renders a DrawerBody inside does not
 * count as a part.
 */
const PARTS: readonly unknown[] = [DrawerBody, DrawerHeader, DrawerFooter, DrawerFixedContent];

/**
 * Looks at the top level only, and one part is enough. Children.toArray flattens arrays but not
 * fragments, so parts inside a fragment are not found and the whole gets wrapped in a DrawerBody.
 */
function isLaidOut(children: ReactNode): boolean {
  return Children.toArray(children).some(
    (child) => isValidElement(child) && PARTS.includes(child.type),
  );
}

export function Drawer({
  overlay,
  closeOnClickOverlay,
  onClickOutside,
  children,
  ...rootProps
}: DrawerProps) {
  // Read from rootProps without being removed, so both values reach the root as well as the
  // container.
  const { className, testId } = rootProps;

  return (
    <DrawerRoot {...rootProps}>
      <DrawerContainer
        className={className}
        testId={testId}
        overlay={overlay}
        closeOnClickOverlay={closeOnClickOverlay}
        onClickOutside={onClickOutside}
      >
        {isLaidOut(children) ? (
          children
        ) : (
          <DrawerBody noSidePaddings paddingBottom="0">
            {children}
          </DrawerBody>
        )}
      </DrawerContainer>
    </DrawerRoot>
  );
}

// Exposes the parts for a layout built by hand. Container and Header must then sit inside Root,
// because they call useDrawer.
Drawer.Root = DrawerRoot;
Drawer.Container = DrawerContainer;
Drawer.Header = DrawerHeader;
Drawer.FixedContent = DrawerFixedContent;
Drawer.Body = DrawerBody;
Drawer.Footer = DrawerFooter;
