/*
 * Connects the mobile navigation bar to the store. The profile id and the active section come in
 * through mapState, and a tap on an item goes out through mapDispatch, first as tracking and then
 * as a navigation. Both mappers stand at module level because useBinding memoizes the handlers by
 * the identity of mapDispatch.
 */
import type { NavSection } from '~/config/screens/paths';
import { trackBurgerMenuClick, trackMobileBottomBarItemClick } from '~/observers/helpers/menus';
import { BurgerMenuLocations } from '~/observers/names/options';
import { GenericPageNames } from '~/observers/names/pages';
import type { AppDispatch, RootState } from '~/state/core/rootState';
import { navigateToProfileSection } from '~/state/navigation/openers/profiles';
import { getActiveNavSection } from '~/state/navigation/routingSelectors';
import { getCurrentProfile } from '~/state/profiles/profileSelectors';
import { MobileNavigationBar, type MobileNavigationBarProps } from './MobileNavigationBar';
import { useBinding } from '~/shell/chrome/useBinding';

function mapState(state: RootState) {
  return { profileId: getCurrentProfile(state)?.id, selectedItem: getActiveNavSection(state) };
}

function mapDispatch(dispatch: AppDispatch) {
  return {
    onClickMenuOption: (key: NavSection) =>
      dispatch((_dispatch, getState) => {
        // Read at the moment of the tap, so the handler can stay the same while the current
        // profile changes. Without a current profile the id is undefined and is passed on as such.
        const profileId = getCurrentProfile(getState())?.id;
        trackMobileBottomBarItemClick(GenericPageNames.All, { item: key, profileId });
        if (key === 'more') trackBurgerMenuClick(BurgerMenuLocations.NavigationBar);
        dispatch(navigateToProfileSection({ profileId, currentSection: key }));
      }),
  };
}

type ContainerProps = Pick<MobileNavigationBarProps, 'isMenuVisible' | 'className'>;

export function MobileNavigationBarContainer(props: ContainerProps) {
  const binding = useBinding(mapState, mapDispatch);
  return <MobileNavigationBar {...props} {...binding} />;
}
