/*
 * Draws one menu entry as a list item with a button in it, and any `children` in front of that
 * item. The entry supplies key, text and whether to show it, while loading, active and header
 * states come from the menu. The key also ends up in a class name and in the test ids, so it
 * should be usable in both.
 */
import { memo, type ReactElement, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import './MenuItem.css';

export interface MenuEntry {
  key: string;
  translation: string;
  /** Shown instead of the translation. */
  content?: ReactElement;
  /** Dimmed and without effect until the menu's data is ready. */
  needsData?: boolean;
  /**
   * When false the list item is left out, but `children` passed to `MenuItem` are still drawn.
   */
  showContent: boolean;
  /** Makes the entry the header of a section. */
  children?: readonly MenuEntry[];
}

interface MenuItemProps {
  menuItem: MenuEntry;
  isLoading?: boolean;
  isActive?: boolean;
  isHeader?: boolean;
  expanded?: boolean;
  onClick?: () => void;
  testId?: string;
  children?: ReactNode;
}

export const MenuItem = memo(function MenuItem({
  menuItem,
  isLoading = false,
  isActive = false,
  isHeader = false,
  expanded,
  onClick,
  testId,
  children,
}: MenuItemProps) {
  const { key, translation, content, showContent } = menuItem;
  // `content` gives way to the translation when it is null or undefined.
  const text = content ?? translation;

  // While loading, the button is marked with `aria-disabled` and not `disabled`, so it can still
  // take focus. That attribute doesn't stop clicks, which is why the handler is taken away as
  // well.
  return (
    <>
      {children}
      {showContent && (
        <li
          className="rck-menu-item__item-wrapper"
          data-testid={kitTestId('MenuItem', testId, key)}
        >
          <button
            type="button"
            className={kitClassNames(
              'rck-menu-item__item',
              `rck-menu-item__${key}`,
              isLoading && 'rck-menu-item__item--blank',
              isHeader && 'rck-menu-item__item--header',
              isActive && 'rck-menu-item__item--active',
              expanded === false && 'rck-menu-item__item--no-expanded',
            )}
            aria-disabled={isLoading}
            aria-current={isActive || undefined}
            data-testid={kitTestId('MenuItem', testId, key, 'Action-link')}
            onClick={isLoading ? undefined : () => onClick?.()}
          >
            <span
              className={kitClassNames(
                'rck-menu-item__text',
                isActive && 'rck-menu-item__text--active',
              )}
            >
              {isHeader ? <strong>{text}</strong> : text}
            </span>
          </button>
        </li>
      )}
    </>
  );
});
