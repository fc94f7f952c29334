/*
 * Maps the store to the props of the children's selector, and its clicks to tracking and
 * navigation, for the mobile strip and the desktop rail alike. The state side joins each profile
 * with its status and works out which entry is active, even while the profiles are still loading.
 * Each click handler tracks first and dispatches after that. onScrollChange writes the position
 * that the state side reads back.
 */
import {
  trackKidSelectorAddProfile,
  trackKidSelectorMyFamily,
  trackKidSelectorProfile,
} from '~/observers/helpers/menus';
import { GenericPageNames } from '~/observers/names/pages';
import type { AppDispatch, RootState } from '~/state/core/rootState';
import { createSelector } from '~/state/core/selectorTools';
import { navigateHome } from '~/state/navigation/openers/home';
import { navigateToProfileSection, openAddChild } from '~/state/navigation/openers/profiles';
import { getActiveNavSection, getLastLocationPathname } from '~/state/navigation/routingSelectors';
import { setKidSelectorScrollPosition } from '~/state/navigation/uiSlice';
import { PROFILE_STATUS, type ProfileRecord } from '~/state/profiles/profileRecord';
import {
  getCurrentProfile,
  getCurrentProfileId,
  getProfiles,
} from '~/state/profiles/profileSelectors';
import {
  getProfileStatuses,
  isProfileStatusAwaited,
  toStatusToDisplay,
  type ProfileStatusToDisplay,
} from '~/state/profiles/profileStatusSelectors';
import type { KidsSelectorLayout } from './profileStatusIcon';
import { isLoadingInitialData } from '~/state/session/appSelectors';

export interface KidsSelectorProfile extends Pick<
  ProfileRecord,
  'id' | 'uid' | 'name' | 'pictureUrl'
> {
  /**
   * The record's own status under another name; statusToDisplay is worked out from it together
   * with the status kept under the same id.
   */
  readonly profileStatus: ProfileRecord['status'];
  readonly statusToDisplay: ProfileStatusToDisplay;
}

function isAnyStatusAwaited(state: RootState): boolean {
  return getProfiles(state).some(({ id }) => isProfileStatusAwaited(state, id));
}

/**
 * A child without a status is passed as not active while any child's status is awaited. Say 1 and
 * 2 are both active and only 1 has a status: while 2 is awaited, 1 gives true and 2 gives false;
 * once nothing is awaited, 2 gives true as well. The memoised list keeps its identity as long as
 * the three inputs stay the same.
 */
const getKidsSelectorProfiles = createSelector(
  [getProfiles, getProfileStatuses, isAnyStatusAwaited],
  (profiles, statuses, isAnyAwaited): readonly KidsSelectorProfile[] =>
    profiles.map(({ id, uid, name, pictureUrl, status }) => ({
      id,
      uid,
      name,
      pictureUrl,
      profileStatus: status,
      statusToDisplay: toStatusToDisplay(
        statuses[id],
        status === PROFILE_STATUS.PROFILE_STATUS_ACTIVE && !(isAnyAwaited && !statuses[id]),
      ),
    })),
);

/** Whether the parent has come to this child's pages from elsewhere. */
function isJustOpened(state: RootState, profileId: number | undefined): boolean {
  const lastPathname = getLastLocationPathname(state) ?? '';
  // The added slash makes ids compare whole: '/profiles/12' becomes '/profiles/12/', which does
  // not start with '/profiles/1/', so child 1 counts as just opened. A missing pathname becomes
  // '/' and counts as elsewhere.
  return profileId !== undefined && !`${lastPathname}/`.startsWith(`/profiles/${profileId}/`);
}

export function mapKidsSelectorState(state: RootState) {
  const current = getCurrentProfile(state);
  const isLoading = isLoadingInitialData(state);
  // While the children are on their way, the address knows which of them is meant.
  const awaitedId = isLoading ? Number(getCurrentProfileId(state)) : 0;
  // A loaded profile wins over the awaited id. A missing or unreadable id gives 0 or NaN, and both
  // turn into undefined here, which makes the family entry the active one.
  const activeItemId = current?.id ?? (awaitedId || undefined);
  // isActiveItemNew looks at the loaded profile only, so it is false while just the address knows
  // the child.
  return {
    profiles: getKidsSelectorProfiles(state),
    isLoading,
    isHomeActive: activeItemId === undefined,
    activeItemId,
    section: getActiveNavSection(state),
    isActiveItemNew: isJustOpened(state, current?.id),
    kidSelectorScrollPosition: state.ui.kidSelectorScrollPosition,
  };
}

interface LayoutOption {
  readonly layout: KidsSelectorLayout;
}

interface ProfileOption extends LayoutOption {
  readonly profile: KidsSelectorProfile;
}

function trackProfile({ profile, layout }: ProfileOption): void {
  const { id, statusToDisplay } = profile;
  // A plain status is left out of the event. Being online is plain only on mobile, where it has no
  // badge either; a click on the same child in the desktop rail is sent with the status 'online'.
  const isPlain =
    statusToDisplay === 'offline' || (layout === 'mobile' && statusToDisplay === 'online');
  trackKidSelectorProfile(layout === 'mobile' ? GenericPageNames.MyFamily : GenericPageNames.All, {
    layout,
    ...(!isPlain && { status: statusToDisplay }),
    profileId: id,
  });
}

export function mapKidsSelectorDispatch(dispatch: AppDispatch) {
  return {
    onClickHome: ({ layout }: LayoutOption) => {
      trackKidSelectorMyFamily(GenericPageNames.All, { layout });
      dispatch(navigateHome());
    },
    /** The parent stays in the section: from one child's rules to the other's. */
    onClickProfile: (option: ProfileOption) => {
      trackProfile(option);
      dispatch((_dispatch, getState) => {
        // Read at the time of the click, so the section is the one that is active then and not the
        // one of the last render.
        const currentSection = getActiveNavSection(getState());
        dispatch(navigateToProfileSection({ profileId: option.profile.id, currentSection }));
      });
    },
    onAddProfile: ({ layout }: LayoutOption) => {
      trackKidSelectorAddProfile(GenericPageNames.MyFamily, { layout });
      dispatch(openAddChild());
    },
    onScrollChange: (scrollLeft: number) => {
      dispatch(setKidSelectorScrollPosition(scrollLeft));
    },
  };
}

export type KidsSelectorMobileProps = ReturnType<typeof mapKidsSelectorState> &
  ReturnType<typeof mapKidsSelectorDispatch> & { readonly className?: string | undefined };

/**
 * The rail does without the three props that serve to keep the mobile strip's scroll position.
 */
export type KidsSelectorDesktopProps = Omit<
  KidsSelectorMobileProps,
  'kidSelectorScrollPosition' | 'isActiveItemNew' | 'onScrollChange'
>;
