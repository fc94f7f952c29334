/*
 * Builds the header button that requests fresh locations, for one child or, without an id, for
 * all. Two selectors read from the store whether a request is under way and whether one is barred,
 * and both turn into the button's icon, label and disabled state. A click records the request and
 * then dispatches the thunk of the same scope.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { trackFamilyLocatorLastLocationRequest } from '~/observers/helpers/locator';
import { LocationViews } from '~/observers/names/options';
import type { TitleAction } from '~/shell/chrome/titles/TitleWithActions';
import { ParLoader } from '~/shell/widgets/loading/ParLoader';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import {
  isAnyLocationRequestDisabled,
  isAnyLocationRequestFetching,
  isLocationRequestDisabled,
  isLocationRequestFetching,
} from '~/state/devices/deviceSelectors';
import {
  refreshAllProfilesLocations,
  refreshProfileLocations,
} from '~/state/places/location/refreshLocationThunks';

/** Asks the devices of a child, or of all children, where they are now. */
export function useRefreshAction(profileId: number | undefined): TitleAction {
  const dispatch = useAppDispatch();
  // The comparison is with undefined and not for a falsy value, so an id of 0 would still mean one
  // child. The same test is used below, which keeps state and click on the same scope.
  const isRefreshing = useSelector((state: RootState) =>
    profileId === undefined
      ? isAnyLocationRequestFetching(state)
      : isLocationRequestFetching(state, profileId),
  );
  const isDisabled = useSelector((state: RootState) =>
    profileId === undefined
      ? isAnyLocationRequestDisabled(state)
      : isLocationRequestDisabled(state, profileId),
  );

  const refresh = () => {
    if (profileId === undefined) {
      trackFamilyLocatorLastLocationRequest(LocationViews.FamilyLocator);
      // The promise is not awaited here: progress comes back through the selectors above, not
      // through the click.
      void dispatch(refreshAllProfilesLocations());
    } else {
      trackFamilyLocatorLastLocationRequest(LocationViews.KidLocations, profileId);
      void dispatch(refreshProfileLocations(profileId));
    }
  };
  // A running request disables the button too, so a second click can't start another one beside
  // it.
  return {
    icon: isRefreshing ? (
      <ParLoader size="xxs" />
    ) : (
      <Icon type={IconType.syncAlt} size={IconSize.lg} color={IconColor.black} />
    ),
    label: isRefreshing ? translate('Loading...') : translate('Refresh'),
    onClick: refresh,
    disabled: isRefreshing || isDisabled,
    testId: 'Request_location',
  };
}
