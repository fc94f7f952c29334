import { List, type ListProps } from '~/kit/lists/List';
import { SettingRow } from './SettingRow';

/** Settings under each other: with lines between them on a page, without (`showSeparator`) in drawers. */
export function SettingList(props: Omit<ListProps, 'allowCustomListItemStyle'>) {
  return <List {...props} allowCustomListItemStyle={SettingRow} />;
}
