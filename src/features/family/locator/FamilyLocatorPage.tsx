import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { AddPlaceContainer } from '~/features/family/places/AddPlaceContainer';
import { EditPlaceContainer } from '~/features/family/places/EditPlaceContainer';
import { kitClassNames } from '~/kit/base/classNames';
import { trackDirectionsClick } from '~/observers/helpers/locator';
import { LocationViews } from '~/observers/names/options';
import { isBrowser } from '~/platform/platformId';
import { onShellEvent } from '~/platform/shell';
import { AccountLevelAdaptableContentLayout } from '~/shell/layouts/AccountLevelAdaptableContentLayout';
import { AccountLevelNarrowContentLayout } from '~/shell/layouts/AccountLevelNarrowContentLayout';
import type { PageProps } from '~/shell/router/routeTypes';
import { useScrollRestoration } from '~/shell/scroll/scrollElements';
import { isUsingFeet } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfilesWithMobileDevices } from '~/state/devices/familyDeviceSelectors';
import { goBack } from '~/state/navigation/historyThunks';
import { goTo } from '~/state/navigation/navigate';
import { openDirections } from '~/state/navigation/openers/locator';
import type { RouteParams } from '~/state/navigation/routingSlice';
import { radiusToMetres } from '~/state/places/distance';
import type { MapMarker } from '~/state/places/map/mapMarkers';
import { getPlaceFormRadius } from '~/state/places/placeFormSelectors';
import { isKeyboardVisibleAtPlaces } from '~/state/session/appSelectors';
import { DynamicMap } from './map/DynamicMap';
import { EventOnMap } from './EventOnMap';
import { FamilyLocatorProfiles } from './FamilyLocatorProfiles';
import { KidLocationHistory } from './history/KidLocationHistory';
import { catchUpWithLocator } from './locatorLoadThunks';
import { getFamilyLocatorMarkers } from './map/locatorMarkerSelectors';
import {
  FAMILY_LOCATOR_SCREEN,
  type FamilyLocatorScreen,
  isPlaceScreen,
  resolveFamilyLocatorScreen,
} from './locatorScreen';
import { useLocatorTitle } from './useLocatorTitle';
import './FamilyLocatorPage.css';

export { load } from './locatorLoadThunks';

const { AddNewPlace, AddPlace, EditPlace, KidTimeline, MaximizedMap, ProfilesList } =
  FAMILY_LOCATOR_SCREEN;

const MAP_SIZE: Readonly<Record<FamilyLocatorScreen, 'large' | 'medium' | 'small' | 'full'>> = {
  [ProfilesList]: 'large',
  [KidTimeline]: 'small',
  [MaximizedMap]: 'full',
  [AddPlace]: 'medium',
  [AddNewPlace]: 'medium',
  [EditPlace]: 'medium',
};

interface LocatorProps {
  readonly screen: FamilyLocatorScreen;
  readonly params: RouteParams;
}

function LocatorContent({ screen, params }: LocatorProps) {
  const { profileId = '', eventKey = '', placeUid = '' } = params;
  switch (screen) {
    case ProfilesList:
      return <FamilyLocatorProfiles />;
    case KidTimeline:
      return <KidLocationHistory key={profileId} profileId={Number(profileId)} />;
    case MaximizedMap:
      return <EventOnMap profileId={profileId} eventKey={eventKey} />;
    case AddPlace:
      return <AddPlaceContainer profileId={profileId} eventKey={eventKey} historyStepsBack={2} />;
    case AddNewPlace:
      return <AddPlaceContainer profileId="" eventKey="" historyStepsBack={1} />;
    case EditPlace:
      return <EditPlaceContainer placeUid={placeUid} historyStepsBack={1} />;
  }
}

function FamilyLocator({ screen, params }: LocatorProps) {
  const dispatch = useAppDispatch();
  const title = useLocatorTitle(screen, params);
  const markers = useSelector(
    (state: RootState) => getFamilyLocatorMarkers(state, screen, params),
    sameValue,
  );
  const hasFeet = useSelector(isUsingFeet);
  const radius = useSelector(getPlaceFormRadius);
  const isTyping = useSelector(isKeyboardVisibleAtPlaces);
  const sheet = useRef<HTMLDivElement>(null);
  useScrollRestoration('familyLocator', sheet);
  const isPlace = isPlaceScreen(screen);
  const hasNobody = useSelector(getProfilesWithMobileDevices).length === 0;
  const isMapHidden =
    (isPlace && isTyping) ||
    (screen === KidTimeline && markers.length === 0) ||
    (screen === ProfilesList && hasNobody);

  const { profileId } = params;
  useEffect(
    () => onShellEvent('resume', () => dispatch(catchUpWithLocator(profileId))),
    [dispatch, profileId],
  );

  const openDirectionsTo = (marker: MapMarker) => {
    const isOfKid = screen === KidTimeline;
    trackDirectionsClick(isOfKid ? LocationViews.KidLocations : LocationViews.FamilyLocator);
    dispatch(openDirections(marker));
  };
  return (
    <AccountLevelNarrowContentLayout
      {...title}
      className="par-locator"
      onArrowBackClick={() => dispatch(goBack())}
    >
      <div
        className={kitClassNames(
          'par-locator__content',
          `par-locator__content--map-${MAP_SIZE[screen]}`,
          isMapHidden && 'par-locator__content--without-map',
        )}
      >
        <DynamicMap
          screen={screen}
          markers={markers}
          placeRadius={isPlace && radius ? radiusToMetres(hasFeet, radius) : undefined}
          isUsingFeet={hasFeet}
          onClickPlaces={() => dispatch(goTo('/familyLocator/places'))}
          onClickDirections={openDirectionsTo}
        />
        <div ref={sheet} className="par-locator__sheet">
          <LocatorContent screen={screen} params={params} />
        </div>
      </div>
    </AccountLevelNarrowContentLayout>
  );
}

/** Where the children are and were, and the places of the family, on one map that stays. */
export function Page({ params }: PageProps) {
  // A browser has no map: it is about to be led elsewhere.
  if (isBrowser()) {
    return (
      <AccountLevelAdaptableContentLayout title={translate('Family Locator')} hasMobileBackground />
    );
  }
  const screen = resolveFamilyLocatorScreen(params);
  return screen ? <FamilyLocator screen={screen} params={params} /> : null;
}
