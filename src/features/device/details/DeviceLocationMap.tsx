import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { reportError } from '~/platform/report';
import { ImageWithFallback } from '~/shell/pictures/ImageWithFallback';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import { openLocationInMaps } from '~/state/navigation/openers/locator';
import { hasValidCoordinates, type LocationRecord } from '~/state/places/location/locationRecord';
import { buildStaticMapUrl } from '~/state/places/map/staticMapUrl';
import mapDrawing from './map.svg';

function getMapUrl({ latitude, longitude }: LocationRecord): string | undefined {
  if (latitude == null || longitude == null) return undefined;
  try {
    return buildStaticMapUrl(latitude, longitude) ?? undefined;
  } catch (error) {
    // Without the position: nobody else has to know where a child is.
    reportError(error);
    return undefined;
  }
}

/** Where a device was, and the way to a map on which one can look around. */
export function DeviceLocationMap({
  device: { location, name },
}: {
  readonly device: DeviceRecord;
}) {
  const dispatch = useAppDispatch();
  if (!hasValidCoordinates(location)) return null;
  return (
    <TransparentButton
      className="par-device-map"
      aria-label={translate('View on map')}
      onClick={() => dispatch(openLocationInMaps(location, name))}
    >
      <ImageWithFallback src={getMapUrl(location)} fallbackSrc={mapDrawing} alt="" />
    </TransparentButton>
  );
}
