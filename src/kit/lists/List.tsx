/*
 * Renders a ul of rows, checks that each child is an admitted row type, and clones shared settings
 * into it. The rows draw themselves; the list adds no wrapper around them. Look props are gathered
 * by the rest parameter and go only into the class names.
 */
import {
  Children,
  cloneElement,
  isValidElement,
  type JSXElementConstructor,
  type ReactNode,
} from 'react';
import { kitTestId } from '~/kit/base/testIds';
import { CompactStyleListItem } from './items/CompactStyleListItem';
import { CustomStyleListItem } from './items/CustomStyleListItem';
import { FreeStyleListItem } from './items/FreeStyleListItem';
import { listClassNames, type ListLookProps } from './listClassNames';
import { LocationStyleListItem } from './items/LocationStyleListItem';
import { RegularStyleListItem } from './items/RegularStyleListItem';
import { SelectableListItem, type SelectableListItemProps } from './items/SelectableListItem';
import './List.css';
import './List.generated.css';

/**
 * Types are compared by identity, so a wrapper around one of these components is not recognised as
 * a row.
 */
const ROWS: readonly unknown[] = [
  CompactStyleListItem,
  CustomStyleListItem,
  FreeStyleListItem,
  LocationStyleListItem,
  RegularStyleListItem,
  SelectableListItem,
];

/** What the list hands to each of its rows. */
interface ListedRowProps {
  disabled?: boolean;
  parentTestId?: string;
  onClick?: SelectableListItemProps['onClick'];
}

export interface ListProps extends ListLookProps {
  /** The only row type that this list then admits, in place of the kit's own. */
  allowCustomListItemStyle?: JSXElementConstructor<never>;
  disabled?: boolean;
  onClickItem?: SelectableListItemProps['onClick'];
  ariaRole?: string;
  ariaLabelledBy?: string;
  testId?: string;
  children?: ReactNode;
}

export function List({
  allowCustomListItemStyle,
  disabled = false,
  onClickItem,
  ariaRole,
  ariaLabelledBy,
  testId,
  children,
  ...look
}: ListProps) {
  // A custom type replaces the kit's rows entirely, so the two kinds can't be mixed in one list.
  const admitted = allowCustomListItemStyle ? [allowCustomListItemStyle] : ROWS;
  // Cloning overrides a row's own props, and even an undefined value would do so. onClick is
  // therefore added only when the list has a handler, which leaves the rows' own handlers alone
  // otherwise.
  const rowProps: ListedRowProps = {
    disabled,
    parentTestId: testId,
    ...(onClickItem && { onClick: onClickItem }),
  };

  // A list may hold only list items, a group also controls.
  const holdsControls = Children.toArray(children).some(
    (child) => isValidElement(child) && child.type === SelectableListItem,
  );

  return (
    <ul
      role={ariaRole ?? (holdsControls ? 'group' : undefined)}
      aria-labelledby={ariaLabelledBy}
      className={listClassNames(look)}
      data-testid={kitTestId('List', testId)}
    >
      {Children.map(children, (child) => {
        if (child == null || typeof child === 'boolean') return null;
        const type = isValidElement(child) ? child.type : undefined;
        // Fragments, text and numbers fail here, since only direct children are looked at.
        if (!isValidElement<ListedRowProps>(child) || !admitted.includes(type)) {
          throw new Error(`List children have an invalid type: ${String(type)}`);
        }
        return cloneElement(child, rowProps);
      })}
    </ul>
  );
}
