export const ListItemVerticalAlign = {
  top: 'top',
  center: 'center',
  bottom: 'bottom',
} as const;
export type ListItemVerticalAlign =
  (typeof ListItemVerticalAlign)[keyof typeof ListItemVerticalAlign];

/** For rows that a screen draws itself: the value ends their class name. */
export const ListItemPadding = {
  none: 'padding-none',
  short: 'padding-s',
  medium: 'padding-m',
  large: 'padding-l',
} as const;
export type ListItemPadding = (typeof ListItemPadding)[keyof typeof ListItemPadding];
