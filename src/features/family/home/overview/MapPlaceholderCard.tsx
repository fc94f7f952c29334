import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { Text } from '~/kit/text/Text';
import { LazyImage } from '~/shell/pictures/LazyImage';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openProtectADevice } from '~/state/navigation/openers/profiles';
import type { MapViewStatus } from './mapViewStatus';

interface MapPlaceholder {
  readonly picture: string;
  readonly text: string;
  readonly showTitle?: boolean;
  readonly canProtectDevice?: boolean;
}

function getPlaceholder(status: MapViewStatus): MapPlaceholder {
  switch (status) {
    case 'opt_out_map_view':
      return {
        picture: 'location-off',
        showTitle: true,
        text: translate(
          "Go to your account page and switch on show map to view your family's locations here.",
        ),
      };
    case 'no_device_with_location_feature':
      return {
        picture: 'no-device',
        canProtectDevice: true,
        text: translate("Add an Android or iOS device to see your kids' locations on the map."),
      };
    case 'no_device_with_permissions':
      return {
        picture: 'install-steps-allow-permissions',
        text: translate("Go to your child's device and allow location permissions for Brevanta."),
      };
    case 'some_devices_with_missing_permissions':
    case null:
      // Only a browser comes here: it has no map of its own.
      return {
        picture: 'family-map',
        showTitle: true,
        text: translate('Download the Parents App to check live location'),
      };
  }
}

/** Stands in the map's place and says what is missing. */
export function MapPlaceholderCard({ status }: { readonly status: MapViewStatus }) {
  const dispatch = useAppDispatch();
  const { picture, text, showTitle, canProtectDevice } = getPlaceholder(status);
  return (
    <div className="par-my-family__map-placeholder-card">
      <LazyImage
        className="par-my-family__map-placeholder"
        src={`/illustrations/${picture}.svg`}
        alt=""
      />
      {showTitle && (
        <Text variant="body-1-semibold" renderAs="h2" color="neutral-500">
          {translate("See your family's locations")}
        </Text>
      )}
      <Text variant="body-2-regular" renderAs="p">
        {text}
      </Text>
      {canProtectDevice && (
        <Button
          buttonType={ButtonType.plain}
          size={ButtonSize.small}
          onClick={() => dispatch(openProtectADevice())}
        >
          {translate('Protect a device')}
        </Button>
      )}
    </div>
  );
}
