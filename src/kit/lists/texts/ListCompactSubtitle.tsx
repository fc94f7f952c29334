/*
 * Binds the shared compact text to the subtitle's class block, memoised on its properties.
 */
import { memo } from 'react';
import { ListCompactText, type ListCompactTextProps } from './ListCompactText';

export const ListCompactSubtitle = memo(function ListCompactSubtitle(props: ListCompactTextProps) {
  return <ListCompactText block="rck-list-compact-subtitle" {...props} />;
});
