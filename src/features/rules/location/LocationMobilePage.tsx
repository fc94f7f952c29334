import { translate } from '~/config/translate';
import { AddDeviceFlyover } from '~/features/rules/addDevice/AddDeviceFlyover';
import { getLocationFeature } from '~/shell/flyovers/locationFeature';
import type { PageProps } from '~/shell/router/routeTypes';

/** For a child without a phone or tablet: nothing else tells where it is. */
export function Page({ params: { profileId = '' } }: PageProps) {
  return (
    <AddDeviceFlyover
      testId="location-mobile-flyover"
      footNote={translate('*Available for Android and iOS')}
      feature={getLocationFeature()}
      profileId={profileId}
    />
  );
}
