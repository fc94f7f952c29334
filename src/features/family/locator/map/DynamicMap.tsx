/*
 * Wraps the native map in a box with a placeholder and up to two buttons. The map itself is run by
 * useLocatorMap, which takes the screen, markers, radius and units and hands back the element's
 * ref, the readiness and the marker pressed last. From these the component decides what covers the
 * map and which marker the directions button uses.
 */
import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import {
  FAMILY_LOCATOR_SCREEN,
  type FamilyLocatorScreen,
} from '~/features/family/locator/locatorScreen';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { getPlugin } from '~/platform/shell';
import { LazyImage } from '~/shell/pictures/LazyImage';
import type { MapMarker } from '~/state/places/map/mapMarkers';
import { useLocatorMap } from './useLocatorMap';
import './DynamicMap.css';

const { KidTimeline, ProfilesList } = FAMILY_LOCATOR_SCREEN;

interface MapActionButtonProps {
  readonly label: string;
  readonly icon: IconType;
  readonly onClick: () => void;
}

function MapActionButton({ label, icon, onClick }: MapActionButtonProps) {
  return (
    <TransparentButton className="par-map-action-button" aria-label={label} onClick={onClick}>
      <Icon type={icon} family={IconFamily.solid} size={IconSize.lg} color={IconColor.secondary} />
    </TransparentButton>
  );
}

interface DynamicMapProps {
  readonly screen: FamilyLocatorScreen;
  /**
   * Keep the same array while its contents are unchanged: a new one makes the hook redraw the
   * markers, forget the pressed one and move the camera.
   */
  readonly markers: readonly MapMarker[];
  /**
   * Undefined draws no circle; a number draws one around the first marker.
   */
  readonly placeRadius: number | undefined;
  readonly isUsingFeet: boolean;
  readonly onClickPlaces: () => void;
  readonly onClickDirections: (marker: MapMarker) => void;
}

/** The phone's map with what the screen is about. It stays while a parent goes from screen to screen. */
export function DynamicMap({ onClickPlaces, onClickDirections, ...options }: DynamicMapProps) {
  const { screen, markers } = options;
  const { box, isReady, pressedMarker } = useLocatorMap(options);
  const hasPlaces = screen === ProfilesList || screen === KidTimeline;
  // The timeline is about one child, so directions work there without a press. Elsewhere a marker
  // has to be pressed first, and the choice is lost when its info closes or the markers are
  // redrawn.
  const selected = screen === KidTimeline ? markers[0] : pressedMarker;
  const isShown = isReady && markers.length > 0;

  const renderButtons = (): ReactNode => (
    <div className="par-dynamic-map__buttons">
      <MapActionButton
        label={translate('Your places')}
        icon={IconType.locationPlus}
        onClick={onClickPlaces}
      />
      {selected && (
        <MapActionButton
          label={translate('Directions')}
          icon={IconType.locationArrow}
          onClick={() => onClickDirections(selected)}
        />
      )}
    </div>
  );

  // The inner box is rendered even under the placeholder, because the map is attached through its
  // ref and could not become ready without it.
  return (
    <div className="par-dynamic-map">
      <div ref={box} className="par-dynamic-map__inner" data-testid="DynamicMap" />
      {!isShown && (
        <div className="par-dynamic-map__placeholder">
          {/* A phone needs a moment for its map, and no picture in between. */}
          {markers.length === 0 && <LazyImage src="/illustrations/location.svg" alt="" />}
        </div>
      )}
      {hasPlaces && getPlugin('NativeMaps') && renderButtons()}
    </div>
  );
}
