import { NAV_SECTION_ROUTES, type NavSection } from '~/config/screens/paths';
import { EventNames } from '~/observers/names/events';
import { trackEvent } from '~/observers/track';
import type { AppThunk } from '~/state/core/rootState';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { goTo } from '~/state/navigation/navigate';

type ProfileId = string | number;

interface ProfileTarget {
  readonly profileId: ProfileId;
  readonly replaceNavigation?: boolean;
}

export function navigateToProfile({ profileId, replaceNavigation }: ProfileTarget) {
  return goTo(`/profiles/${profileId}`, replaceNavigation);
}

interface SectionTarget {
  readonly profileId?: ProfileId;
  readonly currentSection: NavSection;
}

/** Opens the same section of another child. */
export function navigateToProfileSection({ profileId, currentSection }: SectionTarget) {
  return goTo({ pathname: NAV_SECTION_ROUTES[currentSection].destination(profileId) });
}

export function getAddDevicePath(profileId: ProfileId): string {
  return `/profiles/${profileId}/add-device`;
}

export function openAddDevice(profileId: ProfileId) {
  return goTo(getAddDevicePath(profileId));
}

export function openProtectADevice() {
  return openDrawer({ drawer: 'ProtectADevice' });
}

export function openAddProfile() {
  return openDrawer({ drawer: 'AddProfile' });
}

export function openAddChild(): AppThunk {
  return (dispatch) => {
    trackEvent(EventNames.ClickedAddProfile);
    dispatch(openAddProfile());
  };
}
