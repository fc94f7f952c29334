/*
 * Binds the shared compact text to its class block, without memo.
 */
import { ListCompactText, type ListCompactTextProps } from './ListCompactText';

export function ListCompactRightTitle(props: ListCompactTextProps) {
  return <ListCompactText block="rck-list-compact-right-title" {...props} />;
}
