/*
 * Draws one destination of the side navigation as a router link or as a plain anchor. Label, icon,
 * accent and badge are built once as `content`, and the class, `aria-current` and click handler
 * once as `shared`, so both forms look and react alike. An anchor without an address is given the
 * role and keyboard handling of a button.
 */
import { memo, type ComponentType, type ReactElement } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { joinTestIds, kitTestId } from '~/kit/base/testIds';
import type { RouterLinkProps } from '~/kit/buttons/Link';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconType } from '~/kit/icons/iconType';
import { onPressKeys } from '~/kit/base/keys';

export interface SideNavigationItem {
  key: string;
  title: string;
  icon: ReactElement;
  isActive?: boolean;
  /** The router's link, for destinations inside the app. */
  useAsLink?: ComponentType<RouterLinkProps>;
  linkTo?: string;
  /**
   * Not read in this component; `SideNavigationMenu` filters by it beforehand.
   */
  shouldShow: boolean;
  onClick?: () => void;
  /** A dot at the corner of the label. */
  showAccent?: boolean;
  badge?: ReactElement;
}

interface ExtensionProps {
  title: string;
  showAccent?: boolean;
  testId?: string;
}

/**
 * The props are plain strings and a boolean, so `memo` skips this part unless one of them really
 * changes.
 */
const Extension = memo(function Extension({ title, showAccent, testId }: ExtensionProps) {
  return (
    <div className="rck-side-navigation-menu__anchor__extension" data-testid={testId}>
      <span className="rck-side-navigation-menu__anchor__text">{title}</span>
      {showAccent && (
        <span className="rck-side-navigation-menu__accent">
          <Icon type={IconType.circle} family={IconFamily.solid} square />
        </span>
      )}
    </div>
  );
});

export function SideNavigationLink({
  item,
  testId,
}: {
  item: SideNavigationItem;
  testId?: string;
}) {
  // The new name starts with a capital because JSX takes a lower-case tag for an HTML element.
  const { title, icon, isActive, useAsLink: RouterLink, linkTo, onClick, badge } = item;
  const itemTestId = joinTestIds(testId, item.key);
  const shared = {
    className: kitClassNames(
      'rck-side-navigation-menu__anchor',
      isActive && 'rck-side-navigation-menu__anchor--active',
    ),
    'aria-current': isActive ? ('page' as const) : undefined,
    // Calls `onClick` without the event, so an item can't prevent the default navigation through
    // it.
    onClick: () => onClick?.(),
  };

  const content = (
    <div className="rck-side-navigation-menu__anchor__content">
      <div className="rck-side-navigation-menu__anchor__content__activable">
        <div className="rck-side-navigation-menu__anchor__content__activable__layout">
          <div className="rck-side-navigation-menu__anchor__icon">{icon}</div>
          <Extension
            title={title}
            showAccent={item.showAccent}
            testId={kitTestId('SideNavigationMenuItemExtension', itemTestId)}
          />
          {badge && (
            <div className="rck-side-navigation-menu__anchor__optional-content">{badge}</div>
          )}
        </div>
      </div>
    </div>
  );

  // The router's link takes precedence whenever it is given, even without `linkTo`; `to` is then
  // an empty string.
  if (RouterLink) {
    const linkTestId = kitTestId('SideNavigationMenuAnchor', itemTestId);
    return (
      <RouterLink {...shared} to={linkTo ?? ''} data-testid={linkTestId}>
        {content}
      </RouterLink>
    );
  }
  // An anchor without an address is no link to the browser, so it gets what a button has.
  const asButton = { role: 'button', tabIndex: 0, onKeyDown: onPressKeys(shared.onClick) };
  // With an address, `!linkTo` is false and spreading it adds nothing. Without one, the role, tab
  // stop and key handler join the shared props and replace none of them.
  return (
    <a
      {...shared}
      {...(!linkTo && asButton)}
      href={linkTo}
      data-testid={kitTestId('SideNavigationMenuItem', itemTestId)}
    >
      {content}
    </a>
  );
}
