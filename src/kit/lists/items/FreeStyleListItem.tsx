/*
 * Wraps any content in a `ListRow`, adding only its own block class and, with `noBorder`, the
 * class for a row without a border.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { ListRow, type ListRowProps } from './ListRow';

interface FreeStyleListItemProps extends ListRowProps {
  noBorder?: boolean;
  children?: ReactNode;
}

export function FreeStyleListItem({ noBorder = false, children, ...row }: FreeStyleListItemProps) {
  return (
    <ListRow
      {...row}
      block={kitClassNames('rck-free-list-item', noBorder && 'rck-list-item__no-border')}
    >
      {children}
    </ListRow>
  );
}
