/*
 * Renders the pressable part of a row as a button or a link, giving both the same class names,
 * test id and children.
 */
import type { HTMLAttributes, MouseEvent, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { Link, type LinkProps } from '~/kit/buttons/Link';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import './ClickableListItem.css';

interface ClickableListItemProps {
  onClick?: (event: MouseEvent<HTMLElement>) => void;
  href?: string;
  /**
   * Reaches only the link, as does `role`: the button branch passes neither on.
   */
  useAsLink?: LinkProps['useAsLink'];
  role?: HTMLAttributes<HTMLElement>['role'];
  className?: string;
  testId?: string;
  children?: ReactNode;
}

/** The part of a row that can be pressed: a link when it leads somewhere, else a button. */
export function ClickableListItem({
  onClick,
  href,
  useAsLink,
  role,
  className,
  testId,
  children,
}: ClickableListItemProps) {
  const classNames = kitClassNames('rck-list-item--clickable', className);
  const ownTestId = kitTestId('ClickableListItemTest', testId);

  // An empty `href` counts as none, so with a handler it still gives a button. With a real `href`
  // the link gets the handler too, and with neither a `Link` without an address is rendered.
  if (onClick && !href) {
    return (
      <TransparentButton className={classNames} onClick={onClick} testId={ownTestId}>
        {children}
      </TransparentButton>
    );
  }
  return (
    <Link
      className={classNames}
      useAsLink={useAsLink}
      role={role}
      href={href}
      onClick={onClick}
      testId={ownTestId}
    >
      {children}
    </Link>
  );
}
