import { NAV_SECTION_ROUTES, type NavSection } from '~/config/screens/paths';
import { translate } from '~/config/translate';
import { EventNames } from '~/observers/names/events';
import { trackEvent } from '~/observers/track';
import { CONFIRM_YES, showConfirmDialog } from '~/platform/dialogs';
import { fetchAccount } from '~/state/account/accountThunks';
import type { AppThunk } from '~/state/core/rootState';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { goTo } from '~/state/navigation/navigate';
import { handleApiError } from '~/state/navigation/toasts/apiErrorToastThunks';
import { removeProfile } from '~/state/profiles/profilesThunks';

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

export function deleteChildProfile(profileId: number): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(goTo('/', true));
    try {
      await dispatch(removeProfile(profileId));
      // Only counts the children anew: the child is gone whether this succeeds or not.
      dispatch(fetchAccount()).catch(() => undefined);
    } catch (error) {
      dispatch(handleApiError(error));
    }
  };
}

export function removeChildProfile(profileId: number): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const answer = await showConfirmDialog(
      translate('Remove child profile?'),
      translate(
        'This user will no longer be supervised and all their activity data will be deleted.',
      ),
      [translate('Remove'), translate('Cancel')],
    );
    if (answer === CONFIRM_YES) await dispatch(deleteChildProfile(profileId));
  };
}
