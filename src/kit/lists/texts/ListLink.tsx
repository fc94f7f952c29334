/*
 * Dresses the kit's Link as a list text by turning size and colour into class modifiers, and
 * passes address, handler and test id on to it.
 */
import type { MouseEvent, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { joinTestIds, kitTestId } from '~/kit/base/testIds';
import { Link, type LinkProps } from '~/kit/buttons/Link';
import './ListLink.css';

interface ListLinkProps {
  /**
   * An empty string counts as no address: the link then gets no href at all.
   */
  url?: string;
  useAsLink?: LinkProps['useAsLink'];
  fontSize?: 'small' | 'medium';
  color?: 'regular' | 'danger';
  /**
   * Wraps the content in a strong tag instead of adding a class modifier.
   */
  isBold?: boolean;
  onClick?: (event: MouseEvent<HTMLElement>) => void;
  className?: string;
  testId?: string;
  parentTestId?: string;
  children?: ReactNode;
}

export function ListLink({
  url,
  useAsLink,
  fontSize = 'small',
  color = 'regular',
  isBold = false,
  onClick,
  className,
  testId,
  parentTestId,
  children,
}: ListLinkProps) {
  return (
    <Link
      useAsLink={useAsLink}
      href={url || undefined}
      onClick={onClick}
      className={kitClassNames(
        'rck-list-link',
        `rck-list-link--fsize-${fontSize}`,
        `rck-list-link--${color}`,
        className,
      )}
      testId={kitTestId('ListLink', joinTestIds(parentTestId, testId))}
    >
      {isBold ? <strong>{children}</strong> : children}
    </Link>
  );
}
