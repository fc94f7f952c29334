/*
 * Draws the phone's bottom bar with an entry for each item of getNavSectionItems, unfiltered where
 * the side bar leaves one out. A click hands the key and the call to onClickMenuOption to
 * usePromptChoice, and the chosenItem it returns decides which entry is marked. The caller can
 * hide the whole bar through isMenuVisible.
 */
import { getSectionHref, type NavSection } from '~/config/screens/paths';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize } from '~/kit/icons/iconType';
import { getNavSectionItems } from './navSections';
import { menuKeys } from '~/shell/chrome/menuKeys';
import { usePromptChoice } from '~/shell/chrome/usePromptChoice';
import './MobileNavigationBar.css';

export interface MobileNavigationBarProps {
  readonly isMenuVisible?: boolean;
  readonly profileId?: number | undefined;
  readonly selectedItem: NavSection;
  readonly onClickMenuOption: (key: NavSection) => void;
  readonly className?: string | undefined;
}

export function MobileNavigationBar({
  isMenuVisible = true,
  profileId,
  selectedItem,
  onClickMenuOption,
  className,
}: MobileNavigationBarProps) {
  // Has to stand before the early return, since React needs the same hooks in the same order on
  // each render, whether the bar is visible or not.
  const [chosenItem, choose] = usePromptChoice(selectedItem);
  if (!isMenuVisible) return null;

  // menuKeys finds the entries by their menuitem role, so one without it would be skipped by the
  // arrow keys. The walk goes round: with five entries, ArrowRight on index 4 gives 5 % 5 = 0, the
  // first, and ArrowLeft on index 0 gives -1, which at() reads as the last.
  return (
    <nav
      className={kitClassNames('par-mobile-navigation-bar', className)}
      aria-label={translate('App menu')}
      data-toast-floor
    >
      <div className="par-mobile-navigation-bar__grid" role="menubar" ref={menuKeys}>
        {getNavSectionItems().map(({ key, icon, title }) => {
          // Drives aria-current, the active class and the solid icon together, so what is seen and
          // what is announced agree.
          const isSelected = key === chosenItem;
          return (
            <TransparentButton
              key={key}
              role="menuitem"
              aria-label={title}
              aria-current={isSelected ? 'page' : undefined}
              className="par-mobile-navigation-bar__button"
              href={getSectionHref(key, profileId)}
              onClick={() => choose(key, () => onClickMenuOption(key))}
            >
              <span
                className={kitClassNames(
                  'par-mobile-navigation-bar__item',
                  isSelected && 'par-mobile-navigation-bar__item--active',
                )}
              >
                <span className="par-mobile-navigation-bar__icon">
                  <Icon
                    type={icon}
                    family={isSelected ? IconFamily.solid : IconFamily.regular}
                    size={IconSize.lg}
                  />
                </span>
                <span className="par-mobile-navigation-bar__label">{title}</span>
              </span>
            </TransparentButton>
          );
        })}
      </div>
    </nav>
  );
}
