/*
 * Shows a row of filters and hands them what they have in common: the active id, the size and the
 * click handler. Each child passes through `showFilter`, which drops empty ones, throws on
 * anything but a `Filter`, lets `findMisuse` look for props set on both sides, and then clones the
 * filter. The group keeps no state, so the parent has to pass a new `active` after a click.
 */
import { Children, cloneElement, isValidElement } from 'react';
import type { ReactElement, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { Filter, type FilterEvent, type FilterProps, type FilterSize } from './Filter';
import './FilterGroup.css';

interface FilterGroupProps {
  /** The id of the active filter. */
  active?: string;
  size?: FilterSize;
  onClick?: (id: string | undefined, event: FilterEvent) => void;
  testId?: string;
  className?: string;
  children: ReactNode;
}

function isFilter(child: ReactNode): child is ReactElement<FilterProps> {
  return isValidElement(child) && child.type === Filter;
}

/** What the group sets, a filter may not set as well. */
function findMisuse(group: FilterGroupProps, filter: FilterProps): string | undefined {
  // The first conflict found is the one reported. An empty `active` counts as not set.
  if (group.active && !filter.id) {
    return 'Must use `id` prop in Filter component when using `active` prop in FilterGroup';
  }
  // Compared with undefined, so that an explicit false is refused as well.
  if (group.active && filter.active !== undefined) {
    return 'Must cannot use `active` prop in Filter component when using `active` prop in FilterGroup';
  }
  if (group.onClick && filter.onClick) {
    return 'You cannot use `onClick` prop in Filter component when FilterGroup has `onClick` prop';
  }
  if (group.size && filter.size) {
    return 'You cannot use `size` prop in Filter component when FilterGroup has `size` prop';
  }
  return undefined;
}

function showFilter(group: FilterGroupProps, child: ReactNode): ReactNode {
  if (child === null || child === undefined || typeof child === 'boolean') return null;
  if (!isFilter(child)) throw new Error('FilterGroup children must be a Filter component');
  const misuse = findMisuse(group, child.props);
  if (misuse) throw new Error(misuse);

  const { active, size, onClick } = group;
  const { id } = child.props;
  // Spreading an absent value adds nothing, so a filter keeps its own `size` or `onClick` when the
  // group has none. A filter with an id takes its state from the group even if no filter is
  // active.
  return cloneElement(child, {
    ...(size && { size }),
    ...(id && { active: id === active }),
    ...(onClick && { onClick: (event: FilterEvent) => onClick(id, event) }),
  });
}

export function FilterGroup(props: FilterGroupProps) {
  const { testId, className, children } = props;
  // An empty list counts as 0 and throws, but a lone false counts as 1, so a group whose one
  // filter is switched off by a condition renders empty.
  if (Children.count(children) === 0) throw new Error('FilterGroup must have children');

  return (
    <div
      className={kitClassNames('rck-filter-group', className)}
      data-testid={kitTestId('FilterGroup', testId)}
    >
      {Children.map(children, (child) => showFilter(props, child))}
    </div>
  );
}
