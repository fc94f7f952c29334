/*
 * Connects the child's side menu to the store: mapState finds the child and the selected section,
 * and mapDispatch opens the edit drawer or tracks a click and navigates. The menu is loaded
 * through a dynamic import, while its styles are imported here directly and so do not wait for it.
 */
import type { NavSection } from '~/config/screens/paths';
import { trackKidSidebarItemClick } from '~/observers/helpers/menus';
import { GenericPageNames } from '~/observers/names/pages';
import type { AppDispatch, RootState } from '~/state/core/rootState';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { navigateToProfileSection } from '~/state/navigation/openers/profiles';
import { getActiveNavSection } from '~/state/navigation/routingSelectors';
import { getCurrentProfile } from '~/state/profiles/profileSelectors';
import { desktopOnly } from '~/shell/chrome/desktopOnly';
import { useBinding } from '~/shell/chrome/useBinding';
import './KidSideBar.css';

/**
 * The import starts only when desktopOnly calls this loader; a static import of KidSideBar here
 * would load it along with this module.
 */
const KidSideBar = desktopOnly(
  async () => (await import('./KidSideBar')).KidSideBar,
  'par-kids-sidebar',
);

/**
 * Without a current profile the id is undefined and the name empty, which KidSideBar answers with
 * its placeholder.
 */
function mapState(state: RootState) {
  const section = getActiveNavSection(state);
  return {
    profileId: getCurrentProfile(state)?.id,
    profileName: getCurrentProfile(state)?.name ?? '',
    // The bar has no such tab.
    selectedOption: section === 'more' ? 'dashboard' : section,
  } as const;
}

function mapDispatch(dispatch: AppDispatch) {
  return {
    onClickEditProfile: () =>
      dispatch((_dispatch, getState) => {
        // Read at the time of the click, so the drawer opens for the child who is current then;
        // without one, the click does nothing.
        const profile = getCurrentProfile(getState());
        if (!profile) return;
        dispatch(openDrawer({ drawer: 'EditProfile', params: { profileId: String(profile.id) } }));
      }),
    onClickMenuOption: (key: NavSection) =>
      dispatch((_dispatch, getState) => {
        // Unlike the edit button, this goes on without a profile: undefined then goes into both
        // the event and the navigation.
        const profileId = getCurrentProfile(getState())?.id;
        trackKidSidebarItemClick(GenericPageNames.All, { item: key, profileId });
        dispatch(navigateToProfileSection({ profileId, currentSection: key }));
      }),
  };
}

interface KidSideBarContainerProps {
  readonly disabled?: boolean | undefined;
  readonly className?: string | undefined;
}

export function KidSideBarContainer(props: KidSideBarContainerProps) {
  const binding = useBinding(mapState, mapDispatch);
  // The binding is spread last, so it wins over a prop of the same name.
  return <KidSideBar {...props} {...binding} />;
}
