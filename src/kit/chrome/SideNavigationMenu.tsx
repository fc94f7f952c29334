/*
 * Builds the side navigation: the account header on top, then a scrolling list of links. Items are
 * filtered by `shouldShow` and keep their order, and each remaining one becomes a list item around
 * a `SideNavigationLink`. The parent owns `expand`, which reaches the account header and the
 * root's class but is not passed to the links.
 */
import { cloneElement, type ReactElement } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import type { AccountInfoHeaderProps } from './AccountInfoHeader';
import { ScrollableContent } from './ScrollableContent';
import { SideNavigationLink, type SideNavigationItem } from './SideNavigationLink';
import './SideNavigationMenu.css';

interface SideNavigationMenuProps {
  /**
   * Must be an element that understands `expand`. Cloning overwrites any value set on it, so
   * header and menu can't disagree.
   */
  accountInfo: ReactElement<Pick<AccountInfoHeaderProps, 'expand'>>;
  items: readonly SideNavigationItem[];
  expand?: boolean;
  testId?: string;
  className?: string;
}

export function SideNavigationMenu({
  accountInfo,
  items,
  expand = false,
  testId,
  className = '',
}: SideNavigationMenuProps) {
  // Keys have to be unique among the shown items, as they identify the list items to React and
  // tell their test ids apart.
  return (
    <div
      className={kitClassNames(
        'rck-side-navigation-menu',
        className,
        expand && 'rck-side-navigation-menu--expanded',
      )}
      data-testid={kitTestId('SideNavigationMenu', testId)}
    >
      {cloneElement(accountInfo, { expand })}
      <nav className="rck-side-navigation-menu__wrapper">
        <ScrollableContent hideScrollbar>
          <ul className="rck-side-navigation-menu__list">
            {items
              .filter(({ shouldShow }) => shouldShow)
              .map((item) => (
                <li
                  key={item.key}
                  className="rck-side-navigation-menu__list__item"
                  title={item.title}
                  data-testid={kitTestId(
                    'SideNavigationMenu',
                    testId,
                    'SideNavigationMenuItem-wrapper',
                    item.key,
                  )}
                >
                  <SideNavigationLink item={item} testId={testId} />
                </li>
              ))}
          </ul>
        </ScrollableContent>
      </nav>
    </div>
  );
}
