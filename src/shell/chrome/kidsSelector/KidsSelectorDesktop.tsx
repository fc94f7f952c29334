/*
 * Draws the desktop rail of children: the home item on top, a scrollable list of profiles with the
 * add button at its end, and arrows that scroll the list. One ref to the list serves the arrows,
 * the scrolling on focus and the effect that reveals the current item. The highlight follows the
 * choice from usePromptChoice, which is fed with the active item; clicks on home or a child hand
 * choose the new id together with the handler to run.
 */
import { useEffect, useRef } from 'react';
import { getSectionHref } from '~/config/screens/paths';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { menuKeys } from '~/shell/chrome/menuKeys';
import { CircleButton } from '~/shell/chrome/CircleButton';
import { PlaceholderDisc, Placeholders } from '~/shell/widgets/loading/Placeholders';
import { KidsSelectorDesktopItem } from './KidsSelectorDesktopItem';
import { KidsSelectorDesktopProfileItem } from './KidsSelectorDesktopProfileItem';
import type { KidsSelectorDesktopProps } from './kidsSelectorBinding';
import { RailTooltip } from './RailTooltip';
import { revealCurrentItem } from './revealCurrentItem';
import { ScrollArrow } from './ScrollArrow';
import { useFocusScrollIntoView } from './useFocusScrollIntoView';
import { usePromptChoice } from '~/shell/chrome/usePromptChoice';
import { useScrollArrows } from './useScrollArrows';
import './KidsSelectorDesktop.css';

/**
 * Fixed for this rail and sent with each click, since the handlers are shared with the mobile
 * layout and track the two apart.
 */
const layout = 'desktop';

export function KidsSelectorDesktop({
  profiles,
  isHomeActive,
  activeItemId,
  section,
  onClickHome,
  onClickProfile,
  onAddProfile,
  isLoading,
  className,
}: KidsSelectorDesktopProps) {
  // Placeholders are for a load with nothing to show yet. During a reload with profiles already
  // there, the list and the add button stay.
  const isWaiting = isLoading && profiles.length === 0;
  const list = useRef<HTMLDivElement>(null);
  const arrows = useScrollArrows(list);
  // Home has no id, so undefined stands for it here and in its own click below. An active home
  // wins even if activeItemId is set.
  const [chosenId, choose] = usePromptChoice(isHomeActive ? undefined : activeItemId);
  const isHomeChosen = chosenId === undefined;
  // The selector takes in the add button too, which is given the menuitem role below.
  useFocusScrollIntoView(list, '[role="menuitem"]');

  // Depends on the active item from the props and not on chosenId, so the reveal follows the
  // change of page rather than the click. It also runs once after mounting.
  useEffect(() => {
    revealCurrentItem(list.current);
  }, [isHomeActive, activeItemId]);

  // Home stands outside the scrolled element and stays in place, while the add button is inside it
  // and moves with the profiles. The menubar holds all of them, so menuKeys gets one element that
  // contains every item. Each child's link is built from the current section, so it leads to that
  // section for the other child. While waiting, three discs replace the add button.
  return (
    <nav
      className={kitClassNames('par-kids-selector-desktop', className)}
      aria-label={translate('Kids profiles')}
    >
      <div className="par-kids-selector-desktop__container" role="menubar" ref={menuKeys}>
        <div className="par-kids-selector-desktop__static_container">
          <KidsSelectorDesktopItem
            isActive={isHomeChosen}
            label={translate('My family')}
            topElement={
              <Icon
                type={IconType.home}
                family={isHomeChosen ? IconFamily.solid : IconFamily.regular}
                size={IconSize.x2}
                className="par-kids-selector-desktop__icon"
              />
            }
            href="#/"
            onClick={() => choose(undefined, () => onClickHome({ layout }))}
          />
          <ScrollArrow position="top" isVisible={arrows.showTopArrow} onClick={arrows.scrollUp} />
        </div>
        <div
          ref={list}
          className="par-kids-selector-desktop__scrollable par-kids-selector-desktop__profile-list"
        >
          <div className="par-kids-selector-desktop__profiles">
            {profiles.map((profile) => (
              <KidsSelectorDesktopProfileItem
                key={profile.id}
                profile={profile}
                isActive={chosenId === profile.id}
                href={getSectionHref(section, profile.id)}
                onClick={() => choose(profile.id, () => onClickProfile({ profile, layout }))}
              />
            ))}
            {isWaiting ? (
              <Placeholders className="par-kids-selector-desktop__waiting">
                <PlaceholderDisc size={64} />
                <PlaceholderDisc size={64} />
                <PlaceholderDisc size={64} />
              </Placeholders>
            ) : (
              <RailTooltip title={translate('Add a child')}>
                <CircleButton
                  icon={<Icon type={IconType.plus} size={IconSize.lg} />}
                  size="large"
                  role="menuitem"
                  aria-label={translate('Add a child')}
                  className="par-kids-selector-desktop__add-child-button"
                  onClick={() => onAddProfile({ layout })}
                />
              </RailTooltip>
            )}
          </div>
        </div>
      </div>
      <ScrollArrow
        position="bottom"
        isVisible={arrows.showBottomArrow}
        onClick={arrows.scrollDown}
      />
    </nav>
  );
}
