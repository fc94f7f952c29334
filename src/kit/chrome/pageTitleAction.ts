import type { ReactElement } from 'react';
import type { IconColor } from '~/kit/icons/iconType';

export interface PageTitleAction {
  /** "back", "menu", "edit", "delete", "search" and "settings" bring their own icon. */
  actionName: string;
  /** What the action is called for those who don't see its icon; its name when absent. */
  label?: string;
  icon?: ReactElement;
  iconColor?: IconColor;
  /** Makes the action a link to this address. */
  location?: string;
  onClick?: () => void;
}

/** The first "back" and "menu" have their own places; the others keep their order. */
export function sortActions(actions: readonly PageTitleAction[]) {
  return {
    back: actions.find(({ actionName }) => actionName === 'back'),
    menu: actions.find(({ actionName }) => actionName === 'menu'),
    others: actions.filter(({ actionName }) => !['back', 'menu', ''].includes(actionName)),
  };
}
