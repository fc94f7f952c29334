/*
 * Draws a drawer's title with optional back and close buttons, and tells the rest of the drawer
 * about them. The close action goes into the context so that a press on the overlay can run it,
 * and the title's id goes there so that the panel can be labelled by it. It must be inside a
 * drawer, since useDrawer throws otherwise.
 */
import { useEffect, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { IconButton } from '~/kit/buttons/IconButton';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { Layout } from '~/kit/layout/Layout';
import { Text } from '~/kit/text/Text';
import { useDrawer, useDrawerTitleId } from './drawerContext';
import { kitLabels } from '~/kit/base/kitLabels';
import './Drawer.css';

export interface DrawerHeaderProps {
  /**
   * Tested for truthiness, so an empty string or 0 counts as no title: no text is drawn and no id
   * is registered.
   */
  title?: ReactNode;
  /**
   * Shows the close button when set. Both the button and the overlay call it without arguments.
   */
  onClose?: () => void;
  onGoBack?: () => void;
  className?: string;
  testId?: string;
}

export function DrawerHeader({ title, onClose, onGoBack, className, testId }: DrawerHeaderProps) {
  const { setDrawerContext } = useDrawer();
  // Registers the id only when a title is shown, so the panel's aria-labelledby does not point to
  // an element that is not there.
  const titleId = useDrawerTitleId(Boolean(title));
  const labels = kitLabels();

  // Publishes the handler after render. A header without one writes nothing and leaves the
  // context's onClose as it is.
  useEffect(() => {
    if (onClose) setDrawerContext({ onClose });
  }, [setDrawerContext, onClose]);

  // Must come after the hooks, which have to run on each render. With only a back button the
  // header still renders, and its title area stays in place but empty.
  if (!title && !onClose && !onGoBack) return null;
  return (
    <header
      className={kitClassNames('rck-drawer__area--header', 'rck-drawer__header', className)}
      data-testid={kitTestId('DrawerHeader', testId)}
    >
      {onGoBack && (
        <Layout className="rck-drawer__header--back" testId={kitTestId('DrawerHeader', 'go-back')}>
          <IconButton
            aria-label={labels.back}
            data-drawer-go-back-button
            onClick={() => onGoBack()}
          >
            <Icon type={IconType.arrowLeft} size={IconSize.lg} square />
          </IconButton>
        </Layout>
      )}
      <Layout
        className="rck-drawer__header--title"
        testId={kitTestId('DrawerHeader', 'title', testId)}
      >
        {title && (
          <Text id={titleId} variant="body-2-regular" noWrap>
            {title}
          </Text>
        )}
      </Layout>
      {onClose && (
        <Layout className="rck-drawer__header--close" testId={kitTestId('DrawerHeader', 'close')}>
          <IconButton aria-label={labels.close} data-drawer-close-button onClick={() => onClose()}>
            <Icon type={IconType.xmark} size={IconSize.lg} square />
          </IconButton>
        </Layout>
      )}
    </header>
  );
}
