/*
 * Binds the shared compact text to the title's class block, memoised on its properties.
 */
import { memo } from 'react';
import { ListCompactText, type ListCompactTextProps } from './ListCompactText';

export const ListCompactTitle = memo(function ListCompactTitle(props: ListCompactTextProps) {
  return <ListCompactText block="rck-list-compact-title" {...props} />;
});
