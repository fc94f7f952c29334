import { translate } from '~/config/translate';
import { AddDeviceFlyover } from '~/features/rules/addDevice/AddDeviceFlyover';
import { getLocationFeature } from '~/shell/flyovers/locationFeature';

/** For a child whom only the school's devices protect. */
export function Page() {
  return (
    <AddDeviceFlyover
      testId="location-rules-add-device-flyover"
      topbarText={translate("Protect an Android or iOS device to monitor your child's location")}
      footNote={translate('*Available for Android and iOS')}
      feature={getLocationFeature()}
    />
  );
}
