/*
 * Binds the shared compact text to one class block, redrawn only when its properties change.
 */
import { memo } from 'react';
import { ListCompactText, type ListCompactTextProps } from './ListCompactText';

export const ListCompactRightSubtitle = memo(function ListCompactRightSubtitle(
  props: ListCompactTextProps,
) {
  return <ListCompactText block="rck-list-compact-right-subtitle" {...props} />;
});
